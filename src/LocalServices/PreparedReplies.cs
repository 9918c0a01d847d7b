/*
 * Hands out prepared answers by served path, in place of the ordinary ones. Add queues answers
 * that serve once each, in order, while Stand sets one that repeats until it is replaced or
 * removed. Take uses them up, and the lock on waiting guards all three collections.
 */
namespace Hushery.LocalServices;

/// <summary>The answers that wait for their requests.</summary>
internal sealed class PreparedReplies(ResourceServices resources, PreparedReply? firstForEachFile)
{
    private readonly Dictionary<string, Queue<PreparedReply>> waiting = [];
    private readonly Dictionary<string, PreparedReply> standing = [];
    private readonly HashSet<string> askedFiles = [];

    public void Add(string name, PreparedReply reply)
    {
        name = ResourceServices.ServedPath(name);
        lock (waiting)
        {
            if (!waiting.TryGetValue(name, out var replies))
                waiting[name] = replies = new Queue<PreparedReply>();
            replies.Enqueue(reply);
        }
    }

    public void Stand(string name, PreparedReply reply)
    {
        lock (waiting)
            standing[ResourceServices.ServedPath(name)] = reply;
    }

    public void Remove(string name)
    {
        name = ResourceServices.ServedPath(name);
        lock (waiting)
        {
            waiting.Remove(name);
            standing.Remove(name);
        }
    }

    public PreparedReply? Take(string path)
    {
        var served = ResourceServices.ServedPath(path);
        lock (waiting)
        {
            // The path's own answers go before its bundle's. askedFiles.Add comes last, so a
            // file's single turn at firstForEachFile isn't spent while another prepared answer
            // serves it.
            return Next(served)
                ?? (waiting.Count + standing.Count > 0 && resources.BundleAt(path) is { } bundle ? Next(bundle) : null)
                ?? (firstForEachFile != null && ResourceServices.IsFile(path) && askedFiles.Add(served) ? firstForEachFile : null);
        }
    }

    /// <summary>
    /// With one answer queued and one standing, the first call gets the queued one and later calls
    /// the standing one.
    /// </summary>
    private PreparedReply? Next(string name) =>
        waiting.TryGetValue(name, out var replies) && replies.TryDequeue(out var reply) ? reply : standing.GetValueOrDefault(name);
}
