/*
 * Checks which event system is current while several are switched on and off: the plain one that
 * came first keeps its place, the newest modal one goes before plain ones, and with none left
 * there is no current one.
 */
namespace Hushery.Engine.Tests;

public class EventSystemTests : IDisposable
{
    public void Dispose() => ProcessState.ClearAll();

    // Capitals are modal; "+" switches one on, "-" off.
    [Theory]
    [InlineData("+a +b", "a")]
    [InlineData("+a +b -a", "b")]
    [InlineData("+a +M +N -N", "M")]
    [InlineData("+a +M +N -M", "N")]
    [InlineData("+M +a -M", "a")]
    [InlineData("+a +M -a -M", null)]
    public void TheNextOneTakesOver(string steps, string? expected)
    {
        var systems = new Dictionary<char, EventSystem>();
        foreach (var step in steps.Split(' '))
        {
            var name = step[1];
            // Made at the first mention only, so that "-a" switches off the system "+a" made.
            if (!systems.TryGetValue(name, out var system))
            {
                var made = new SceneObject(name.ToString());
                systems[name] = system = char.IsUpper(name) ? made.AddComponent<ModalInput>() : made.AddComponent<EventSystem>();
            }
            system.Enabled = step[0] == '+';
        }
        Assert.Equal(expected, EventSystem.Current?.SceneObject.Name);
    }
}
