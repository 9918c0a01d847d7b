using System.Runtime.CompilerServices;

namespace Hushery.Game.Tests;

/// <summary>The working copy that the tests were built from.</summary>
internal static class Repository
{
    public static string PathOf(string relativePath) => Path.GetFullPath(Path.Combine(OwnFolder(), "../..", relativePath));

    private static string OwnFolder([CallerFilePath] string file = "") => Path.GetDirectoryName(file)!;
}
