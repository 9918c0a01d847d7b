/*
 * Runs an endless picture animation between a start and a stop button. Starting launches
 * AnimationPlayThread as a routine and keeps its handle in co, through which the stop button or
 * the next start ends it. The routine loads one sprite for each frame, waits for that frame's time
 * and adds a pause after a number of rounds.
 */
using System.Collections;
using Hushery.Engine;

/// <summary>Plays a pet's pictures one after another, with a pause after some rounds.</summary>
public class TestAnimation : Component
{
    private const float FallbackSeconds = 0.1f;

    [Setting(Required = true)] public Image AnimalImage = null!;
    [Setting(Required = true)] public Button StartBtn = null!, StopBtn = null!;
    [Setting] public int pet_id, act_id, frameCount;

    /// <summary>Seconds for each frame. Frames beyond the list take its last value.</summary>
    [Setting] public float[] time = [];

    /// <summary>The pause, in whole seconds.</summary>
    [Setting] public int minFrequency, maxFrequency;

    /// <summary>The rounds between two pauses.</summary>
    [Setting] public int minTimes, maxTimes;

    private RoutineHandle? co;

    public void OnBtnStartClick()
    {
        // Ends the earlier run first, or two routines would set the same image in turn.
        StopRoutine(co);
        co = StartRoutine(AnimationPlayThread(AnimalImage, pet_id, act_id, frameCount));
    }

    public void OnBtnStopClick()
    {
        StopRoutine(co);
    }

    public IEnumerator AnimationPlayThread(Image image, int pet, int action, int frames)
    {
        // Drawn once for each start, so all pauses of a run have the same length and spacing.
        var (roundsBetweenPauses, pause) = (GetRandom(minTimes, maxTimes), GetRandom(minFrequency, maxFrequency));
        for (int frame = 1, rounds = 0; ; frame++)
        {
            // The pause falls on the first picture of the next round: with 3 frames the fourth
            // step shows frame 1, pauses, then waits that frame's own time.
            var isRoundOver = frame > frames;
            if (isRoundOver)
                frame = 1;
            // Pet 1, action 2 and frame 3 load "Cat/010203".
            image.Sprite = Resources.Load<Sprite>($"Cat/{pet:D2}{action:D2}{frame:D2}");
            image.SetNativeSize();
            if (isRoundOver && ++rounds >= roundsBetweenPauses)
            {
                rounds = 0;
                yield return new WaitSeconds(pause);
            }

            // Frames count from 1 and the list from 0; with two times, frame 5 takes time[1].
            yield return new WaitSeconds(time.Length == 0 ? FallbackSeconds : time[Math.Min(frame, time.Length) - 1]);
        }
    }

    /// <summary>Both bounds are included.</summary>
    public int GetRandom(int min, int max) => Rng.Next(min, max + 1);

    protected override void OnWake()
    {
        StartBtn.Clicked.Add(OnBtnStartClick);
        StopBtn.Clicked.Add(OnBtnStopClick);
    }

    protected override void OnDestroy()
    {
        StartBtn.Clicked.Remove(OnBtnStartClick);
        StopBtn.Clicked.Remove(OnBtnStopClick);
    }
}
