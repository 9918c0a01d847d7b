using Hushery.Engine;

namespace Hushery.Desktop;

/// <summary>One clip being played. It frees itself once it has ended.</summary>
internal abstract class Voice : ISoundVoice
{
    /// <summary>The only decoder of the library that a file may reach: its others trust what a file says.</summary>
    public const string FileType = ".mp3";

    private bool isFreed;

    public float Volume
    {
        set
        {
            if (!isFreed)
                SetVolume(value);
        }
    }

    public bool Loop { protected get; set; }

    /// <summary>Whether the library could make a sound of the clip's data.</summary>
    public abstract bool IsValid { get; }

    protected abstract bool IsPlaying { get; }

    public abstract void Start();

    public void Stop()
    {
        if (isFreed)
            return;
        isFreed = true;
        Free();
    }

    /// <summary>False once it has ended.</summary>
    public bool Update()
    {
        if (isFreed)
            return false;
        Feed();
        if (!IsPlaying)
        {
            if (Loop)
                Start();
            else
                Stop();
        }
        return !isFreed;
    }

    /// <summary>Whether it plays what the device keeps under this handle.</summary>
    public virtual bool Uses(object handle) => false;

    protected virtual void Feed() { }
    protected abstract void SetVolume(float volume);
    protected abstract void Free();
}
