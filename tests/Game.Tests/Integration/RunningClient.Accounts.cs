namespace Hushery.Game.Tests.Integration;

// What a player does with accounts. A way is "Google", "Facebook", "Trelvan account" or "This device".
internal sealed partial class RunningClient
{
    public const string ThisDevice = "This device";

    /// <summary>The account that the game speaks for.</summary>
    public static string AccountId => UserDataManager.Instance.Trelvanid;

    /// <summary>From the home screen.</summary>
    public void OpenAccount()
    {
        Lua("require('frame.frame').Show('Me')");
        Glide();
        TapText("Account");
        Sees("Ways into this account");
        Glide();
    }

    /// <summary>On the account screen: links the person with this name, who is made if need be, and waits for the toast.</summary>
    public void Link(string way, string name, string toast = "Your account is linked.")
    {
        TapText(way);
        SignInOnSheet(name);
        Sees(toast);
        Step();
    }

    /// <summary>From the home screen up to the question, or whatever comes in its place.</summary>
    public void BeginSwitch(string way, string name = "")
    {
        if (!Text.Contains("Ways into this account"))
            OpenAccount();
        // Nobody taps the next button as soon as a sheet has gone, and a second tap is meant for the sheet.
        Glide();
        TapText("Switch account");
        Glide();
        TapText(way);
        if (way != ThisDevice)
            SignInOnSheet(name);
    }

    /// <summary>From the home screen to the other account's library. A person without an account gets a new one.</summary>
    public void SwitchTo(string way, string name = "")
    {
        BeginSwitch(way, name);
        Confirm();
        SeesANewStart();
    }

    /// <summary>Presses "OK" in the alert, once there is one.</summary>
    public void Confirm()
    {
        Until(() => Shown<AlertForm>().Any());
        Glide();
        TapText("OK");
    }

    /// <summary>Waits for the loading form, and for the library after it.</summary>
    public void SeesANewStart()
    {
        Until(() => LaunchLoadingForm.Current != null);
        SeesTheEnd();
    }

    /// <summary>Lets a screen or an alert arrive in few frames.</summary>
    public void Glide()
    {
        Step();
        Step(0.3f);
        Step(0.3f);
    }
}
