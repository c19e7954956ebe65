using System.Globalization;
using System.Numerics;
using System.Xml.Linq;

namespace Yunfan.Game;

/// <summary>
/// Reads attributes. A missing element or attribute gives the default, and so does a number or switch that can't be read, of which the log
/// tells. Lists of numbers are separated by commas; a bad one is an error.
/// </summary>
public static class XmlUtil
{
    public static bool IsHasAttr(this XElement node_, string attrName_) => node_?.Attribute(attrName_) != null;

    public static string Read(this XElement node_, string attrName_, string defaultVal_) => node_?.Attribute(attrName_)?.Value ?? defaultVal_;

    public static int Read(this XElement node_, string attrName_, int defaultVal_) =>
        int.TryParse(node_.Read(attrName_, ""), out int value) ? value : Unread(node_, attrName_, defaultVal_);

    public static float Read(this XElement node_, string attrName_, float defaultVal_) =>
        float.TryParse(node_.Read(attrName_, ""), NumberStyles.Float, CultureInfo.InvariantCulture, out float value)
            ? value : Unread(node_, attrName_, defaultVal_);

    /// <summary>"true" or "false", or a number, which is true above 0.</summary>
    public static bool Read(this XElement node_, string attrName_, bool defaultVal_)
    {
        var text = node_.Read(attrName_, "");
        return bool.TryParse(text, out bool value) ? value : int.TryParse(text, out int number) ? number > 0 : Unread(node_, attrName_, defaultVal_);
    }

    static T Unread<T>(XElement node, string name, T defaultValue)
    {
        if (node?.Attribute(name) is { } attribute) Log.Warn($"<{node.Name} {attribute}> cannot be read, so it is {defaultValue}");
        return defaultValue;
    }

    public static Vector2Int Read(this XElement node_, string attrName_, Vector2Int defaultVal_) =>
        Numbers<int>(node_, attrName_, 2) is { } n ? new(n[0], n[1]) : defaultVal_;

    public static Vector2 Read(this XElement node_, string attrName_, Vector2 defaultVal_) =>
        Numbers<float>(node_, attrName_, 2) is { } n ? new(n[0], n[1]) : defaultVal_;

    public static Vector3 Read(this XElement node_, string attrName_, Vector3 defaultVal_) =>
        Numbers<float>(node_, attrName_, 3) is { } n ? new(n[0], n[1], n[2]) : defaultVal_;

    /// <summary>Mostly colours: an element without the attribute gives ones, whatever the default is.</summary>
    public static Vector4 Read(this XElement node_, string attrName_, Vector4 defaultVal_) =>
        Numbers<float>(node_, attrName_, 4) is { } n ? new(n[0], n[1], n[2], n[3]) : node_ == null ? defaultVal_ : Vector4.One;

    public static List<int> Read(this XElement node_, string attrName_, List<int> defaultVal_) =>
        Numbers<int>(node_, attrName_, 0) is { } n ? [.. n] : defaultVal_;

    /// <summary>Null when there is no such attribute.</summary>
    static T[] Numbers<T>(XElement node, string name, int least) where T : INumber<T>
    {
        if (node?.Attribute(name) is not { } attribute) return null;
        var parts = attribute.Value.Split(',');
        var numbers = new T[parts.Length];
        bool good = parts.Length >= least;
        for (int i = 0; i < parts.Length; i++) good &= T.TryParse(parts[i], CultureInfo.InvariantCulture, out numbers[i]);
        return good ? numbers : throw new FormatException($"<{node.Name} {attribute}> does not hold its numbers");
    }
}
