using System.Numerics;

namespace UGUI;

/// <summary>Where an element stands on its list's content: whole units from the top left corner, y growing upward.</summary>
public struct stRect(int left, int top, int width, int height)
{
    public int m_width = width;
    public int m_height = height;
    public int m_top = top;
    public int m_bottom = top - height;
    public int m_left = left;
    public int m_right = left + width;
    public Vector2 m_center = new(left + width * 0.5f, top - height * 0.5f);
}
