/*
 * Measures frames of a screen full of pictures with captions: at rest, after one or all of them
 * move, after all captions change, and around the making and destroying of a whole tree. SetUp
 * builds everything under one canvas and runs ten frames first, so the first layout is not
 * measured. The benchmarks share that scene, and each leaves it fit for another round.
 */
using System.Numerics;
using BenchmarkDotNet.Attributes;
using Hushery.Engine;

namespace Hushery.Bench;

/// <summary>What a frame costs with 1,000 pictures and as many texts on the screen.</summary>
[MemoryDiagnoser]
public class DrawingBenchmarks
{
    /// <summary>
    /// Twice as many as there are labels; as round shifts the choice by one, each label gets a new
    /// text each time.
    /// </summary>
    private static readonly string[] captions = [.. Enumerable.Range(0, 2000).Select(i => $"{i} 章")];

    private readonly List<Label> labels = [];
    private RectTransform content = null!, one = null!;
    private int round;
    private SceneObject template = null!;

    [GlobalSetup]
    public void SetUp()
    {
        ProcessState.ClearAll();
        var canvas = SceneObject.WithRect("Canvas");
        canvas.AddComponent<Canvas>();
        labels.Clear();
        content = Add("Content", canvas.Transform, default);
        // Twenty columns and 50 rows: the last row, i = 999, lands at (353, 624) and stays in one.
        for (var i = 0; i < 1000; i++)
            one = AddRow(content, new Vector2(i % 20 * 37 - 350, i / 20 * 26 - 650));
        // Collected before the template exists, so only the 1,000 labels under content are changed
        // later.
        content.SceneObject.GetAllBelow(labels);

        template = SceneObject.WithRect("Form");
        // Inactive while it is filled, and active again before it joins the canvas.
        template.ActiveSelf = false;
        for (var i = 0; i < 100; i++)
            AddRow(template.Transform, new Vector2(i * 3, i * 5));
        template.ActiveSelf = true;
        template.Transform.SetParent(canvas.Transform, false);
        for (var i = 0; i < 10; i++)
            Loop.Step(0.016f);
    }

    [Benchmark]
    public void StillScreenOf2000Graphics() => Loop.Step(0.016f);

    [Benchmark]
    public void OneOf2000GraphicsMoves()
    {
        // Subtracting from 1 flips between two values, here 624 and -623, so each round is a real
        // move.
        one.AnchoredPosition = new Vector2(0, 1 - one.AnchoredPosition.Y);
        Loop.Step(0.016f);
    }

    [Benchmark]
    public void All2000GraphicsMove()
    {
        content.AnchoredPosition = new Vector2(0, 1 - content.AnchoredPosition.Y);
        Loop.Step(0.016f);
    }

    [Benchmark]
    public void All1000LabelsChange()
    {
        round++;
        for (var i = 0; i < labels.Count; i++)
            labels[i].Text = captions[(i + round) % captions.Length];
        Loop.Step(0.016f);
    }

    [Benchmark]
    public void TreeOf200ObjectsMadeAnew()
    {
        var copy = SceneObject.Copy(template, template.Transform.Parent);
        Loop.Step(0.016f);
        // Destroyed within the round, so that copies do not pile up and slow later rounds.
        copy.Destroy();
        Loop.Step(0.016f);
    }

    private static RectTransform AddRow(Transform parent, Vector2 at)
    {
        var picture = Add("Picture", parent, at);
        picture.SceneObject.AddComponent<Image>();
        var label = Add("Text", picture, default).SceneObject.AddComponent<Label>();
        (label.Text, label.Size) = ("0 章", 10);
        return picture;
    }

    private static RectTransform Add(string name, Transform parent, Vector2 at)
    {
        var rect = (RectTransform)SceneObject.WithRect(name, parent).Transform;
        (rect.SizeDelta, rect.AnchoredPosition) = (new(34, 24), at);
        return rect;
    }
}
