/*
 * Collects matching types by reflection while it is constructed, so results is complete as soon as
 * the object exists.
 */
using System.Reflection;
using Hushery.Engine;

/// <summary>Finds the classes of a code module, or of all loaded ones, that bear an attribute and fit an interface.</summary>
public class ClassEnumerator
{
    private readonly List<Type> Results = [];

    public ClassEnumerator(
        Type InAttributeType, Type? InInterfaceType, Assembly InAssembly,
        bool bIgnoreAbstract = true, bool bInheritAttribute = false, bool bShouldCrossAssembly = false)
    {
        try
        {
            // When crossing assemblies, InAssembly is ignored and each loaded one is searched.
            foreach (var module in bShouldCrossAssembly ? AppDomain.CurrentDomain.GetAssemblies() : [InAssembly])
                foreach (var type in module.GetTypes())
                {
                    if ((InInterfaceType == null || InInterfaceType.IsAssignableFrom(type))
                        && !(bIgnoreAbstract && type.IsAbstract)
                        && type.IsDefined(InAttributeType, bInheritAttribute))
                        Results.Add(type);
                }
        }
        catch (Exception e)
        {
            // The search ends at the first exception, but the types found before it stay in the
            // results.
            Log.Error("Error in enumerate classes :" + e.Message);
        }
    }

    public List<Type> results => Results;
}
