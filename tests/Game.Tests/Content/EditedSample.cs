using Hushery.Engine;
using Hushery.Game.Tests.Content.Roads;
using Hushery.Game.Tests.Content.Scripting;
using Hushery.Packer;

namespace Hushery.Game.Tests.Content;

/// <summary>A copy of the sample that a test edits and packs again.</summary>
internal sealed class EditedSample
{
    private readonly string folder;

    /// <param name="folder">Where the copy lies, and what is packed from it.</param>
    public EditedSample(string folder)
    {
        this.folder = folder;
        RoadTest.Copy(Repository.PathOf("sample"), Folder);
    }

    public string Folder => Path.Combine(folder, "sample");

    public string Served => Path.Combine(folder, "served");

    /// <summary>Puts another text in the place of one that the file must have.</summary>
    public void Replace(string file, string text, string other)
    {
        var path = Path.Combine(Folder, file);
        var before = File.ReadAllText(path);
        Assert.Contains(text, before);
        File.WriteAllText(path, before.Replace(text, other));
    }

    public PackResult Pack()
    {
        Folders.Use(Path.Combine(folder, "packer"), Path.Combine(AppContext.BaseDirectory, "content"));
        return ContentPacker.Pack(Folder, Served, SignatureTests.Key);
    }
}
