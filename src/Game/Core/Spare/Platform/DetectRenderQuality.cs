using System.Globalization;
using Hushery.Engine;

namespace Framework;

/// <summary>Guesses a quality level from the name of the graphics chip, and from a few device models.</summary>
public static class DetectRenderQuality
{
    private static readonly char[] Separators = [' ', '\t', '\r', '\n', '+', '-', ':'];

    public static enGameRenderQuality check_Android()
    {
        var quality = checkGPU_Android(Device.Facts.GraphicsDevice);
        checkDevice_Android(ref quality);
        return quality;
    }

    public static enGameRenderQuality checkGPU_Android(string gpuName)
    {
        if (Device.Facts.MemoryMegabytes < 1500)
            return enGameRenderQuality.eLow;

        var tokens = gpuName.ToLowerInvariant().Split(Separators, StringSplitOptions.RemoveEmptyEntries);
        if (tokens.Length == 0 || tokens[0].Contains("vivante"))
            return enGameRenderQuality.eLow;
        return tokens[0] switch
        {
            "adreno" => checkGPU_Adreno(tokens),
            "powervr" or "imagination" or "sgx" => checkGPU_PowerVR(tokens),
            "arm" or "mali" => checkGPU_Mali(tokens),
            _ when tokens.Length > 1 && tokens[1] == "mali" => checkGPU_Mali(tokens),
            "tegra" or "nvidia" => checkGPU_Tegra(tokens),
            _ => enGameRenderQuality.eLow,
        };
    }

    public static enGameRenderQuality checkGPU_Adreno(string[] tokens)
    {
        foreach (var token in tokens.Skip(1))
        {
            if (TryGetInt(out var number, token))
            {
                return number switch
                {
                    < 320 => enGameRenderQuality.eLow,
                    < 330 => enGameRenderQuality.eMedium,
                    < 400 => enGameRenderQuality.eHigh,
                    < 420 => enGameRenderQuality.eMedium,
                    _ => enGameRenderQuality.eHigh,
                };
            }
        }

        return enGameRenderQuality.eLow;
    }

    public static enGameRenderQuality checkGPU_PowerVR(string[] tokens)
    {
        if (tokens.Contains("rogue"))
            return enGameRenderQuality.eHigh;

        for (var i = 0; i < tokens.Length; i++)
        {
            var token = tokens[i];
            if (i > 0 && tokens[i - 1] == "sgx")
            {
                // "544mp2", or "544" and somewhere later "mp2".
                var mark = token.IndexOf("mp", StringComparison.Ordinal);
                if (TryGetInt(out var model, mark < 0 ? token : token[..mark]))
                {
                    var isMultiCore = mark >= 0 || tokens.Skip(i + 1).Any(later => later.Contains("mp"));
                    return model > 544 || (model == 544 && isMultiCore) ? enGameRenderQuality.eMedium : enGameRenderQuality.eLow;
                }
            }
            else if (token.Length > 4 && token[0] == 'g' && TryGetInt(out var series, token[(char.IsAsciiDigit(token[1]) ? 1 : 2)..]))
            {
                return series switch
                {
                    < 6100 => enGameRenderQuality.eLow,
                    < 6400 => enGameRenderQuality.eMedium,
                    _ => enGameRenderQuality.eHigh,
                };
            }
        }

        return enGameRenderQuality.eLow;
    }

    public static enGameRenderQuality checkGPU_Mali(string[] tokens)
    {
        foreach (var token in tokens)
        {
            if (token.Length < 3)
                continue;

            var isT = token[0] == 't';
            var model = isT ? token[1..] : token;
            var mark = model.LastIndexOf("mp", StringComparison.Ordinal);
            if (!TryGetInt(out var number, mark < 0 ? model : model[..mark]))
                continue;

            return number switch
            {
                450 => enGameRenderQuality.eMedium,
                < 500 => enGameRenderQuality.eLow,
                >= 620 and < 628 when isT => enGameRenderQuality.eMedium,
                >= 628 when isT => enGameRenderQuality.eHigh,
                _ => enGameRenderQuality.eLow,
            };
        }

        return enGameRenderQuality.eLow;
    }

    public static enGameRenderQuality checkGPU_Tegra(string[] tokens)
    {
        var isOld = false;
        foreach (var token in tokens.Skip(1))
        {
            if (token == "k1")
                return enGameRenderQuality.eHigh;
            if (!TryGetInt(out var number, token))
                continue;
            if (number >= 3)
                return number > 3 ? enGameRenderQuality.eHigh : enGameRenderQuality.eMedium;
            isOld = true;
        }

        return isOld ? enGameRenderQuality.eLow : enGameRenderQuality.eMedium;
    }

    public static void checkDevice_Android(ref enGameRenderQuality quality) => quality = Device.Facts.Model.ToLowerInvariant() switch
    {
        "samsung gt-s7568i" or "xiaomi hm 1sc" => enGameRenderQuality.eLow,
        "xiaomi 1s" or "xiaomi 2013022" or "samsung sch-i959" or "xiaomi mi 2a" => enGameRenderQuality.eMedium,
        "xiaomi mi 3" => enGameRenderQuality.eHigh,
        _ => quality,
    };

    public static bool TryGetInt(out int value, string text) => int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out value);
}
