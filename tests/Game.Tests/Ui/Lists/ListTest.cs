using System.Globalization;
using Hushery.Engine;
using Hushery.Game.Tests.Core;
using UGUI;

namespace Hushery.Game.Tests.Ui.Lists;

/// <summary>A form with a scroll view of 300 × 500 in the middle, and the list under test on it.</summary>
public abstract class ListTest : CoreTest
{
    protected ScrollView View { get; private set; } = null!;
    protected RectTransform Content => View.Content!;

    /// <summary>Opens the form with components on the view and on its content, and with further children of both.</summary>
    protected T Open<T>(string onView, string onContent = "", string children = "", string contentChildren = "") where T : class
    {
        Resources.AddSource(new OneTemplate($"""
            <Object name="Form" layer="UI"> <Canvas/> <CanvasScaler reference="750 1334"/> <Raycaster/> <CUIForm/>
              <Object name="View" anchors="0 0 1 1" size="-450 -834">
                <HitArea/> <RectMask/> {onView}
                <Object name="Content" anchors="0 1 0 1" pivot="0 1" size="300 500"> {onContent} {contentChildren} </Object>
                {children}
              </Object>
            </Object>
            """));
        CUIManager.CreateInstance();
        new SceneObject("Pump").AddComponent<Pump>();
        var form = CUIManager.Instance.OpenForm(OneTemplate.Path, false, true, false)!.SceneObject;
        View = form.GetBelow<ScrollView>()!;
        return form.GetBelow<T>()!;
    }

    protected static void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
            Loop.Step(1 / 60f);
    }

    /// <summary>Distance from the content's left and top edges.</summary>
    protected static string PlaceOf(RectTransform rect) =>
        string.Create(CultureInfo.InvariantCulture, $"{rect.LocalPosition.X + rect.Rect.XMin:0.#} {0 - rect.LocalPosition.Y - rect.Rect.YMax:0.#}");

    private sealed class OneTemplate(string xml) : IResourceSource
    {
        public const string Path = "UI/ListTest";

        public EngineObject? Load(string path, Type type) => path.Equals(Path, StringComparison.OrdinalIgnoreCase) && type == typeof(SceneObject) ? Templates.Load(xml, path) : null;
    }

    private sealed class Pump : Component
    {
        protected override void OnUpdate() => CUIManager.Instance.Update();
        protected override void OnLateUpdate() => CUIManager.Instance.LateUpdate();
    }
}
