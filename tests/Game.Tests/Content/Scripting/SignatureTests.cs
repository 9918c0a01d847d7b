/*
 * Checks that a script bundle passes IsSignedBy with the public half of the key that signed it,
 * and that a change to its keys, sources or signature makes it fail. Signed builds and signs a
 * small package; a test changes it or picks another key, then reads the answer and the logged
 * errors.
 */
using System.Security.Cryptography;

namespace Hushery.Game.Tests.Content.Scripting;

public class SignatureTests : HostTest
{
    /// <summary>
    /// One key serves all tests here and, being internal, others of this assembly; it must not be
    /// disposed by a test.
    /// </summary>
    internal static readonly RSA Key = RSA.Create(ScriptSignature.KeyBits);

    /// <summary>
    /// The changes are looked up by name because the theory passes on just the names. Two cases
    /// guard the signed form: a missing source must differ from an empty one, and moving the x from
    /// "x=1" to "a.lua" leaves the joined text "a.luax=1" the same, so the border between key and
    /// source has to count too.
    /// </summary>
    private static readonly Dictionary<string, (Action<LuaBundle> Change, string Fault)> Changes = new()
    {
        ["a source"] = (package => package.sources[0]!.Bytes[0] ^= 1, "signature is wrong"),
        ["a key"] = (package => package.keys[0] = "b.lua", "signature is wrong"),
        ["a missing source made empty"] = (package => package.sources[1] = new([]), "signature is wrong"),
        ["a byte moved from the source to its key"] = (package => (package.keys[0], package.sources[0]) = ("a.luax", new("=1"u8.ToArray())), "signature is wrong"),
        ["one more key"] = (package => package.keys.Add("c.lua"), "3 keys for 2 sources"),
        ["no signature"] = (package => package.signature = "", "no signature"),
        ["no Base64"] = (package => package.signature = "?", "signature is wrong"),
    };

    public static TheoryData<string> ChangeNames => [.. Changes.Keys];

    [Fact]
    public void ASignedPackagePassesAlsoAfterItsListsAreGone()
    {
        var package = Signed(Key);
        // Signing equal content twice must give the same signature.
        Assert.Equal(package.signature, Signed(Key).signature);
        Assert.True(package.IsSignedBy(PublicHalf(Key)));
        Assert.Equal("x=1"u8.ToArray(), package.Pop("a.lua"));
        Assert.True(package.IsSignedBy(PublicHalf(Key)));
    }

    [Theory]
    [MemberData(nameof(ChangeNames))]
    public void AChangedPackageIsRefused(string change)
    {
        var package = Signed(Key);
        Changes[change].Change(package);
        Assert.False(package.IsSignedBy(PublicHalf(Key)));
        Assert.Contains(Changes[change].Fault, Assert.Single(Errors));
    }

    [Fact]
    public void NothingPassesWithoutAUsableKey()
    {
        // The package is signed with this same 1024-bit key, so its signature would match; the
        // refusal is about the key. With the four other values that makes five logged errors.
        using var weak = RSA.Create(1024);
        Assert.All([null!, "", "?", "AAAA", PublicHalf(weak)], key => Assert.False(Signed(weak).IsSignedBy(key)));
        Assert.Equal(5, Errors.Count(error => error.Contains("no usable key")));
    }

    private static string PublicHalf(RSA key) => Convert.ToBase64String(key.ExportSubjectPublicKeyInfo());

    private static LuaBundle Signed(RSA key)
    {
        // The source of lost.lua is null, and the signature covers that absence as well.
        var package = Package(("a.lua", "x=1"), ("lost.lua", null));
        package.signature = Convert.ToBase64String(ScriptSignature.Sign(key, package.keys, package.sources.ConvertAll(source => source?.Bytes)));
        return package;
    }
}
