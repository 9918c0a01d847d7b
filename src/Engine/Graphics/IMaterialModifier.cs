namespace Hushery.Engine;

/// <summary>Changes the material with which the graphic on its object is drawn.</summary>
public interface IMaterialModifier
{
    Material Modify(Material baseMaterial);
}
