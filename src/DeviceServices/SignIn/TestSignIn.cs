namespace Hushery.DeviceServices;

/// <summary>The page on which a player signs in to a provider's test account. Nothing of it is remembered on the device.</summary>
/// <param name="provider">As the services call it.</param>
/// <param name="providerName">As the player reads it.</param>
internal sealed class TestSignIn(ServiceLink services, string provider, string providerName)
{
    private const string Name = "Name", Password = "Password";
    private const string Unreachable = "The sign-in service can't be reached. Please try again.";

    public bool IsAvailable => services.IsAvailable;

    /// <summary>Answers once, when the page has ended: with a token, or with null for a cancelled sign-in.</summary>
    public void Ask(Action<string?> answer, Action? shown = null)
    {
        SystemSheet.Show(new SheetPage($"Test sign-in: not connected to {providerName}. Don't use a real password.", $"Sign in with {providerName}")
        {
            Fields = [new(Name, MostCharacters: 24), new(Password, MostCharacters: 64, IsMasked: true)],
            MainAction = Sending("Sign in", "/testid/token"),
            SmallActions = [Sending("Create test account", "/testid/create")],
            Shown = _ => shown?.Invoke(),
            Cancelled = () => answer(null),
        });

        SheetAction Sending(string label, string path) => new(label, sheet => Send(sheet, path, answer)) { KeepsPage = true };
    }

    private void Send(SheetHandle sheet, string path, Action<string> signedIn)
    {
        sheet.Change(page => page with { IsBusy = true, Message = "One moment…" });
        services.Post(path, [("provider", provider), ("name", sheet.TextOf(Name)), ("password", sheet.TextOf(Password))], reply =>
        {
            if (!sheet.IsOpen)
                return;
            if (reply.ReadJson()?["token"]?.ToString() is { Length: > 0 } token)
            {
                sheet.Close();
                signedIn(token);
            }
            else
            {
                sheet.Change(page => page with { IsBusy = false, Message = reply.IsRefusal && reply.Text != "" ? reply.Text : Unreachable });
            }
        });
    }
}
