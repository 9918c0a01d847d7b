/*
 * Checks text writing and name resolution on real files, in a folder that each test gets anew.
 */
namespace Hushery.Engine.Tests;

public sealed class FilesTests : IDisposable
{
    private readonly TempFolder disk = new();

    public void Dispose() => disk.Dispose();

    [Fact]
    public void TextReplacesTheWholeFileWithoutAMark()
    {
        var path = disk["new//folder/file.txt"];
        Files.WriteText(path, "a longer first text");
        Files.WriteText(path, "é");

        // "é" is two bytes in UTF-8, so a byte order mark or a rest of the longer text would show
        // here.
        Assert.Equal([0xC3, 0xA9], Files.ReadBytes(path));
        Assert.Equal("é", Files.ReadText(path));
        // No temporary file may stay beside the target.
        Assert.Single(Directory.GetFiles(disk["new/folder"]));
    }

    [Theory]
    [InlineData("a/b.txt", "a/b.txt")]
    [InlineData("a//b.txt", "a/b.txt")]
    [InlineData("a/../b.txt", "b.txt")]
    [InlineData("/etc/passwd", "etc/passwd")]
    [InlineData("../x", null)]
    [InlineData("a/../../x", null)]
    [InlineData("../{own}-sibling/x", null)]
    [InlineData("a\0b", null)]
    public void NamesFromOutsideStayInTheirFolder(string name, string? inside)
    {
        // The sibling's name begins with the folder's own, so comparing the paths as bare prefixes
        // would let it through.
        name = name.Replace("{own}", Path.GetFileName(disk.Path));
        Assert.Equal(inside == null ? null : disk[inside], Files.Resolve(disk.Path + "/", name));
    }
}
