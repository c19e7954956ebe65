using System.Reflection;

namespace Yunfan.Game;

/// <summary>
/// The widgets of a page or cell as typed public fields. Each is filled with what the layout has under the field's name; a field
/// stays empty when the layout has nothing of its kind there.
/// </summary>
public class UIViewBase
{
    static readonly Dictionary<Type, (FieldInfo Field, string Key)[]> bindings = [];

    public virtual void InjectBinder(UIBinder binder)
    {
        foreach (var (field, key) in BindingsOf(GetType())) field.SetValue(this, binder.GetValueByKey(key, field.FieldType));
    }

    /// <summary>The fields of a view class with the keys that they ask for.</summary>
    public static IReadOnlyList<(FieldInfo Field, string Key)> BindingsOf(Type view)
    {
        if (bindings.TryGetValue(view, out var found)) return found;
        return bindings[view] = [.. view.GetFields(BindingFlags.Instance | BindingFlags.Public)
            .Select(f => (f, f.GetCustomAttribute<BindKeyAttribute>()?.Key ?? f.Name))];
    }

    /// <summary>Whether a layout may do without this widget.</summary>
    public static bool IsOptional(FieldInfo field) => field.IsDefined(typeof(OptionalAttribute));
}

/// <summary>Names the layout's key where a view's field has another name.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class BindKeyAttribute(string key) : Attribute
{
    public string Key => key;
}

/// <summary>Marks a widget that a layout may do without; the page's code asks whether it is there.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class OptionalAttribute : Attribute;
