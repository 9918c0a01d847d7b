/*
 * Runs the packer from the command line: reads the arguments, gets the signing key, packs, and
 * prints each change. Mistakes in the content and failures of files or keys go to the error
 * stream. The exit code is 0 for success, 1 for such a failure and 2 for wrong arguments.
 */
using System.Security.Cryptography;
using Hushery.Engine;

namespace Hushery.Packer;

internal static class Program
{
    private const string Usage = """
        Packs content into what a publisher's servers deliver. What the client carries itself is read from content/ beside the sample folder.
          <sample folder> <target folder> [--key <file>] [--texts <file>]
          --key    the publisher's private RSA key (PEM) that signs the scripts; without it, one kept in .keys beside the sample folder
          --texts  where to write the text table that the program carries
        """;

    private static int Main(string[] args)
    {
        if (args is not [var sample, var target, .. var rest] || ReadOptions(rest) is not { } options)
        {
            Console.Error.WriteLine(Usage);
            return 2;
        }

        try
        {
            // Must come before Pack, which reads the built-in tables and templates from
            // Folders.Content.
            Folders.UseContent(Path.Combine(sample, "..", "content"));
            using var key = options.TryGetValue("--key", out var keyFile) ? ScriptKey.Read(keyFile) : ScriptKey.Own(Path.Combine(sample, "..", ".keys"));
            var packed = ContentPacker.Pack(sample, target, key);
            foreach (var change in packed.Changes)
                Console.WriteLine(change);
            // Reached only when Pack raised nothing, so mistakes leave an earlier text table as it
            // was.
            if (options.TryGetValue("--texts", out var texts))
                ServedTree.WriteIfChanged(texts, packed.BuiltInTexts);
            return 0;
        }
        catch (PackException e)
        {
            Console.Error.WriteLine(e.Message);
        }
        catch (Exception e) when (Cause(e) is IOException or UnauthorizedAccessException or CryptographicException)
        {
            Console.Error.WriteLine(new Mistake("Packer", 0, Cause(e).Message));
        }
        return 1;
    }

    // What fails beside other work comes wrapped.
    private static Exception Cause(Exception e) => e is AggregateException { InnerException: { } first } ? Cause(first) : e;

    private static Dictionary<string, string>? ReadOptions(string[] args)
    {
        var options = new Dictionary<string, string>();
        // An odd count leaves a last chunk of one, which fails the pattern, as in "--key a.pem
        // --texts"; a repeated option fails TryAdd. No options at all give an empty dictionary,
        // not null.
        return args.Chunk(2).All(pair => pair is ["--key" or "--texts", _] && options.TryAdd(pair[0], pair[1])) ? options : null;
    }
}
