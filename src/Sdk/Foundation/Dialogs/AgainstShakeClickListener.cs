using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

/// <summary>Lets a button act once when it is hit several times in a row.</summary>
public sealed class AgainstShakeClickListener
{
    private readonly Action? action;
    private long lastClickTimestamp;

    private AgainstShakeClickListener(Action? action) => this.action = action;

    public static void AddListener(Button button, Action? action) => button.Clicked.Add(new AgainstShakeClickListener(action).OnClick);

    private void OnClick()
    {
        // Whole seconds: the next click counts after one to two of them.
        if (DateTimeHelper.GetNowTimeStamp() - lastClickTimestamp <= 1) return;
        action?.Invoke();
        lastClickTimestamp = DateTimeHelper.GetNowTimeStamp();
    }
}
