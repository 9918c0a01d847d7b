/// <summary>What an asset is loaded as. The bundle index stores the values.</summary>
public enum enResType
{
    eInvalid,
    eObject,
    eTemplate,
    eAudio,
    eText,
    eTexture2D,
    eSprite,
    eFont,
    eDataObject,
    eAtlas,
    eScene,
    eShader,
    eMaterial,
    eMax,
}
