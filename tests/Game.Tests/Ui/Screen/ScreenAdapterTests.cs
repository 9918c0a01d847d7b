/*
 * Checks how cameras, insets and backgrounds adapt to the screen's shape. Screen.SetUp or the safe
 * area switch comes first, then the component is added or its form opened, and the result is read
 * without stepping a frame.
 */
using System.Numerics;
using Hushery.Engine;
using Hushery.Game.Tests.Ui.Forms;
using SafeAreaHelper;

namespace Hushery.Game.Tests.Ui.Input;

public class ScreenAdapterTests : FormTest
{
    /// <summary>
    /// The numbers fit a design of 750 by 1334. A screen of 1080 by 2340 is 2.1667 / 1.7787 = 1.218
    /// times as high for its width, which gives 60 * 1.218 = 73.09 and 5 * 1.218 = 6.09. One of
    /// 1080 by 1920 is a hair wider than the design and keeps 60 and 5.
    /// </summary>
    [Theory]
    [InlineData(1080, 2340, 73.088f, 6.1f)]
    [InlineData(1080, 1920, 60, 5)]
    public void ACameraShowsTheWidthOfItsDesign(int width, int height, float fieldOfView, float size)
    {
        Screen.SetUp(width, height);
        var scene = new SceneObject("Scene");
        var camera = scene.AddComponent<Camera>();
        (camera.Orthographic, camera.OrthographicSize) = (false, 5);
        var adapter = scene.AddComponent<CameraAspectRatio>();
        Assert.Equal(fieldOfView, camera.FieldOfView, 0.01f);

        camera.Orthographic = true;
        // The second call must start from the design's size again; from the size just set it would
        // reach about 7.4.
        adapter.MatchScreen();
        adapter.MatchScreen();
        Assert.Equal(size, camera.OrthographicSize, 0.01f);
    }

    [Theory]
    [InlineData(EnumAdaptation.TopAndBottom, 60, 60)]
    [InlineData(EnumAdaptation.Top, 0, 60)]
    [InlineData(EnumAdaptation.Bottom, 60, 0)]
    public void AFixedInsetKeepsTheScreensEndsFree(EnumAdaptation ends, float bottom, float top)
    {
        ResolutionAdapter.androidisSafeArea = true;
        Give("Notched", $"""
            <Object layer="UI"> <Canvas/> <CanvasScaler/> <Raycaster/> <CUIForm/>
              <Object name="Body" anchors="0 0 1 1"> <SafeAreaCanvasFitter State="{ends}"/> </Object>
            </Object>
            """);
        var body = (RectTransform)Manager.OpenForm("Notched", false, true, false)!.Transform.FindChild("Body")!;
        // A top inset pulls the upper edge down, hence the minus sign.
        Assert.Equal((new Vector2(0, bottom), new Vector2(0, -top)), (body.OffsetMin, body.OffsetMax));
    }

    [Fact]
    public void ABackgroundGrowsWithTheScreen()
    {
        Screen.SetUp(1080, 2340);
        var image = new SceneObject("Background").AddComponent<Image>();
        image.Sprite = Sprite.FromTexture(new Texture(200, 100));
        new SceneObject("Scene").AddComponent<SceneBGAdapter>().ChangeBGSize(image);
        // Both sides grow by the same 1.218, so the picture keeps its shape of two to one.
        Assert.Equal(243.6f, image.RectTransform.Size.X, 0.1f);
        Assert.Equal(121.8f, image.RectTransform.Size.Y, 0.1f);
    }
}
