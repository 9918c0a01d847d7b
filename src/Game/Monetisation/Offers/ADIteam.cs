/*
 * Draws one step of the ladder and turns a tap on it into a claim. OfertesView copies the cell,
 * calls Init once the ladder has been read, and calls Disposal when the cells are rebuilt. What a
 * cell shows hangs on HadReadADSNumber in the shared OfertesDB, not on state of its own. A claim
 * goes to OfertesLogic, whose successful reply moves that number and has the view call ShowStep on
 * the cells.
 */
using Hushery.Engine;

/// <summary>One step of the ladder: claimed, next, or still to come. The first is free, the others follow a video.</summary>
[ScriptVisible]
public class ADIteam : Component
{
    private const int FreeStep = 1, ClaimText = 289;

    [Child("last")] public SceneObject last = null!;
    [Child("activation")] public SceneObject activation = null!;
    [Child("future")] public SceneObject future = null!;
    [Child("DtypeImage")] public SceneObject DtypeImage = null!;
    [Child("ktypeImage")] public SceneObject ktypeImage = null!;
    [Child("Number")] public Label NumberTxt = null!;
    [Child("activation/Button/Text")] public Label activationText = null!;

    private readonly Taps taps = new();

    public OfertesCtrl OfertesCtrl { get; private set; } = null!;
    public ADSInfo ADSInfo { get; private set; } = new();
    public bool IsCanOnclicke { get; private set; }

    /// <summary>Counted from 1.</summary>
    public int Number => ADSInfo.Number;

    private OfertesDB Ladder => OfertesCtrl.OfertesDB;

    public void Init(ADSInfo entry, OfertesCtrl form)
    {
        (ADSInfo, OfertesCtrl) = (entry, form);
        // The mark is only raised here: a claimed step 2 leaves a mark of 3 alone.
        if (entry.is_receive == 1)
            Ladder.HadReadADSNumber = Math.Max(Ladder.HadReadADSNumber, Number);
        Children.Find(this);
        ShowStep();
        ShowIU();
        taps.Clear();
        taps.Add(SceneObject, Claim);
    }

    public void ShowStep()
    {
        // With a mark of 2 the next step is 3: cells 1 and 2 show "last", 3 shows "activation", 4
        // and 5 show "future".
        var next = Ladder.HadReadADSNumber + 1;
        IsCanOnclicke = Number == next;
        (last.ActiveSelf, activation.ActiveSelf, future.ActiveSelf) = (Number < next, Number == next, Number > next);
        if (Number == FreeStep)
            activationText.Text = CTextManager.Instance.GetText(ClaimText);
    }

    public void Disposal()
    {
        taps.Clear();
        if (this.Exists())
            SceneObject.Destroy();
    }

    private void ShowIU()
    {
        // Keys win over diamonds: 2 keys and 50 diamonds show "X2" with the key's image. With
        // neither, both images are hidden and the text is empty.
        var amount = ADSInfo.bkey > 0 ? ADSInfo.bkey : ADSInfo.diamond;
        (ktypeImage.ActiveSelf, DtypeImage.ActiveSelf) = (ADSInfo.bkey > 0, ADSInfo is { bkey: <= 0, diamond: > 0 });
        NumberTxt.Text = amount > 0 ? $"X{amount}" : "";
    }

    private void Claim()
    {
        if (!IsCanOnclicke || OfertesCtrl.OfertesLogic is not { } logic)
            return;

        // Blocks a second tap while the claim or the video runs. ShowStep works the flag out anew
        // after a successful claim.
        IsCanOnclicke = false;
        if (Number == FreeStep)
        {
            logic.Claim(Number);
            return;
        }

        SdkMgr.Instance.ShowAds(isWatched =>
        {
            // Unlocked whether or not the video was watched, so one broken off can be started
            // again.
            IsCanOnclicke = true;
            if (isWatched)
                logic.Claim(Number);
        });
    }
}
