/*
 * Drives a StateMachine through changes, a push and a pop, and compares the order of the callbacks
 * with a fixed list. Each test state writes its label and the callback's name into one shared
 * list, so the order across states shows.
 */
using FSM;
using Hushery.Game.Tests.Core;

namespace Hushery.Game.Tests.Startup;

public class GameStateTests : CoreTest
{
    private readonly List<string> events = [];

    private class State(string label, List<string> events) : GameStateBase
    {
        public override string name => label;
        public override void OnStateEnter() => events.Add(label + " enter");
        public override void OnStateLeave() => events.Add(label + " leave");
        public override void OnStateOverride() => events.Add(label + " override");
        public override void OnStateResume() => events.Add(label + " resume");
    }

    [Fact]
    public void StatesAreLeftBeforeOthersAreEntered()
    {
        var machine = new StateMachine();
        machine.RegisterState("a", new State("a", events));
        machine.RegisterState("b", new State("b", events));
        // The name is taken already, so the first state stays: "second" turns up nowhere in the
        // events.
        machine.RegisterState("a", new State("second", events));

        machine.ChangeState("a");
        // This call and the next one together give one leave and one enter of "a". The unknown
        // name adds no event of its own.
        machine.ChangeState("missing");
        machine.ChangeState("a");
        // A push overrides the state below instead of leaving it, and the pop resumes it without
        // entering it again.
        machine.Push("b");
        machine.PopState();
        machine.ChangeState("b");

        Assert.Equal(
            ["a enter", "a leave", "a enter", "a override", "b enter", "b leave", "a resume", "a leave", "b enter"], events);
        Assert.Equal("b", machine.TopStateName());
    }
}
