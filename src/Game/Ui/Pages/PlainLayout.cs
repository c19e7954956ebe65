using System.Text;

namespace Yunfan.Game;

/// <summary>Writes a layout for a view class that has none: every field becomes a widget of its kind, one below the other.</summary>
static class PlainLayout
{
    const int Left = 60, Top = -150, Column = 310, Row = 84, Columns = 2, Rows = 12;

    public static string Write(string name, Type view)
    {
        var text = new StringBuilder($"page {name}\n  FullPage title={name}\n");
        int place = 0;
        foreach (var (field, key) in UIViewBase.BindingsOf(view))
        {
            int x = Left + place / Rows % Columns * Column, y = Top - place % Rows * Row;
            text.Append($"    {KindFor(field.FieldType, key)} hang=left-top at={x},{y}\n");
            place++;
        }
        return text.ToString();
    }

    static string KindFor(Type type, string key)
    {
        if (type == typeof(ButtonScaler)) return $"SkyButton @{key} text={key} font=20";
        if (type == typeof(Label)) return $"Body @{key} text={key}";
        if (type == typeof(UICircularScrollView) || type == typeof(ExpandTipsCircularScrollView)) return $"PlainList @{key}";
        if (type == typeof(Node) || type == typeof(Box)) return $"node @{key} size=280,72";
        return $"node @{key} size=280,72 +{type.Name}";
    }
}
