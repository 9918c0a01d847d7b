using System.Text;
using Hushery.Engine;

namespace Hushery.Game.Tests.Core;

/// <summary>Assets that a test gives by their paths, in place of the downloaded bundles.</summary>
internal sealed class GivenAssets : Dictionary<string, EngineObject>
{
    public GivenAssets() : base(StringComparer.OrdinalIgnoreCase)
    {
        new SceneObject(nameof(GivenAssets)).AddComponent<ABSystem>();
        MethodReplacement.Replace(typeof(AbWork).GetMethod(nameof(AbWork.LoadImme))!, (_, arguments) =>
            TryGetValue((string)arguments[2]!, out var asset) ? new GivenAsset((string)arguments[2]!, asset) : null, this);
    }

    /// <summary>A table as the content has it: each row a message of a number in field 1 and a text.</summary>
    public static TextAsset Table(int textField, params (int Id, string Text)[] rows) => new(
    [
        .. rows.SelectMany(row =>
        {
            var text = Encoding.UTF8.GetBytes(row.Text);
            return (byte[])[10, (byte)(text.Length + 4), 8, (byte)row.Id, (byte)(textField << 3 | 2), (byte)text.Length, .. text];
        }),
    ]);
}
