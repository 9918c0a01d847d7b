/*
 * Runs a sheet with two panels, the actions and the question before a report. OnOpen ties the taps
 * and OnClose lets them go, so they don't pile up over several openings. Inite hands over the
 * comment, which the handlers read only when tapped, so it may come after OnOpen.
 */
using Hushery.Engine;
using UGUI;

/// <summary>What can be done with a chapter comment: repeat it as a live comment, or report it.</summary>
[ScriptVisible]
public class BarrageForm : BaseUIForm
{
    private const int ThanksText = 136, OnABook = 2, NoReply = 1;

    [Setting(Required = true)] public SceneObject FirstBg = null!;
    [Setting(Required = true)] public SceneObject SureUI = null!;
    [Setting(Required = true)] public SceneObject Mask = null!;
    [Setting(Required = true)] public SceneObject AddButtonImage = null!;
    [Setting(Required = true)] public SceneObject DislikeButtonImage = null!;
    [Setting(Required = true)] public SceneObject SureButton = null!;
    [Setting(Required = true)] public SceneObject CancelButton = null!;
    [Setting(Required = true)] public Label Contern = null!;

    private readonly Taps taps = new();
    private commentlist commentlist = new();

    public void Inite(commentlist commentlist)
    {
        this.commentlist = commentlist;
        Contern.Text = commentlist.content ?? "";
    }

    public override void OnOpen()
    {
        base.OnOpen();
        taps.Add(Mask, Close);
        taps.Add(AddButtonImage, AddAsLiveComment);
        taps.Add(DislikeButtonImage, () => AskWhetherSure(true));
        taps.Add(CancelButton, () => AskWhetherSure(false));
        taps.Add(SureButton, Report);
        // Starts at the actions, even if the sheet was last left at the question.
        AskWhetherSure(false);
    }

    public override void OnClose()
    {
        base.OnClose();
        taps.Clear();
    }

    private static void Close() => CUIManager.Instance.CloseForm(UIFormName.BarrageForm);

    private void AskWhetherSure(bool asks) => (FirstBg.ActiveSelf, SureUI.ActiveSelf) = (!asks, asks);

    private void AddAsLiveComment()
    {
        EventDispatcher.Dispatch(EventEnum.AddBarrageOnclike, commentlist.content, null);
        Close();
    }

    /// <summary>
    /// The reply may come when the form is already gone, hence the check before anything of it is
    /// used. Until success is reported the sheet stays open.
    /// </summary>
    private void Report() => GameHttpNet.Instance.Setcommentreport(OnABook, NoReply, commentlist.commentid, Replies.OnSuccess(_ =>
    {
        if (!this.Exists())
            return;
        UITipsMgr.Open()?.PopupTips(GameDataMgr.Instance.table.GetLocalizationById(ThanksText), false, 0);
        Close();
    }));
}
