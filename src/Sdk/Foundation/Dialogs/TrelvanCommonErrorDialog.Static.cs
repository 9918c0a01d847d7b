using Hushery.Engine;
using Trelvan.SDK.Modules.I18N;

namespace Trelvan.SDK.Foundation;

// The calls for code that does not hold the dialog.
public sealed partial class TrelvanCommonErrorDialog
{
    private static readonly ProcessWide<TrelvanCommonErrorDialog?> instance = new(() => null);

    private static TrelvanCommonErrorDialog? Current => instance.Value.Exists() ? instance.Value : null;

    public static void ShowDialog(string title, string message, string errorCode) => Current?.Show(title, message, errorCode);

    public static void ShowDialog(string title, string message, string actionOKLabel, string actionCancelLabel, string errorCode) =>
        Current?.Show(title, message, actionOKLabel, actionCancelLabel, errorCode);

    public static void HideDialog() => Current?.Hide();

    public static void SetConfirmActionForDialog(Action? action) => Current?.SetConfirmAction(action);

    public static void SetCloseActionForDialog(Action? action) => Current?.SetCloseAction(action);

    public static void SetDismissActionForDialog(Action? action) => Current?.SetDismissAction(action);

    public static void HideCloseForDialog() => Current?.HideClose();

    public static void SetI18NForDialog(TrelvanI18N? source) => Current?.SetI18N(source);

    public static void SetViewStateListenerForDialog(Action? onShow, Action? onDismiss) => Current?.SetViewStateListener(onShow, onDismiss);

    public static void UnableCloseForDialog() => Current?.UnableClose();
}
