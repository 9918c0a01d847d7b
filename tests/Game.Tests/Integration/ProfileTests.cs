/*
 * Feeds a made-up account profile to the SDK manager and compares the complete map that scripts
 * read from it. The manager is one shared instance, so process state is cleared before and after
 * each test. A counting script function shows how often the bind callback runs.
 */
using Helper.Account;
using Hushery.Engine;
using Trelvan.SDK.Modules.Account;

namespace Hushery.Game.Tests.Integration;

public sealed class ProfileTests : IDisposable
{
    public ProfileTests() => ProcessState.ClearAll();

    public void Dispose() => ProcessState.ClearAll();

    [Fact]
    public void TheScriptLayerReadsTheAccountFromOneMap()
    {
        var profile = new TrelvanUserProfile();
        profile.SetTrelvanId("7");
        profile.SetLoginType(TrelvanLoginType.Guest);
        // Two bindings of one type: the later name, "Ann", is the one expected in the map.
        profile.SetBindingProfiles([Binding(TrelvanLoginType.GooglePlus, "old"), Binding(TrelvanLoginType.GooglePlus, "Ann")]);
        var bound = new Calls();
        var sdk = TrelvanSDKManager.Instance;
        (sdk.bindSuccess, sdk.bindCallBack) = (true, bound);

        sdk.OnLoadUserSuccess(profile);
        // The second load must not call back again; the count stays at 1.
        sdk.OnLoadUserSuccess(profile);
        sdk.OnGuestBindState(GuestBindState.BIND_NO_CURRENT_DEVICE);
        sdk.OnGuestBindState((GuestBindState)9);

        Assert.Equal(1, bound.Count);
        // Ordinal order makes the text independent of the map's own order, and puts capitals
        // first, so isAccountSafe comes last.
        Assert.Equal(
            "AppleBindInfo=, AppleIsBind=0, FBBindInfo=, FBIsBind=0, GameCenterBindInfo=, GameCenterIsBind=0, GoogleBindInfo=Ann, GoogleIsBind=1, "
            + "GuestBindInfo=427, GuestIsBind=1, LoginType=Device, TrelvanBindInfo=, TrelvanID=7, TrelvanIsBind=0, isAccountSafe=1",
            string.Join(", ", sdk.UserInfo.OrderBy(fact => fact.Key, StringComparer.Ordinal).Select(fact => fact.Key + "=" + fact.Value)));
    }

    private static TrelvanUserBindingProfile Binding(TrelvanLoginType type, string name)
    {
        var binding = new TrelvanUserBindingProfile();
        binding.SetTypeValue(type);
        binding.SetDisplayName(name);
        return binding;
    }

    private sealed class Calls : IScriptFunction
    {
        public int Count { get; private set; }

        /// <summary>
        /// Counts the call, ignores its arguments and returns no values.
        /// </summary>
        public object?[] Call(params object?[] arguments)
        {
            Count++;
            return [];
        }

        public void Release() { }
    }
}
