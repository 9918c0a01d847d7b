using Hushery.Engine;

/// <summary>A message and who waits for its answer.</summary>
internal sealed class Alert(string? title, string? text, bool hasChoice, string? ok1, string? ok2, string? cancel, Action<bool>? answered, Action<bool>? cancelled = null)
{
    public string Title { get; } = title ?? "";
    public string Text { get; } = text ?? "";
    public bool HasChoice => hasChoice;

    /// <summary>The labels of the button that confirms a choice, of a single button, and of the one that cancels.</summary>
    public (string Ok1, string Ok2, string Cancel) Labels { get; } = (ok1 ?? "", ok2 ?? "", cancel ?? "");

    /// <summary>
    /// Has one answer serve both, where the other says the same and leaves no choice: heartbeats and repeated calls fail alike.
    /// </summary>
    public bool Joins(Alert other)
    {
        if (hasChoice || (other.Title, other.Text, other.HasChoice, other.Labels) != (Title, Text, false, Labels))
            return false;
        if (other.Answered is { } further && Answered?.GetInvocationList().Contains(further) != true)
            Answered += further;
        return true;
    }

    public void Answer(bool isConfirmed)
    {
        // An asker that fails must not keep the answer from the others.
        var askers = new Event<bool>();
        if (Answered != null)
            askers.Add(Answered);
        if (cancelled != null && !isConfirmed)
            askers.Add(cancelled);
        askers.Invoke(isConfirmed);
    }

    private Action<bool>? Answered { get; set; } = answered;
}
