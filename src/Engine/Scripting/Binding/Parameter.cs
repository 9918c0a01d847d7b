using System.Reflection;

namespace Hushery.Engine;

/// <summary>A parameter as scripts see it: an argument, a further result, or both.</summary>
internal sealed class Parameter(string name, Type type)
{
    public Parameter(ParameterInfo info) : this(info.Name ?? "", Plain(info.ParameterType))
    {
        IsResult = info.ParameterType.IsByRef && !info.IsIn;
        IsArgument = !(IsResult && info.IsOut);
        IsOptional = info.HasDefaultValue;
        Default = IsOptional ? ValueConversion.To(Type, info.DefaultValue) : null;
        Each = Type.IsArray && info.IsDefined(typeof(ParamArrayAttribute)) ? Conversion.For(Type.GetElementType()!) : null;
    }

    public Type Type { get; } = type;
    public Conversion Conversion { get; } = Conversion.For(type);
    public bool IsArgument { get; } = true;
    public bool IsResult { get; }
    public bool IsOptional { get; }
    public object? Default { get; }

    /// <summary>Of a "params" array, the conversion of its elements.</summary>
    public Conversion? Each { get; }

    public static Parameter[] AllOf(MethodBase method) => Array.ConvertAll(method.GetParameters(), info => new Parameter(info));

    /// <summary>Whether all that the method takes and gives can cross to scripts.</summary>
    public static bool AllCross(MethodBase method) =>
        !method.ContainsGenericParameters
        && (method is not MethodInfo { ReturnType: var result } || Conversion.Exists(result))
        && method.GetParameters().All(info => Conversion.Exists(Plain(info.ParameterType)));

    public override string ToString() => $"{Type.ScriptName()} {name}{(Each != null ? "..." : IsOptional ? "?" : "")}";

    private static Type Plain(Type type) => type.IsByRef ? type.GetElementType()! : type;
}
