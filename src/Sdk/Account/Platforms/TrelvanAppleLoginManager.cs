using Hushery.Engine;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Account;

public delegate void TrelvanAppleLoginManagerRequestTokenDelegate(TrelvanError? error, TrelvanAppleTokenResult? result);

public sealed class TrelvanAppleTokenResult
{
    public string? idToken, authCode, username, email, clientId;
}

/// <summary>Gets an Apple authorisation from the device.</summary>
public sealed class TrelvanAppleLoginManager(TrelvanConfiguration configuration)
{
    private static readonly ProcessWide<ITrelvanAppleLoginManagerHelper?> platform = new(() => null);

    /// <summary>Without one every request ends at once, with neither an error nor a token.</summary>
    public static ITrelvanAppleLoginManagerHelper? Platform { get => platform.Value; set => platform.Value = value; }

    public void Login(TrelvanAppleLoginManagerRequestTokenDelegate answer)
    {
        var gameId = configuration.GameId;
        UniformLogger.Info(nameof(TrelvanAppleLoginManager), "gameid:" + gameId);
        if (Platform == null) Finish(null, null);
        else Platform.Enter(gameId, Finish);

        void Finish(TrelvanError? error, TrelvanAppleTokenResult? result) => GameCall.Run(() => answer(error, result));
    }
}
