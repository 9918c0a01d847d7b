/*
 * Prepares method replacement for the game's assembly when the test assembly is loaded, before its
 * tests run.
 */
using System.Runtime.CompilerServices;
using Framework;
using Hushery.Engine;

namespace Hushery.Game.Tests;

internal static class Startup
{
    [ModuleInitializer]
    public static void Prepare() => MethodReplacement.Prepare(typeof(GameFrameworkImpl).Assembly);
}
