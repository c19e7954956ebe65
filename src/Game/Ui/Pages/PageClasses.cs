using System.Reflection;

namespace Yunfan.Game;

/// <summary>The page classes by name, as the page table names them.</summary>
public static class PageClasses
{
    static readonly Dictionary<string, Type> types = [];

    static PageClasses() => Add(typeof(PageClasses).Assembly);

    public static void Add(Assembly assembly)
    {
        foreach (var type in assembly.GetTypes())
            if (type.IsSubclassOf(typeof(UIPage)) && !type.IsAbstract && !type.ContainsGenericParameters) types[type.Name] = type;
    }

    public static IEnumerable<Type> All => types.Values;

    public static bool Has(string name) => types.ContainsKey(name ?? "");

    /// <summary>A new page of this class; null when there is no such class.</summary>
    public static UIPage Create(string name) => types.TryGetValue(name ?? "", out var type) ? (UIPage)Activator.CreateInstance(type) : null;
}
