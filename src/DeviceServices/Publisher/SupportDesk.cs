using Hushery.Engine;
using Trelvan.SDK.Modules.Support;

namespace Hushery.DeviceServices;

/// <summary>The support desk on the system sheet: the account's thread, and a line to write in.</summary>
internal sealed partial class SupportDesk(ServiceLink services) : IMurlodesk
{
    private const string Field = "Your message", Unreachable = "Support can't be reached. Please try again.";

    private static readonly SheetPage Blank = new("Test support desk: nobody reads this", "Support") { CancelLabel = "Close" };

    private MurloCompactProxy? player;
    private SheetHandle? sheet;

    // Sent again after a lost reply, the same text goes under the same id and is kept once.
    private (string Id, string Text) unconfirmed = ("", "");

    public void SetMurloCompactProxy(MurloCompactProxy proxy) => player = proxy;

    public void ShowPanel(HostActivity? activity)
    {
        if (sheet is { IsOpen: true })
            return;
        isAway = false;
        if (!services.IsAvailable)
        {
            sheet = SystemSheet.Show(Blank with { Text = "Support is unavailable" });
        }
        else if (player?.GetSSOTokenForWeb() is null or "")
        {
            sheet = SystemSheet.Show(Blank with { Text = "You are not signed in" });
        }
        else
        {
            repayment?.Initialize(activity, this);
            ShowThread();
        }
    }

    public void Destroy()
    {
        sheet?.Close();
        isAway = false;
        repayment?.Destroy();
    }

    private void ShowThread()
    {
        sheet = SystemSheet.Show(Blank with
        {
            Text = "Account " + player!.GetTrelvanID(),
            ShowsLastRow = true,
            Fields = [new(Field, MostCharacters: 500)],
            MainAction = new("Send", Send) { KeepsPage = true },
            SmallActions = repayment == null ? [] : [new("Pay again", ListProducts) { KeepsPage = true }],
        });
        sheet.SetText(Field, draft);
        draft = "";
        Exchange(sheet, []);
    }

    private void Send(SheetHandle thread)
    {
        var text = thread.TextOf(Field).Trim();
        if (text == "")
        {
            thread.Change(page => page with { Message = "Please write your message first." });
            return;
        }
        if (text != unconfirmed.Text)
            unconfirmed = (Guid.NewGuid().ToString("N"), text);
        Exchange(thread, [("id", unconfirmed.Id), ("text", text)], () =>
        {
            unconfirmed = ("", "");
            thread.SetText(Field, "");
        });
    }

    /// <summary>Shows the thread as the service has it after this message, if there is one.</summary>
    private void Exchange(SheetHandle thread, (string, string)[] message, Action? accepted = null)
    {
        // Reading leaves the field alone, so that the player can begin to write.
        thread.Change(page => page with { IsBusy = message.Length > 0, Message = "" });
        services.Post("/device/support/messages", [("token", player!.GetSSOTokenForWeb()), .. message], answer =>
        {
            if (message.Length > 0)
                thread.Change(page => page with { IsBusy = false });
            if (answer.ReadJson()?["messages"] is { } messages)
            {
                SheetRow[] rows = [.. messages.Select(row => new SheetRow((string)row["text"]!, (bool)row["own"]! ? "You" : "Support"))];
                // A thread only grows; a shorter one is an older answer.
                thread.Change(page => rows.Length < page.Rows.Count ? page : page with { Rows = rows });
                accepted?.Invoke();
            }
            else
            {
                thread.Change(page => answer.Status == 401 ? Blank with { Text = answer.Text } : page with { Message = answer.IsRefusal ? answer.Text : Unreachable });
            }
        });
    }
}
