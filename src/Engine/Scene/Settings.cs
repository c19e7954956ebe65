using System.Reflection;

namespace Yunfan.Engine;

/// <summary>One setting of a component. A field only holds its value; setting a property may do more.</summary>
public sealed record Setting(Type Type, bool IsField, Func<object, object> Get, Action<object, object> Set);

/// <summary>
/// The settings of component types: public fields and public properties that can be set, by name and whatever the case.
/// Page layouts write them, copies of nodes carry them over.
/// </summary>
public static class Settings
{
    static readonly Dictionary<Type, Dictionary<string, Setting>> types = [];

    public static IReadOnlyDictionary<string, Setting> Of(Type type)
    {
        lock (types)
        {
            if (types.TryGetValue(type, out var found)) return found;
            found = new(StringComparer.OrdinalIgnoreCase);
            const BindingFlags Public = BindingFlags.Instance | BindingFlags.Public;
            foreach (var f in type.GetFields(Public))
                if (!f.IsInitOnly && !IsCallback(f.FieldType)) found.TryAdd(f.Name, new(f.FieldType, true, f.GetValue, f.SetValue));
            foreach (var p in type.GetProperties(Public))
                if (p.SetMethod is { IsPublic: true } && p.GetMethod is { IsPublic: true } && p.GetIndexParameters().Length == 0
                    && !IsCallback(p.PropertyType))
                    found.TryAdd(p.Name, new(p.PropertyType, false, p.GetValue, p.SetValue));
            return types[type] = found;
        }
    }

    static bool IsCallback(Type type) => typeof(Delegate).IsAssignableFrom(type);
}
