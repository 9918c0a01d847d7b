/*
 * Offers script tests one member per kind of crossing, with results plain enough to compare as
 * text: echoes, overloads that name themselves, by-reference arguments, callbacks and deliberate
 * failures. Most members stand alone; Ring only reaches handlers of Rang, Parse only runs a
 * Parser, and Through leaves its trace in Finished. The smaller types cover inheritance, objects
 * of unregistered classes and generics.
 */
using System.Collections;
using System.Numerics;

namespace Hushery.Engine.Tests;

/// <summary>A class of the game as scripts meet it, with one member for each way in which a value can cross.</summary>
[ScriptVisible]
public class Probe(string name = "probe") : ProbeBase<Probe>
{
    public const int Limit = 7;
    /// <summary>
    /// Static, so a value put here outlasts the Probe object of a single test.
    /// </summary>
    public static string? Shared;
    public readonly int Fixed = 1;
    public int Field;
    public Vector2 Place;
    public Action? Kept;
    public int Finished;

    /// <summary>
    /// Has both kinds of by-reference parameter: number only comes back, rest goes in and comes
    /// back.
    /// </summary>
    public delegate bool Parser(string text, out int number, ref string rest);

    /// <summary>
    /// The gap makes value and position differ: Wild is the second name but has the value 5.
    /// </summary>
    public enum Mood : byte { Calm, Wild = 5 }

    public event Action<int>? Rang;

    public string Name { get; set; } = name;
    public int Born { get; init; }
    public Mood State { get; set; }
    public int? Maybe { get; set; }
    public int[] Numbers { get; set; } = [10, 20];
    public List<string?> Names { get; set; } = ["a", null];
    public Dictionary<string, int> Counts { get; set; } = new() { ["one"] = 1 };
    public Dictionary<int, List<int>> Groups { get; set; } = [];
    public ProbeRecord Record { get; } = new();
    /// <summary>
    /// FileInfo doesn't touch the disk when made, so no file "x" is needed.
    /// </summary>
    public object Foreign { get; } = new FileInfo("x");
    /// <summary>
    /// File is a static class, so only its Type can cross, never an object of it.
    /// </summary>
    public Type ForeignType => typeof(File);
    public Func<int, int> Twice { get; } = number => 2 * number;
    /// <summary>
    /// Throws at each read, so code that merely lists the properties must not read them.
    /// </summary>
    public int Broken => throw new InvalidOperationException("broken getter");

    /// <summary>
    /// Names the runtime type that the value arrived as: an int gives "Int32", null gives "null".
    /// </summary>
    public static string Kind(object? value) => value?.GetType().Name ?? "null";
    public static object? Same(object? value) => value;
    public static int Int(int value) => value;
    public static long Long(long value) => value;
    public static float Float(float value) => value;
    public static int Characters(string text) => text.Length;
    /// <summary>
    /// Called as a static method, so it can't bind to the span method that reverses in place; the
    /// argument keeps its order.
    /// </summary>
    public static byte[] Reversed(byte[] bytes) => [.. Enumerable.Reverse(bytes)];
    public static string TypeName(Type type) => type.Name;
    /// <summary>
    /// Each overload returns its own label, so the result shows which one was chosen.
    /// </summary>
    public static string Pick(float value) => "float";
    public static string Pick(int value) => "int";
    public static string Pick(byte[] value) => "bytes";
    public static string Pick(string value) => "text";
    public static string Pick(object value) => "object";
    public static string Pick(Component value) => "component";
    public static string Pick(Transform value) => "transform";
    public static string Pick(int first, int second) => "two";
    /// <summary>
    /// Defaults(1) gives "1Wild0z".
    /// </summary>
    public static string Defaults(int first, Mood mood = Mood.Wild, Vector2 place = default, string last = "z") => $"{first}{mood}{place.X}{last}";
    public static int Sum(int first, params int[] rest) => first + rest.Sum();
    /// <summary>
    /// The head is assigned before the comparison, and count rises either way: "abc" with count 1
    /// gives head "a", count 2 and true, with count 0 it gives false. An empty text throws.
    /// </summary>
    public static bool Split(string text, out string head, ref int count) => (head = text[..1]).Length < ++count;
    public static string Parse(Parser parser)
    {
        var rest = "in";
        // The parser runs first, as the holes are filled from left to right, so number and rest
        // show what it wrote.
        return $"{parser("12", out var number, ref rest)} {number} {rest}";
    }

    public static int Ask(Func<int> question) => question();
    public static string Generic<T>() => "";

    /// <summary>
    /// Null becomes "-", so the steps 1, null, 2 give "1-2".
    /// </summary>
    public static string Steps(IEnumerator steps)
    {
        var seen = "";
        while (steps.MoveNext())
            seen += steps.Current ?? "-";
        return seen;
    }

    public void Ring(int times) => Rang?.Invoke(times);
    public void Fail() => throw new InvalidOperationException("broken method");

    public void Through(Action call)
    {
        try
        {
            call();
        }
        finally
        {
            // Counts a call that throws too; the exception then goes on to the caller.
            Finished++;
        }
    }

    internal void Hidden() { }
}

public class ProbeBase<T>
{
    /// <summary>
    /// Gives "Probe" for ProbeChild as well, since both share the base ProbeBase&lt;Probe&gt;.
    /// </summary>
    public static string Inherited => typeof(T).Name;
}

/// <summary>Not registered, but its base is.</summary>
public sealed class ProbeChild : Probe
{
    public int Extra = 3;

    public void Own() { }
}

/// <summary>Not registered.</summary>
public sealed class ProbeRecord
{
    public int code = 200;

    /// <summary>
    /// Declared as Probe but in fact a ProbeChild, and a new one at each read.
    /// </summary>
    public Probe Child => new ProbeChild();

    public void Secret() { }
}

[ScriptVisible]
public sealed class ProbePair<TFirst, TSecond>
{
    public TFirst? First;
    public TSecond? Second;
}
