using System.Collections;

namespace Yunfan.Engine;

public sealed partial class Node
{
    /// <summary>
    /// A copy of the node and all below it, with the settings of every component. References inside the branch lead to the copies.
    /// </summary>
    public Node Copy(Node parent = null)
    {
        var twins = new Dictionary<object, object>(Branch().Sum(static node => node.components.Count + 2));
        var copy = CopyTree(twins);
        foreach (var (from, to) in twins)
            if (from is Component) CopySettings(from, to, twins);
        if (parent != null) copy.SetParent(parent);
        return copy;
    }

    Node CopyTree(Dictionary<object, object> twins)
    {
        var copy = new Node(Name)
        {
            Tag = Tag, Layer = Layer, active = active, position = position, scale = scale, tilt = tilt, rotation = rotation,
        };
        twins[this] = copy;
        if (Box is not null)
        {
            Box.CopyTo(copy.AddBox());
            twins[Box] = copy.Box;
        }
        foreach (var c in components) twins[c] = copy.Add((Component)Activator.CreateInstance(c.GetType()));
        foreach (var child in children) child.CopyTree(twins).SetParent(copy);
        return copy;
    }

    static void CopySettings(object from, object to, Dictionary<object, object> twins)
    {
        foreach (var s in Engine.Settings.Of(from.GetType()).Values)
        {
            var value = s.Get(from);
            if (s.IsField || !Equals(value, s.Get(to))) s.Set(to, Twin(value, twins));
        }
    }

    static object Twin(object value, Dictionary<object, object> twins)
    {
        if (value is null or string || value.GetType().IsValueType) return value;
        if (twins.TryGetValue(value, out var twin)) return twin;
        if (value is Array array)
        {
            var copy = Array.CreateInstance(array.GetType().GetElementType()!, array.Length);
            for (int i = 0; i < array.Length; i++) copy.SetValue(Twin(array.GetValue(i), twins), i);
            return copy;
        }
        if (value is IList list && value.GetType().IsGenericType)
        {
            var copy = (IList)Activator.CreateInstance(value.GetType());
            foreach (var item in list) copy.Add(Twin(item, twins));
            return copy;
        }
        return value;
    }
}
