/*
 * Pays players for what they do in a day: finished tasks give keys, diamonds and stars, and enough
 * stars open chests. Start loads both lists, and the handlers work from them. Progress comes from
 * the counts in Deeds, while the wallet's ledger decides what has been paid. A player finishes a
 * task, may call Double, then calls Collect, and only then do its stars count for Open. All of it
 * is bound to Today, so a new day starts afresh.
 */
namespace Hushery.LocalServices;

/// <summary>The daily tasks, and the chests that their stars reach. The ledger tells what has been collected.</summary>
internal sealed class TaskArea(ServiceContext services) : ServiceArea(services)
{
    private DailyTask[] tasks = [];
    private Chest[] chests = [];

    /// <summary>
    /// The numbers go out as task_status, so they are part of what the client reads.
    /// </summary>
    private enum TaskState
    {
        Done = 0,
        NotDone = 1,
        Collected = 2,
    }

    internal override string Tables =>
        """
        CREATE TABLE IF NOT EXISTS doubled_tasks (
            player INTEGER NOT NULL REFERENCES players, day INTEGER NOT NULL, task INTEGER NOT NULL, PRIMARY KEY (player, day, task));
        """;

    private Wallet Wallet => Area<Wallet>();

    internal override void Register(Routes routes)
    {
        routes.Player("POST", "api_getusertask", (_, player) => Day(player.Id));
        routes.Player("GET", "api_getboxlist", (_, _) => Chests());
        routes.Player("POST", "api_taskadprice", (call, player) => Double(player.Id, FindTask(call)));
        routes.Player("POST", "api_achievetaskprice", (call, player) => Collect(player.Id, FindTask(call)));
        routes.Player("POST", "api_achieveboxprice", (call, player) => Open(player.Id, call.Number("box_id")));
    }

    internal override void Start()
    {
        // Times has to be above 0, or a task would count as done before the player did anything.
        tasks = Services.Files.ReadList<DailyTask>(
            "rewards.json", "tasks", task => task is { Id: > 0, Times: > 0, Keys: >= 0, Diamonds: >= 0, Stars: >= 0 } && Enum.IsDefined(task.Deed));
        chests = Services.Files.ReadList<Chest>("rewards.json", "chests", chest => chest is { Id: > 0, Stars: > 0, Keys: >= 0, Diamonds: >= 0 });
    }

    private DailyTask? FindTask(ServiceCall call)
    {
        var id = call.Number("task_id");
        return Array.Find(tasks, task => task.Id == id);
    }

    /// <summary>
    /// Names one payment in the ledger. The day makes the task collectable again tomorrow, and the
    /// prefix keeps task 3 apart from chest 3. A format or Id changed during a day would let
    /// players collect twice.
    /// </summary>
    private string Reason(DailyTask task) => $"task {Today}/{task.Id}";

    private string Reason(Chest chest) => $"chest {Today}/{chest.Id}";

    /// <summary>
    /// Capped, because deeds are still counted after the task is done: with Times 3 and 5 deeds it
    /// gives 3, which State compares for equality.
    /// </summary>
    private int TimesDone(int player, DailyTask task) => Math.Min(task.Times, Area<Deeds>().CountToday(player, task.Deed));

    /// <summary>
    /// The ledger is asked first, since a collected task keeps its full count and would otherwise
    /// show as done.
    /// </summary>
    private TaskState State(int player, DailyTask task) =>
        Wallet.HasSeen(player, Reason(task)) ? TaskState.Collected
        : TimesDone(player, task) == task.Times ? TaskState.Done
        : TaskState.NotDone;

    /// <summary>
    /// A task that is done but not collected adds nothing, and opening a chest spends no stars.
    /// </summary>
    private int Stars(int player) => tasks.Where(task => State(player, task) == TaskState.Collected).Sum(task => task.Stars);

    private object Day(int player)
    {
        var stars = Stars(player);
        var reached = Array.FindAll(chests, chest => chest.Stars <= stars);
        // Picked from the reached chests, so a difference in length means that one is still
        // closed: 2 reached and 1 opened give box_status 1.
        var opened = Array.FindAll(reached, chest => Wallet.HasSeen(player, Reason(chest)));
        return new
        {
            taskarr = Array.ConvertAll(tasks, task => new
            {
                id = task.Id,
                task_name = task.Name,
                remark = task.Remark,
                bkey_qty = task.Keys,
                diamond_qty = task.Diamonds,
                star_qty = task.Stars,
                gold = task.Times,
                finished_times = TimesDone(player, task),
                task_status = State(player, task),
            }),
            userstar = $"{stars}",
            box_status = reached.Length > opened.Length ? 1 : 0,
            boxarr = Array.ConvertAll(reached, chest => chest.Id),
            open_boxarr = Array.ConvertAll(opened, chest => chest.Id),
        };
    }

    private object Chests() => new
    {
        boxarr = Array.ConvertAll(
            chests, chest => new { box_id = chest.Id, star_count = chest.Stars, bkey_qty = chest.Keys, diamond_qty = chest.Diamonds }),
    };

    // The client has a text of its own for each of these codes.
    private object? Double(int player, DailyTask? task)
    {
        switch (task == null ? throw new Refusal(208, "The reward could not be claimed.") : State(player, task))
        {
            case TaskState.NotDone:
                throw new Refusal(202, "This task is not finished yet.");
            case TaskState.Collected:
                throw new Refusal(203, "This reward has already been claimed.");
        }
        // Pays nothing yet: Collect looks for this row. A repeated call keeps the one row and
        // succeeds without doubling further.
        Db.Execute("INSERT OR IGNORE INTO doubled_tasks VALUES (@player, @Today, @Id)", new { player, Today, task.Id });
        return null;
    }

    private object Collect(int player, DailyTask? task)
    {
        if (task == null)
            throw Refusal.NoSuch("task");
        // A collected task passes too: Change then finds its reason in the ledger and pays
        // nothing, so a repeated request gets the current totals.
        if (State(player, task) == TaskState.NotDone)
            throw Refusal.OutOfTurn("This task is not finished yet.");

        var reward = new Amounts(task.Keys, task.Diamonds);
        var isDoubled = Db.ExecuteScalar<bool>(
            "SELECT 1 FROM doubled_tasks WHERE player = @player AND day = @Today AND task = @Id", new { player, Today, task.Id });
        Wallet.Change(player, isDoubled ? reward + reward : reward, Reason(task));
        return Wallet.Totals(player);
    }

    private object Open(int player, int id)
    {
        var chest = Array.Find(chests, chest => chest.Id == id) ?? throw Refusal.NoSuch("chest");
        if (Stars(player) < chest.Stars)
            throw Refusal.OutOfTurn("You need more stars to open this chest.");
        // Opening the chest again on the same day changes nothing, as the reason is already in the
        // ledger.
        Wallet.Change(player, new(chest.Keys, chest.Diamonds), Reason(chest));
        return Wallet.Totals(player);
    }

    private sealed record DailyTask(int Id, string? Name, string? Remark, Deed Deed, int Times, int Keys, int Diamonds, int Stars);

    private sealed record Chest(int Id, int Stars, int Keys, int Diamonds);
}
