namespace Hushery.LocalServices;

/// <summary>Things that are spent in place of keys, numbered as the client asks for them.</summary>
public enum Prop
{
    KeyCoupon = 2,
    KeyPass = 4,
}
