/// <summary>The modules that are written in Lua. They lie beside this file and ship inside the assembly.</summary>
internal static class EmbeddedModules
{
    public static string Read(string name)
    {
        using var reader = new StreamReader(typeof(EmbeddedModules).Assembly.GetManifestResourceStream(name + ".lua")!);
        return reader.ReadToEnd();
    }
}
