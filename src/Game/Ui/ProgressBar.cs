/*
 * Clamps Value and redraws the image on each set, either through its fill amount or through its
 * OffsetMax. The latter needs m_rectTransform, so a value set before OnWake is kept and drawn
 * there.
 */
using Hushery.Engine;

/// <summary>Shows a value from 0 to 1 as an image's fill or width.</summary>
public class ProgressBar : Component
{
    [Setting] public Image? ProgressBarImage;
    [Setting] public float HorizontalPadding = 1;
    [Setting] public float VerticalPadding = 1;
    [Setting] public bool FillFlag;

    private float m_fValue;
    private RectTransform? m_rectTransform;

    [Setting]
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

    private void Redraw()
    {
        if (!ProgressBarImage.Exists())
            return;

        if (FillFlag)
            ProgressBarImage.FillAmount = m_fValue;
        else if (m_rectTransform != null)
        {
            var size = m_rectTransform.Rect.Size;
            // On a bar of 200 by 20 with both paddings 1, a value of 0.5 gives 99.5 and 9.
            ProgressBarImage.RectTransform.OffsetMax =
                new(m_fValue * (size.X - HorizontalPadding), (size.Y - 2 * VerticalPadding) * 0.5f);
        }
    }
}
