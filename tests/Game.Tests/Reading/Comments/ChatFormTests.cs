/*
 * Feeds messages straight into a WebSocketManager and reads them back from the open chat form, and
 * checks where the input bar stands while a simulated keyboard is up.
 */
using Hushery.Engine;
using Hushery.Game.Tests.Ui.Forms;

namespace Hushery.Game.Tests.Reading.Comments;

public class ChatFormTests : FormTest
{
    private readonly WebSocketManager socket;

    public ChatFormTests() => socket = new SceneObject("Socket").AddComponent<WebSocketManager>();

    [Fact]
    public void FramesAreShownNewestFirstUntilTheFormIsGone()
    {
        var history = OpenChat().RecordMsgTxt;
        socket.MsgRecive(@"caf\u00e9");
        // The first escape is decoded to é; this one lacks two of its digits and must stay as it
        // came, backslash included.
        socket.MsgRecive(@"broken \u00");
        const string Both = "broken \\u00\ncafé\n";
        Assert.Equal(Both, history.Text);

        Manager.CloseForm(UIFormName.ChatForm);
        Step();
        Step();
        // The form has been closed by now, so this message must not reach its old history label.
        socket.MsgRecive("late");
        Assert.Equal(Both, history.Text);
    }

    [Fact]
    public void TheBarStandsOnTheKeyboardWhileItsFieldHasTheFocus()
    {
        var field = OpenChat().InputField;
        var bar = (RectTransform)field.Transform.Parent!;
        Device.Facts = Device.Facts with { KeyboardHeight = 500 };
        Step();
        Assert.Equal(0, bar.AnchoredPosition.Y);

        field.Focus();
        Step();
        Assert.Equal(500, bar.AnchoredPosition.Y, 0.1f);
        field.Unfocus();
        Assert.Equal(0, bar.AnchoredPosition.Y);
    }

    private static ChatForm OpenChat() => Manager.OpenForm(UIFormName.ChatForm, false, true, false)!.SceneObject.Get<ChatForm>()!;
}
