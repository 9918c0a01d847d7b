/*
 * Drives pointer input against single UI components and checks which callbacks fire, in which
 * order, and what happens to the form or the scale. Put opens a form around the given components;
 * Press and Pass turn seconds into loop steps of 0.01, so holds and pauses are simulated, not
 * waited for. Callbacks write into the shared list heard, which is compared with the expected
 * order. The toggle test calls OnPointerClick itself, and the progress bar test needs no press.
 */
using System.Numerics;
using GameCore.UGUI;
using GameCore.UI;
using Hushery.Engine;
using Hushery.Game.Tests.Ui.Forms;

namespace Hushery.Game.Tests.Ui.Input;

/// <summary>Real presses on a form that holds the thing under test in its middle.</summary>
public class PressTests : FormTest
{
    private static readonly Vector2 middle = new(375, 667);

    private readonly List<string> heard = [];

    /// <summary>
    /// Time and distance each spoil a tap: 0.3 seconds in place closes the form, but 1.2 seconds or
    /// a release 60 to the side does not. That release is still over the object, which reaches 100
    /// from its middle, so the way moved decides and not the leaving.
    /// </summary>
    [Theory]
    [InlineData(0.3f, 0, true)]
    [InlineData(1.2f, 0, false)]
    [InlineData(0.3f, 60, false)]
    public void OnlyATapClosesTheForm(float seconds, float way, bool closes)
    {
        Put("<Image/> <CUIEventScript m_closeFormWhenClicked='true'/>");
        Press(seconds, way);
        Assert.Equal(closes ? "" : "Form", Listed);
    }

    // Only what was a tap until then.
    [Theory]
    [InlineData(0.3f, 3, true)]
    [InlineData(0.3f, 1.5f, false)]
    [InlineData(1.2f, 3, false)]
    public void APressThatOutlastsALongPauseEndsAsAClick(float seconds, float pause, bool closes)
    {
        Put("<Image/> <CUIEventScript m_closeFormWhenClicked='true'/>");
        PointerInput.MoveTo(middle);
        PointerInput.Press();
        Pass(seconds);
        // No Release follows. The pause itself has to end the press, at 3 seconds but not at 1.5,
        // and a press already held for 1.2 seconds before it closes nothing.
        Loop.SetMinimised(true);
        Pass(pause);
        Loop.SetMinimised(false);
        Pass(0.02f);
        Assert.Equal(closes ? "" : "Form", Listed);
    }

    [Theory]
    [InlineData("<Image/>")]
    [InlineData("<CUIForm/>")]
    public void CallbacksCanBeTakenOffAgain(string component)
    {
        var go = Put(component);
        // Kept in variables because the removal below must pass the same delegates that were
        // added; a new lambda would not equal them.
        UIVoidPointerEvent click = _ => heard.Add("click"), item = _ => heard.Add("item"), up = _ => heard.Add("up");
        UIEventListener.AddOnClickListener(go, click);
        UIEventListener.AddOnItemClickListener(go, item);
        UIEventListener.AddOnPointerUpListener(go, up);
        Press();
        Assert.Equal(["up", "item", "click"], heard);

        UIEventListener.RemoveOnClickListener(go, click);
        UIEventListener.RemoveOnItemClickListener(go, item);
        Press();
        Assert.Equal(["up", "item", "click", "up"], heard);
    }

    /// <summary>Presses of some seconds with pauses between them.</summary>
    [Theory]
    [InlineData("0.1 0.05 0.1 0.3 0.1", "click click")]
    [InlineData("1.2 0.3 0.1", "long click")]
    public void ClicksNeedAPauseAndLongPressesAreNone(string presses, string expected)
    {
        // Press runs on for 0.05 seconds after its release, so the written pauses of 0.05 and 0.3
        // last about 0.1 and 0.35. Three presses with these pauses give two clicks, and a press of
        // 1.2 seconds gives only the long call.
        var listener = EventTriggerListener.Get(Put("<Image/>"));
        listener.onClick += _ => heard.Add("click");
        listener.onLongPress += _ => heard.Add("long");
        var isPress = true;
        foreach (var seconds in presses.Split(' ').Select(float.Parse))
        {
            if (isPress)
                Press(seconds);
            else
                Pass(seconds);
            isPress = !isPress;
        }

        Assert.Equal(expected, string.Join(' ', heard));
    }

    [Fact]
    public void AButtonShrinksWhilePressed()
    {
        var button = Put("<Image/> <UITweenButton/>").Get<UITweenButton>()!;
        button.buttonSounds = _ => heard.Add("sound");
        button.onClick.Add(() => heard.Add("click"));
        PointerInput.MoveTo(middle);
        PointerInput.Press();
        Pass(0.3f);
        Assert.Equal(0.9f, button.Transform.LocalScale.X, 3);
        PointerInput.Release();
        Pass(0.3f);
        Assert.Equal(1, button.Transform.LocalScale.X, 3);

        button.Interactable = false;
        Press();
        Assert.Equal(["sound", "click"], heard);
    }

    [Theory]
    [InlineData("<UITweenButton/>")]
    [InlineData("<UIButtonTween/>")]
    [InlineData("<CUIRepeatButton/>")]
    [InlineData("<EventTriggerListener longPressThreshold='0.5'/>")]
    [InlineData("<UIEventTrigger/>")]
    public void WhatIsHiddenWhilePressedIsFreeWhenItShowsAgain(string component)
    {
        var go = Put("<Image/> " + component);
        PointerInput.MoveTo(middle);
        PointerInput.Press();
        Pass(0.3f);
        go.ActiveSelf = false;
        // The callbacks are attached after 0.3 seconds of holding, so heard shows only what comes
        // from a press that outlived the hiding. The 0.5 seconds after showing would let a long
        // press with the threshold of 0.5 fire if it were still running.
        if (go.Get<CUIRepeatButton>() is { } repeat)
            repeat.onButtonUpdate = isHeld => heard.AddRange(isHeld ? ["held"] : []);
        if (go.Get<EventTriggerListener>() is { } listener)
            listener.onLongPress = _ => heard.Add("long");
        if (go.Get<UIEventTrigger>() != null)
            UIEventListener.AddOnItemClickListener(go, _ => heard.Add("click"));
        PointerInput.Release();
        Pass(0.1f);
        go.ActiveSelf = true;
        Pass(0.5f);

        Assert.Equal(1, go.Transform.LocalScale.X, 3);
        Assert.Empty(heard);
    }

    [Theory]
    [InlineData(false, "a:True b:False")]
    [InlineData(true, "a:False")]
    public void TogglesOfAGroup(bool allowSwitchOff, string expected)
    {
        var group = Put($"<Image/> <UIToggleGroup m_AllowSwitchOff='{allowSwitchOff}'/>").Get<UIToggleGroup>()!;
        UIToggle a = Add("a"), b = Add("b");
        a.isOn = true;
        // Without switching off, b takes over from a here, so the later click on a must tell both.
        // With it, b stays off and the click turns a off. The right button is tried first and must
        // change nothing.
        b.isOn = !allowSwitchOff;
        heard.Clear();
        a.OnPointerClick(new PointerEvent { Button = PointerButton.Right });
        a.OnPointerClick(new PointerEvent());
        Assert.Equal(expected.Split(' ').Order(), heard.Order());

        // The one that stays on says so again.
        heard.Clear();
        a.OnPointerClick(new PointerEvent());
        Assert.Equal(["a:True"], heard);

        UIToggle Add(string name)
        {
            var toggle = new SceneObject(name, group.Transform).AddComponent<UIToggle>();
            toggle.group = group;
            toggle.onValueChanged.Add(isOn => heard.Add($"{name}:{isOn}"));
            return toggle;
        }
    }

    [Theory]
    [InlineData(1.7f, 299)]
    [InlineData(0.5f, 149.5f)]
    [InlineData(-0.2f, 0)]
    public void AProgressBarIsAsWideAsItsValue(float value, float width)
    {
        Give("Form", "<Object layer='UI'> <Canvas/> <CUIForm/> <Object size='300 16'> <ProgressBar progressBarImage='Fill'/> <Object name='Fill' anchors='0 0.5 0 0.5' pivot='0 0' size='0 0'> <Image/> </Object> </Object> </Object>");
        var bar = Open("Form").SceneObject.GetBelow<ProgressBar>()!;
        bar.Value = value;
        // Values are held to 0..1 and scaled to 299, one less than the width of 300, so 0.5 gives
        // 149.5. The top is one short as well: half of 16 is 8 above the middle anchor, and the
        // offset is 7.
        Assert.Equal(new Vector2(width, 7), bar.ProgressBarImage!.RectTransform.OffsetMax);
    }

    private SceneObject Put(string components)
    {
        Give("Form", $"<Object layer='UI'> <Canvas/> <CanvasScaler/> <Raycaster/> <CUIForm/> <Object size='200 200'> {components} </Object> </Object>");
        var go = Open("Form").Transform.GetChild(0).SceneObject;
        Step();
        Arrivals.Clear();
        return go;
    }

    private static void Press(float seconds = 0.05f, float way = 0)
    {
        PointerInput.MoveTo(middle);
        PointerInput.Press();
        Pass(seconds);
        PointerInput.MoveTo(middle + new Vector2(way, 0));
        PointerInput.Release();
        // The loop runs on after the release, so that the click is handled before the caller
        // looks.
        Pass(0.05f);
    }

    /// <summary>
    /// Rounds up to whole steps: 0.02 takes two, and a part of a hundredth still takes one.
    /// </summary>
    private static void Pass(float seconds)
    {
        for (var passed = 0; passed < seconds * 100; passed++)
            Step(0.01f);
    }
}
