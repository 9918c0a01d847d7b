/*
 * Loads a small skeleton from files written for the test and checks where its bones, sprites and
 * followers lie as clips play. Further tests make sure that a resting bone causes no new drawing
 * and that steady animation allocates no memory. Hero builds the scene they share, a skeleton on a
 * canvas with a follower on its head bone, and turns its mesh into places that can be compared.
 * The expected places follow from the numbers in the constructor's skeleton.
 */
using System.Numerics;

namespace Hushery.Engine.Tests;

public sealed class SkeletonTests : IDisposable
{
    private readonly TempFolder folder = new();

    public SkeletonTests()
    {
        ProcessState.ClearAll();
        Directory.CreateDirectory(folder["content"]);
        Folders.Use(folder["user"], folder["content"]);
        File.WriteAllBytes(folder["content/Hero.png"], new Texture(8, 8).EncodePng());
        File.WriteAllText(folder["content/Hero.atlas.xml"], "<Atlas><Sprite name='face' rect='0 0 4 4'/><Sprite name='night' rect='4 0 4 4'/></Atlas>");
        // The body rests at 10, 0 and is turned by 90 degrees, so the head, 5 along the body's own
        // x axis, rests at 10, 5.
        File.WriteAllText(folder["content/Hero.skeleton.xml"], """
            <Skeleton>
              <Bone name="body" position="10 0" rotation="90"/> <Bone name="head" parent="body" position="5 0"/>
              <Skin name="day"> <Sprite bone="head" sprite="face" position="0 1"/> </Skin>
              <Skin name="dark"> <Sprite bone="head" sprite="night"/> <Sprite bone="body" sprite="night"/> </Skin>
              <Clip name="nod" length="1"> <Rotation object="body" keys="0: 0; 1: 180"/> </Clip>
              <Clip name="wait" length="1"> <Rotation object="body" keys="0: 0; 0.45: 0; 0.55: 90; 1: 90"/> </Clip>
            </Skeleton>
            """);
    }

    public void Dispose()
    {
        ProcessState.ClearAll();
        folder.Dispose();
    }

    [Fact]
    public void BonesCarrySpritesAndFollowers()
    {
        var hero = new Hero(Resources.Load<SkeletonData>("Hero")!);
        // The head shares the body's turn, so the sprite's offset 0, 1 points to -1, 0 and its
        // middle lies at 10 - 1, 5.
        Assert.Equal(new Vector3(9, 5, 0), hero.Center(0), Near);
        Assert.Equal(1, hero.Quads);
        hero.Graphic.Skin = "dark";
        // The new skin reaches the mesh with the next step: dark has two sprites, day one.
        Loop.Step(0.01f);
        Assert.Equal(2, hero.Quads);

        hero.Graphic.Play("nod");
        // Play sets the pose at once. The key's 0 degrees replace the resting 90 and do not add to
        // them, so the head lies at 10 + 5.
        Assert.Equal(new Vector3(15, 0, 0), hero.HeadPlace(), Near);
        Loop.Step(0.5f);
        // Halfway between 0 and 180 the body is at 90 degrees, and the follower takes over both
        // place and angle.
        Assert.Equal(new Vector3(10, 5, 0), hero.HeadPlace(), Near);
        Assert.Equal(new Vector3(10, 5, 0), hero.Follower.Transform.LocalPosition, Near);
        Assert.Equal(90, hero.Follower.Transform.LocalAngles.Z, 3);
        Loop.Step(5);
        // A clip that does not loop holds its last pose: at 180 degrees the head lies at 10 - 5.
        Assert.Equal(new Vector3(5, 0, 0), hero.HeadPlace(), Near);
        Assert.False(hero.Graphic.IsPlaying);
    }

    [Fact]
    public void ABoneThatRestsWithinItsClipIsNotDrawnAnew()
    {
        var hero = new Hero(Resources.Load<SkeletonData>("Hero")!);
        hero.Graphic.Play("wait");
        Loop.Step(0.01f);
        var drawn = Enumerable.Range(0, 10).Count(_ =>
        {
            var before = Drawing.Changes;
            Loop.Step(0.1f);
            return Drawing.Changes != before;
        });
        // After the first 0.01, the steps end at 0.11, 0.21 and so on. Only those to 0.51 and 0.61
        // touch the turn between 0.45 and 0.55; all others find the bone where it was.
        Assert.Equal(2, drawn);
    }

    [Fact]
    public void MovingPicturesAllocateNothing()
    {
        var hero = new Hero(Resources.Load<SkeletonData>("Hero")!);
        hero.Graphic.Play("nod", loop: true);
        var spark = new SceneObject("Spark").AddComponent<ParticleSystem>();
        var turning = new AnimationClip("Turn", 0.2f) { Loops = true };
        turning.Curves.Add(new AnimationCurve("", AnimatedValue.Rotation, new KeyTrack([(0, Vector4.Zero), (0.2f, new Vector4(90))])));
        var player = spark.SceneObject.AddComponent<ClipPlayer>();
        player.Clip = turning;
        player.Play();
        // Longer than the first round of particles: the first call of any method allocates while it is compiled.
        for (var i = 0; i < 320; i++) Loop.Step(1 / 60f);
        // Counts this thread alone, so that other tests running at the same time don't disturb the
        // result.
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++) Loop.Step(1 / 60f);
        var allocated = GC.GetAllocatedBytesForCurrentThread() - before;
        Assert.Equal(0, allocated);
        // If one of them had ended, the zero above would prove nothing about it.
        Assert.True(spark.IsPlaying && hero.Graphic.IsPlaying && player.IsPlaying);
    }

    /// <summary>
    /// Given to Assert.Equal as its comparison, since turned places carry rounding errors.
    /// </summary>
    private static bool Near(Vector3 a, Vector3 b) => Vector3.Distance(a, b) < 0.001f;

    private sealed class Hero
    {
        public Hero(SkeletonData data)
        {
            var canvas = new SceneObject("Canvas").AddComponent<Canvas>();
            Graphic = new SceneObject("Hero", canvas.Transform).AddComponent<SkeletonGraphic>();
            Graphic.Data = data;
            Follower = new SceneObject("Hat", Graphic.Transform).AddComponent<BoneFollower>();
            Follower.Skeleton = Graphic;
            Follower.Bone = "head";
            // One step fills the mesh, which a test may read right after.
            Loop.Step(0.01f);
        }

        public SkeletonGraphic Graphic { get; }
        public BoneFollower Follower { get; }
        public int Quads => Graphic.FilledMesh.VertexCount / 4;

        /// <summary>
        /// Each sprite has four vertices in a row; the first and the third are opposite corners, so
        /// their mean is the middle.
        /// </summary>
        public Vector3 Center(int quad) => (Graphic.FilledMesh[quad * 4].Position + Graphic.FilledMesh[quad * 4 + 2].Position) / 2;

        /// <summary>
        /// An unknown bone gives zero, which is none of the places expected above.
        /// </summary>
        public Vector3 HeadPlace() => Graphic.TryGetBone("head", out var place) ? new Vector3(place.Translation, 0) : default;
    }
}
