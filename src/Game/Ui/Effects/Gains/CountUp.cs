using Hushery.Engine;

/// <summary>Lets a label count up to a new balance. On one label the last one started wins.</summary>
internal static class CountUp
{
    public static void Play(Label label, int from, int to, float seconds)
    {
        Tweens.Kill(label);
        var value = from;
        Tweens.To(() => value, next => label.Text = (value = next).ToString(), to, seconds).SetId(label).SetTarget(label);
    }
}
