/*
 * Collects template paths as plain strings, so that callers share one spelling instead of
 * repeating literals. Nothing here loads a template or checks that one exists; a wrong path shows
 * only where it is used. The fields are static readonly, not const, so they are read at run time
 * and can't serve as case labels or attribute arguments. The folders differ between entries, so a
 * path can't be built from a field's name.
 */
using Hushery.Engine;

/// <summary>
/// The templates that the client opens as forms or copies as items. A form is known by its path. Paths that begin with
/// "assets/" lie in a bundle, all others are built in.
/// </summary>
[ScriptVisible]
public class UIFormName
{
    public static readonly string LoadingForm = "UI/UIFormPrefab/Canvas_Loading";
    public static readonly string NetLoadingForm = "UI/UIFormPrefab/Canvas_NetLoading";
    /// <summary>
    /// The path has the words in another order than the field, "SelectService" against
    /// "ServiceSelect", so search for both when tracing it.
    /// </summary>
    public static readonly string ServiceSelectForm = "UI/UIFormPrefab/Canvas_SelectServiceForm";
    public static readonly string AlertUiForm = "UI/UIFormPrefab/Canvas_AlertForm";
    public static readonly string NetworkAlert = "UI/UIFormPrefab/Canvas_NetworkAlert";
    public static readonly string MigrationAccountForm = "UI/UIFormPrefab/Canvas_MigrationAccountForm";
    public static readonly string MoveAccountLogin = "UI/UIFormPrefab/Canvas_MoveAccountLogin";
    public static readonly string Global = "UI/Resident/UI/Canvas_Global";
    public static readonly string BookDisplayForm = "UI/Resident/UI/Canvas_BookDisplay";
    public static readonly string BookLoadingForm = "UI/Resident/UI/Canvas_BookLoading";
    public static readonly string ChapterLoading = "UI/Resident/UI/Canvas_ChapterLoading";
    public static readonly string SettingForm = "UI/Resident/UI/Canvas_Setting";
    public static readonly string ChargeMoneyForm = "UI/Resident/UI/Canvas_ChargeMoney";
    public static readonly string ChargeTipsForm = "UI/Resident/UI/Canvas_ChargeTips";
    public static readonly string ComingSoonDialogForm = "UI/Resident/UI/Canvas_ComingSoonDialog";
    /// <summary>
    /// Has no "Canvas_" in its path although the field ends in "Form", so that prefix is no sure
    /// mark of a form.
    /// </summary>
    public static readonly string ChargeItemForm = "UI/Resident/UI/ChargeItemForm";
    /// <summary>
    /// The path writes "BroadCast" with a capital C, unlike the field.
    /// </summary>
    public static readonly string BroadcastTipForm = "UI/Resident/UI/Canvas_BroadCastTipForm";
    public static readonly string ProfileForm = "UI/Resident/UI/Canvas_Profile";
    public static readonly string LoginForm = "UI/Resident/UI/Canvas_Login";
    /// <summary>
    /// Lies one folder deeper than its neighbours, in "PopupTips".
    /// </summary>
    public static readonly string PopupTipsForm = "UI/Resident/UI/PopupTips/Canvas_PopupTips";
    public static readonly string EmojiMsgForm = "UI/Resident/UI/Canvas_EmojiMessages";
    public static readonly string ChatForm = "UI/Resident/UI/Canvas_ChatForm";
    public static readonly string DanmakuForm = "UI/Resident/UI/Canvas_DanmakuForm";
    public static readonly string AwardGame = "UI/Resident/UI/AwardGame";
    public static readonly string MainFormTop = "UI/Resident/UI/Canvas_Main_top";
    public static readonly string ChargeMoneyKeyItem = "UI/Resident/UI/ChargeMoneyKeyItem";
    public static readonly string ChargeMoneyDiamondItem = "UI/Resident/UI/ChargeMoneyDiamondItem";
    public static readonly string ChargeMoneyFreeItem = "UI/Resident/UI/ChargeMoneyFreeItem";
    public static readonly string Navigation = "UI/Resident/UI/Canvas_Navigation";
    public static readonly string Activity = "UI/Resident/UI/Canvas_Activity";
    /// <summary>
    /// The spelling "EvreyDayActivty" is part of the path. Changing it here alone would name a
    /// different template.
    /// </summary>
    public static readonly string EvreyDayActivty = "UI/Resident/UI/Canvas_EvreyDayActivty";
    public static readonly string RewardEffectInit = "UI/Resident/UI/RewardEffectInit";
    public static readonly string BarrageItem = "UI/Resident/UI/BarrageItem";
    public static readonly string BarrageForm = "UI/Resident/UI/Canvas_BarrageForm";
    public static readonly string NewChargeTips = "UI/Resident/UI/Canvas_NewChargeTips";
    public static readonly string ADSReward = "UI/Resident/UI/Canvas_ADSReward";
    /// <summary>
    /// "Conten" is likewise part of the path, so renaming the field must leave the string as it is.
    /// </summary>
    public static readonly string FAQConten = "UI/Resident/UI/Canvas_FAQConten";
    public static readonly string FAQFeedBack = "UI/Resident/UI/Canvas_FAQFeedBack";
    /// <summary>
    /// The one path here with a file extension and the "Assets/" start. It is written with a
    /// capital A, so a test for the bundle prefix has to ignore case to recognise it.
    /// </summary>
    public static readonly string UIBubbleSelectionItem = "Assets/Bundle/UI/BookReading/BubbleChat/UIBubbleSelectionItem.prefab";
    public static readonly string Announcement = "UI/Announcement/Canvas_Announcement";
    public static readonly string StoryItems = "UI/Resident/UI/Canvas_StoryItems";
    public static readonly string ImageWall = "UI/Resident/UI/ImageWall";
}
