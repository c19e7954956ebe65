using System.Reflection;

namespace Yunfan.Engine;

/// <summary>
/// The component types that layouts may name: those of our own assemblies, by their short name. Content never names any other type.
/// </summary>
public static class ComponentTypes
{
    static readonly Dictionary<string, Type> types = [];

    static ComponentTypes() => Add(typeof(ComponentTypes).Assembly);

    public static void Add(Assembly assembly)
    {
        foreach (var type in assembly.GetTypes())
            if (type.IsSubclassOf(typeof(Component)) && !type.IsAbstract && !type.ContainsGenericParameters) types[type.Name] = type;
    }

    public static Type Find(string name) => types.GetValueOrDefault(name);
}
