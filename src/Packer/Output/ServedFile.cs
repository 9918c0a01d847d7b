namespace Hushery.Packer;

/// <param name="Path">Below the served tree, with "/".</param>
/// <param name="Digest">Of its bytes.</param>
/// <param name="Title">What people call a file whose name is a hash.</param>
/// <param name="IsKnown">The same bytes are served already, and this very packer has found them sound.</param>
internal sealed record ServedFile(string Path, string Digest, string? Title, bool IsKnown)
{
    public override string ToString() => Title == null ? Path : $"{Path} ({Title})";
}
