using Hushery.Engine;

/// <summary>Shows one picture after another, like the turning pages of a book. Starts by itself, by code or by a press.</summary>
[ScriptVisible]
public class UIBookTween : Component, IPointerDown, IPointerUp
{
    [Setting] public Image? uiImg;
    [Setting] public Sprite[] frames = [];

    /// <summary>Seconds from one picture to the next.</summary>
    [Setting] public float tweenInterval = 0.25f;

    /// <summary>Seconds between two rounds.</summary>
    [Setting] public float tweenCD;
    [Setting] public bool isLoop = true;
    [Setting] public bool playOnAwake;

    private float m_nextTweenTime;
    private int m_weenIdx;

    public bool isPlaying { get; private set; }

    public void Play()
    {
        if (isPlaying)
            return;

        isPlaying = true;
        m_weenIdx = 0;
    }

    // A release only reaches what took the press.
    public void OnPointerDown(PointerEvent e) { }

    public void OnPointerUp(PointerEvent e)
    {
        if (IsActive)
            Play();
    }

    protected override void OnWake()
    {
        if (playOnAwake)
            Play();
    }

    protected override void OnUpdate()
    {
        if (!isPlaying || m_nextTweenTime >= Time.GameTime)
            return;

        m_nextTweenTime = Time.GameTime + tweenInterval;
        if (m_weenIdx < frames.Length)
        {
            if (uiImg.Exists())
                uiImg.Sprite = frames[m_weenIdx];
            m_weenIdx++;
        }
        else if (isLoop)
        {
            m_weenIdx = 0;
            m_nextTweenTime = Time.GameTime + tweenCD;
        }
        else
        {
            isPlaying = false;
        }
    }
}
