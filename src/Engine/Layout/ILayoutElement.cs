namespace Hushery.Engine;

/// <summary>Tells the layout pass how much room its object wants. A negative value means "no opinion".</summary>
public interface ILayoutElement
{
    float MinWidth { get; }
    float PreferredWidth { get; }
    float FlexibleWidth { get; }
    float MinHeight { get; }
    float PreferredHeight { get; }
    float FlexibleHeight { get; }

    /// <summary>Of several elements on one object, those with the highest priority answer.</summary>
    int LayoutPriority { get; }

    /// <summary>Works out the widths. Runs children first.</summary>
    void InputHorizontal();

    /// <summary>Works out the heights. Runs children first, when all widths are final.</summary>
    void InputVertical();
}
