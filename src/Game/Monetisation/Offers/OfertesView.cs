/*
 * Builds the ladder's cells from OfertesDB and runs the clock beneath them. OfertesLogic must fill
 * OfertesDB before it calls Show, which throws the old cells away and makes new ones. A single
 * timer, kept in TimeSequence, either counts down or waits before asking again; both ways end in
 * AskAgain, whose reply leads back to Show. Clear stops this circle when the form closes.
 */
using Hushery.Engine;

/// <summary>The ladder's cells, and the countdown to its reset.</summary>
public class OfertesView(OfertesCtrl owner)
{
    private const int PauseMilliseconds = 5000, NoTimer = -1;

    private Countdown left;

    public OfertesCtrl OfertesCtrl => owner;

    /// <summary>The cells' template.</summary>
    public SceneObject ADIteam { get; } = Find(owner, "Prefb/ADIteam");
    public SceneObject ADIteamPrent { get; } = Find(owner, "ADIteamList");
    public Label Time { get; } = Find(owner, "TimeBg/Time").Get<Label>()!;
    public List<ADIteam> ADIteamList { get; } = [];
    public int TimeSequence { get; private set; } = NoTimer;

    /// <summary>
    /// Each cell is redrawn because a claim changes two: after step 2 is claimed, cell 2 becomes
    /// "last" and cell 3 "activation".
    /// </summary>
    public void ShowADSItemStep() => ADIteamList.ForEach(cell => cell.ShowStep());

    internal void Show(ActiveInfo ladder)
    {
        // Must come first: it stops the old timer before TimeSequence is overwritten, and disposes
        // of the cells that ADIteamList still holds.
        Clear();
        // What is left are the template's placeholders.
        foreach (var child in ADIteamPrent.Transform.Children.ToArray())
            child.SceneObject.DestroyNow();
        foreach (var entry in owner.OfertesDB.aDSInfo)
        {
            var cell = SceneObject.Copy(ADIteam, ADIteamPrent.Transform).Get<ADIteam>()!;
            cell.SceneObject.ActiveSelf = true;
            cell.Init(entry, owner);
            ADIteamList.Add(cell);
        }

        if (ladder.countdown > 0)
        {
            left.Seconds = ladder.countdown;
            TimeSequence = CTimerManager.Instance.AddTimer(Countdown.TickMilliseconds, -1, _ => Tick(ladder));
            // Shows the time at once instead of one tick later. The timer's id is stored before
            // this, because a Tick with no time left stops the timer through AskAgain.
            Tick(ladder);
            return;
        }

        // The server has not begun the new week yet. Asking at once would go round and round.
        Time.Text = Storefront.Clock(0);
        TimeSequence = CTimerManager.Instance.AddTimer(PauseMilliseconds, 1, _ => AskAgain());
    }

    internal void Clear()
    {
        StopTimer();
        ADIteamList.ForEach(cell => cell.Disposal());
        ADIteamList.Clear();
    }

    private static SceneObject Find(OfertesCtrl form, string path) =>
        DisplayUtil.GetChild(form.SceneObject, OfertesCtrl.Page + path) ?? throw new InvalidOperationException($"{form.SceneObject.Path} has no child '{path}'.");

    private void Tick(ActiveInfo ladder)
    {
        // Written back into the reply's data, which OfertesLogic also keeps in UserDataManager.
        ladder.countdown = left.Seconds;
        if (ladder.countdown > 0)
            Time.Text = Storefront.Clock(ladder.countdown);
        else
            AskAgain();
    }

    private void AskAgain()
    {
        // Without this the repeating timer would send another request at each tick until the reply
        // came.
        StopTimer();
        owner.OfertesLogic?.GetADSInfo();
    }

    private void StopTimer()
    {
        // The check and the reset below let this be called repeatedly, as AskAgain followed by
        // Clear does.
        if (TimeSequence != NoTimer)
            CTimerManager.Instance.RemoveTimer(TimeSequence);
        TimeSequence = NoTimer;
    }
}
