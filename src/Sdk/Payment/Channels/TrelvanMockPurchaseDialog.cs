using Hushery.Engine;

namespace Trelvan.SDK.Modules.Payment;

/// <summary>Asks a tester whether a purchase without a store shall go through. Hidden until it is shown.</summary>
public sealed class TrelvanMockPurchaseDialog : Component
{
    private bool isWired;

    public Action? OnOK { get; set; }

    public Action? OnCancel { get; set; }

    public void Show(string productName, string price, Action? onOk, Action? onCancel)
    {
        Wire();
        Part<Label>("ProductName").Text = productName;
        Part<Label>("Price").Text = price;
        (OnOK, OnCancel) = (onOk, onCancel);
        SceneObject.ActiveSelf = true;
    }

    protected override void OnStart() => Wire();

    private void Wire()
    {
        if (isWired) return;
        isWired = true;
        SceneObject.ActiveSelf = false;
        Part<Button>("Cancel").Clicked.Add(() => Answer(OnCancel));
        Part<Button>("PurchaseDialog.OK").Clicked.Add(() => Answer(OnOK));
    }

    // Hidden first, so that the callback may show it again.
    private void Answer(Action? callback)
    {
        SceneObject.ActiveSelf = false;
        callback?.Invoke();
    }

    private T Part<T>(string name) where T : Component =>
        SceneObject.FindBelow(name)?.Get<T>() ?? throw new InvalidOperationException($"The mock purchase dialog has no {typeof(T).Name} '{name}'.");
}
