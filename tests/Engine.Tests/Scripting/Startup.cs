/*
 * Prepares this assembly for method replacement as its module loads, before its tests run.
 */
using System.Runtime.CompilerServices;

namespace Hushery.Engine.Tests;

internal static class Startup
{
    [ModuleInitializer]
    public static void Prepare() => MethodReplacement.Prepare(typeof(Startup).Assembly);
}
