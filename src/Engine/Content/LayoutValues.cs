using System.Globalization;
using System.Numerics;

namespace Yunfan.Engine;

/// <summary>Reads the values of layout settings.</summary>
static class LayoutValues
{
    public static float[] Numbers(string text)
    {
        var numbers = new float[text.AsSpan().Count(',') + 1];
        var rest = text.AsSpan();
        for (int i = 0; i < numbers.Length; i++)
        {
            int end = rest.IndexOf(',');
            if (!float.TryParse(end < 0 ? rest : rest[..end], NumberStyles.Float, CultureInfo.InvariantCulture, out numbers[i])) return null;
            rest = rest[(end + 1)..];
        }
        return numbers;
    }

    /// <summary>Null when the text is neither yes nor no.</summary>
    public static bool? Flag(string text) => text switch
    {
        "yes" or "true" or "1" => true,
        "no" or "false" or "0" => false,
        _ => null,
    };

    /// <summary>Whether values of this type name other nodes of the layout.</summary>
    public static bool IsReference(Type type)
    {
        var item = ItemOf(type) ?? type;
        return item == typeof(Node) || item == typeof(Box) || typeof(Component).IsAssignableFrom(item);
    }

    static Type ItemOf(Type type) => type.IsArray ? type.GetElementType()
        : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0] : null;

    public static object Read(string text, Type type, LayoutBuilder.Names names)
    {
        if (ItemOf(type) is { } itemType)
        {
            string[] items = text == "" ? [] : text.Split(',');
            int width = itemType == typeof(Vector2) ? 2 : itemType == typeof(Vector3) ? 3 : 1;
            if (width > 1) items = [.. items.Chunk(width).Select(static numbers => string.Join(',', numbers))];
            var array = Array.CreateInstance(itemType, items.Length);
            for (int i = 0; i < items.Length; i++) array.SetValue(Read(items[i].Trim(), itemType, names), i);
            return type.IsArray ? array : Activator.CreateInstance(type, array);
        }
        if (type == typeof(string)) return text;
        if (type == typeof(bool)) return Flag(text) ?? throw new FormatException("yes or no is wanted");
        if (type == typeof(Color)) return Color.Parse(text);
        if (type == typeof(Texture)) return text == "white" ? Texture.White : throw new FormatException("only the texture white can be named");
        if (type == typeof(Sprite)) return text == "" ? null : Sprite.Find(text);
        if (type.IsEnum) return Enum.TryParse(type, text, ignoreCase: true, out var e)
            ? e : throw new FormatException("wanted is one of " + string.Join(", ", Enum.GetNames(type)));
        if (IsReference(type))
        {
            if (names.Find(text) is not { } node) throw new FormatException("no node has this name");
            if (type == typeof(Node)) return node;
            if (type == typeof(Box)) return node.Box;
            return node.Get(type) ?? throw new FormatException($"the node has no {type.Name}");
        }
        // Not by way of a float, in which long ids lose their last digits.
        if (type == typeof(int) || type == typeof(long)) return Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
        var n = Numbers(text) ?? throw new FormatException("a number is wanted");
        return type == typeof(float) && n.Length == 1 ? n[0]
            : type == typeof(double) && n.Length == 1 ? (double)n[0]
            : type == typeof(Vector2) && n.Length == 2 ? new Vector2(n[0], n[1])
            : type == typeof(Vector3) && n.Length is 2 or 3 ? new Vector3(n[0], n[1], n.Length > 2 ? n[2] : 0)
            : type == typeof(Vector4) && n.Length == 4 ? new Vector4(n[0], n[1], n[2], n[3])
            : type == typeof(Curve) && n.Length % 4 == 0 ? new Curve([.. n.Chunk(4).Select(static k => new CurveKey(k[0], k[1], k[2], k[3]))])
            : throw new FormatException($"cannot be read as {type.Name}");
    }
}
