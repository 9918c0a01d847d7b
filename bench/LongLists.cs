/*
 * Compares five list components on the same task: 10,000 rows of 80 units in a view 1,000 units
 * high. List names the component; SetUp puts it into a common form template, Fill connects it to
 * the rows, and Frame then moves the content by half a row and runs one frame. The components are
 * told apart only in SetUp and Fill, so a new one needs a case in both. Jump reuses the same setup
 * to measure leaps across the story list.
 */
using System.Numerics;
using BenchmarkDotNet.Attributes;
using GameCore.UI;
using Hushery.Engine;
using StoryEditor;
using UGUI;

namespace Hushery.Bench;

/// <summary>What a frame costs in which a list of 10,000 rows glides so fast that every second frame shows a new row.</summary>
[MemoryDiagnoser]
public class LongLists
{
    private const int Count = 10_000;
    /// <summary>
    /// Half a row a frame, so a new row comes into view every second frame.
    /// </summary>
    private const float RowHeight = 80, Step = 40;

    /// <summary>
    /// Made beforehand, so that building strings does not count towards a frame's memory.
    /// </summary>
    private static readonly string[] captions = [.. Enumerable.Range(0, Count).Select(i => $"Row {i}")];

    private RectTransform content = null!;
    private float direction = Step;

    [Params(nameof(CUIList), nameof(CUIListView), nameof(CUITableView), nameof(UIVirtualList), nameof(UIBubbleLayout))]
    public string List { get; set; } = "";

    [GlobalSetup]
    public void SetUp()
    {
        ProcessState.ClearAll();
        // Some components sit on the view and others on its content, so each case fills one place
        // and leaves the other empty. UIVirtualList is the default case.
        var (onView, onContent) = List switch
        {
            nameof(CUIList) => ("<CUIList m_elementTemplate='Row' m_useOptimized='true'/>", ""),
            nameof(CUIListView) => ("<CUIListView m_cellTemplate='Row' m_content='Content' m_pivot='Content' m_useOptimized='true'/>", ""),
            nameof(CUITableView) => ("", "<CUITableView m_CellSize='600 80'/>"),
            nameof(UIBubbleLayout) => ("<UIBubbleLayout> <itemTemplateDataList mItemTemplate='Row'/> </UIBubbleLayout>", ""),
            _ => ("", "<UIVirtualList scrollRect='..' itemTemplate='../Row'/>"),
        };
        var form = SceneObject.Copy(Templates.Load($"""
            <Object name="Form"> <Canvas/> <Raycaster/> <EventSystem/>
              <Object name="View" size="600 1000"> <RectMask/> <ScrollView content="Content" horizontal="false"/> {onView}
                <Object name="Content" anchors="0 1 0 1" pivot="0 1" size="600 1000"> {onContent} </Object>
                <Object name="Row" active="false" size="600 80">
                  <Image/> <CUIListElement/> <CUIListCell/>
                  <Object name="Caption" size="500 40"> <Label raycastTarget="false"/> </Object>
                </Object>
              </Object>
            </Object>
            """, "bench"), null);
        var view = form.GetBelow<ScrollView>()!;
        content = view.Content!;
        Fill(form, view.Transform.FindChild("Row")!.SceneObject);

        // Once to the end, so that what is kept for each row is there.
        for (var y = 0f; y < Count * RowHeight; y += 800)
        {
            // Each leap is ten rows and the view is 1,000 units high, so no row is skipped in the
            // 1,000 frames.
            content.AnchoredPosition = new(0, y);
            Loop.Step(1 / 60f);
        }
    }

    [Benchmark]
    public void Frame()
    {
        // Turns two steps before either end. With 800,000 units of content, the list goes back
        // once it is above 798,920 and forward again below 80; in between it keeps its direction.
        var y = content.AnchoredPosition.Y;
        if (y < 2 * Step || y > content.Size.Y - 1000 - 2 * Step)
            direction = y < 2 * Step ? Step : -Step;
        content.AnchoredPosition = new Vector2(0, y + direction);
        Loop.Step(1 / 60f);
    }

    /// <summary>The story list leaps between its first and last item, with the frame that shows the outcome.</summary>
    public class Jump
    {
        private UIBubbleLayout list = null!;

        [GlobalSetup]
        public void SetUp()
        {
            // The outer object is needed only for its setup: the form stays in the scene, where
            // the next line finds the list.
            new LongLists { List = nameof(UIBubbleLayout) }.SetUp();
            list = SceneObject.FindActive<UIBubbleLayout>()!;
        }

        [Benchmark]
        public void ToTheOtherEnd()
        {
            // The first item shown tells where the list is: if it is row 0 the leap goes to row
            // 9,999, otherwise back to row 0. So each call crosses the whole list.
            list.MovePanelToItemIndex(list.ItemList[0].ItemIndex == 0 ? Count - 1 : 0, 0);
            Loop.Step(1 / 60f);
        }
    }

    private static void Fill(SceneObject form, SceneObject template)
    {
        // The form holds just one of these components, so the order of the tests does not matter.
        if (form.GetBelow<CUIList>() is { } list)
        {
            list.onInitElement += static (_, index, element) => Show(element!.Transform, index);
            list.SetCount(Count);
        }
        else if (form.GetBelow<CUIListView>() is { } listView)
        {
            listView.onInitElement += static (_, index, cell) => Show(cell!.Transform, index);
            listView.SetCount(Count);
        }
        else if (form.GetBelow<CUITableView>() is { } table)
        {
            table.onInitItem = (ref cell, index, _) =>
            {
                // The table passes the cell by reference: an empty one is filled with a copy of
                // the template, and a filled one is reused with a new caption.
                cell ??= new(index, (RectTransform)SceneObject.Copy(template, table.Transform).Transform);
                // The template is inactive, and so is a fresh copy of it.
                cell.trans.SceneObject.ActiveSelf = true;
                Show(cell.trans, index);
            };
            table.SetItemCount(Count);
        }
        else if (form.GetBelow<UIVirtualList>() is { } virtualList)
        {
            virtualList.onItemRefresh = static row => Show(row.rect, row.itemIndex);
            virtualList.SetItemCount(Count);
        }
        else if (form.GetBelow<UIBubbleLayout>() is { } storyList)
        {
            storyList.InitListView(Count, static (list, index) =>
            {
                // Index 0 is the only row template that the form registers.
                var item = list.NewListViewItem(0)!;
                Show(item.Transform, index);
                return item;
            }, new() { mItemDefaultWithPaddingSize = RowHeight });
        }
    }

    /// <summary>
    /// Relies on Caption being the first child of Row in the template.
    /// </summary>
    private static void Show(Transform row, int index) => row.GetChild(0).SceneObject.Get<Label>()!.Text = captions[index];
}
