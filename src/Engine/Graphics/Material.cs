/*
 * Keeps a shader together with the numbers, textures and keywords set for it, and tells the
 * renderer when a shader or value changes. Values live in a flat list with one entry per property,
 * found by a linear search on the property's id. The overloads that take a name turn it into that
 * id first, and every value setter ends in Set, which writes the entry and raises the version only
 * on a real difference. DrawsLike compares two such lists to decide whether graphics can be drawn
 * together.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Hushery.Engine;

/// <summary>A shader with the values it reads.</summary>
public sealed class Material : EngineObject
{
    // Every material answers to these; they only keep their values.
    private static readonly Dictionary<int, float> MaskValues = new()
    {
        [ShaderProperty.Id("_StencilComp")] = 8,
        [ShaderProperty.Id("_Stencil")] = 0,
        [ShaderProperty.Id("_StencilOp")] = 0,
        [ShaderProperty.Id("_StencilWriteMask")] = 255,
        [ShaderProperty.Id("_StencilReadMask")] = 255,
        [ShaderProperty.Id("_ColorMask")] = 15,
    };

    /// <summary>
    /// Holds at most one entry per property. IndexOf stops at the first match, so a second entry
    /// would never be read.
    /// </summary>
    private readonly List<MaterialValue> values = [];
    /// <summary>
    /// Ordinal sorting gives the same order whatever the culture or the order of enabling.
    /// </summary>
    private readonly SortedSet<string> keywords = new(StringComparer.Ordinal);
    private Shader shader;

    public Material(Shader shader)
    {
        this.shader = shader;
        Name = shader.Name;
    }

    /// <summary>
    /// The chained constructor names the new material after the shader, so the copied name has to
    /// be set after it.
    /// </summary>
    public Material(Material copy) : this(copy.shader)
    {
        Name = copy.Name;
        CopyValues(copy);
    }

    public Shader Shader
    {
        get => shader;
        set
        {
            if (value == shader)
                return;
            // Values stay in the list when the shader changes.
            shader = value;
            MarkChanged();
        }
    }

    /// <summary>Grows when the shader or a value changed.</summary>
    internal uint Version { get; private set; }

    public Texture? MainTexture
    {
        get => GetTexture(ShaderProperty.MainTexture);
        set => SetTexture(ShaderProperty.MainTexture, value);
    }

    /// <summary>What has been set, in no particular order.</summary>
    public ReadOnlySpan<MaterialValue> Values => CollectionsMarshal.AsSpan(values);

    public IReadOnlyCollection<string> Keywords => keywords;

    public float GetFloat(string name) => GetFloat(ShaderProperty.Id(name));

    /// <summary>
    /// A mask property that was never set reads as its default, so _ColorMask gives 15; other unset
    /// properties give 0. After SetVector this returns the X part.
    /// </summary>
    public float GetFloat(int property) => IndexOf(property) is >= 0 and var i ? values[i].Vector.X : MaskValues.GetValueOrDefault(property);

    public Vector4 GetVector(string name) => GetVector(ShaderProperty.Id(name));

    public Vector4 GetVector(int property) => IndexOf(property) is >= 0 and var i ? values[i].Vector : default;

    public Texture? GetTexture(string name) => GetTexture(ShaderProperty.Id(name));

    public Texture? GetTexture(int property) => IndexOf(property) is >= 0 and var i ? values[i].Texture : null;

    public void SetFloat(string name, float value) => SetFloat(ShaderProperty.Id(name), value);

    public void SetFloat(int property, float value) => Set(new MaterialValue(property, MaterialValueKind.Float, new Vector4(value, 0, 0, 0), null));

    public void SetVector(string name, Vector4 value) => SetVector(ShaderProperty.Id(name), value);

    public void SetVector(int property, Vector4 value) => Set(new MaterialValue(property, MaterialValueKind.Vector, value, null));

    public void SetColor(string name, Color value) => SetVector(name, value.ToVector());

    public void SetTexture(string name, Texture? value) => SetTexture(ShaderProperty.Id(name), value);

    /// <summary>
    /// Null is stored as an entry like any other value; it doesn't remove the property.
    /// </summary>
    public void SetTexture(int property, Texture? value) => Set(new MaterialValue(property, MaterialValueKind.Texture, default, value));

    public bool IsKeywordEnabled(string keyword) => keywords.Contains(keyword);

    public void EnableKeyword(string keyword) => keywords.Add(keyword);

    public void DisableKeyword(string keyword) => keywords.Remove(keyword);

    public void SetKeywords(IEnumerable<string> all)
    {
        keywords.Clear();
        keywords.UnionWith(all);
    }

    /// <summary>Takes over the other's values and keywords and keeps the own shader.</summary>
    public void CopyValues(Material from)
    {
        values.Clear();
        // The entries are structs, so later sets on one material don't reach the other, but both
        // refer to the same textures.
        values.AddRange(from.values);
        SetKeywords(from.keywords);
        MarkChanged();
    }

    /// <summary>
    /// Whether both draw alike, so that their graphics can share a call. The main texture is left out: a graphic brings its own.
    /// </summary>
    internal bool DrawsLike(Material other)
    {
        if (other == this)
            return true;
        // Covers looks one way only, so it has to run both ways. With {a} here and {a, b} there,
        // other.Covers(this) holds, but Covers(other) fails on b.
        return shader == other.shader && Covers(other) && other.Covers(this);
    }

    private bool Covers(Material other)
    {
        foreach (ref readonly var value in other.Values)
        {
            // Mask properties are skipped too, so materials that differ only in stencil values or
            // colour mask still count as alike.
            if (value.Property == ShaderProperty.MainTexture || MaskValues.ContainsKey(value.Property))
                continue;
            var i = IndexOf(value.Property);
            if (i < 0 || values[i] != value)
                return false;
        }
        return true;
    }

    private void Set(in MaterialValue value)
    {
        // Equality takes in the kind: a float 1 and a vector (1, 0, 0, 0) differ, so swapping them
        // counts as a change. Setting an equal value returns before the version grows.
        var i = IndexOf(value.Property);
        if (i < 0)
            values.Add(value);
        else if (values[i] != value)
            values[i] = value;
        else
            return;
        MarkChanged();
    }

    private void MarkChanged()
    {
        Version++;
        Drawing.MarkChanged();
    }

    private int IndexOf(int property)
    {
        for (var i = 0; i < values.Count; i++)
            if (values[i].Property == property)
                return i;
        // −1 stands for a property that was never set; callers test for it before they index the
        // list.
        return -1;
    }
}
