/*
 * Runs the sample program as a process of its own and judges it from outside: by the pixels of its
 * window, the click counts it writes and its exit code. Tests of the button first wait until its
 * colour appears at a fixed point, since the process needs time before it draws. Input is then
 * followed by a wait for changed pixels or by reading the next count, not by a fixed pause. The
 * last three tests start the process without a window object and read its output or errors to the
 * end.
 */
using System.Diagnostics;

namespace Hushery.Desktop.Tests;

public class WindowTests
{
    private const int Ground = 0xF4EFE6, Button = 0xC0392B;

    /// <summary>
    /// Left, top, right and bottom edge in pixels: the click at 500, 410 that gives the field the
    /// focus lies within name, 300 to 700 by 385 to 435.
    /// </summary>
    private static readonly Area title = new(295, 40, 710, 140), chinese = new(295, 150, 710, 200), name = new(300, 385, 700, 435);
    /// <summary>
    /// The strips above and below border on the list and must stay as they are while it moves,
    /// which shows that its rows are cut off at its edges.
    /// </summary>
    private static readonly Area chapters = new(200, 465, 600, 1130), above = new(0, 441, 750, 459), below = new(0, 1135, 750, 1190), count = new(500, 1190, 700, 1290);

    [WindowFact]
    public void TheFormIsShownScrolledClickedAndTypedInto()
    {
        using var window = new SampleWindow();
        window.WaitFor("the button", picture => picture[150, 1200] == Button);
        var first = window.Read();
        // An empty area would give 0 and a filled one 1; text covers only some of the ground.
        Assert.InRange(title.Part(first, pixel => pixel != Ground), 0.05, 0.4);
        Assert.InRange(chinese.Part(first, pixel => pixel != Ground), 0.05, 0.4);

        window.Click(300, 1240);
        window.WaitFor("the count to change", picture => count.Differs(first, picture));

        // The pointer belongs to the picture, and has left the list.
        var clicked = window.Read();
        window.Drag(400, 1000, 700);
        window.WaitFor("the list to move", picture => chapters.Differs(clicked, picture));
        var scrolled = window.Read();
        Assert.False(above.Differs(clicked, scrolled));
        Assert.False(below.Differs(clicked, scrolled));

        window.Click(500, 410);
        window.Type("Mia");
        // The field has 400 by 50 pixels, so more than 40 of them must have exactly the colour of
        // the text.
        window.WaitFor("the typed name", picture => name.Part(picture, pixel => pixel == 0x2B2118) > 0.002);
        Assert.Equal(0, window.Close());
    }

    [WindowFact]
    public void EveryClickCountsHoweverShortAndClose()
    {
        using var window = new SampleWindow();
        window.WaitFor("the button", picture => picture[150, 1200] == Button);
        window.Click(300, 1240, times: 50);
        // Each counted click writes one line, so a lost click leaves the last read waiting until
        // it times out.
        Assert.Equal(Enumerable.Range(1, 50).Select(count => $"{count}"), Enumerable.Range(1, 50).Select(_ => window.ReadCount()));
        Assert.Equal(0, window.Close());
    }

    [WindowFact]
    public void AClickThatAWindowManagerPassesOnCountsOnce()
    {
        using var window = new SampleWindow();
        window.WaitFor("the button", picture => picture[150, 1200] == Button);
        using (window.WatchPresses())
        {
            for (var count = 1; count <= 10; count++)
            {
                window.Click(300, 1240);
                Assert.Equal($"{count}", window.ReadCount());
            }
        }
        Assert.Equal(0, window.Close());
        // Had a press counted twice, the rounds above would still read 1 to 10 in order; the
        // surplus lines would turn up here, where the output must be at its end.
        Assert.Null(window.ReadCount());
    }

    [WindowFact]
    public void ASmallerWindowShowsTheWholeFormBetweenBars()
    {
        using var window = new SampleWindow();
        window.WaitFor("the button", picture => picture[150, 1200] == Button);

        // Half as large, with 100 pixels to spare on each side.
        window.Resize(575, 667);
        // The form of 750 by 1334 is scaled by the smaller of 575 / 750 and 667 / 1334, which is
        // 0.5. It is then 375 wide and reaches from x 100 to 475, so 99 and 476 are bars, 102 and
        // 473 ground.
        window.WaitFor("the bars", picture => picture[99, 300] == 0 && picture[102, 300] == Ground && picture[473, 300] == Ground && picture[476, 300] == 0);
        var before = window.Read();
        // The form's point 300, 1240 now lies at 100 + 300 / 2 and 1240 / 2. The count's area
        // below is converted in the same way.
        window.Click(100 + 150, 620);
        window.WaitFor("the count to change", picture => new Area(350, 595, 450, 645).Differs(before, picture));
        Assert.Equal(0, window.Close());
    }

    [WindowFact]
    public void TheClickAfterALostFocusCounts()
    {
        using var window = new SampleWindow();
        window.WaitFor("the button", picture => picture[150, 1200] == Button);
        LoseFocusWhilePressing();
        window.Click(300, 1240);
        // The interrupted press has written no count, so the first line belongs to the click after
        // it.
        Assert.Equal("1", window.ReadCount());

        LoseFocusWhilePressing();
        window.Press(300, 1240);
        // Press and release are separate here to see that the button also looks pressed again,
        // which a quick click might not show.
        window.WaitFor("the press", picture => picture[150, 1200] != Button);
        window.Release();
        Assert.Equal("2", window.ReadCount());
        Assert.Equal(0, window.Close());
        Assert.Null(window.ReadCount());

        void LoseFocusWhilePressing()
        {
            window.Press(300, 1240);
            // The form is 750 wide, so its ground colour at x 760 can only come from the other
            // window. The mouse button is let go while that one is still open.
            window.CoverForAWhile(picture => picture[760, 60] == Ground, window.Release);
        }
    }

    [WindowFact]
    public void WhatWasCoveredShowsAgain()
    {
        // Nothing moves on this form: only the uncovering makes it draw.
        using var window = new SampleWindow(nameof(ListsForm));
        var edge = new Area(720, 0, 750, 1334);
        // A share of exactly 1 means that not one pixel of the strip may be left undrawn.
        bool IsWhole(Picture picture) => edge.Part(picture, pixel => pixel == 0x241B3A) == 1;
        window.WaitFor("the form", IsWhole);

        // The other window starts without arguments and so shows the default form, whose button
        // colour at this point tells that it is in front.
        window.CoverForAWhile(picture => picture[275, 1253] == Button);
        window.WaitFor("the form again", IsWhole);
        Assert.Equal(0, window.Close());
    }

    [WindowFact]
    public async Task ARunOfSomeFramesLeavesItsTimesAndItsPicture()
    {
        using var screen = new VirtualScreen(1000, 1400);
        var file = Path.GetTempFileName();
        using var program = SampleWindow.Start(screen.Display, "--frames", "10", "--picture", file);
        // The errors are read while the output is awaited: if nobody emptied that pipe, a full one
        // would halt the program and neither stream would end.
        var errors = program.StandardError.ReadToEndAsync();
        var output = await program.StandardOutput.ReadToEndAsync();
        await program.WaitForExitAsync();

        Assert.Equal(0, program.ExitCode);
        // The cover's shader has no file: that is said once, and the cover is drawn all the same.
        var error = Assert.Single((await errors).Split('\n'), line => line.StartsWith("Error"));
        Assert.Contains("'Sample/Missing'", error);
        Assert.Contains("10 frames: median", output);
        var picture = Engine.Texture.Decode(await File.ReadAllBytesAsync(file));
        // A picture that can't be decoded gives two nulls and fails here, before its pixels are
        // used.
        Assert.Equal((750, 1334), (picture?.Width, picture?.Height));
        // GetPixel counts rows from the bottom, so row 1200 from the top is 1334 - 1200 = 134.
        Assert.Equal(new Engine.Color32(0xC0, 0x39, 0x2B), picture!.GetPixel(150, 1334 - 1200));
        // Two points of the same row, one in the margin and one on the cover, would be alike if
        // the cover had not been drawn.
        Assert.NotEqual(picture.GetPixel(20, 1334 - 200), picture.GetPixel(150, 1334 - 200));
        File.Delete(file);
    }

    [WindowFact]
    public async Task WithoutADisplayTheProgramSaysSo()
    {
        using var program = SampleWindow.Start(":4711");
        // Where Wayland's library is installed, it has its own say first.
        Assert.Contains("There is no display", await ReadFailure(program));
    }

    [WindowFact]
    public async Task WithoutAGraphicsDriverTheProgramSaysSo()
    {
        using var screen = new VirtualScreen(1000, 1400);
        using var program = SampleWindow.StartWithoutDriver(screen.Display);
        // The line break at the front demands that the message begins a line of its own.
        Assert.Contains("\nThe window could not be opened: the graphics driver is missing", await ReadFailure(program));
    }

    /// <summary>
    /// Reads the errors to their end before it waits for the process, which could otherwise hang on
    /// a full pipe. The failure must end in exit code 1.
    /// </summary>
    private static async Task<string> ReadFailure(Process program)
    {
        var error = await program.StandardError.ReadToEndAsync();
        await program.WaitForExitAsync();
        Assert.Equal(1, program.ExitCode);
        return error;
    }
}
