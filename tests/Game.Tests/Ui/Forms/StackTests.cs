/*
 * Compares what is drawn on top with what a pointer hits, over random stacks of forms, list views
 * and parts with their own depth. Every image bears a number, both as its name and as the red of
 * its colour, so the picture and the pointer events speak of the same thing; 0 means that no image
 * is there. The seed fixes the layout, so a failing case can be run again.
 */
using System.Numerics;
using Hushery.Engine;
using Hushery.Engine.Tests;

namespace Hushery.Game.Tests.Ui.Forms;

public class StackTests : FormTest
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void PointersHitTheTopmostForm(int seed)
    {
        var random = new Random(seed);
        for (var form = 0; form < 6; form++)
            Open($"Form {form}", $"m_isModal='false' m_priority='Priority{random.Next(1, 4)}'");
        var number = 0;
        foreach (var form in Manager.GetForms())
        {
            // The parent for about a third of the images: the form at first, then the latest image
            // that got a mask or a depth, so that masks and orders come to lie within one another.
            var ground = form.Transform;
            for (var i = 0; i < 14; i++)
            {
                var image = new SceneObject($"{++number}", random.Next(3) == 0 ? ground : form.Transform).AddComponent<Image>();
                image.SceneObject.Layer = Layers.Ui;
                // Six forms with 14 images each give numbers up to 84, which fit into a byte.
                image.Color = new Color32((byte)number, 0, 0);
                image.SceneObject.AddComponent<Pointed>();
                image.RectTransform.SizeDelta = new(random.Next(60, 400), random.Next(60, 400));
                // An image in the current ground is centred, so a mask doesn't cut it away
                // entirely; the others are scattered over the form.
                image.RectTransform.AnchoredPosition = ground == image.Transform.Parent ? Vector2.Zero : new(random.Next(-350, 350), random.Next(-600, 600));
                if (random.Next(5) == 0)
                {
                    // A list's view cuts what lies in it.
                    image.SceneObject.AddComponent<RectMask>();
                    ground = image.Transform;
                }

                if (random.Next(4) != 0)
                    continue;

                // Its order follows the form's.
                image.SceneObject.AddComponent<UIDepth>().order = random.Next(1, 9);
                image.SceneObject.Get<UIDepth>()!.isUI = true;
                ground = image.Transform;
            }
        }

        // Raises one form after its images got their orders, so both drawing and hits have to
        // follow the change.
        Open("Form 2", again: true);
        var points = new Vector2[50];
        foreach (ref var point in points.AsSpan())
            point = new(random.Next(750) + 0.25f, random.Next(1334) + 0.25f);
        var picture = new PointPicture(points);
        Drawing.Renderer = picture;
        Step();
        Step();

        // Top is static and changes on pointer events alone, so a value from an earlier seed would
        // otherwise count for the first points.
        Pointed.Top = 0;
        var seen = points.Select((_, i) => (int)picture[i].R).ToArray();
        var hit = points.Select(point =>
        {
            PointerInput.MoveTo(point);
            Loop.Step(0);
            return Pointed.Top;
        }).ToArray();
        Assert.Equal(string.Join(' ', seen), string.Join(' ', hit));
        // Guards against an empty success: if hardly any image were seen, two rows of zeros would
        // match as well.
        Assert.InRange(seen.Distinct().Count(), 15, 50);
    }
}

/// <summary>Knows what lies on top under the pointer.</summary>
public class Pointed : Component, IPointerEnter, IPointerExit
{
    public static int Top { get; set; }

    public void OnPointerEnter(PointerEvent e) => Top = int.Parse(e.Entered!.Name);

    /// <summary>
    /// Names the new target on leaving too, so the result doesn't depend on whether the exit or the
    /// enter comes first. Objects that can be entered need a number as their name.
    /// </summary>
    public void OnPointerExit(PointerEvent e) => Top = e.Entered == null ? 0 : int.Parse(e.Entered.Name);
}
