namespace UGUI;

/// <summary>Fills a scroll view with copies of one template.</summary>
public class CUIList : CUIComponent;
