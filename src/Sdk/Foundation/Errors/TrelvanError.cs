using System.Globalization;
using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

/// <summary>The outcome of an SDK operation. Code "0" is success; the underlying error holds the cause.</summary>
[ScriptVisible]
public sealed class TrelvanError
{
    private const string None = "0";
    private const string Client = "10", Server = "20", Transport = "32";

    private readonly string code;
    private readonly string situation;
    private string? suggestion;
    private TrelvanError? underlyingError;

    private TrelvanError(string code, string? suggestion, string situation)
    {
        this.code = code;
        this.suggestion = suggestion;
        this.situation = situation;
    }

    public static TrelvanError Error(string code, string? suggestion, string situation) => new(code, suggestion, situation);

    public static TrelvanError Error(string code, string situation) => new(code, null, situation);

    public static TrelvanError Error(string code) => new(code, null, "");

    public static TrelvanError NoneError() => new(None, "", "");

    public static TrelvanError Instantiated(string errorCode, string situationCode, int baseErrorCode = -1) =>
        Error(errorCode, situationCode).SetUnderlyingError(Error(baseErrorCode.ToString(CultureInfo.InvariantCulture)));

    /// <summary>Turns a transport error into an operation's own code; the old error becomes the cause.</summary>
    public static TrelvanError Instantiated(TrelvanError oldError, IReadOnlyDictionary<string, string> codeMap, string unkonwCode)
    {
        var mapped = codeMap.GetValueOrDefault(oldError.code, unkonwCode);
        var error = oldError.code switch
        {
            "3000" or "4000" => Error(mapped, Transport),
            "6000" => Error(mapped, Server),
            _ => Error(unkonwCode, Client),
        };
        return error.SetUnderlyingError(oldError);
    }

    public bool IsNone() => code == None;

    public bool IsOccurred() => !IsNone();

    public string GetCode() => code;

    public string GetSituation() => situation;

    public string? GetSuggestion() => suggestion;

    public TrelvanError SetSuggestion(string? text)
    {
        suggestion = text;
        return this;
    }

    public TrelvanError SetUnderlyingError(TrelvanError? error)
    {
        underlyingError = error;
        return this;
    }

    public string GetBaseErrorCode() => underlyingError?.code ?? "";

    // Attaching the missing cause changes the readable code to "<code>-0"; callers show it that way.
    public TrelvanError GetUnderlyingException() => underlyingError ??= Error(None);

    /// <summary>The code with its cause, as players see it: "110204-911".</summary>
    public string GetReadableUniqueCode() => underlyingError == null ? code : code + "-" + underlyingError.code;

    public int GetCodeInteger()
    {
        if (int.TryParse(code, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number)) return number;
        UniformLogger.Info("TrelvanError", "The error code is not a number: " + code);
        return 0;
    }

    public override string ToString() => GetReadableUniqueCode();
}
