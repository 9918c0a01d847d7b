/*
 * Checks the script helper's uploads, downloads, pictures, music, sharing and quitting against a
 * client whose local services answer it. The constructor waits until the client is up, so a test
 * can call LuaHelper directly or through a Lua chunk. Transfers need frames to report back, so
 * results are read after client.Run or a wait for text on the screen. Replies that differ from the
 * usual ones are prepared before the request they are meant for.
 */
using System.Text;
using Hushery.Engine;
using Hushery.Game.Tests.Integration;
using Hushery.LocalServices;

namespace Hushery.Game.Tests.Content.Scripting;

/// <summary>What the script helper fetches, sends and shows, in the running client.</summary>
public sealed class HelperServiceTests : IDisposable
{
    private const string Picture = "/resources/image/book_loading/0.jpg";

    private readonly RunningClient client = new();

    public HelperServiceTests() => client.SeesTheEnd();

    public void Dispose() => client.Dispose();

    [Fact]
    public void AnUploadCarriesItsFormAndTheToken()
    {
        // The failing status is deliberate: the script's callback must be called all the same and
        // find the body of the reply in transfer.Text.
        client.Services.Prepare("/upload", PreparedReply.Status(500, "too large"));
        client.Lua($$"""
            local form = host.Hushery.Engine.HttpForm()
            form:AddField('a"\r\n', 'é')
            form:AddFile('image', 'bytes', 'me.png', 'image/png')
            host.LuaHelper.UploadImage('{{client.Services.Address}}/upload', form, function(transfer) answer = transfer.Text end)
            """);
        client.Run(0.2f);

        var request = client.Services.Requests.Single(request => request.Path == "/upload");
        // The client picks the boundary, so it is read from the header; in the body each part
        // starts with it and two more hyphens.
        var boundary = "--" + request.Header("Content-Type").Split("multipart/form-data; boundary=")[1];
        // The quote and the line break in the field name must arrive as %22%0D%0A, since raw ones
        // would end the name or the header line early. The value is sent unescaped as UTF-8.
        Assert.Equal(
            $"{boundary}\r\nContent-Disposition: form-data; name=\"a%22%0D%0A\"\r\n\r\né\r\n" +
            $"{boundary}\r\nContent-Disposition: form-data; name=\"image\"; filename=\"me.png\"\r\nContent-Type: image/png\r\n\r\nbytes\r\n{boundary}--\r\n",
            Encoding.UTF8.GetString(request.Body));
        Assert.Equal(GameHttpNet.Instance.TOKEN, request.Header("token"));
        Assert.Equal("too large", client.Lua("return answer"));
    }

    [Fact]
    public void APictureIsDownloadedClippedKeptAndReadAgain()
    {
        List<Sprite?> sprites = [];
        LuaHelper.DownloadSprite(client.Services.Address + Picture, sprites.Add);
        client.Run(0.2f);
        var folder = GameUtility.WritablePath + "kept";
        var name = LuaHelper.WriteTexture2D(folder, LuaHelper.Texture2dClipper(sprites[0]!.Texture, -5, 0, 200, -1));
        LuaHelper.LoadSpriteAsync($"{folder}/{name}.png", sprites.Add);
        // The load from the file reports back in a later frame, so up to here the list holds the
        // downloaded picture alone.
        Assert.Single(sprites);
        client.Run(0.2f);

        // The clipped width of 200 is read back as 2, and the height given as -1 as 0.01.
        Assert.Equal(new(2, 0.01f), LuaHelper.GetSpriteSize(sprites[1]));
        client.LoggedNoError();
    }

    [Fact]
    public void WhatIsNoPictureGivesNone()
    {
        // A missing file, a file that holds text and an address without a picture must each call
        // back with null; a request that stayed silent would leave the list short.
        List<Sprite?> sprites = [];
        var path = GameUtility.WritablePath + "text.png";
        LuaHelper.LoadSpriteAsync(path, sprites.Add);
        Files.WriteText(path, "text");
        LuaHelper.LoadSpriteAsync(path, sprites.Add);
        LuaHelper.DownloadSprite(client.Services.Address + "/resources/nothing.png", sprites.Add);
        client.Run(0.2f);

        Assert.Equal([null, null, null], sprites);
        Assert.Contains(client.Lines.Errors, error => error.StartsWith($"加载图片失败:{path}\n"));
        Assert.Contains(client.Lines.Errors, error => error.StartsWith("[E]DownloadSprite:"));
    }

    [Fact]
    public void ADownloadSucceedsOnlyWithTheWholeFileAtTheAskedPath()
    {
        List<string> outcomes = [];
        // The second request for `?shared` comes while the first is under way and names another
        // file. It reports False, because the picture arrives at the first one's path and not at
        // its own.
        Download("", "no address");
        Download("?shared", "first");
        Download("?shared", "second");
        client.Run(1);
        // The cut reply is followed by ten refusals, so that further attempts fail too; an attempt
        // with the usual answer would turn the outcome into True.
        client.Services.Prepare(Picture, PreparedReply.EndsEarly);
        for (var i = 0; i < 10; i++)
            client.Services.Prepare(Picture, PreparedReply.Status(500));
        Download("?cut", "half");
        client.Run(1);

        Assert.Equal(["no address False", "first True", "second False", "half False"], outcomes);

        // An empty query stands for an empty address. The other queries tell the requests for the
        // same picture apart.
        void Download(string query, string file) => LuaHelper.DownloadFile(
            query.Length == 0 ? "" : client.Services.Address + Picture + query, GameUtility.WritablePath + file, arrived => outcomes.Add($"{file} {arrived}"));
    }

    [Fact]
    public void AChapterBackgroundReachesTheScriptOnce()
    {
        // The script function is replaced by one that counts arrivals, and a picture without width
        // adds 0.
        client.Lua("arrivals = 0 function GameHelper.SaveBookBG(values) arrivals = arrivals + (values[1].Rect.Width > 0 and 1 or 0) end");
        client.Services.Prepare("/resources/image/book_chapterBG/1.jpg", PreparedReply.Redirect(Picture));
        // The same chapter is asked for twice, yet the count below must be 1.
        for (var i = 0; i < 2; i++)
        {
            LuaHelper.DownloadChapterBG2(1);
            client.Run(0.5f);
        }

        Assert.Equal(1, client.Lua("return arrivals"));
    }

    [Fact]
    public void AtlasesAndMusicComeFromOpenBundles()
    {
        Assert.Equal("key", client.Lua("""
            host.LuaHelper.PlayBgMusic('Assets/Bundle/Music/AudioTones/RewardWin')
            return host.LuaHelper.GetAtlas('Test', host.enResType.eTemplate, 'Assets/Bundle/Atlas/Currencies.prefab'):GetSprite('key').Name
            """));
        // The atlas is ready within the chunk itself, whereas the sound source is looked for after
        // some frames.
        client.Run(2);
        Assert.Contains(ObjectRegistry.All<SoundSource>(), source => source.Clip?.Name.Contains("RewardWin", StringComparison.OrdinalIgnoreCase) == true);
    }

    [Fact]
    public void AShareThatFailsSaysSo()
    {
        client.Lua("host.LuaHelper.FacebookShare('no address', 'Title', 'Text', '')");
        client.Sees(CTextManager.Instance.GetText(143));
    }

    [Fact]
    public void QuittingLogsOutFirst()
    {
        foreach (var button in new[] { "Stay", "Quit" })
        {
            // Checked before each press: on the second pass it proves that Stay neither logged out
            // nor quit.
            Assert.Equal((0, false), (client.RequestsFor("/api_logout"), Loop.HasQuit));
            LuaHelper.BackQuitGame("Leaving?", "The story waits.", "Stay", "Stay", "Quit");
            client.Press(button);
            client.Run(0.5f);
        }

        Assert.Equal((1, true), (client.RequestsFor("/api_logout"), Loop.HasQuit));
    }
}
