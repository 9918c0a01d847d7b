/*
 * Covers the path of texts from data tables to the screen: loading and looking up localized texts,
 * removing or masking banned words, and choosing the stored language. The tests put tables into
 * the shared assets field under the two bundle paths and then call the managers. A bundle table
 * must be set before the code that reads it runs.
 */
using Hushery.Engine;

namespace Hushery.Game.Tests.Core.Text;

public class TextTests : CoreTest
{
    private const string Texts = "Assets/Bundle/Data/Common/t_Localization.bytes", Words = "Assets/Bundle/Data/Common/t_Banned_Words.bytes";

    private readonly GivenAssets assets;

    public TextTests() => assets = new GivenAssets();

    [Fact]
    public void AFailedReloadKeepsTheTexts()
    {
        var texts = CTextManager.Instance;
        Assert.NotEqual("", texts.GetText(274));
        // No table has been given yet, so the load throws. The next attempt fails on a table that
        // lacks its last byte, and text 274 has to survive both.
        Assert.Throws<InvalidDataException>(texts.LoadAssetBundle);

        var table = GivenAssets.Table(3, (1, "Hello {0}"), (2, "Bye"));
        assets[Texts] = new TextAsset(table.Bytes[..^1]);
        Assert.Throws<InvalidDataException>(texts.LoadAssetBundle);
        Assert.NotEqual("", texts.GetText(274));

        assets[Texts] = table;
        texts.LoadAssetBundle();
        // A good load replaces the old table as a whole, so 274 is gone. The lookup by number then
        // gives an empty text, the one with arguments names the missing tag.
        Assert.Equal(("", "Hello you", "text with tag [274] was not found!"),
            (texts.GetText(274), CTextManager.GetText(1, "you"), CTextManager.GetText(274, "you")));
    }

    [Fact]
    public void TheBuiltInTableIsMadeFromItsReadableList()
    {
        // Blank lines and lines starting with # are not rows of the list.
        var list = File.ReadLines(Path.Combine(AppContext.BaseDirectory, "content/tables/t_Localization.txt")).Where(line => line is not ("" or ['#', ..]));

        var table = XlsxData.Deserialize<t_Localization_List>(Resources.Load<TextAsset>("t_Localization")!.Bytes)!;
        // Line breaks inside a text are written as a backslash and n, which keeps one row on one
        // line.
        Assert.Equal(list, table.items.Select(row => $"{row.id}\t{row.text.Replace("\n", "\\n")}\t{row.dec}"));
    }

    /// <summary>
    /// Removal repeats until nothing is found: "bbadad" loses its inner "bad", the rest closes up
    /// to "bad" and goes too. If a removal leaves nothing or just blanks, "Good" takes its place,
    /// while blanks that held no banned word stay.
    /// </summary>
    [Theory]
    [InlineData("Bad words", " words")]
    [InlineData("bbadad", "Good")]
    [InlineData(" bad bad ", "Good")]
    [InlineData("  ", "  ")]
    [InlineData("a bald pig", "a bald ")]
    public void BannedWordsAreTakenOutInAnyLetterCase(string text, string left)
    {
        // The empty second word must be skipped, as it would match at any position.
        assets[Words] = GivenAssets.Table(2, (1, "bad"), (2, ""), (3, "PIG"));
        Assert.Equal(left, PluginTools.Instance.ReplaceBannedWords(text));
    }

    [Fact]
    public void BannedWordsAreMaskedWhileTyping()
    {
        assets[Words] = GivenAssets.Table(2, (1, "bad"), (2, "pig"));
        var field = SceneObject.WithRect().AddComponent<InputField>();
        field.SceneObject.AddComponent<BannedWords>();
        Loop.Step(0.016f);
        field.Text = "a bad, Bad pig";
        // Masking keeps the length of the text and the letters around a word, unlike the removal
        // above.
        Assert.Equal("a ***, Bad ***", field.Text);
    }

    /// <summary>
    /// A stored name or number wins over the device, so "40" is read as ChineseSimplified. French
    /// is a known language but not a supported one and falls back to English. Text that names no
    /// language leaves the choice to the device.
    /// </summary>
    [Theory]
    [InlineData("French", SystemLanguage.Indonesian, SystemLanguage.English)]
    [InlineData("", SystemLanguage.Indonesian, SystemLanguage.Indonesian)]
    [InlineData("", SystemLanguage.Japanese, SystemLanguage.English)]
    [InlineData("40", SystemLanguage.English, SystemLanguage.ChineseSimplified)]
    [InlineData("no language", SystemLanguage.Indonesian, SystemLanguage.Indonesian)]
    public void OneOfFourLanguagesIsStored(string stored, SystemLanguage device, SystemLanguage expected)
    {
        Device.Language = device;
        KeyValueStore.SetText("CorvaneLanguage", stored);
        Assert.Equal(expected, Localized.Instance.GetCurrentLanguage());
        // The resolved language is written back by name, replacing what was stored.
        Assert.Equal(expected.ToString(), KeyValueStore.GetText("CorvaneLanguage"));
    }
}
