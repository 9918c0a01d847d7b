using Hushery.Engine;

namespace Hushery.Packer.Tests;

public class MistakeTests : PackerTest
{
    [Theory]
    [InlineData("bundle/UI/Bad.xml", "<Object>\n<Imag/></Object>", 2, "no component Imag")]
    [InlineData("bundle/UI/Bad.xml", "<Object>\n\n</Objec>", 3, "Objec")]
    [InlineData("bundle/UI/Bad.xml", "<Object>\n<Image sprite='Assets/Bundle/UI/Gone'/></Object>", 2, "Assets/Bundle/UI/Gone")]
    [InlineData("bundle/UI/Bad.xml", "<Object>\n<Image sprite='Assets/Bundle/Icons/Sheet#moon'/></Object>", 2, "Sheet#moon")]
    [InlineData("bundle/UI/Bad.xml", "<Object>\n<Image sprite='UI/NotBuiltIn'/></Object>", 2, "UI/NotBuiltIn")]
    [InlineData("bundle/UI/Bad.xml", "<Object>\n<Image sprite='Assets/Bundle/ImageWall/Wall'/></Object>", 2, "another root")]
    [InlineData("bundle/UI/Bad.xml", "<Object>\n<Object template='Assets/Bundle/UI/Bad'/></Object>", 2, "itself")]
    [InlineData("books/7/bundle/Bad.xml", "<Object>\n<Object template='Assets/Bundle/UI/Row'/></Object>", 2, "another root")]
    [InlineData("bundle/UI/Bad.material.xml", "\n<Material shader='None'/>", 2, "no shader")]
    [InlineData("bundle/UI/Bad.png", "no picture", 0, "damaged")]
    [InlineData("bundle/UI/a..b.txt", "", 0, "would refuse", "bundle/UI")]
    [InlineData("bundle/BookPreview/icon.xml", "<Object><AbBookRes><objs>Assets/Bundle/UI/Row.prefab</objs>\n<objs>Assets/Bundle/UI/Row</objs></AbBookRes></Object>", 2, "in no index")]
    [InlineData("bundle/UI/row.prefab", "<Object/>", 0, "has the asset path")]
    [InlineData("bundle/Data/Common/t_PlayerNames.bytes", "", 0, "has the asset path", "tables/t_PlayerNames.txt")]
    [InlineData("books/7/book.json", "{\n\"book\": { \"bookname\" \"Tide\" } }", 2, "Invalid character")]
    [InlineData("books/7/book.json", "{}\n{}", 2, "Additional text")]
    [InlineData("books/7/book.json", "{ \"skin\": [],\n\"skin\": [] }", 2, "already exists")]
    [InlineData("books/7/book.json", "{\n\"book\": { \"Type1Array\": [] } }", 2, "unknown key 'Type1Array'")]
    [InlineData("books/7/chapters/2.json", "[{},\n{ \"dialouge\": \"\" }]", 2, "unknown key 'dialouge'")]
    [InlineData("books/7/chapters/2.json", "[{},\n{ \"next\": 1.5 }]", 2, "whole number")]
    [InlineData("books/7/chapters/2.json", "{}", 1, "must be a list")]
    [InlineData("books/7/chapters/01.json", "[]", 0, "chapter's number")]
    [InlineData("books/8/chapters/1.json", "[]", 0, "needs this file", "books/8/book.json")]
    [InlineData("books/draft/book.json", "{}", 0, "book's number", "books/draft")]
    [InlineData("tables/t_PlayerNames.txt", "# names\n1\tEmil Ada", 2, "2 columns instead of 3")]
    [InlineData("tables/t_Banned_Words.txt", "one\tword", 1, "no number")]
    [InlineData("tables/t_Localization.txt", "9\ta\t\n\n9\tb\t", 3, "text 9 already")]
    [InlineData("tables/t_Names.txt", "", 0, "no table")]
    public void AMistakeIsToldWithItsPlace(string file, string text, int line, string words, string? toldOf = null)
    {
        Write(file, text);
        var mistake = Assert.Single(Assert.Throws<PackException>(Pack).Mistakes);
        Assert.Contains(words, mistake.Message);
        Assert.Equal((Path.Combine(Sample, toldOf ?? file), line), (mistake.File, mistake.Line));
    }

    [Fact]
    public void AllMistakesComeAtOnceAndTheOldOutputStays()
    {
        Pack();
        var before = Digests(Served);
        Write("bundle/Pictures/Sky.webp", Picture);
        Write("bundle/Large/Data.bytes", new byte[BundleFormat.MostEntryBytes + 1]);
        Write("scripts/GameMain.lua", "return 2");
        Write("tables/t_PlayerNames.txt", "1\n2");

        Assert.Collection(Assert.Throws<PackException>(Pack).Message.Replace(Sample, "").Split('\n'),
            line => Assert.Matches("^/bundle/Large: error PACK: .*larger than 64 MiB", line),
            line => Assert.Matches("^/bundle/Pictures/Sky.webp: error PACK: .*could mean /bundle/Pictures/Sky.png", line),
            line => Assert.StartsWith("/tables/t_PlayerNames.txt(1): error PACK: ", line),
            line => Assert.StartsWith("/tables/t_PlayerNames.txt(2): error PACK: ", line));
        Assert.Equal(before, Digests(Served));
    }

    [Fact]
    public void SomebodyElsesFolderIsLeftAlone()
    {
        Files.WriteBytes(Path.Combine(Served, "versions.json"), "{}"u8.ToArray());
        var before = Digests(Served);
        Assert.Equal(Served, Assert.Single(Assert.Throws<PackException>(Pack).Mistakes).File);
        Assert.Equal(before, Digests(Served));
    }
}
