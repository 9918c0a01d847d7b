using System.Globalization;
using Hushery.Engine;
using Hushery.Game.Tests.Core;
using UGUI;

namespace Hushery.Game.Tests.Ui.Lists;

/// <summary>A scroll view of 300 × 500 in the middle of the screen, with the list under test on it.</summary>
public abstract class ListTest : CoreTest
{
    private CUIForm form = null!;

    protected ScrollView View { get; private set; } = null!;
    protected RectTransform Content => View.Content!;

    /// <summary>Opens a form with components on the view, on its content, and with further children of the view.</summary>
    protected T Open<T>(string onView, string onContent = "", string children = "", string contentChildren = "") where T : class
    {
        var template = $"""
            <Object name="Form" layer="UI"> <Canvas/> <Raycaster/> <EventSystem/> <CUIForm/>
              <Object name="View" size="300 500">
                <HitArea/> <RectMask/> {onView}
                <Object name="Content" anchors="0 1 0 1" pivot="0 1" size="300 500"> {onContent} {contentChildren} </Object>
                {children}
              </Object>
            </Object>
            """;
        var copy = SceneObject.Copy(Templates.Load(template, "test"), null);
        form = copy.Get<CUIForm>()!;
        View = copy.GetBelow<ScrollView>()!;
        return copy.GetBelow<T>()!;
    }

    protected void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
        {
            form.CustomUpdate();
            Loop.Step(1 / 60f);
            form.CustomLateUpdate();
        }
    }

    /// <summary>Distance from the content's left and top edges.</summary>
    protected static string PlaceOf(RectTransform rect) =>
        string.Create(CultureInfo.InvariantCulture, $"{rect.LocalPosition.X + rect.Rect.XMin:0.#} {0 - rect.LocalPosition.Y - rect.Rect.YMax:0.#}");
}
