/*
 * Checks the stack of states in UIFrame by the calls the states get, and the lookup of objects by
 * path. The State class below writes its calls into a list shared by all states of a test, which
 * shows their order across states. Pushing pauses the state below, popping resumes it, and
 * destroying the frame first leaves the open states and then removes the registered ones.
 */
using Hushery.Engine;
using Hushery.Game.Tests.Core;

namespace Hushery.Game.Tests.Ui.Forms;

public class StateFrameTests : CoreTest
{
    [Fact]
    public void StatesHearOfTheirPlaceOnTheStack()
    {
        var told = new List<string>();
        var frame = new SceneObject("Frame").AddComponent<UIFrame>();
        frame.RegisterState(1, new State("A", told));
        frame.RegisterState(2, new State("B", told));

        frame.PushState(1);
        frame.PushState(2);
        frame.PopState();
        // A is already on the stack, so this push gives "A pause, A resume" and no second "enter";
        // the pop after it gives "A exit, A resume".
        frame.PushState(1);
        frame.PopState();
        // State 3 was not registered: the push returns null and no state hears of it.
        Assert.Null(frame.PushState(3));
        frame.DestroyNow();

        Assert.Equal("A enter, A pause, B enter, B exit, A resume, A pause, A resume, A exit, A resume, A exit, A remove, B remove", string.Join(", ", told));
    }

    [Fact]
    public void AFrameEndsThoughAStateShowsTheNextWheneverItResumes()
    {
        var told = new List<string>();
        var frame = new SceneObject("Frame").AddComponent<UIFrame>();
        frame.RegisterState(1, new State("A", told, onResume: () =>
        {
            // The limit ends a failing run: if the frame went on popping while A kept pushing B,
            // the test would not finish.
            if (told.Count < 50)
                frame.PushState(2);
        }));
        frame.RegisterState(2, new State("B", told));

        frame.PushState(1);
        frame.PushState(2);
        frame.PopState();
        // The pop took B away, A resumed and pushed it again, so there are two states once more.
        Assert.Equal(2, frame.GetStateCount());
        told.Clear();
        frame.DestroyNow();

        // A resumes while the frame is ending and tries to push B again; no second "B enter" may
        // follow.
        Assert.Equal("B exit, A resume, A exit, A remove, B remove", string.Join(", ", told));
    }

    [Fact]
    public void ObjectsAreFoundByTheirPath()
    {
        var title = SceneObject.Copy(Templates.Load("<Object name='Form'> <UIFrame/> <Object name='Panel'> <Object name='Title'> <Label/> </Object> </Object> </Object>", "test"), null);
        var frame = title.Get<UIFrame>()!;
        // The frame's paths begin below its own object, while those of UIConfigLegacy further down
        // begin with the form's name.
        Assert.Equal("Title", frame["Panel/Title"]!.Name);
        Assert.NotNull(frame.Get<Label>("Panel/Title"));
        Assert.Null(frame.Get("Panel/Text", true));
        var below = new UIConfigLegacy(title.Transform, "Panel");
        Assert.Equal("Title", below["Form/Panel/Title"]!.Name);
        Assert.Equal("Panel", below["Panel"]!.Name);
    }

    private sealed class State(string name, List<string> told, Action? onResume = null) : UIState
    {
        public override void OnRemove() => told.Add(name + " remove");
        public override void OnEnter() => told.Add(name + " enter");
        public override void OnExit() => told.Add(name + " exit");
        public override void OnPause() => told.Add(name + " pause");

        public override void OnResume()
        {
            told.Add(name + " resume");
            // Called after the entry is written, so whatever the action sets off stands behind
            // "resume" in the list.
            onResume?.Invoke();
        }
    }
}
