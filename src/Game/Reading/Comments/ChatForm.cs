/*
 * Sends what is typed as a JSON chat message over the web socket, and logs what comes in. OnOpen
 * hooks up the buttons and the receiving callback. OnClose lets go of the buttons, while the
 * callback stays until OnDestroy.
 */
using System.Text.RegularExpressions;
using Hushery.Engine;
using UGUI;

/// <summary>The test chat: sends what is typed to a fixed recipient, and shows the frames that arrive, newest first.</summary>
[ScriptVisible]
public class ChatForm : BaseUIForm
{
    private const string Recipient = "247";

    [Setting(Required = true)] public Button CloseBtn = null!;
    [Setting(Required = true)] public Button SendBtn = null!;
    [Setting(Required = true)] public InputField InputField = null!;
    [Setting(Required = true)] public Label RecordMsgTxt = null!;

    private string mRecrodMsg = "";

    public override void OnOpen()
    {
        base.OnOpen();
        CloseBtn.Clicked.Add(CloseChat);
        SendBtn.Clicked.Add(Send);
        WebSocketManager.Instance.SetMsgCallBack(ReceiveMsgHandler);
    }

    public override void OnClose()
    {
        base.OnClose();
        CloseBtn.Clicked.Remove(CloseChat);
        SendBtn.Clicked.Remove(Send);
    }

    /// <summary>
    /// The new frame goes before the old log: "a" and then "b" read "b\na\n".
    /// </summary>
    public void ReceiveMsgHandler(string text) => RecordMsgTxt.Text = mRecrodMsg = $"{Unescaped(text)}\n{mRecrodMsg}";

    protected override void OnDestroy()
    {
        base.OnDestroy();
        // The manager may already be gone when the form is destroyed.
        if (WebSocketManager.HasInstance)
            WebSocketManager.Instance.RemoveMsgCallBack(ReceiveMsgHandler);
    }

    private static void CloseChat() => CUIManager.Instance.CloseForm(UIFormName.ChatForm);

    private static string Unescaped(string text)
    {
        try
        {
            return Regex.Unescape(text);
        }
        catch (ArgumentException)
        {
            return text;
        }
    }

    private void Send()
    {
        if (InputField.Text.Length == 0)
            return;

        WebSocketManager.Instance.SendMsg(JsonHelper.ObjectToJson(new { type = "chat_single", data = new { touid = Recipient, msg = InputField.Text } })!);
        InputField.Text = "";
    }
}
