namespace Hushery.Engine;

/// <summary>Places rectangles in the layout pass, parents before their children.</summary>
public interface ILayoutController
{
    void PlaceHorizontal();
    void PlaceVertical();
}

/// <summary>A controller that places the children of its object.</summary>
public interface ILayoutGroup : ILayoutController;
