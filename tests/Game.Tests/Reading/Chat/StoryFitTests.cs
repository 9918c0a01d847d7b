/*
 * Runs the dialog of the served sample books through the chat's real templates and fails with the
 * offending text when something does not fit. Spoken lines are measured in three bubbles that are
 * refilled without the list, and choices are shown in the view one after another. Both tests
 * insist on finding lines first, as an empty set would pass.
 */
using System.IO.Compression;
using Hushery.Engine;
using UI;

namespace Hushery.Game.Tests.Reading.Chat;

/// <summary>Measures all that the sample books say against the templates that show it.</summary>
public class StoryFitTests : ChatTest
{
    private const float Margin = 32, ButtonHeight = 88;

    /// <summary>
    /// A field initialiser runs before the base constructor, so Read must manage without the host
    /// that is started there.
    /// </summary>
    private readonly List<JDT_Dialog> lines =
        [.. Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "served/resources/dialog"), "*.json.gz", SearchOption.AllDirectories).SelectMany(Read)];

    [Fact]
    public void EveryBubbleHoldsItsTextAndFitsTheScreen()
    {
        // One bubble for each side, found again by the number of the entry's type1.
        var bubbles = Enumerable.Range(0, 3).Select(side => UIBubbleFactory.CreateItem(List, (EBubbleType)side)!).ToList();
        // Triggers 101 and 102 show a picture or a voice box, which the cast to UIBubbleBox_Text
        // below could not take.
        var spoken = lines.Where(line => line is { dialog_type: Narration or Other or Reader or Phone, trigger: <= 1 }).ToList();
        Assert.NotEmpty(spoken);
        Assert.All(spoken, line =>
        {
            var entry = new UIBubbleData(new BaseDialogData(line));
            var bubble = bubbles[(int)entry.type1];
            bubble.SetData(entry);
            bubble.SetSize();
            var (box, label) = (Area(bubble.curBox.transform), ((UIBubbleBox_Text)bubble.curBox).hypertext);
            Assert.True(box.XMin >= Margin && box.XMax <= 750 - Margin, $"Too wide: {line.dialog}");
            Assert.True(box.Height <= View.scrollView.Viewport!.Size.Y / 3, $"Too high: {line.dialog}");
            Assert.True(Area(label.Transform).YMax - label.PreferredHeight > box.YMin, $"Leaves its box: {line.dialog}");
            // Each word is measured unwrapped, since one that is wider than the label would be
            // split in the middle.
            Assert.All(label.Text.Split(' '), word => Assert.True(TextMeasure.PreferredWidth(label.Font, label.Size, word, false) <= label.RectTransform.Size.X, $"Is broken: {word}"));
        });
    }

    [Fact]
    public void EveryOptionFitsItsButtonBesideItsPrice()
    {
        var choices = lines.Where(line => line.trigger == 1).ToList();
        Assert.NotEmpty(choices);
        foreach (var choice in choices)
        {
            Show(new(choice));
            Assert.Equal(choice.selection_num, Options.Count);
            Assert.All(Options, option =>
            {
                var (text, price) = (option.ButtonSelectionText, option.CostText);
                Assert.True(text.PreferredHeight <= ButtonHeight, $"Too long: {text.Text}");
                // The price's preferred width is taken off its right edge to find where its digits
                // begin, and the option's text area must end before that.
                Assert.True(!price.IsActive || Area(price.Transform).XMax - price.PreferredWidth > Area(text.Transform).XMax, $"Under its price: {text.Text}");
            });
        }
    }

    private static List<JDT_Dialog> Read(string file)
    {
        using var text = new StreamReader(new GZipStream(File.OpenRead(file), CompressionMode.Decompress));
        return JsonHelper.JsonToObject<List<JDT_Dialog>>(text.ReadToEnd())!;
    }
}
