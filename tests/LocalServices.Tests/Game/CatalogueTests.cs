/*
 * Checks what the game server tells about its books and how it copes with faulty files. The tests
 * change the served files, mostly within Restart, and then ask as Ann. A fault must cost no more
 * than what depends on it and leave a single line in the log.
 */
using Newtonsoft.Json.Linq;

namespace Hushery.LocalServices.Tests;

public class CatalogueTests() : GameServerTest(isOnDisk: true)
{
    [Fact]
    public async Task VersionsComeFromTheServedTree()
    {
        (await Ann.Do("GET api_getVersion?type=1")).Has(
            $"{{resource_version:'11', database_version:'12', zip:'{Server.Address}/{SmallLibrary.Archive}'}}");
        (await Ann.Do("GET api_getAllBook"))["book_list"].Has("{'[0].version':'77', '[0].chapteropen':3, '[1].id':8, '[1].version':'1'}");

        var parts = (JObject)await Ann.Do(
            "GET api_getBookVersion&book_id=7&book_version=1&chapter_version=9&role_model_version=0&model_price_version=0&clothes_price_version=0");

        // The request also names the role model and two price versions, each as 0, and the answer
        // has no part for them.
        Assert.Equal(["info", "dialog_version", "chapter_version", "skin_version"], parts.Properties().Select(part => part.Name));
        parts.Has($"{{'info.skin_version':4, 'dialog_version.version':3, 'dialog_version.path':'{Server.Address}/resources/dialog'}}");
        Assert.Equal((4, 1), (parts["chapter_version"]!.Count(), parts["skin_version"]!.Count()));
    }

    [Theory]
    [InlineData("versions.json")]
    [InlineData(SmallLibrary.Archive)]
    [InlineData("resources/dialog/7/1.json.gz")]
    public async Task ADamagedFileIsToldOnceAndReadAgainLater(string path)
    {
        var file = Path.Combine(Library.ServedFolder, path);
        var whole = File.ReadAllBytes(file);
        // The file is cut in half as part of the restart, so the server meets the damage when it
        // first needs the file.
        await Restart(() => File.WriteAllBytes(file, whole[..(whole.Length / 2)]));

        await Ann.IsRefused(202, TestPlayer.Opening(1, prop: 2));
        // Refused like the first, but without a second line in the log.
        await Ann.IsRefused(202, TestPlayer.Opening(1, prop: 2));
        Assert.Contains(path, Assert.Single(Log));

        // There is no restart here: the server has to read the file again by itself after an
        // earlier failure.
        File.WriteAllBytes(file, whole);
        await Ann.Open(1);
        Assert.Equal((1, 1), Ann.Props);
    }

    /// <summary>
    /// Each row spoils one value of book 7. The version's key is replaced without its value, so the
    /// old digits follow the new ones; the number is far beyond 32 bits in any case.
    /// </summary>
    [Theory]
    [InlineData("\"chaptercount\":4", "\"chaptercount\":\"four\"")]
    [InlineData("\"chapteropen\":3", "\"chapteropen\":[3]")]
    [InlineData("\"payamount\":\"2\"", "\"payamount\":\"?\"")]
    [InlineData("\"dialog_version\":", "\"dialog_version\":9999999999")]
    [InlineData("\"id\":7", "\"id\":\"seven\"")]
    public async Task AWronglyTypedValueCostsItsBookOnly(string sound, string odd)
    {
        await Restart(() => Library.ServeRows(sound, odd));

        // Book 8 is still listed, so one bad row does not take the whole list along.
        Assert.Equal(8, Assert.Single((await Ann.Do("GET api_getAllBook"))["book_list"]!)["id"]);
        await Ann.IsRefused(202, "GET api_getBookVersion&book_id=7");
        Assert.Contains("left out", Assert.Single(Log));
    }
}
