// Draws the pictures and computes the sounds; what it makes is committed. Every class with a static Make takes part:
//   dotnet run --project art              all of them
//   dotnet run --project art -- Icons     only the named ones
using System.Reflection;

var makers = typeof(Program).Assembly.GetTypes()
    .Select(type => type.GetMethod("Make", BindingFlags.Public | BindingFlags.Static, Type.EmptyTypes))
    .OfType<MethodInfo>()
    .ToDictionary(make => make.DeclaringType!.Name, make => make.CreateDelegate<Action>());

if (args.Except(makers.Keys).FirstOrDefault() is { } unknown)
{
    Console.Error.WriteLine($"There is no '{unknown}'. These are known: {string.Join(", ", makers.Keys.Order())}.");
    return 2;
}

foreach (var name in args.Length > 0 ? args : [.. makers.Keys])
    makers[name]();
return 0;
