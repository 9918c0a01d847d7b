/*
 * Checks which parts of the SDK's answers a script can read once it has replaced the handlers of
 * TrelvanSDKManager. The constructor patches four handlers with a Lua function that stores its
 * arguments in the globals first and second. A test then calls one handler from C# with an answer
 * it has built, and reads those globals in a chunk. AssertClosed covers the members that must stay
 * out of a script's reach.
 */
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account;
using Trelvan.SDK.Modules.Payment;

namespace Hushery.Game.Tests.Content.Scripting;

/// <summary>What a script hears in the place of the SDK facade's handlers.</summary>
public sealed class SdkAnswerTests : HostTest
{
    public SdkAnswerTests()
    {
        // The underscore takes the manager itself, so first is the handler's first real argument.
        // With a handler of one argument second is nil.
        Start("""
            for _, handler in ipairs { 'OnPayOrSubscribeToSuccess', 'OnLoginSuccess', 'OnLoadUserSuccess', 'OnSwitchLoginFailed' } do
                host.patch(host.TrelvanSDKManager, handler, function(_, ...) first, second = ... end)
            end
            """);
    }

    [Fact]
    public void APurchaseTellsItsOrderAndProductAndKeepsItsCredentials()
    {
        var item = new TrelvanGameItem();
        item.SetId("1001");
        item.GetPurchase().SetPlatformOriginalCurrencyPrice("$2");
        var result = new TrelvanPurchaseResult();
        result.SetItem(item);
        TrelvanSDKManager.Instance.OnPayOrSubscribeToSuccess(new TrelvanIAPPurchase { orderId = "order" }, result);

        Assert.Equal("order 1001 $2", Print("""
            local item = second:GetItem()
            return first:GetOrderId(), item:GetId(), item:GetPurchase():GetPlatformOriginalCurrencyPrice()
            """));
        // This looks at first, the purchase; the result in second isn't covered by it.
        AssertClosed("GetToken", "GetOriginalJson", "GetSignature");
    }

    [Fact]
    public void ASessionTellsItsAccountAndNoMore()
    {
        var session = new TrelvanSession(new TrelvanConfiguration());
        session.SetTrelvanID("7");
        TrelvanSDKManager.Instance.OnLoginSuccess(session);

        Assert.Equal("7", Print("return first:GetTrelvanId()"));
        AssertClosed("GetAccesskey", "GetSSOToken", "SetTrelvanID");
    }

    [Fact]
    public void AProfileTellsItsBindings()
    {
        var binding = new TrelvanUserBindingProfile();
        binding.SetDisplayName("Ann");
        var profile = new TrelvanUserProfile();
        profile.SetTrelvanId("7");
        profile.SetBindingProfiles([binding]);
        TrelvanSDKManager.Instance.OnLoadUserSuccess(profile);

        // The bindings are a host collection, so the script counts them from 0, unlike a Lua
        // table.
        Assert.Equal("7 Ann", Print("return first:GetTrelvanId(), first:GetBindingProfiles()[0]:GetDisplayName()"));
    }

    [Fact]
    public void AnErrorTellsItsCode()
    {
        TrelvanSDKManager.Instance.OnSwitchLoginFailed(TrelvanError.Instantiated("110204", "20", 911));

        // The readable code joins the first and the last value given above, 110204 and 911, with a
        // hyphen.
        Assert.Equal("110204 110204-911", Print("return first:GetCode(), first:GetReadableUniqueCode()"));
    }

    /// <summary>
    /// Reading the member is enough to fail, so the chunk doesn't call it. The message has to name
    /// the member, which keeps an unrelated error from passing as a refusal.
    /// </summary>
    private void AssertClosed(params string[] methods) =>
        Assert.All(methods, method => Assert.Contains($"has no member '{method}'", Failure($"return first.{method}")));
}
