namespace Hushery.Engine;

/// <summary>The components that take part in one phase of the frame, in creation order.</summary>
internal sealed class HookList(Hook hook)
{
    private static readonly Comparison<Component> Order = static (a, b) =>
        a.RunsLast != b.RunsLast ? a.RunsLast.CompareTo(b.RunsLast) : a.Id.CompareTo(b.Id);

    private readonly List<Component> members = [], arrived = [];

    public void Add(Component component)
    {
        if (!component.Handles(hook) || (component.Listed & hook) != 0)
            return;
        component.Listed |= hook;
        arrived.Add(component);
    }

    public void Run()
    {
        if (arrived.Count > 0)
        {
            members.AddRange(arrived);
            arrived.Clear();
            members.Sort(Order);
        }
        // Who has stopped running leaves the list here and comes back when enabled again.
        var kept = 0;
        for (var i = 0; i < members.Count; i++)
        {
            var component = members[i];
            if (!component.IsRunning)
            {
                component.Listed &= ~hook;
                continue;
            }
            members[kept++] = component;
            component.Run(hook);
        }
        members.RemoveRange(kept, members.Count - kept);
    }

    public void Clear()
    {
        members.Clear();
        arrived.Clear();
    }
}
