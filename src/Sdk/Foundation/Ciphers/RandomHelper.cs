using System.Security.Cryptography;

namespace Trelvan.SDK.Foundation;

public static class RandomHelper
{
    public static uint RandomUint() => BitConverter.ToUInt32(RandomNumberGenerator.GetBytes(4));

    /// <summary>128 random bits as 32 lower-case hexadecimal digits.</summary>
    public static string GenerateRandom128bitNumber() => RandomNumberGenerator.GetHexString(32, lowercase: true);
}
