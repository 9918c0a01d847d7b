/*
 * Runs one clip at a time on the owner's object. Start adds the playback to Animations, whose Run
 * calls Advance each frame to pose the targets and then tell the events that are due, until clip
 * is null. An event can call back into Start or Stop in the middle of this, so both change the run
 * number, and Advance and TellEvents give up when it no longer matches.
 */
namespace Hushery.Engine;

/// <summary>One run of a clip on a component's object.</summary>
internal sealed class ClipPlayback(Component owner) : IAnimated
{
    private AnimationClip? clip;
    /// <summary>
    /// Runs parallel to the clip's curves, with null where the object wasn't found. A curve added
    /// during play isn't posed until Rebind.
    /// </summary>
    private Transform?[] targets = [];
    private AnimationEvent[] events = [];
    private int nextEvent, run;
    private bool hasAdvanced;
    private float time;

    public bool IsPlaying => clip != null;

    public void Start(AnimationClip toPlay)
    {
        if (clip == null)
            Animations.Add(this);
        clip = toPlay;
        time = 0;
        nextEvent = 0;
        // Makes Rebind treat events at time 0 as still to come; the first Advance tells them.
        hasAdvanced = false;
        run++;
        Rebind();
        Pose(0);
    }

    public void Stop()
    {
        clip = null;
        run++;
    }

    public void Rebind()
    {
        if (clip == null)
            return;
        targets = [.. clip.Curves.Select(Find)];
        // New events that lie before the ones already told are too late for this run.
        var passed = hasAdvanced ? time : float.NegativeInfinity;
        events = [.. clip.Events.OrderBy(e => e.Time)];
        // With events at 0.2, 0.5 and 0.8 and the time at 0.5, two have passed and the one at 0.8
        // is next.
        nextEvent = events.Count(e => e.Time <= passed);
    }

    public void Advance(float seconds)
    {
        // An owner that is gone ends the run, and Animations drops it in the same pass.
        if (!owner.Exists())
        {
            Stop();
            return;
        }
        var present = run;
        hasAdvanced = true;
        time += seconds;
        // A long frame can finish several rounds: with a length of 1 and a time of 2.3, the end
        // pose and the remaining events come twice, and the run goes on at 0.3.
        while (clip != null && time >= clip.Length)
        {
            // A clip without length must not loop, since taking 0 off the time would never end
            // this.
            var loops = clip.Loops && clip.Length > 0;
            Pose(clip.Length);
            if (!loops)
            {
                // Told as stopped already, so that an event may start the next clip.
                clip = null;
                // The run number stays the same at a natural end, unlike in Stop, so the remaining
                // events are still told until one of them starts another clip.
                TellEvents(float.PositiveInfinity, present);
                return;
            }
            TellEvents(float.PositiveInfinity, present);
            if (run != present)
                return;
            time -= clip.Length;
            nextEvent = 0;
        }
        if (clip == null)
            return;
        Pose(time);
        TellEvents(time, present);
    }

    private Transform? Find(AnimationCurve curve)
    {
        var found = curve.ObjectPath.Length == 0 ? owner.Transform : owner.Transform.FindChild(curve.ObjectPath);
        if (found == null)
            Log.Warning($"{owner.SceneObject.Path}: clip '{clip!.Name}' moves '{curve.ObjectPath}', which isn't there");
        return found;
    }

    private void Pose(float at)
    {
        var curves = clip!.Curves;
        // The clip is checked in each round because a failed curve, or a change it makes to the
        // object, can stop the playback.
        for (var i = 0; i < targets.Length && clip != null; i++)
        {
            if (!targets[i].Exists())
                continue;
            try
            {
                curves[i].Apply(targets[i]!, at);
            }
            catch (Exception e)
            {
                owner.LogFailure(e, $"clip '{clip.Name}'");
                Stop();
            }
        }
    }

    // An event may stop this run, start another or take the object away.
    private void TellEvents(float until, int present)
    {
        // The index moves on before the call, so an event that starts or rebinds a clip has its
        // new index left alone.
        while (run == present && nextEvent < events.Length && events[nextEvent].Time <= until)
            OperationCall.Run(owner.SceneObject, events[nextEvent++].Operation);
    }
}
