/*
 * Checks where the chat's bubble list puts its entries, which entries have a visible bubble while
 * it scrolls, and how a bubble behaves once it has passed to another entry. Tests fill the list,
 * move the scroll view or its content and call Step, so that the list has a frame in which to
 * react. AssertInPlace works out from the entries' positions who should be in sight and compares
 * that with the children that are drawn.
 */
using Hushery.Engine;
using Hushery.Game.Tests.Core;
using UI;

namespace Hushery.Game.Tests.Reading.Chat;

public class BubbleListTests : ChatTest
{
    private RectTransform Content => (RectTransform)List.Transform;

    private float ViewHeight => View.scrollView.Viewport!.Size.Y;

    [Fact]
    public void EntriesAreStackedWithPaddingAndSpacing()
    {
        (List.padding, List.spacing) = (new(0, 0, 0, 200), 10);
        foreach (var height in new[] { 100, 150, 80 })
        {
            // The box of a middle bubble begins 8 below its top.
            GivePicture("UI/PhoneCallImage/icon" + height, 100, height - 8);
            List.AddItem(new(Picture(height.ToString(), Narration)));
        }

        // Each top is the one before plus its height and the spacing: 0, 0 + 100 + 10 = 110, 110 +
        // 150 + 10 = 270. The last entry ends at 350, and the 200 of padding makes 550, while
        // minHeight is the padding alone.
        Assert.Equal([0, 110, 270], List.Items.Select(entry => entry.leftTop.Y));
        Assert.Equal((200, 550, 550), (List.minHeight, List.preferredHeight, Content.Size.Y));
    }

    [Fact]
    public void ScrollingAndAddingKeepEveryBubbleInItsPlace()
    {
        Fill(60);
        foreach (var position in new[] { 0.9f, 1, 0.5f, 0.52f, 0.1f })
        {
            View.scrollView.NormalizedY = position;
            Step();
            AssertInPlace();
        }

        // Entries above still name bubbles that now show others.
        Show(Line(Other, "60"));
        AssertInPlace();
        // There are 61 entries by now, so a limit of 24 children holds only if bubbles are reused.
        Assert.InRange(Content.ChildCount, 1, 24);
    }

    [Fact]
    public void AnEntryIsInSightUpToBothEdges()
    {
        Fill(40);
        View.scrollView.Enabled = false;
        var entry = List.Items[20];
        // Content positions at which the entry's top meets the view's lower edge and its bottom
        // meets the upper one. With a top of 1000, a height of 100 and a view of 800, it is in
        // sight from 200 to 1100.
        var (first, last) = (entry.leftTop.Y - ViewHeight, entry.leftTop.Y + entry.size.Y);
        foreach (var (position, isShown) in new[] { (first - 1, false), (first + 0.01f, true), (last, true), (last + 1, false) })
        {
            Content.AnchoredPosition = new(0, position);
            Step();
            Assert.Equal(isShown, entry.ui!.data == entry);
        }
    }

    [Fact]
    public void ABubbleThatThePassHasToMakeIsOpaque()
    {
        for (var i = 0; i < 20; i++)
            Show(Line(Other));
        // The lines so far made left bubbles, so there is no right one to reuse.
        List.Items[0].type1 = EBubbleType.Right;
        View.scrollView.NormalizedY = 1;
        Step();
        Assert.Equal((EBubbleType.Right, 1), (List.Items[0].ui!.type, List.Items[0].ui!.faderGroup.Alpha));
    }

    [Fact]
    public void ARecycledBubbleNeitherAppearsNorTakesTaps()
    {
        var voice = Show(new() { trigger = 102 });
        for (var i = 0; i < 12; i++)
            Show(Line(Other));
        View.scrollView.NormalizedY = 1;
        Step();
        // The fade is still running when the bubble is recycled. The 0.7 seconds below outlast it,
        // so an alpha of 0 shows that it did not go on.
        voice.DOFade(1, 0.6f);
        View.scrollView.NormalizedY = 0;
        Step();

        List.m_useOptimized = false;
        View.scrollView.NormalizedY = 1;
        Run(0.7f);
        Tap(voice.curBox.transform);
        Assert.Equal((0, "Choice"), (voice.faderGroup.Alpha, Told()));
    }

    [Fact]
    public void AStillListAllocatesNothing()
    {
        Fill(30);
        Run(1);
        Assert.Equal(0, Allocations.Of(Step));
    }

    private void Fill(int count)
    {
        for (var i = 0; i < count; i++)
            Show(Line(Narration + i % 7 % 3, i % 4 == 0 ? $"{i} is a line that is too long for one row of any bubble" : $"{i}"));
    }

    private void AssertInPlace()
    {
        var top = Content.AnchoredPosition.Y;
        var inSight = List.Items.Where(entry => entry.leftTop.Y + entry.size.Y >= top && entry.leftTop.Y <= top + ViewHeight).ToList();
        Assert.Equal(inSight.Select(entry => entry.ui!.transform), Content.Children.Where(child => child.SceneObject.Get<Group>()!.Alpha > 0));
        Assert.All(inSight, entry => Assert.Equal(
            (entry.bookCfg!.dialog, -entry.leftTop.Y, entry.size.Y, 1f),
            (entry.ui!.curBox.ToString(), entry.ui.transform.AnchoredPosition.Y, entry.ui.transform.Size.Y, entry.ui.faderGroup.Alpha)));
    }
}
