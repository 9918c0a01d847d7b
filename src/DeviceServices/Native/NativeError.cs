namespace Hushery.DeviceServices;

/// <summary>An error as the publisher's native code has it. Code "0" is success.</summary>
public sealed class NativeError(string code, string situation = "", string? suggestion = null, NativeError? cause = null)
{
    public static NativeError None { get; } = new("0");

    public static NativeError NoneException() => None;

    public static NativeError Exception(string code, string situation) => new(code, situation);

    public static NativeError Exception(string code, string? suggestion, string situation, NativeError? cause) => new(code, situation, suggestion, cause);

    public static NativeError InstantiatedTrelvanException(string code, string situation) => new(code, situation, cause: new("-1"));

    public string GetCode() => code;

    public string GetSituation() => situation;

    public string? GetSuggestion() => suggestion;

    public NativeError? GetUnderlyingException() => cause;
}
