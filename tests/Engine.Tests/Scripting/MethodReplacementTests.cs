/*
 * Checks MethodReplacement, which redirects a method of a hot-patchable class to a handler at run
 * time. Each test finds a method of the nested Patched class by name, replaces it on behalf of
 * owner, calls it through ordinary C# and restores it. The replacement holds for the whole
 * process, not for one object, so Dispose clears all state after every case.
 */
using System.Reflection;
using System.Reflection.Emit;
using System.Runtime.CompilerServices;

namespace Hushery.Engine.Tests;

public sealed class MethodReplacementTests : IDisposable
{
    /// <summary>
    /// Only its identity counts: RestoreAll takes back the replacements that were made with this
    /// very object.
    /// </summary>
    private readonly object owner = new();

    public void Dispose() => ProcessState.ClearAll();

    [Fact]
    public void AReplacementReachesCallersThatAreFullyOptimised()
    {
        var patched = new Patched();
        // Enough calls and time for the loop to be compiled again with full optimisation.
        for (var round = 0; round < 200; round++)
        {
            Assert.Equal(1000, Sum(patched));
            Thread.Sleep(1);
        }
        var small = Method("Small");
        MethodReplacement.Replace(small, (_, _) => 2, owner);
        // 1000 calls of 2 each. A copy of Small's old body inlined into the loop would still give
        // 1000.
        Assert.Equal(2000, Sum(patched));
        MethodReplacement.Replace(small, null, owner);
        Assert.Equal(1000, Sum(patched));
    }

    /// <summary>
    /// A handler gets the instance, or null for a static method, and an array of the arguments. Its
    /// result is converted to the return type: 7.0 becomes the int 7, and null becomes 0 for a
    /// float. Values for out and ref parameters are written back into the array, so 4 * 10.0
    /// arrives as the int 40. A constructor's handler runs after the own body, which is why Name is
    /// first "new" and then "new+new".
    /// </summary>
    public static TheoryData<string, Replacement, Func<Patched, object?>, object?, object?> Kinds => new()
    {
        { "Small", (_, _) => 7.0, p => p.Small(), 1, 7 },
        { "Static", (self, a) => self + "!" + a[0], _ => Patched.Static("x"), "x", "!x" },
        { "Private", (self, _) => ((Patched)self!).Name + "'s", p => p.CallPrivate(), "private", "own's" },
        { "ToString", (_, _) => "replaced", p => $"{p}", "own", "replaced" },
        { "Overload:Int32", (_, a) => $"int {a[0]}", p => p.Overload(1) + p.Overload("1"), "12", "int 12" },
        { "Empty", (self, _) => ((Patched)self!).Name = "filled", p => { p.Empty(); return p.Name; }, "own", "filled" },
        { "set_Size", (self, a) => ((Patched)self!).Name = $"size {a[0]}", p => { p.Size = 3; return p.Name; }, "own", "size 3" },
        { "Out", (_, a) => { a[1] = (int)a[0]! * 10.0; a[2] = "text"; return true; },
            p => { var text = "before"; return (p.Out(4, out var number, ref text), number, text); }, (false, 4, "before"), (true, 40, "text") },
        { ".ctor:String", (self, a) => ((Patched)self!).Name += "+" + a[0], _ => new Patched("new").Name, "new", "new+new" },
        { "Number", (_, _) => null, p => p.Number(), 1.5f, 0f },
        { "Struct", (_, _) => new DateTime(5), p => p.Struct(), new DateTime(1), new DateTime(5) },
    };

    [Theory]
    [MemberData(nameof(Kinds))]
    public void EveryKindOfMethodCanBeReplacedAndRestored(string name, Replacement handler, Func<Patched, object?> call, object? own, object? replaced)
    {
        var method = Method(name);
        Assert.Equal(own, call(new Patched()));
        // An exception has to reach the caller as it is, without a wrapper. The next call replaces
        // this handler without restoring first.
        MethodReplacement.Replace(method, (_, _) => throw new TimeoutException(), owner);
        Assert.Throws<TimeoutException>(() => call(new Patched()));
        MethodReplacement.Replace(method, handler, owner);
        Assert.Equal(replaced, call(new Patched()));
        // A stranger's RestoreAll must leave the replacement in place.
        MethodReplacement.RestoreAll(new object());
        Assert.Equal(replaced, call(new Patched()));
        MethodReplacement.RestoreAll(owner);
        Assert.Equal(own, call(new Patched()));
    }

    [Fact]
    public void WhatCannotBeReplacedIsRefused()
    {
        Assert.Contains("generic", Refusal(Method("Generic")));
        Assert.Contains("not hot-patchable", Refusal(typeof(string).GetMethod("Trim", [])!));

        // A class made at run time can carry the attribute and still lack the preparation that a
        // replacement needs, so it is refused with a different message.
        var late = AssemblyBuilder.DefineDynamicAssembly(new AssemblyName("Late"), AssemblyBuilderAccess.Run).DefineDynamicModule("Late").DefineType("Late");
        late.SetCustomAttribute(new CustomAttributeBuilder(typeof(HotPatchableAttribute).GetConstructor([])!, []));
        Assert.Contains("not prepared", Refusal(late.CreateType().GetConstructor([])!));

        string Refusal(MethodBase method) =>
            Assert.Throws<ArgumentException>(() => MethodReplacement.Replace(method, (_, _) => null, owner)).Message;
    }

    /// <summary>
    /// Kept out of line so that the loop stays a compiled method of its own, whose call to Small
    /// the replacement has to reach.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static int Sum(Patched patched)
    {
        var sum = 0;
        for (var i = 0; i < 1000; i++)
            sum += patched.Small();
        return sum;
    }

    private static MethodBase Method(string name)
    {
        const BindingFlags all = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance | BindingFlags.DeclaredOnly;
        // "Overload:Int32" means the method named Overload whose single parameter is an Int32. A
        // name alone must be unique, because Single throws on none or several.
        var parts = name.Split(':');
        return typeof(Patched).GetMembers(all).OfType<MethodBase>()
            .Single(m => m.Name == parts[0] && (parts.Length == 1 || m.GetParameters() is [var first] && first.ParameterType.Name == parts[1]));
    }

    /// <summary>
    /// The patch tests for scripts use this class too, so the names, bodies and return values here
    /// are expected results in both.
    /// </summary>
    [HotPatchable]
    public sealed class Patched(string name)
    {
        public Patched() : this("own") { }

        public string Name { get; set; } = name;
        public int Size { get; set; }
        public int Small() => 1;
        public static string Static(string text) => text;
        public string CallPrivate() => Private();
        public override string ToString() => Name;
        public string Overload(int number) => $"{number}";
        public string Overload(string text) => "2";
        public void Empty() { }
        /// <summary>
        /// The assignment sets the out value before the comparison: 4 gives false, and same is 4.
        /// </summary>
        public bool Out(int number, out int same, ref string text) => (same = number) < 0;
        public float Number() => 1.5f;
        public DateTime Struct() => new(1);
        public string Generic<T>() => typeof(T).Name;
        private string Private() => "private";
    }
}
