/*
 * Checks the path and file helpers of CFileManager. The path cases are plain string work, while
 * the others write real files into a temporary directory. xUnit builds a new instance of the class
 * for each test and disposes it afterwards, so no test sees the files of another.
 */
using Hushery.Engine;

namespace Hushery.Game.Tests.Content.Downloads;

public sealed class FileManagerTests : IDisposable
{
    /// <summary>
    /// Names are appended by plain concatenation, so the slash at the end is needed; without it the
    /// files would land beside the directory, where Dispose does not reach them.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("files").FullName + "/";

    /// <summary>
    /// An empty piece adds no slash, a lone piece gains one at its end, and a double slash inside a
    /// piece stays.
    /// </summary>
    [Theory]
    [InlineData("a/b", "a", "/b")]
    [InlineData("a/b/c", "a/", "b", "c")]
    [InlineData("b", "", "b")]
    [InlineData("a//b", "a", "//b")]
    [InlineData("a/", "a")]
    public void PiecesAreJoinedByOneSlash(string expected, params string[] pieces) => Assert.Equal(expected, CFileManager.CombinePaths(pieces));

    [Theory]
    [InlineData("a/./b/../c", "a/c")]
    [InlineData("../../x", "../../x")]
    [InlineData("a\\b", "a/b")]
    public void DotsAreWorkedOut(string path, string expected) => Assert.Equal(expected, CFileManager.RelativeToAbsolutePath(path));

    /// <summary>
    /// A dot or slash at the very start separates nothing, so ".hidden" has no extension and "/abc"
    /// keeps its slash.
    /// </summary>
    [Theory]
    [InlineData("x/a.png", "a.png", "x/a", ".png")]
    [InlineData("/abc", "/abc", "/abc", "")]
    [InlineData(".hidden", ".hidden", ".hidden", "")]
    [InlineData("a.", "a.", "a", "")]
    public void NamesAreTakenApart(string path, string name, string stem, string extension) =>
        Assert.Equal((name, stem, extension), (CFileManager.GetFullName(path), CFileManager.EraseExtension(path), CFileManager.GetExtension(path)));

    [Fact]
    public void WhatCannotBeReadGivesNothing()
    {
        var buffer = new byte[3];
        Assert.True(CFileManager.WriteFile(folder + "abc", "-abc-"u8.ToArray(), 1, 3));
        CFileManager.WriteFileString(folder + "long", "abcd");
        CFileManager.WriteFileString(folder + "empty", null);

        Assert.Equal(3, CFileManager.ReadFile(folder + "abc", buffer, 0));
        Assert.Equal("900150983CD24FB0D6963F7D28E17F72", CFileManager.GetMd5(buffer));
        Assert.Equal(0, CFileManager.ReadFile(folder + "long", buffer, 4));
        Assert.Null(CFileManager.ReadFile(folder + "empty"));
        Assert.Equal(("", 0), (CFileManager.GetFileMd5(folder + "missing"), CFileManager.GetFileLength(folder + "missing")));
    }

    [Fact]
    public void AFailedWriteLeavesNoFile()
    {
        Files.WriteText(folder + "file", "old");

        // One byte is given and two are asked for, so the write fails, and the old file is lost
        // with it.
        Assert.False(CFileManager.WriteFile(folder + "file", [1], 0, 2));
        Assert.False(CFileManager.IsFileExist(folder + "file"));
    }

    [Fact]
    public void ClearingTakesWhatTheFiltersName()
    {
        foreach (var name in new[] { "a.old", "a.new", "b.old/c" })
            Files.WriteText(folder + name, "");

        // The directory b.old stays although its name ends in .old; of the three names only the
        // file a.old is taken.
        Assert.True(CFileManager.ClearDirectory(folder, [".old"], null));
        Assert.Equal(["a.new", "b.old"], Directory.GetFileSystemEntries(folder).Select(Path.GetFileName).Order());
        Assert.True(CFileManager.ClearDirectory(folder));
        Assert.Empty(Directory.GetFileSystemEntries(folder));
        Assert.False(CFileManager.ClearDirectory(folder + "missing"));
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);
}
