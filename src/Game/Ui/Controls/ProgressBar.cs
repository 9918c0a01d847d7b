using Hushery.Engine;

/// <summary>Shows a value from 0 to 1 as the fill or the width of an image.</summary>
[ScriptVisible]
public class ProgressBar : Component
{
    [Setting(Required = true)] public Image? ProgressBarImage;
    [Setting] public float HorizontalPadding = 1;
    [Setting] public float VerticalPadding = 1;

    /// <summary>Shows the value as the image's fill instead of its width.</summary>
    [Setting] public bool FillFlag;

    [Setting] private float m_fValue;
    private RectTransform? m_rectTransform;

    public float Value
    {
        get => m_fValue;
        set
        {
            m_fValue = Math.Clamp(value, 0, 1);
            Redraw();
        }
    }

    protected override void OnWake()
    {
        m_rectTransform = Transform as RectTransform;
        Redraw();
    }

    protected override void OnRectChanged() => Redraw();

    // Only the upper right corner moves. Where the image begins is the template's business.
    private void Redraw()
    {
        if (!ProgressBarImage.Exists())
            return;

        if (FillFlag)
            ProgressBarImage.FillAmount = m_fValue;
        else if (m_rectTransform?.Size is { } size)
            ProgressBarImage.RectTransform.OffsetMax = new(m_fValue * (size.X - HorizontalPadding), (size.Y - 2 * VerticalPadding) * 0.5f);
    }
}
