/*
 * Turns the bytes of a multipart form into its fields. ReadAll checks the content type and takes
 * the boundary from it, then lets Read go through the sections one after another. A wrong content
 * type, a missing boundary or a body that can't be parsed gives an empty list, never a part of the
 * form.
 */
using System.Text;
using Microsoft.AspNetCore.WebUtilities;
using Microsoft.Net.Http.Headers;

namespace Hushery.LocalServices;

/// <summary>One field of a multipart form.</summary>
/// <param name="FileName">Null for a text field.</param>
public sealed record FormPart(string Name, string? FileName, string? ContentType, byte[] Content)
{
    public string Text => Encoding.UTF8.GetString(Content);

    /// <summary>None when the body is no whole multipart form.</summary>
    internal static IReadOnlyList<FormPart> ReadAll(string contentType, byte[] body)
    {
        if (!MediaTypeHeaderValue.TryParse(contentType, out var type) || !type.MediaType.Equals("multipart/form-data", StringComparison.OrdinalIgnoreCase)
            || HeaderUtilities.RemoveQuotes(type.Boundary).Value is not { Length: > 0 } boundary)
            return [];
        try
        {
            // All is in memory, so nothing waits.
            return Read(new MultipartReader(boundary, new MemoryStream(body))).GetAwaiter().GetResult();
        }
        catch (Exception failure) when (failure is IOException or InvalidDataException)
        {
            return [];
        }
    }

    private static async Task<List<FormPart>> Read(MultipartReader reader)
    {
        var parts = new List<FormPart>();
        while (await reader.ReadNextSectionAsync() is { } section)
        {
            // One section without a usable Content-Disposition header fails the entire form:
            // ReadAll catches this exception and drops the fields already read.
            var names = section.GetContentDispositionHeader() ?? throw new InvalidDataException();
            using var content = new MemoryStream();
            await section.Body.CopyToAsync(content);
            // FileName.Value is null when the header names no file, while ToString makes a missing
            // name an empty string.
            parts.Add(new(names.Name.ToString(), names.FileName.Value, section.ContentType, content.ToArray()));
        }
        return parts;
    }
}
