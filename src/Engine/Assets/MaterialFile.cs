/*
 * Finds the shader by its name, then sets one property for each child element, whose tag tells the
 * kind of value. An unknown tag, shader or picture raises a FormatException, so no half-filled
 * material is returned.
 */
using System.Numerics;

namespace Hushery.Engine;

/// <summary>Reads a material: a shader's name and the values for it.</summary>
internal static class MaterialFile
{
    public static Material Read(ResourceFile file) => XmlFile.Read(file, "Material", root =>
    {
        var name = root.Required("shader");
        var material = new Material(Shader.Find(name) ?? throw new FormatException($"there is no shader '{name}'"));
        foreach (var value in root.Elements())
        {
            var property = value.Required("name");
            switch (value.Name.LocalName)
            {
                case "Float":
                    // A missing number counts as 0, and a missing vector as zero, while a texture
                    // must name its picture.
                    material.SetFloat(property, value.Value("value", 0f));
                    break;
                case "Vector":
                    material.SetVector(property, value.Value("value", Vector4.Zero));
                    break;
                case "Texture":
                    // In "Units/Bat", "Skin" means "Units/Skin" and "/Skin" means "Skin".
                    var path = file.Beside(value.Required("value"));
                    material.SetTexture(property, file.Resolve(path, typeof(Texture)) as Texture ?? throw new FormatException($"there is no picture '{path}'"));
                    break;
                default:
                    throw new FormatException($"a material has no <{value.Name}>");
            }
        }
        return material;
    });
}
