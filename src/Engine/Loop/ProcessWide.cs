namespace Hushery.Engine;

/// <summary>A value that lives as long as the process: made on first use, made anew after the process state was cleared.</summary>
public sealed class ProcessWide<T>
{
    private readonly Func<T> make;
    private bool isMade;
    private T value = default!;

    public ProcessWide(Func<T> make)
    {
        this.make = make;
        ProcessState.Register(Clear);
    }

    public T Value
    {
        get
        {
            if (!isMade) Value = make();
            return value;
        }
        set
        {
            this.value = value;
            isMade = true;
        }
    }

    private void Clear()
    {
        isMade = false;
        value = default!;
    }
}
