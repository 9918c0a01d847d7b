using Hushery.Engine;

namespace Hushery.Packer.Tests;

public class MistakeTests : PackerTest
{
    private const string Story = "books/1/story.txt";

    /// <summary>
    /// The first half keeps the start of the picture, so only reading on shows that the rest is
    /// missing.
    /// </summary>
    private static readonly byte[] CutPicture = Picture[..(Picture.Length / 2)];

    /// <summary>
    /// xunit makes a new instance for each case, so the cast is in place before any test writes its
    /// own sources.
    /// </summary>
    public MistakeTests() => WriteCast();

    [Theory]
    [InlineData("bundle/UI/Bad.xml", "<Object>\n<Imag/></Object>", 2, "no component Imag")]
    [InlineData("bundle/UI/Bad.xml", "<Object>\n\n</Objec>", 3, "Objec")]
    [InlineData("bundle/UI/Bad.xml", "<Object>\n<Image sprite='Assets/Bundle/UI/Gone'/></Object>", 2, "Assets/Bundle/UI/Gone")]
    [InlineData("bundle/UI/Bad.xml", "<Object>\n<Image sprite='Assets/Bundle/Icons/Sheet#moon'/></Object>", 2, "Sheet#moon")]
    [InlineData("bundle/UI/Bad.xml", "<Object>\n<Image sprite='UI/NotBuiltIn'/></Object>", 2, "UI/NotBuiltIn")]
    [InlineData("bundle/UI/Bad.xml", "<Object>\n<Image sprite='Assets/Bundle/ImageWall/Wall'/></Object>", 2, "another root")]
    [InlineData("bundle/UI/Bad.xml", "<Object>\n<Object template='Assets/Bundle/UI/Bad'/></Object>", 2, "itself")]
    [InlineData("../content/UI/Bad.xml", "<Object>\n<Label alignment='MidleLeft'/></Object>", 2, "'MidleLeft' is none of")]
    [InlineData("../content/UI/Bad.xml", "\n<object/>", 2, "expected <Object>")]
    [InlineData("books/1/bundle/Bad.xml", "<Object>\n<Object template='Assets/Bundle/UI/Row'/></Object>", 2, "another root")]
    [InlineData("bundle/UI/Bad.material.xml", "\n<Material shader='None'/>", 2, "no shader")]
    [InlineData("bundle/UI/Bad.png", "no picture", 0, "damaged")]
    [InlineData("bundle/UI/a..b.txt", "", 0, "would refuse", "bundle/UI")]
    [InlineData("bundle/BookPreview/icon.xml", "<Object><AbBookRes><objs>Assets/Bundle/UI/Row.prefab</objs>\n<objs>Assets/Bundle/UI/Row</objs></AbBookRes></Object>", 2, "in no index")]
    [InlineData("bundle/UI/row.prefab", "<Object/>", 0, "has the asset path")]
    [InlineData("bundle/Data/Common/t_PlayerNames.bytes", "", 0, "has the asset path", "tables/t_PlayerNames.txt")]
    [InlineData(Story, Head + "Hi\n-> gone\nBye", 5, "unknown label \"gone\"")]
    [InlineData(Story, Head + "Hi\n-> two\nBye\nchapter Two | keys 0 | reward 0\n# two\nHi", 5, "unknown label \"two\"")]
    [InlineData(Story, Head + "# a\nHi\n# a\nBye", 6, "is taken")]
    [InlineData(Story, Head + "Eda: Hi", 4, "unknown role \"Eda\"")]
    [InlineData(Story, Head + "Ada (cross): Hi", 4, "\"cross\" is none of")]
    [InlineData(Story, Head + "Ada: [picture gone]", 4, "missing picture")]
    [InlineData(Story, Head + "[sound gone]", 4, "missing sound")]
    [InlineData(Story, Head + "scene gone\nHi", 5, "missing scene")]
    [InlineData(Story, Head + "music 7\nHi", 5, "missing music")]
    [InlineData(Story, Head + "music sad\nHi", 4, "music NUMBER")]
    [InlineData(Story, Head + "ambience gone\nHi", 5, "missing sound")]
    [InlineData(Story, Head + "effect gone\nHi", 5, "missing sound")]
    [InlineData(Story, Head + "choice c: So?\n  A -> b\n# b\ntip Look.\nbranch c -> e\n# e\nBye", 8, "would be lost")]
    [InlineData(Story, Head + "Hi\n-> end\nLost\nLost too\n# end\nBye", 6, "can't be reached")]
    [InlineData(Story, Head + "# a\nHi\nchoice c: So?\n  Again -> a\n  On -> end\n# end\nBye", 6, "a loop")]
    [InlineData(Story, Head + "Hi\n# end", 5, "misses the chapter's end")]
    [InlineData(Story, Head + "Hi\ndial 2", 5, "misses the end")]
    [InlineData(Story, Head + "choice c: So?\n  A -> e\n  B -> e\n  C -> e\n  D -> e\n  E -> e\n# e\nBye", 4, "1 to 4 options")]
    [InlineData(Story, Head + "branch c -> c\nchoice c: So?\n  A -> e\n# e\nBye", 4, "no earlier choice")]
    [InlineData(Story, Head + "choice c: So?\n  A -> b\n  B -> b\n# b\nbranch c -> e\n# e\nBye", 8, "as many labels")]
    [InlineData(Story, Head + "Hi\nchapter Two | keys one", 5, "chapter TITLE | keys N | reward N")]
    [InlineData(Story, Head + "Hi\n[Picture mug]", 5, "[picture NAME]")]
    [InlineData(Story, Head + "Hi\nAda:Hi", 5, "ROLE: TEXT")]
    [InlineData(Story, Head + "Hi\nada(glad): Hi", 5, "ROLE: TEXT")]
    [InlineData(Story, Head + "Hi\nme:", 5, "ROLE: TEXT")]
    [InlineData(Story, Head + "choice c: So?\n  [12 Paid -> e\n# e\nBye", 5, "[PRICE]")]
    [InlineData(Story, Head + "choice c: So?\n  [12]Paid -> e\n# e\nBye", 5, "[PRICE]")]
    [InlineData(Story, Head + "Hi\n->e\n# e\nBye", 5, "-> LABEL")]
    [InlineData(Story, Head + "Hi\n#e\nBye", 5, "# LABEL")]
    [InlineData(Story, Head + "Hi\n= \nBye", 5, "= TEXT")]
    [InlineData(Story, Head + "And then: silence.", 4, "= TEXT")]
    [InlineData(Story, Head + "Exit → that way.", 4, "= TEXT")]
    [InlineData(Story, Head + "choice c: So?\n  [1] A text that is by far too long for such a button -> e\n# e\nBye", 5, "room for 45 characters")]
    [InlineData(Story, Head + "Hi\n→ e\nLost\n# e\nBye", 6, "can't be reached")]
    [InlineData(Story, Head + "Hi\n–> gone\nBye", 5, "unknown label \"gone\"")]
    [InlineData(Story, Head + "Eda\u00a0: Hi", 4, "unknown role \"Eda\"")]
    [InlineData(Story, Head + "Hello, {Name}.", 4, "{name}")]
    [InlineData(Story, Head + "choice c: So?\n  I'm {player} -> e\n# e\nBye", 5, "{name}")]
    [InlineData(Story, Head + "tip Look behind you, { name }.\nHi", 4, "{name}")]
    [InlineData(Story, Head + "Hello, {Name.", 4, "{name}")]
    [InlineData(Story, Head + "Hello, name}.", 4, "{name}")]
    [InlineData(Story, Head + "Hello, {{name}}.", 4, "{name}")]
    [InlineData(Story, Head + "about You are back, {Name}.\nHi", 4, "{name} is the reader's name only in")]
    [InlineData(Story, Head + "Hi\ntip Look.\nchapter Two | keys 0 | reward 0\nBye", 5, "would be lost")]
    [InlineData(Story, Head + "Hi\neffect bell\n\n// The end.", 5, "would be lost")]
    [InlineData(Story, Head + "Scene pier\nHi", 4, "small letters")]
    [InlineData(Story, Head + "Hi\nTip Look behind you.\nBye", 5, "small letters")]
    [InlineData(Story, Head + "Hi\nDial 2\nBye", 5, "small letters")]
    [InlineData(Story, Head + "Music off\nHi", 4, "small letters")]
    [InlineData(Story, Head + "About the tide.\nHi", 4, "small letters")]
    [InlineData(Story, Head + "Hi\nChapter Two | keys 1 | reward 0\nBye", 5, "small letters")]
    [InlineData(Story, "book Tide", 0, "and a chapter")]
    [InlineData("books/3/notes.txt", "", 0, "needs this file", "books/3/story.txt")]
    [InlineData("books/draft/story.txt", "", 0, "book's number", "books/draft")]
    [InlineData("scripts/modules.lua", "-- \"no\"\nreturn {\n\"gamemain\", -- \"nor\"\n\"me.mee\" }", 4, "no module \"me.mee\"")]
    [InlineData("scripts/logic/Bad.lua", "-- A note.\nlocal x = = 1", 2, "unexpected symbol near '='")]
    [InlineData("scripts/Bad.lua", "\u001bLua", 0, "binary chunk")]
    [InlineData("tables/t_PlayerNames.txt", "# names\n1\tEmil Ada", 2, "2 columns instead of 3")]
    [InlineData("tables/t_Banned_Words.txt", "one\tword", 1, "no number")]
    [InlineData("tables/t_Localization.txt", "9\ta\t\n\n9\tb\t", 3, "text 9 already")]
    [InlineData("tables/t_Names.txt", "", 0, "no table")]
    public void AMistakeIsToldWithItsPlace(string file, string text, int line, string words, string? toldOf = null)
    {
        // The path is relative to the sample, so ../content reaches the sources that are built in.
        Write(file, text);
        // The mistake must be the only one: a bad line may not cause further complaints about what
        // follows from it.
        var mistake = Assert.Single(Assert.Throws<PackException>(Pack).Mistakes);
        // The words also show how a line was read. An arrow typed as → or –> at the start of a
        // line still jumps, since its label is looked up, but one inside narration is refused with
        // a hint at "= TEXT". The long option is refused because its 48 characters exceed the 45
        // that fit.
        Assert.Contains(words, mistake.Message);
        // toldOf is given where a folder, a missing file or the other of two clashing files is
        // blamed. GetFullPath also resolves the dots in ../content/UI/Bad.xml.
        Assert.Equal((Path.GetFullPath(toldOf ?? file, Sample), line), (mistake.File, mistake.Line));
    }

    [Fact]
    public void APictureThatEndsEarlyIsAMistakeAlsoWhereATemplateShowsIt()
    {
        Write("bundle/UI/Cut.png", CutPicture);
        // The cut picture is met twice, as an asset and through this template, yet must be told
        // once and under its own name.
        Write("bundle/UI/Shows.xml", "<Object><Image sprite='Assets/Bundle/UI/Cut'/></Object>");
        Assert.EndsWith("Cut.png", Assert.Single(Assert.Throws<PackException>(Pack).Mistakes).File);
    }

    [Theory]
    [InlineData("books/1/story.txt")]
    [InlineData("tables/t_Localization.txt")]
    public void ATextInAnotherEncodingIsOneMistake(string file)
    {
        Write(file, System.Text.Encoding.Latin1.GetBytes("# one\n# clé\n# là\n"));
        var mistake = Assert.Single(Assert.Throws<PackException>(Pack).Mistakes);
        Assert.Equal((Path.Combine(Sample, file), 2), (mistake.File, mistake.Line));
        Assert.Contains("not UTF-8", mistake.Message);
    }

    [Fact]
    public void ABookNeedsItsPicturesButNoNeighbour()
    {
        Write("books/4/story.txt", "// New.\n" + Head + "Ada: Hi\nAda: Bye");
        var mistakes = Assert.Throws<PackException>(Pack).Mistakes;
        // Cuts each message at its first colon or comma, then sorts as text, which keeps the order
        // of lines while their numbers have one digit.
        Assert.Equal(["2: missing cover", "2: missing detail picture", "2: missing loading picture", "5: missing head", "5: missing portrait"],
            mistakes.Select(mistake => $"{mistake.Line}: {mistake.Message.Split(':', ',')[0]}").Order());
        Assert.All(mistakes, mistake => Assert.Equal(Path.Combine(Sample, "books/4/story.txt"), mistake.File));
    }

    [Fact]
    public void AllMistakesComeAtOnceAndTheOldOutputStays()
    {
        Pack();
        var before = Digests(Served);
        Write("bundle/Pictures/Sky.webp", Picture);
        // One byte more than an entry may hold; the bundle's folder is blamed, not the file.
        Write("bundle/Large/Data.bytes", new byte[BundleFormat.MostEntryBytes + 1]);
        // A correct change among the mistakes, which must not reach the output either.
        Write("scripts/GameMain.lua", "return 2");
        Write("tables/t_PlayerNames.txt", "1\n2");

        // Collection wants exactly these four, in order of path and then line. The sample's folder
        // is cut off, so the paths start with a slash.
        Assert.Collection(Assert.Throws<PackException>(Pack).Message.Replace(Sample, "").Split('\n'),
            line => Assert.Matches("^/bundle/Large: error PACK: .*larger than 64 MiB", line),
            line => Assert.Matches("^/bundle/Pictures/Sky.webp: error PACK: .*could mean /bundle/Pictures/Sky.png", line),
            line => Assert.StartsWith("/tables/t_PlayerNames.txt(1): error PACK: ", line),
            line => Assert.StartsWith("/tables/t_PlayerNames.txt(2): error PACK: ", line));
        Assert.Equal(before, Digests(Served));
    }

    [Theory]
    [InlineData("books/1/bundle/Pictures/Boat.png")]
    [InlineData("images/book_cover/1.jpg")]
    public void ADamagedPictureIsToldUntilItIsMended(string file)
    {
        Pack();
        Write(file, CutPicture);
        Assert.Throws<PackException>(Pack);
        // The second failing run must tell the same mistake, so the first may not note the picture
        // as done.
        Assert.Equal(Path.Combine(Sample, file), Assert.Single(Assert.Throws<PackException>(Pack).Mistakes).File);
        Write(file, Picture);
        // The mended picture must fit the output of the first pack again, with nothing left to
        // write.
        Assert.Empty(Pack().Changes);
    }

    [Fact]
    public void WhatAnotherBuildOfThePackerLetPassIsCheckedAgain()
    {
        Pack();
        Write("books/1/bundle/Pictures/Boat.png", CutPicture);
        // The hash covers the name book_1 and the bundle's path, so the bundle written below takes
        // the place of the packed one.
        var name = HashUtil.Get("book_1/assets/bundle/book/1/pictures.ab");
        // Puts the cut picture into the served bundle, so source and output agree and only a new
        // check can find the damage. The block closes the file before Pack reads it.
        using (var bundle = File.Create(Path.Combine(Served, "resources/book/android/book_1", name)))
            BundleFormat.Write(bundle, name, [], [new BundleEntry("assets/bundle/book/1/pictures/boat.png", CutPicture)]);
        // A changed .packed makes the output look like another build's, so Pack may not rely on
        // it.
        File.AppendAllText(Path.Combine(Served, ".packed"), "another");
        Assert.EndsWith("Boat.png", Assert.Single(Assert.Throws<PackException>(Pack).Mistakes).File);
    }

    [Fact]
    public void SomebodyElsesFolderIsLeftAlone()
    {
        // A versions.json alone doesn't make the folder the packer's own, so the run must stop and
        // blame the folder.
        Files.WriteBytes(Path.Combine(Served, "versions.json"), "{}"u8.ToArray());
        var before = Digests(Served);
        Assert.Equal(Served, Assert.Single(Assert.Throws<PackException>(Pack).Mistakes).File);
        Assert.Equal(before, Digests(Served));
    }
}
