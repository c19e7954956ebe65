namespace Yunfan.Game;

/// <summary>An attribute of gear as a line: "攻击: +12". A layout may leave out the icon, and the arrow with the next value.</summary>
public sealed class EquipAttributeItem : Component
{
    public Image _Icon;
    public Label _attributeTypeName, _AttributeValue, _NextValue;
    public Node _arrow;

    /// <summary>Fills the lines in order, and hides those that are left over.</summary>
    public static void ShowAll(IReadOnlyList<AttributeBonus> bonuses, params EquipAttributeItem[] lines)
    {
        for (int i = 0; i < lines.Length; i++)
        {
            if (i < bonuses.Count) lines[i].SetData(bonuses[i].Row, bonuses[i].Value);
            else lines[i].SetData(null, 0);
        }
    }

    public static void ShowAll(List<EquipSecondAttributeVo2022> attributes, params EquipAttributeItem[] lines) =>
        ShowAll(attributes.ConvertAll(static attribute => attribute.Bonus), lines);

    /// <summary>Without a type the line hides.</summary>
    public void SetData(TablePersonAttributeType type, float value)
    {
        Node.Active = type != null;
        if (type == null) return;
        Write($"{type.simpleName}:", ValueText(type, value), SpriteManager.GetPersonPropIcon(type.IconId));
    }

    /// <summary>Stands in for an attribute that chance has yet to choose.</summary>
    public void SetUnknown(string name)
    {
        Node.Active = true;
        Write(name, "", SpriteManager.GetItem("help"));
    }

    /// <summary>What the value will become; null when it stays.</summary>
    public void SetNext(AttributeBonus? next)
    {
        _arrow.Active = next != null;
        _NextValue.Text = next is { } bonus ? ValueText(bonus.Row, bonus.Value) : "";
    }

    void Write(string name, string value, Sprite icon)
    {
        (_attributeTypeName.Text, _AttributeValue.Text) = (name, value);
        if (_Icon) _Icon.Sprite = icon;
    }

    static string ValueText(TablePersonAttributeType type, float value) => "+" + value.Plain() + (type.IsRate ? "%" : "");
}
