/*
 * Writes separate pictures for account and rating panels, and one sheet with a card. Make calls
 * MakeStyle for each of the two colour styles, then adds the pictures that don't follow that
 * pattern. Picture turns a path and a size in units into a saved PNG, and its callback draws with
 * Sign, Button, RatingStar or a sign from Icons. The style's suffix is part of the file name, so
 * it must match what the panels ask for.
 */
namespace Hushery.Art;

/// <summary>The pictures of the SDK's panels, in both styles. Its code asks for each by path, so each is a file of its own.</summary>
internal static class SdkPanels
{
    /// <summary>
    /// Profile ends inside a file name, not at a folder: with "unrealname" and "_yellow_g" it gives
    /// account_manager_unrealname_yellow_g.
    /// </summary>
    private const string Switching = "Account/UIAccountSwitching/", Profile = "Account/UIProfileManagement/account_manager_";
    private const string Gold = "E39E2E", Ash = "C9C9C9", Navy = "141B3D", Blue = "2F55C8", Sky = "8FD0FF", Dusk = "6B7399";

    // Plain signs of our own: no platform's logo.
    private static readonly Dictionary<string, string> signs = new()
    {
        ["device"] = "M17 5 H31 Q36 5 36 10 V38 Q36 43 31 43 H17 Q12 43 12 38 V10 Q12 5 17 5 Z M22 36 H26",
        ["google"] = "M6 24 A18 18 0 0 1 42 24 A18 18 0 0 1 6 24 H42 M24 6 Q38 24 24 42 Q10 24 24 6",
        ["facebook"] = "M11 16 A7 7 0 0 1 25 16 A7 7 0 0 1 11 16 M5 40 Q5 29 18 29 Q31 29 31 40 M32 10 A7 7 0 0 1 32 23 M37 30 Q43 33 43 40",
        ["gamecenter"] = "M14 13 H34 Q41 13 43 31 Q43 40 35 36 L31 31 H17 L13 36 Q5 40 5 31 Q7 13 14 13 Z M16 19 V25 M13 22 H19 M32 22 H32.1",
        ["trelvan"] = "M24 5 L40 11 V23 Q40 36 24 43 Q8 36 8 23 V11 Z M17 24 L22 29 L31 19",
        ["apple"] = "M9 10 H39 Q43 10 43 14 V34 Q43 38 39 38 H9 Q5 38 5 34 V14 Q5 10 9 10 Z M13 24 A4 4 0 0 1 21 24 A4 4 0 0 1 13 24 M28 20 H36 M28 28 H34",
        ["camera"] = "M6 15 H15 L18 9 H30 L33 15 H42 V39 H6 Z M17 26 A7 7 0 0 1 31 26 A7 7 0 0 1 17 26",
    };

    public static void Make()
    {
        MakeStyle("_yellow_g", Gold, Ash, (Violet, Night), Slate);
        MakeStyle("_magic_blue", Sky, Dusk, (Blue, "1C348F"), "1E264D");
        Picture(Switching + "IconGoogle", 48, 48, () => Sign("google", Cream));
        Picture(Switching + "IconInstagram", 48, 48, () => Sign("camera", Cream));
        foreach (var (name, icon) in new[] { ("IconWechat", "comment"), ("IconTwitter", "send"), ("IconLine", "smile") })
            Picture(Switching + name, 48, 48, () => Icons.Draw(icon, Colour(Cream)));
        // Equal ends make the face one flat colour, the same as the blue style's disabled button,
        // but this one has a rim.
        Picture(Profile + "realname_magic_blue", 574, 96, () => Button("1E264D", "1E264D", Sky));

        // Each row gives an empty and a full star. The names must stay letter for letter as they
        // are, "nomal" and "hightlight" included, since the pictures are found by path.
        foreach (var (empty, full, rim, top, bottom) in new[]
        {
            ("apprating_star_nomal_yellow_g", "apprating_star_hightlight_yellow_g", Slate, "F8D08A", Gold),
            ("star_nomal_magic_blue", "star_hightlight_magic_blue", Dusk, Sky, Blue),
            ("empty_rate", "rate", Slate, "E8708C", Rose),
        })
        {
            Picture("AppRating/" + empty, 96, 96, () => RatingStar(Stroke(Colour(rim), 4)));
            Picture("AppRating/" + full, 96, 96, () =>
            {
                // Filling and edge each need their own paint because RatingStar disposes what it
                // gets. Both are made inside the callback, so they exist only while the picture is
                // drawn.
                RatingStar(Gradient(new(0, 16), new(0, 80), Colour(top), Colour(bottom)));
                RatingStar(Stroke(Colour(bottom), 4));
            });
        }

        // Size and border equal those of the card in Shapes, so either can be sliced the same way.
        // The border of 72 holds the 32 units of glow and the corner of 32, and leaves 16 in the
        // middle to stretch.
        Sheet("content/TrelvanSDK/Parts/Cards", new Part("magicBlue", 160, 160, 72, BlueCard));
    }

    /// <summary>
    /// The lit colour serves the rims and the active signs; the dimmed one is only for the device
    /// sign at rest.
    /// </summary>
    private static void MakeStyle(string style, string lit, string dimmed, (string Top, string Bottom) button, string disabledButton)
    {
        Picture(Switching + "account_switching_button_bg" + style, 574, 96, () => Button(button.Top, button.Bottom, lit));
        // No rim is what sets a disabled button apart, besides its single flat colour.
        Picture(Switching + "account_switching_button_bg_disabled" + style, 574, 96, () => Button(disabledButton, disabledButton, null));
        Picture(Switching + "account_switching_icon_device" + style, 48, 48, () => Sign("device", dimmed));
        Picture(Switching + "account_switching_icon_device_light" + style, 48, 48, () => Sign("device", lit));
        foreach (var name in new[] { "google", "gamecenter", "facebook", "trelvan", "apple" })
            Picture(Switching + "account_switching_icon_" + name + style, 48, 48, () => Sign(name, lit));

        Picture(Profile + "unrealname" + style, 574, 96, () => Button(button.Top, button.Bottom, lit));
        Picture(Profile + "realname_icon" + style, 48, 48, () => Icons.Draw("check", Colour(lit)));
        Picture(Profile + "unrealname_icon" + style, 48, 48, () => Icons.Draw("alert", Colour(lit)));
    }

    /// <summary>
    /// Callbacks draw in units while the file has twice as many pixels each way: 574 by 96 becomes
    /// 1148 by 192.
    /// </summary>
    private static void Picture(string path, int width, int height, Action draw) => Save($"content/{path}.png", width * 2, height * 2, 2, draw);

    private static void Sign(string name, string colour)
    {
        using var pen = Icons.Line(Colour(colour));
        Shape(pen, signs[name]);
    }

    private static void Button(string top, string bottom, string? rim)
    {
        // The gradient starts 40 above the button and is 120 long, so the upper edge is already a
        // third of the way to the bottom colour.
        using var face = Gradient(new(0, -40), new(0, 80), Colour(top), Colour(bottom));
        Canvas.DrawRoundRect(0, 0, 574, 96, 48, 48, face);
        if (rim == null)
            return;
        using var line = Stroke(Colour(rim, 0.5), 2);
        // Set in by 5 on each side, with the radius cut from 48 to 43 as well, so the line keeps
        // an even distance from the edge.
        Canvas.DrawRoundRect(5, 5, 564, 86, 43, 43, line);
    }

    private static void RatingStar(SKPaint paint)
    {
        // Owns the paint and disposes it after one star, so a paint can't be shared between calls.
        using (paint)
            Shape(paint, "M48 12 L59 36 L85 39 L66 57 L71 83 L48 70 L25 83 L30 57 L11 39 L37 36 Z");
    }

    // As large as the plain card, with a glow in place of its shadow.
    private static void BlueCard()
    {
        // A blur of 10 has all but faded after three times that, 30 units, which fits into the 32
        // left around the card.
        using var glow = new SKPaint { Color = Colour(Blue, 0.8), IsAntialias = true, ImageFilter = SKImageFilter.CreateBlur(10, 10) };
        Canvas.DrawRoundRect(32, 32, 96, 96, 32, 32, glow);
        Box(32, 32, 96, 96, Navy, 32);
        using var rim = Stroke(Colour(Sky, 0.7), 2);
        // Half of the 2-unit line falls on either side of its path, so setting it in by 1 keeps it
        // just within the card.
        Canvas.DrawRoundRect(33, 33, 94, 94, 31, 31, rim);
    }
}
