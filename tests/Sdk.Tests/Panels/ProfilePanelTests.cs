/*
 * Checks how the profile management panel draws account bindings, its security warning and the
 * identity verification button. OpenPanel opens a style with its row template, ProfileWith builds
 * a profile from type, key and name, and Rows reads the list back as text. Show draws first and
 * UpdateView redraws the same panel, so the tests compare the rows after each.
 */
using Hushery.Engine;
using Trelvan.SDK.Core;
using Trelvan.SDK.Modules.Account;
using Trelvan.SDK.Modules.Compliance;
using static Trelvan.SDK.Modules.Account.TrelvanLoginType;

namespace Hushery.Sdk.Tests.Panels;

public sealed class ProfilePanelTests : PanelTest
{
    private const string Prefix = "TrelvanAccountUI.ProfileManagement.";

    private static readonly TrelvanLoginType[] Types = [Guest, Facebook, GooglePlus];

    [Theory]
    [InlineData("YellowG")]
    [InlineData("MagicBlue")]
    public void RowsAndWarningFollowTheBindings(string style)
    {
        var panel = OpenPanel(style);
        panel.SetLifeCycle(this);
        panel.SetOnBindClickDelegate(type => Heard.Add("bind " + type));
        // Two guest bindings exist, and one matching this device's UDID is enough for "Linked".
        // Guest is the only type bound, so the warning is shown.
        panel.Show(Types, ProfileWith((Guest, Player.Sdk.UDID, null), (Guest, "another", null)));
        Assert.Equal(["This device: Linked", "Facebook: Link", "Google: Link"], Rows());
        Assert.True(IsShown(Prefix + "Security.Level.Tip"));
        Assert.False(IsShown(Prefix + "RealName"));
        // Facebook and Google rows both offer this button; the lookup by name meets Facebook's
        // first, hence "bind Facebook" in the notes.
        Click("AccountManager.Bind.Item.BindAction");

        // Covers the three other texts: a guest key of another device, a binding with a display
        // name and one without, which reads just "Linked". With Facebook and Google bound, the
        // warning goes.
        panel.UpdateView(Types, ProfileWith((Guest, "another", null), (Facebook, "key", "<b>Mia</b>"), (GooglePlus, "key", null)));
        Assert.Equal(["This device: Linked to another device", "Facebook: <b>Mia</b>", "Google: Linked"], Rows());
        Assert.False(IsShown(Prefix + "Security.Level"));
        // The name comes from the player's profile, so the label must print the tags as they are
        // and not act on them.
        Assert.False(Shown<Label>("AccountManager.Bind.Item.BindView").Markup);

        // Fewer types than before: the rows of Facebook and Google have to disappear, and an
        // unbound guest gets "Not linked" instead of a link button.
        panel.UpdateView([Guest], ProfileWith());
        Assert.Equal(["This device: Not linked"], Rows());
        Click(Prefix + "Panel.Close");
        LetExitEnd();
        Assert.False(IsShown("Profile"));
        Assert.Equal(["prepared", "shown", "bind Facebook", "dismissed"], Heard);
        Assert.Empty(Errors);
    }

    [Fact]
    public void ARowTemplateThatLiesInTheListOutlivesEachDrawing()
    {
        var panel = Open<TrelvanProfileManagementPanelBehaviour>("Account/YellowG/Profile");
        var template = Open("Account/YellowG/BindItem");
        // The template now sits among the rows that a redraw clears, and it has to survive that to
        // serve the second drawing. Rows reads every child of the list, so a template left there
        // would add a fourth entry.
        template.Transform.SetParent(panel.SceneObject.FindBelow(Prefix + "Binds.Content")!.Transform, false);
        panel.SetBindItemSceneObject(template);
        panel.Show(Types, ProfileWith());
        panel.UpdateView(Types, ProfileWith());

        Assert.Equal(["This device: Not linked", "Facebook: Link", "Google: Link"], Rows());
    }

    [Theory]
    [InlineData("YellowG", "account_manager_unrealname_yellow_g")]
    [InlineData("MagicBlue", "account_manager_realname_magic_blue")]
    public void InMainlandChinaOnlyAnUnverifiedPlayerCanAskForVerification(string style, string verifiedBackground)
    {
        // Set before the panel is opened and shown, because without it the verification button is
        // hidden, as the first test asserts.
        TrelvanConfigurationManager.SharedInstance().GetConfiguration().InMainlandChina = true;
        var (panel, profile) = (OpenPanel(style), ProfileWith());
        panel.SetOnRealNameClick(Note("verify"));
        panel.Show(Types, profile);
        Click(Prefix + "RealName");

        profile.SetRealNameVerificationState(TrelvanRealNameVerificationState.Authorized);
        panel.UpdateView(Types, profile);
        // The button is still visible once the player is verified, but pressing it must not ask
        // again; Heard keeps the single "verify".
        Click(Prefix + "RealName");

        Assert.Equal(["verify"], Heard);
        Assert.Equal("Identity verified", TextOf(Prefix + "RealName.Background.Text"));
        Assert.Equal(verifiedBackground, SpriteOf(Prefix + "RealName"));
        Assert.Empty(Errors);
    }

    private TrelvanProfileManagementPanelBehaviour OpenPanel(string style)
    {
        var panel = Open<TrelvanProfileManagementPanelBehaviour>($"Account/{style}/Profile");
        // The row template has to match the panel's style and be set before Show, which draws the
        // rows from it.
        panel.SetBindItemSceneObject(Resources.Load<SceneObject>($"TrelvanSDK/Account/{style}/BindItem"));
        return panel;
    }

    private static IEnumerable<string> Rows() => SceneObject.Find(Prefix + "Binds.Content")!.Transform.Children.Select(row =>
    {
        var labels = new List<Label>();
        row.SceneObject.GetAllBelow(labels);
        // Leaves out hidden labels, so a row shows only the texts a player sees, joined as in
        // "Facebook: Link".
        return string.Join(": ", labels.Where(label => label.IsActive).Select(label => label.Text));
    });

    /// <summary>
    /// Called without arguments it gives a profile with an empty list of bindings, so every type
    /// counts as unbound.
    /// </summary>
    private static TrelvanUserProfile ProfileWith(params (TrelvanLoginType Type, string? Key, string? Name)[] bindings)
    {
        var profile = new TrelvanUserProfile();
        profile.SetBindingProfiles([.. bindings.Select(each =>
        {
            var binding = new TrelvanUserBindingProfile();
            binding.SetTypeValue(each.Type);
            binding.SetKey(each.Key);
            binding.SetDisplayName(each.Name);
            return binding;
        })]);
        return profile;
    }
}
