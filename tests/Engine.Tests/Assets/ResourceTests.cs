/*
 * Writes a few content files to a temporary folder, points Folders at it and checks what Resources
 * makes of their paths. One test covers the kinds of asset and the sharing of loaded ones, others
 * failures, loading over frames and the release of unused assets. The captured log counts as a
 * result too: a good load writes nothing above Info, a failed one exactly one line.
 */
using System.Numerics;

namespace Hushery.Engine.Tests;

public sealed class ResourceTests : IDisposable
{
    private readonly TempFolder folder = new();
    private readonly LogCapture log;

    public ResourceTests()
    {
        ProcessState.ClearAll();
        Directory.CreateDirectory(folder["content/UI"]);
        Folders.Use(folder["user"], folder["content"]);
        log = new LogCapture();
        File.WriteAllBytes(folder["content/UI/Sample.png"], new Texture(32, 16).EncodePng());
        Write("UI/Sample.atlas.xml", "<Atlas> <Sprite name='frame' rect='16 0 16 8' border='1 2 3 4' pivot='0 1'/> </Atlas>");
        Write("UI/Row.xml", "<Object name='Row'><SpriteRenderer sprite='UI/Sample#frame'/></Object>");
        // The skeleton setting names the very file it stands in, so the load comes back to itself
        // and must notice that.
        Write("UI/Loop.xml", "<Object name='Loop'><SoundSource clip='UI/Row'/> <BoneFollower skeleton='UI/Loop'/></Object>");
        Write("UI/Wrong.xml", "<Object name='Wrong'>\n<SoundSource clop='x'/></Object>");
        // Begins with a byte order mark, which must not become part of the text.
        Write("table.bytes", "\uFEFFtext");
    }

    public void Dispose()
    {
        ProcessState.ClearAll();
        folder.Dispose();
    }

    [Fact]
    public void APathGivesWhatItsFileHolds()
    {
        var row = Resources.Load<SceneObject>("ui/ROW")!;
        var sprite = row.Get<SpriteRenderer>()!.Sprite!;
        // The atlas gives the pivot as a share of the sprite, here 0 and 1; the sprite holds it in
        // pixels, 0 * 16 and 1 * 8.
        Assert.Equal((new Rect(16, 0, 16, 8), new Vector4(1, 2, 3, 4), new Vector2(0, 8)), (sprite.Rect, sprite.Border, sprite.Pivot));
        // Upper and lower case make no difference: both spellings lead to the same loaded object.
        Assert.Same(row, Resources.Load<SceneObject>("UI/Row"));
        Assert.Same(sprite.Texture, Resources.Load<Texture>("UI/Sample"));
        // Without a name after #, the sprite is the whole picture and not a part from the atlas.
        Assert.Equal(new Vector2(32, 16), Resources.Load<Sprite>("UI/Sample")!.Rect.Size);
        Assert.Equal("text", Resources.Load<TextAsset>("Table")!.Text);
        // Asked for the base type only, the load goes by what the file holds.
        Assert.IsType<SceneObject>(Resources.Load("UI/Row", typeof(EngineObject)));
        Assert.DoesNotContain(log.Lines, line => line.Level > LogLevel.Info);

        row.DestroyNow();
        // A destroyed object is not handed out again; the path is loaded anew.
        Assert.NotSame(row, Resources.Load<SceneObject>("UI/Row"));
    }

    [Theory]
    [InlineData("UI/None", "There is no SceneObject 'UI/None'")]
    [InlineData("UI/Loop", "'UI/Loop' refers to itself")]
    [InlineData("UI/Wrong", "Wrong.xml:2: Wrong: SoundSource has no setting 'clop'")]
    public void AFailureIsOneLogLineAndNull(string path, string message)
    {
        Assert.Null(Resources.Load<SceneObject>(path));
        Assert.Contains(message, Assert.Single(log.Lines).Text);
    }

    [Fact]
    public void LoadingOverFramesEndsInALaterOne()
    {
        var load = Resources.LoadAsync<TextAsset>("table");
        Assert.False(load.IsDone);
        Loop.Step(0.01f);
        Assert.Equal((true, 1, "text"), (load.IsDone, load.Progress, load.Result!.Text));
    }

    [Fact]
    public void WhatNothingRefersToIsFreed()
    {
        var kept = Resources.Load<TextAsset>("table");
        var dropped = LoadAndDrop();
        Resources.UnloadUnused();
        // Only the weak reference is left of the row, while kept is still used below and so must
        // survive.
        Assert.False(dropped.IsAlive);
        Assert.Same(kept, Resources.Load<TextAsset>("table"));
    }

    /// <summary>
    /// Must not be inlined: the caller's frame could then hold on to the object, and it would not
    /// be freed.
    /// </summary>
    [System.Runtime.CompilerServices.MethodImpl(System.Runtime.CompilerServices.MethodImplOptions.NoInlining)]
    private static WeakReference LoadAndDrop() => new(Resources.Load<SceneObject>("UI/Row"));

    private void Write(string path, string text) => File.WriteAllText(folder["content/" + path], text);
}
