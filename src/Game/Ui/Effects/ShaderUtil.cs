/*
 * Hands out materials that are built on the first request and kept in static fields. A kept one is
 * built anew once it no longer exists, so callers ask again instead of storing it.
 */
using Hushery.Engine;

/// <summary>Materials that many images share: a change to one shows on all of them.</summary>
[HotPatchable]
public static class ShaderUtil
{
    private static Material? mGrayMat;
    private static Material? mBlurMat;
    private static Material? mGaussianBlurMat;

    static ShaderUtil() => ProcessState.Register(() => mGrayMat = mBlurMat = mGaussianBlurMat = null);

    public static Material GrayMaterial() => Shared(ref mGrayMat, "Unlit/UIGrayScale");

    public static Material BlurEffevtMaterial() => Shared(ref mBlurMat, "Custom/UISimpleBlurEffect");

    public static Material GaussianBlurEffevtMaterial() => Shared(ref mGaussianBlurMat, "Custom/GaussianBlur");

    /// <summary>
    /// The field comes by ref so that a new material is stored in it.
    /// </summary>
    private static Material Shared(ref Material? material, string shaderName) =>
        material.Exists() ? material : material = EffectShader.NewMaterialOrPlain(shaderName);
}
