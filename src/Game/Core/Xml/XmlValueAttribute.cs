using System.Numerics;
using System.Reflection;
using System.Xml.Linq;

namespace Yunfan.Game;

/// <summary>
/// Names what fills a field of a config record: "Zoom/City/minZoom" is the attribute minZoom of the element City in Zoom. For a field that
/// is a record of its own, the path leads to that record's element, and its fields are named from there.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class XmlValueAttribute(string path) : Attribute
{
    static readonly Dictionary<Type, Func<XElement, string, object, object>> readers = new()
    {
        [typeof(string)] = static (node, name, old) => node.Read(name, (string)old),
        [typeof(int)] = static (node, name, old) => node.Read(name, (int)old),
        [typeof(float)] = static (node, name, old) => node.Read(name, (float)old),
        [typeof(bool)] = static (node, name, old) => node.Read(name, (bool)old),
        [typeof(Vector2)] = static (node, name, old) => node.Read(name, (Vector2)old),
        [typeof(Vector3)] = static (node, name, old) => node.Read(name, (Vector3)old),
        [typeof(Vector4)] = static (node, name, old) => node.Read(name, (Vector4)old),
    };

    /// <summary>Fills all marked fields; what the file leaves out keeps its value.</summary>
    internal static void Fill(object record, XElement node)
    {
        foreach (var field in record.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public))
            if (field.GetCustomAttribute<XmlValueAttribute>() is { } mark) mark.Fill(record, field, node);
    }

    void Fill(object record, FieldInfo field, XElement node)
    {
        var steps = path.Split('/');
        if (!readers.TryGetValue(field.FieldType, out var read))
        {
            Fill(field.GetValue(record), Find(node, steps));
            return;
        }
        field.SetValue(record, read(Find(node, steps[..^1]), steps[^1], field.GetValue(record)));
    }

    static XElement Find(XElement node, string[] steps)
    {
        foreach (var step in steps) node = node?.Element(step);
        return node;
    }
}
