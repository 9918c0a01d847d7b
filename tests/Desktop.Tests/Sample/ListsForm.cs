/*
 * Fills the form's scrolling views with numbered sample content when the form starts. The pages
 * are all made up front, by copying the first. The lists and the table get only a count and a
 * callback, which fills the element or cell of a given index.
 */
using Hushery.Engine;
using UGUI;

namespace Hushery.Desktop.Tests;

/// <summary>Pages with dots, a list, a grid and a table, each with more than fits.</summary>
public sealed class ListsForm : Component
{
    private const int PageCount = 4, ElementCount = 1000;

    private static readonly string[] columns = ["Reader", "Gift", "Hearts"];

    [Setting(Required = true)] public ScrollViewPage Pages { get; set; } = null!;
    [Setting(Required = true)] public CUIList Chapters { get; set; } = null!;
    [Setting(Required = true)] public CUIList Props { get; set; } = null!;
    [Setting(Required = true)] public CUITableView Table { get; set; } = null!;
    [Setting(Required = true)] public SceneObject Cell { get; set; } = null!;

    protected override void OnStart()
    {
        FillPages();
        Chapters.onInitElement += static (_, index, element) => SetText(element!.SceneObject, $"Chapter {index + 1}");
        Chapters.SetCount(ElementCount);
        Props.onInitElement += static (_, index, element) => SetText(element!.SceneObject, $"×{index + 1}");
        Props.SetCount(ElementCount);
        Table.onInitItem = FillCell;
        Table.SetItemCount(ElementCount);
    }

    private void FillPages()
    {
        var first = Pages.Content!.GetChild(0).SceneObject;
        for (var i = 0; i < PageCount; i++)
        {
            // Page 0 is the one already there. The copies are taken after it was filled, so each
            // needs its title set anew.
            var page = i == 0 ? first : SceneObject.Copy(first, Pages.Content);
            SetText(page.Transform.FindChild("Title")!.SceneObject, $"Story of the week {i + 1}");
            SetText(page.Transform.FindChild("Text")!.SceneObject, "A ship comes in at night, and with it a letter that nobody in town wants to have written.");
        }
        Pages.SceneObject.Get<ScrollViewPageBar>()!.SetTipsCount(PageCount);
    }

    private void FillCell(ref CTableCell? cell, int index, int columnCount)
    {
        // A null cell has to be made here and goes back through the ref. One that is passed in
        // only gets new text.
        if (cell == null)
        {
            var copy = SceneObject.Copy(Cell, Table.Transform);
            copy.ActiveSelf = true;
            cell = new CTableCell(index, (RectTransform)copy.Transform);
        }
        // Cells run row by row: with three columns, index 7 gives 7 % 3 = 1 and 7 / 3 + 1 = 3, so
        // "Gift 3". More columns than names would run past the array.
        SetText(cell.trans.SceneObject, $"{columns[index % columnCount]} {index / columnCount + 1}");
    }

    private static void SetText(SceneObject on, string text) => on.GetBelow<Label>()!.Text = text;
}
