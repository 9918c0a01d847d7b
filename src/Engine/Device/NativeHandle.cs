using System.Reflection;

namespace Hushery.Engine;

/// <summary>A native class or object. Results that are native objects come back as handles.</summary>
public sealed class NativeHandle : IDisposable
{
    private const BindingFlags AnyCase = BindingFlags.Public | BindingFlags.IgnoreCase | BindingFlags.FlattenHierarchy;

    private readonly Type type;

    internal NativeHandle(string className, Type type, object? target) => (ClassName, this.type, Target) = (className, type, target);

    public string ClassName { get; }

    /// <summary>The C# object behind the handle; null for a class, and once released.</summary>
    public object? Target { get; private set; }

    private BindingFlags Members => AnyCase | (Target == null ? BindingFlags.Static : BindingFlags.Instance);

    public void Call(string operation, params object?[] arguments) => Call<object>(operation, arguments);

    /// <exception cref="MissingMethodException">The class has no such operation for these arguments.</exception>
    public T? Call<T>(string operation, params object?[] arguments)
    {
        NativeBridge.Report(ClassName, operation, arguments);
        var candidates = type.GetMethods(Members).Where(m => m.Name.Equals(operation, StringComparison.OrdinalIgnoreCase));
        return Result<T>(Invoke(candidates, ClassName, operation, Target, arguments));
    }

    /// <exception cref="MissingFieldException">The class has no such field.</exception>
    public T? Get<T>(string field) => Result<T>(Field(field) switch
    {
        PropertyInfo property => property.GetValue(Target),
        var plain => ((FieldInfo)plain).GetValue(Target),
    });

    public void Set(string field, object? value)
    {
        value = Unwrapped(value);
        switch (Field(field))
        {
            case PropertyInfo property:
                property.SetValue(Target, ValueConversion.To(property.PropertyType, value));
                break;
            case FieldInfo plain:
                plain.SetValue(Target, ValueConversion.To(plain.FieldType, value));
                break;
        }
    }

    public void Dispose() => Target = null;

    /// <summary>Calls the first of the candidates that takes these arguments.</summary>
    internal static object? Invoke(IEnumerable<MethodBase> candidates, string className, string operation, object? target, object?[] arguments)
    {
        foreach (var candidate in candidates)
        {
            if (Fit(candidate.GetParameters(), arguments) is not { } fitting)
                continue;
            const BindingFlags asThrown = BindingFlags.DoNotWrapExceptions;
            return candidate is ConstructorInfo constructor
                ? constructor.Invoke(asThrown, null, fitting, null)
                : candidate.Invoke(target, asThrown, null, fitting, null);
        }
        throw new MissingMethodException($"The native class '{className}' has no operation '{operation}' for {arguments.Length} such arguments.");
    }

    private static object?[]? Fit(ParameterInfo[] parameters, object?[] arguments)
    {
        if (parameters.Length != arguments.Length)
            return null;
        var fitting = new object?[arguments.Length];
        for (var i = 0; i < arguments.Length; i++)
        {
            if (!ValueConversion.TryTo(parameters[i].ParameterType, Unwrapped(arguments[i]), out fitting[i]))
                return null;
        }
        return fitting;
    }

    private static object? Unwrapped(object? value) => value is NativeHandle handle ? handle.Target : value;

    private static T? Result<T>(object? value) =>
        (T?)(typeof(T) == typeof(NativeHandle) ? NativeBridge.Wrap(value) : ValueConversion.To(typeof(T), value));

    private MemberInfo Field(string name) =>
        type.GetProperty(name, Members) ?? (MemberInfo?)type.GetField(name, Members)
        ?? throw new MissingFieldException($"The native class '{ClassName}' has no field '{name}'.");
}
