/*
 * Drives buttons, toggles, sliders, drop-downs and input fields the way a user does. Each test
 * puts a control on one canvas, queues pointer or key input through PointerInput, and calls
 * Loop.Step to have the EventSystem hand it on; only then can states, texts and heard events be
 * checked. The helpers at the end add the controls and pair the input with its steps. Focus,
 * pressed keys and pointer position outlast a step, so later parts of a test build on earlier
 * ones, and Dispose clears them.
 */
using System.Numerics;

namespace Hushery.Engine.Tests;

public class ControlTests : IDisposable
{
    /// <summary>
    /// Add puts a control of 100 by 100 here unless told otherwise, so it reaches from 250 to 350
    /// and from 550 to 650.
    /// </summary>
    private static readonly Vector2 Middle = new(300, 600);

    private readonly RectTransform canvas = Rects.AddCanvas("Canvas");

    public ControlTests() => new SceneObject("Events").AddComponent<EventSystem>();

    public void Dispose() => ProcessState.ClearAll();

    [Fact]
    public void AButtonClicksOnlyWhileItMay()
    {
        var button = Add<Button>();
        var clicks = 0;
        // The failing listener comes first on purpose: the one after it must still be called, and
        // the step must not throw.
        button.Clicked.Add(() => throw new InvalidOperationException("a failing listener"));
        button.Clicked.Add(() => clicks++);
        var group = canvas.SceneObject.AddComponent<Group>();
        Arrivals.Clear();
        void Check(int expected, SelectableState state)
        {
            // The state is read before the click, so it shows what the change just before it did,
            // without a step between. After the button is allowed again it is Highlighted, not
            // Normal, because the pointer still rests on it.
            Assert.Equal(state, button.State);
            Click(Middle);
            Assert.Equal(expected, clicks);
        }

        Check(1, SelectableState.Normal);
        group.Interactable = false;
        Check(1, SelectableState.Disabled);
        group.Interactable = true;
        button.Interactable = false;
        Check(1, SelectableState.Disabled);
        button.Interactable = true;
        Check(2, SelectableState.Highlighted);
        Click(Middle, button: 1);
        Assert.Equal(2, clicks);

        // A held key repeats, a press doesn't.
        for (var i = 0; i < 3; i++)
        {
            // The key goes down three times and never up, which is how a held key arrives. Only
            // the first may click, so the count rises from 2 to 3.
            PointerInput.KeyDown(Key.Enter);
            Loop.Step(0.02f);
        }
        Assert.Equal(3, clicks);
    }

    [Fact]
    public void AControlShowsItsState()
    {
        var button = Add<Button>();
        button.Colors.FadeSeconds = 0.1f;
        PointerInput.MoveTo(Middle);
        PointerInput.Press();
        // This is longer than the fade of 0.1 seconds, so the tint must have arrived exactly. The
        // wait of 0.05 below stops in mid-fade, where it has to lie between the two colours.
        Wait(0.15f);
        Assert.Equal(button.Colors.Pressed, button.Target!.Tint);
        PointerInput.Release();
        PointerInput.MoveTo(Vector2.Zero);
        Wait(0.05f);
        Assert.InRange(button.Target.Tint.R, button.Colors.Pressed.R + 0.01f, 0.99f);
        // Switching off in the middle of a fade starts a new one from the tint reached so far, and
        // it must end at the disabled colour.
        button.Interactable = false;
        Wait(0.15f);
        Assert.Equal(button.Colors.Disabled, button.Target.Tint);
    }

    [Fact]
    public void OneToggleOfAGroupIsOn()
    {
        var group = canvas.SceneObject.AddComponent<ToggleGroup>();
        var heard = new List<string>();
        var toggles = new List<Toggle>();
        for (var i = 0; i < 3; i++)
        {
            var toggle = Add<Toggle>(new(100 + i * 200, 600));
            var name = $"{i}";
            toggle.Group = group;
            toggle.Changed.Add(on => heard.Add($"{name} {on}"));
            toggles.Add(toggle);
        }

        toggles[0].IsOn = true;
        // Setting the same value again tells nobody, so "0 True" is heard once.
        toggles[0].IsOn = true;
        // The toggles stand at 100, 300 and 500, so this hits the second. The one going off is
        // heard before the one going on. The second click finds it on already and changes nothing,
        // as the group must keep one on until AllowsNone is set.
        Click(new(300, 600));
        Click(new(300, 600));
        Assert.Equal("0 True, 0 False, 1 True", string.Join(", ", heard));
        Assert.Same(toggles[1], group.Active);

        group.AllowsNone = true;
        Click(new(300, 600));
        Assert.Null(group.Active);
    }

    [Fact]
    public void ASliderFollowsThePointerAndTellsChanges()
    {
        var slider = Add<Slider>();
        slider.Fill = Rects.Add("Fill", slider.Transform, Vector2.Zero);
        (slider.Max, slider.WholeNumbers) = (10, true);
        var heard = new List<float>();
        slider.Changed.Add(heard.Add);

        PointerInput.MoveTo(Middle);
        PointerInput.Press();
        Loop.Step(0.02f);
        // The slider is 100 wide and runs from 0 to 10, so the press in its middle gives 5. Then
        // 11 to the right is 6.1 and gives 6, 14 is 6.4 and is not told again, 31 gives 8, and 500
        // lies far outside and is held at 10.
        foreach (var x in new[] { 11, 14, 31, 500 })
        {
            PointerInput.MoveTo(Middle + new Vector2(x, 0));
            Loop.Step(0.02f);
        }
        Assert.Equal([5, 6, 8, 10], heard);
        Assert.Equal("0 0 100 100", Rects.FromTopLeft(slider.Fill));
        // The value is held at the maximum, where it already is, so there is no fifth change to
        // hear.
        slider.Value = 20;
        Assert.Equal(4, heard.Count);
    }

    [Fact]
    public void ADropDownSelectsFromItsList()
    {
        var dropDown = Add<DropDown>();
        dropDown.Caption = Rects.Add("Caption", dropDown.Transform, new(100, 30)).SceneObject.AddComponent<Label>();
        dropDown.Caption.RaycastTarget = false;
        var heard = new List<int>();
        dropDown.Changed.Add(heard.Add);
        dropDown.Entries = ["a", "b"];
        dropDown.Index = 1;
        // New entries bring the index back to the first without telling the listeners: the caption
        // turns to "c" while only the 1 set by hand was heard.
        dropDown.Entries = ["c", "d"];
        dropDown.Add("e");
        Assert.Equal([1], heard);
        Assert.Equal("c", dropDown.Caption.Text);

        // Rows as high as the control hang below it.
        Click(Middle);
        Assert.True(dropDown.IsOpen);
        // The rows are 100 high, so the third one, "e", has its middle 300 below that of the
        // control.
        Click(Middle - new Vector2(0, 300));
        Assert.Equal([1, 2], heard);
        Assert.Equal("e", dropDown.Caption.Text);
        Assert.False(dropDown.IsOpen);

        Click(Middle);
        // A press beside the open list closes it and leaves the selection alone.
        Click(Middle + new Vector2(200, 200));
        Assert.False(dropDown.IsOpen);
        Assert.Equal(2, dropDown.Index);
    }

    [Fact]
    public void WhatIsPastedFollowsTheRulesOfTyping()
    {
        var field = AddInput();
        field.CharacterLimit = 9;
        // In a field of one line the break and the tab each become a space and the control
        // character is dropped, which gives "one two three"; the limit of 9 then cuts it to "one
        // two t".
        Device.Clipboard = "one\r\ntw\ao\tthree";
        Click(Middle);

        // A key press alone enters no letter, since text arrives through TypeText. V does
        // something only with Control held, which stays down from here on and serves the second
        // paste as well.
        Type(Key.V);
        Assert.Equal("", field.Text);
        PointerInput.KeyDown(Key.Control);
        Type(Key.V);
        Assert.Equal("one two t", field.Text);

        (field.Multiline, field.Text, Device.Clipboard) = (true, "", "a\r\n\tb");
        // With several lines allowed, "\r\n" becomes a single "\n" and the tab is kept.
        Type(Key.V);
        Assert.Equal("a\n\tb", field.Text);
    }

    [Fact]
    public void EscapeInAFieldOnlyLeavesIt()
    {
        var field = AddInput();
        Click(Middle);

        PointerInput.KeyDown(Key.Escape);
        PointerInput.KeyUp(Key.Escape);
        Loop.Step(0.02f);
        // The field uses the key up, so the rest of the program must not see it go down; otherwise
        // the same press could also close the window around the field. Without focus the next
        // press comes through.
        Assert.False(field.IsFocused || Keys.WentDown(Key.Escape));

        PointerInput.KeyDown(Key.Escape);
        Loop.Step(0.02f);
        Assert.True(Keys.WentDown(Key.Escape));
    }

    [Fact]
    public void AnInputFieldTakesWhatIsTypedWhileFocused()
    {
        var field = AddInput();
        var (changes, ends) = (new List<string>(), new List<string>());
        field.Changed.Add(text =>
        {
            changes.Add(text);
            // Setting the text inside the listener calls the listener again. That ends because the
            // second pass finds nothing to replace and sets the same text, so "bad😀" is followed
            // by "***😀" only once.
            field.Text = text.Replace("bad", "***");
        });
        field.EndEdit.Add(ends.Add);

        Type("lost");
        Click(Middle);
        Type("bat");
        // The caret starts behind "bat". Left and Backspace take the "a", End and Backspace take
        // the "t", and each deletion is told as a change of its own.
        Type(Key.Left, Key.Backspace, Key.End, Key.Backspace);
        Assert.Equal("b", field.Text);
        Type("ad😀");
        // The emoji is two characters long and must go as a whole.
        Type(Key.Backspace);
        Assert.Equal("***", field.Text);
        Assert.Equal(["bat", "bt", "b", "bad😀", "***😀", "***"], changes);
        Assert.Empty(ends);

        Click(Vector2.One);
        Assert.False(field.IsFocused);
        Assert.Equal(["***"], ends);

        // This is the text it already has and is not told, so only "secret" becomes the seventh
        // change. Masking alters just the label; listeners still get the real text.
        field.Text = "***";
        field.IsMasked = true;
        field.Text = "secret";
        Assert.Equal("******", field.Label!.Text);
        Assert.Equal(7, changes.Count);
        Click(Middle);
        Type(Key.Enter);
        Assert.Equal(2, ends.Count);
    }

    [Fact]
    public void AnUnfinishedWordStandsAtTheCaretAndIsNotYetInTheText()
    {
        var field = AddInput();
        Assert.Null(PointerInput.TypingArea);
        Click(Middle);
        Type("ac");
        Type(Key.Left);
        // The typing area tells the system where to show its input window. It must begin at the
        // caret and grow with the unfinished word without moving its left edge.
        var caret = PointerInput.TypingArea!.Value;
        Compose("bbb");
        var word = PointerInput.TypingArea!.Value;
        Assert.Equal(("abbbc", "ac"), (field.Label!.Text, field.Text));
        Assert.Equal(caret.X, word.X, 1f);
        Assert.True(word.Width > 2 * caret.Width);

        // The input method's own keys do nothing here, though some systems tell them.
        Type(Key.Backspace, Key.Left, Key.Enter, Key.Escape);
        Assert.Equal(("abbbc", true, false), (field.Label.Text, field.IsFocused, Keys.WentDown(Key.Escape)));

        // Some input methods begin the next word before they bring the last one.
        Compose("d");
        // The finished "b" goes in before the "d" still being written, so the label shows "abdc"
        // while the text is "abc". Clicking elsewhere then throws the "d" away.
        Type("b");
        Assert.Equal(("abdc", "abc"), (field.Label.Text, field.Text));
        Click(Vector2.One);
        Assert.Equal(("abc", null), (field.Label.Text, PointerInput.TypingArea));

        Click(Middle);
        Compose("d");
        // Switching the field off ends its focus with a word still open. The input method's own
        // end of it comes afterwards and must find nothing left to do.
        field.Interactable = false;
        Compose("");
        Assert.Equal("abc", field.Label.Text);
    }

    [Theory]
    [InlineData("a👍🏽", "a", 1)]
    [InlineData("a🇩🇪🇫🇷", "a🇩🇪", 5)]
    [InlineData("a👩‍👩‍👧", "a", 1)]
    [InlineData("a❤️", "a", 1)]
    [InlineData("a❤\uFE0E", "a", 1)]
    [InlineData("ae\u0301", "ae", 1)]
    [InlineData("aที่", "aที", 1)]
    public void ASignOfSeveralCharactersIsDeletedAndPassedAsOne(string text, string shorter, int before)
    {
        var field = AddInput();
        Click(Middle);
        Type(text);
        Type(Key.Left);
        Assert.Equal(before, field.Caret);
        // Right brings the caret back to the end, so this also checks that it passes the sign in
        // one step, before Backspace deletes from there.
        Type(Key.Right, Key.Backspace);
        Assert.Equal(shorter, field.Text);
    }

    /// <summary>
    /// Right and down are counted from the field's upper left corner. A press past the end of a
    /// wrapped line stays on that line: "Lorem ipsumdolor" breaks behind the space, so 99 to the
    /// right gives 5, before the space, while the start of the second line is 6.
    /// </summary>
    [Theory]
    [InlineData("Lorem ipsum", false, 0, 0, 0)]
    [InlineData("Lorem ipsum", false, 99, 0, 11)]
    [InlineData("Lorem ipsum dolor sit amet", false, 0, 0, 0)]
    [InlineData("Lorem\nipsum\ndolor", true, 0, 40, 6)]
    [InlineData("Lorem\nipsum\ndolor", true, 99, 40, 11)]
    [InlineData("Lorem ipsumdolor", true, 99, 0, 5)]
    [InlineData("Lorem ipsumdolor", true, 0, 30, 6)]
    public void APressPutsTheCaretThere(string text, bool multiline, float right, float down, int caret)
    {
        var field = AddInput();
        (field.Multiline, field.Label!.Size, field.Label.Alignment) = (multiline, 16, multiline ? TextAlignment.UpperLeft : TextAlignment.MiddleLeft);
        field.Text = text;
        // Beside it one presses too.
        field.Label.RectTransform.AnchoredPosition = new(10, 0);
        // The offsets keep the press inside the field, half a unit from its left or right edge and
        // one unit below its top.
        Click(Middle + new Vector2(right - 49.5f, 49 - down));
        Assert.Equal(caret, field.Caret);
    }

    [Fact]
    public void APressFallsBetweenTwoSigns()
    {
        var field = AddInput();
        (field.Label!.Size, field.Text) = (16, "a👩‍👩‍👧e\u0301🇩🇪b");
        // Walking across the field one unit at a time meets the inside of every sign. The allowed
        // places are its borders: "a" ends at 1, the family of eight characters at 9, the accented
        // letter at 11, the flag at 15, and "b" at 16.
        for (var right = -49; right < 50; right++)
        {
            Click(Middle + new Vector2(right, 0));
            Assert.Contains(field.Caret, (int[])[0, 1, 9, 11, 15, 16]);
        }
    }

    [Fact]
    public void InputSwitchedOffAtTheEndOfAnEditLeavesNothingPressed()
    {
        var field = AddInput();
        var button = Add<Button>(new(100, 600));
        var events = EventSystem.Current!.SceneObject;
        // The press on the button ends the edit, and this listener then switches the event system
        // off in the middle of handling that press. The release finds it off, so the button must
        // not be left waiting for one.
        field.EndEdit.Add(_ => events.ActiveSelf = false);
        field.Focus();
        Click(new(100, 600));
        events.ActiveSelf = true;
        Loop.Step(0.02f);
        Assert.NotEqual(SelectableState.Pressed, button.State);
    }

    [Fact]
    public void ALongLineShowsThePartAroundTheCaret()
    {
        var field = AddInput();
        Click(Middle);
        Type("The quick brown fox jumps over the lazy dog");
        Assert.EndsWith("dog", field.Label!.Text);
        Type(Key.Home);
        Assert.StartsWith("The", field.Label.Text);
        // The label holds only the part of the text that fits, moved along so that the caret stays
        // in view. That is why the label's text is compared here and not the field's.
        Assert.True(field.Label.PreferredWidth <= field.Label.RectTransform.Size.X);

        ((RectTransform)field.Transform).SetSize(0, 800);
        // Once the field is 800 wide the whole line fits, so its end shows even though the caret
        // stands at the start.
        Loop.Step(0.02f);
        Assert.EndsWith("dog", field.Label.Text);

        // A file may give it a text of any length.
        field.Text = string.Concat(Enumerable.Repeat("😀", 100_000));
        foreach (var key in (Key[])[Key.Left, Key.Home])
        {
            Type(key);
            // Each emoji is a pair of characters. If the visible part were cut within a pair, its
            // first or last two characters would not make a whole emoji.
            Assert.Equal(("😀", "😀"), (field.Label.Text[..2], field.Label.Text[^2..]));
            Assert.True(field.Label.PreferredWidth <= field.Label.RectTransform.Size.X);
        }
    }

    [Fact]
    public void TheCaretStandsBehindTheLastLetterOfItsLine()
    {
        var field = AddInput();
        field.Multiline = true;
        (field.Label!.Alignment, field.Label.LineSpacing) = (TextAlignment.MiddleCenter, 2);
        Click(Middle);
        Type("HHH");
        Type(Key.Enter);
        Type("H");

        var caret = (RectTransform)field.Label.Transform.FindChild("Caret")!;
        // The line is centred, so its end lies half the width of one "H" to the right of the
        // middle. The longer line above must not count.
        Assert.Equal(TextMeasure.PreferredWidth(null, 24, "H", false) / 2, caret.LocalPosition.X, 0.1f);
        // With doubled line spacing a caret could easily stand in the gap. The lowest edge of the
        // letters is that of the second line, and it must lie within the caret's height.
        Assert.InRange(field.Label.Bounds.Min.Y, caret.LocalPosition.Y - caret.Size.Y, caret.LocalPosition.Y);
    }

    [Theory]
    [InlineData("HHHH aaaa\u0327")]
    [InlineData("HH \U0001F468\u200D\U0001F469\u200D\U0001F467")]
    public void TheCaretMayStandWithinASignAtALinesEnd(string text)
    {
        using var log = new LogCapture();
        var field = AddInput();
        field.Multiline = true;
        field.Text = text;
        Click(Middle);
        // Trying each width from 30 to 99 moves the line break through the whole text, so that the
        // caret also comes to stand where a sign of several characters meets a line's end. An
        // error there would show up in the log.
        for (var width = 30; width < 100; width++)
        {
            ((RectTransform)field.Transform).SetSize(0, width);
            Type(Key.End, Key.Left, Key.Left, Key.Left);
        }
        Assert.Empty(log.Lines);
    }

    [Fact]
    public void ControlsAreSetByTemplates()
    {
        // References are paths from the object that holds the control: "Content" is a child and
        // ".." the parent. Several name an object that is written only further down, so they can't
        // be resolved while the template is still being read.
        var template = Templates.Load("""
            <Object name="Form" size="700 1000">
              <Object name="View" size="300 400">
                <ScrollView content="Content" horizontal="false" verticalBar="Bar" verticalBarVisibility="Hide"/>
                <Object name="Content" size="300 800" anchors="0 1 0 1" pivot="0 1"> <ColumnGroup padding="1 2 3 4" childAlignment="MiddleCenter"/> </Object>
                <Object name="Bar" size="20 400"> <Scrollbar direction="BottomToTop" handle="Handle"/> <Object name="Handle" size="0 0"/> </Object>
              </Object>
              <Object name="Choices">
                <ToggleGroup/>
                <Object name="A"> <Toggle group=".." isOn="true"/> </Object>
                <Object name="B"> <Image/> <Toggle group=".."> <colors pressed="red"/> </Toggle> </Object>
              </Object>
              <Object name="Slider"> <Slider value="7" max="10" fill="Fill"/> <Object name="Fill" size="0 0"/> </Object>
              <Object name="DropDown"> <DropDown index="1" entries="x;y" caption="Text"/> <Object name="Text"> <Label/> </Object> </Object>
              <Object name="Input"> <InputField text="abc" label="Text" isMasked="true"/> <Object name="Text"> <Label/> </Object> </Object>
            </Object>
            """, "Form.xml");

        var form = SceneObject.Copy(template, canvas);
        // The checks need a step, in which the copied controls find their parts and lay them out.
        // The content is 800 high in a view of 400, so the bar's size is 0.5 and its value 1, at
        // the top; the slider's 7 of 10 sets the fill's anchor to 0.7.
        Loop.Step(0.02f);

        T At<T>(string path) where T : class => form.Transform.FindChild(path)!.SceneObject.Get<T>()!;
        Assert.Equal((1, 0.5f), (At<Scrollbar>("View/Bar").Value, At<Scrollbar>("View/Bar").Size));
        Assert.Equal(new Padding(1, 2, 3, 4), At<ColumnGroup>("View/Content").Padding);
        Assert.Same(At<Toggle>("Choices/A"), At<ToggleGroup>("Choices").Active);
        Assert.Equal(Color.Red, At<Toggle>("Choices/B").Colors.Pressed);
        Assert.Equal(new Vector2(0.7f, 1), At<RectTransform>("Slider/Fill").AnchorMax);
        Assert.Equal("y", At<Label>("DropDown/Text").Text);
        Assert.Equal("***", At<Label>("Input/Text").Text);
    }

    /// <summary>
    /// The label's anchors span the field and its own size is zero, so it always has the size of
    /// the field. Tests that resize the field rely on that.
    /// </summary>
    private InputField AddInput()
    {
        var field = Add<InputField>();
        field.Label = Rects.Add("Text", field.Transform, Vector2.Zero).SceneObject.AddComponent<Label>();
        (field.Label.RectTransform.AnchorMin, field.Label.RectTransform.AnchorMax) = (Vector2.Zero, Vector2.One);
        return field;
    }

    /// <summary>
    /// The image goes on before the control, which gets its Target without being told, as
    /// AControlShowsItsState relies on.
    /// </summary>
    private T Add<T>(Vector2? at = null) where T : Selectable
    {
        var rect = Rects.Add(typeof(T).Name, canvas, new(100, 100), at ?? Middle);
        rect.SceneObject.AddComponent<Image>();
        return rect.SceneObject.AddComponent<T>();
    }

    /// <summary>
    /// Press and release each get a step of their own, so that the control goes through the pressed
    /// state as it would with a real click.
    /// </summary>
    private static void Click(Vector2 at, int button = 0)
    {
        PointerInput.MoveTo(at);
        PointerInput.Press(button);
        Loop.Step(0.02f);
        PointerInput.Release(button);
        Loop.Step(0.02f);
    }

    private static void Type(string text)
    {
        PointerInput.TypeText(text);
        Loop.Step(0.02f);
    }

    private static void Compose(string unfinished)
    {
        PointerInput.ShowUnfinished(unfinished);
        Loop.Step(0.02f);
    }

    /// <summary>
    /// The keys go down and up without a step between, so they must be worked off in order as
    /// events; reading only which keys are down at the step would miss them.
    /// </summary>
    private static void Type(params ReadOnlySpan<Key> keys)
    {
        foreach (var key in keys)
        {
            PointerInput.KeyDown(key);
            PointerInput.KeyUp(key);
        }
        Loop.Step(0.02f);
    }

    /// <summary>
    /// Rounding in the subtraction may add a step, so callers choose times with room to spare
    /// around what they check.
    /// </summary>
    private static void Wait(float seconds)
    {
        for (; seconds > 0; seconds -= 0.01f)
            Loop.Step(0.01f);
    }
}
