using Newtonsoft.Json.Linq;

namespace Hushery.LocalServices.Tests;

internal static class JsonAssert
{
    /// <summary>Each member of the expected object stands in the actual one, with the same type and value.</summary>
    public static void Has(this JToken? actual, string expected)
    {
        foreach (var (name, value) in JObject.Parse(expected))
            Assert.True(JToken.DeepEquals(value, actual?.SelectToken(name)), $"\"{name}\" is not {value} in {actual}");
    }
}
