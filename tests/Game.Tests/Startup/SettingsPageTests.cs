/*
 * Compares settings.json with its documentation page: a group passes if the page names it in
 * backticks, otherwise each of its direct settings must appear there as `group.setting`. A new
 * setting in a group that is not named as a whole therefore needs an entry on the page.
 */
using Hushery.Engine;
using Newtonsoft.Json.Linq;

namespace Hushery.Game.Tests.Startup;

public class SettingsPageTests
{
    [Fact]
    public void EverySettingOrItsWholeGroupStandsOnThePage()
    {
        var page = Files.ReadText(Repository.PathOf("docs/settings.md"));
        var groups = JObject.Parse(Files.ReadText(Repository.PathOf("settings.json"))).Properties().Where(group => !page.Contains($"`{group.Name}`"));
        var names = groups.SelectMany(group => group.Value.Children<JProperty>().Select(setting => $"`{group.Name}.{setting.Name}`"));
        Assert.DoesNotContain(names, name => !page.Contains(name));
    }
}
