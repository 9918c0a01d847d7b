/*
 * Shows a list of account ids and hands the picked one to a callback. Show stores the callback and
 * wires the buttons; OK answers with the chosen entry, while Cancel only hides the panel and tells
 * the caller nothing.
 */
using Hushery.Engine;

namespace Trelvan.SDK.Modules.Mock;

/// <summary>The developer panel on which a tester picks a made-up account of an outside platform.</summary>
public sealed class TrelvanVirtualPlatformAccountsBehaviour : ModuleMockBehaviour
{
    private static readonly Dictionary<string, string> Captions = new()
    {
        ["googleplus"] = "Google 登录",
        ["applegamecenter"] = "GameCenter 登录",
        ["facebook"] = "Facebook 登录",
    };

    private OnSelectedDelegate? currentOnSelectedDelegate;

    public delegate void OnSelectedDelegate(string platformUID);

    private DropDown? Accounts => Parts.Find<DropDown>("VirtualPlatformAccounts");

    /// <param name="mockType">The name of a login type.</param>
    public void Show(string mockType, IReadOnlyList<string> accountValues, OnSelectedDelegate? onSelectedDelegate)
    {
        Show();
        currentOnSelectedDelegate = onSelectedDelegate;
        // A type without a caption here leaves the label's present text.
        if (Captions.TryGetValue(mockType, out var caption)) Parts.Find<Label>("Type")?.Text = caption;
        Accounts?.Entries = [.. accountValues];
        Parts.Find<Button>("OK")?.Interactable = accountValues.Count > 0;
        Parts.Wire("OK", OK);
        Parts.Wire("Close", Cancel);
    }

    public void Hide() => Parts.SetActiveWithParent(false);

    public void OK()
    {
        Hide();
        // The panel is hidden before the callback runs, so a callback may show it again. The count
        // check keeps an empty list from being indexed.
        if (Accounts is { Entries.Count: > 0 } list) currentOnSelectedDelegate?.Invoke(list.Entries[list.Index]);
    }

    public void Cancel() => Hide();
}
