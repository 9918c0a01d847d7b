/*
 * Runs once when the test module is initialised, before its tests, to prepare method replacement
 * and load the assembly that holds SystemSheet.
 */
using System.Runtime.CompilerServices;
using Framework;
using Hushery.Engine;

namespace Hushery.Game.Tests;

internal static class BeforeAllTests
{
    [ModuleInitializer]
    public static void Prepare()
    {
        MethodReplacement.Prepare(typeof(GameFrameworkImpl).Assembly);
        // Templates find their components in loaded assemblies only.
        RuntimeHelpers.RunModuleConstructor(typeof(Hushery.DeviceServices.SystemSheet).Module.ModuleHandle);
    }
}
