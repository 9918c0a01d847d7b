using Hushery.Engine;

namespace UGUI;

public static partial class CUIUtility
{
    /// <summary>The values by which a material is cut by masks.</summary>
    public static float[] GetMaterailMaskPars(Material mat) => Array.ConvertAll(s_materianlParsKey, mat.GetFloat);

    public static void SetMaterailMaskPars(float[] pars, Material mat)
    {
        for (var i = 0; i < s_materianlParsKey.Length; i++)
            mat.SetFloat(s_materianlParsKey[i], pars[i]);
    }

    /// <summary>Shows the picture of a template's sprite renderer, if asked for with its material.</summary>
    public static void SetImageSprite(Image? image, SceneObject? template, bool isShowSpecMatrial)
    {
        if (!image.Exists())
            return;
        if (!template.Exists())
        {
            image.Sprite = null;
            return;
        }

        if (template.Get<SpriteRenderer>() is not { } renderer)
            return;

        image.Sprite = renderer.Sprite;
        if (!isShowSpecMatrial)
            return;

        if (renderer.SharedMaterial is not { } special || special.Shader.Name == s_ui_defaultShaderName)
        {
            image.Material = null;
            return;
        }

        var copy = new Material(special);
        SetMaterailMaskPars(GetMaterailMaskPars(image.Material), copy);
        image.Material = copy;
    }

    /// <summary>Without effect, like the two below: pictures by path are the screens' own business.</summary>
    public static void SetImageSprite(
        Image? image, string prefabPath, CUIForm? formScript, bool loadSync, bool needCached,
        bool unloadBelongedAssetBundleAfterLoaded, bool isShowSpecMatrial)
    { }

    /// <inheritdoc cref="SetImageSprite(Image, string, CUIForm, bool, bool, bool, bool)"/>
    public static void SetGenderImageSprite(Image? image, byte bGender) { }

    /// <inheritdoc cref="SetImageSprite(Image, string, CUIForm, bool, bool, bool, bool)"/>
    public static void SetObjImage(Transform trans, string imgPath, CUIForm? formScript) { }

    public static void SetImageGrey(Graphic? graphic, bool isSetGrey) => SetImageGrey(graphic, isSetGrey, Color.White);

    public static void SetImageGrey(Graphic? graphic, bool isSetGrey, Color defaultColor)
    {
        if (graphic.Exists())
            graphic.Color = isSetGrey ? s_Color_Grey : defaultColor;
    }

    public static void SetImageGrayMatrial(Image? image)
    {
        if (image.Exists())
            image.Material = ShaderUtil.GrayMaterial();
    }
}
