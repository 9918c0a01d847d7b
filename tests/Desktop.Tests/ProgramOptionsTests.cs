/*
 * Checks what the command line answers to a call for help and to a misspelled scenario.
 */
using Hushery.LocalServices;

namespace Hushery.Desktop.Tests;

public class ProgramOptionsTests
{
    [Fact]
    public void HelpNamesTheOptionsAndIsNoMistake()
    {
        var (terminal, printed) = (Console.Out, new StringWriter());
        // Console.Out belongs to the whole process, so the finally block puts the old writer back
        // even when the assertion fails.
        Console.SetOut(printed);
        try
        {
            Assert.Equal(0, new ClientProgram().Run(["--verbose", "--help"]));
        }
        finally
        {
            Console.SetOut(terminal);
        }
        Assert.Contains("--scenario NAME", printed.ToString());
    }

    [Fact]
    public void AWrongScenarioListsWhatTheOthersShow()
    {
        var list = Assert.Throws<StartException>(() => ProgramOptions.Parse(["--scenario", "ofline"])).Message;
        // The right name must stand in the list together with its description.
        Assert.Matches("\n  offline +no server can be reached", list);
        Assert.DoesNotContain(Scenario.All, scenario => scenario.About == "");
    }
}
