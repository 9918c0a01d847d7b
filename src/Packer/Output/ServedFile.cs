namespace Hushery.Packer;

/// <param name="Path">Below the served tree, with "/".</param>
/// <param name="Title">What people call a file whose name is a hash.</param>
internal sealed record ServedFile(string Path, byte[] Bytes, string? Title = null)
{
    public override string ToString() => Title == null ? Path : $"{Path} ({Title})";
}
