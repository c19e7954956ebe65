namespace Yunfan.Game;

/// <summary>Lies over a page and lists the secondary attributes that a piece of gear can get, with their ranges.</summary>
public sealed class SecondAttributePreviewPanel : Component
{
    public ButtonScaler _btnPanel;
    public Node _rows;

    /// <summary>Stays hidden for gear without secondary attributes.</summary>
    public void SetData(TablePersonEquip gear)
    {
        _btnPanel.onClick = ClosePanel;
        if (gear is not { CanSecondAttribute: not null, OpenSecondAttributeLevel: >= 0 }) return;
        Node.Active = true;
        var ids = gear.CanSecondAttribute;
        _rows.ShowCopies<SecondAttributePreviewItem>(ids.Length, (row, i) =>
        {
            var range = TableDataManager.GetById<TablePersonEquipSecondAttribute>(ids[i]);
            var type = TableDataManager.GetById<TablePersonAttributeType>(range.AttributeType);
            row.SetData(type.simpleName, range.lowValue, range.HighValue, type.IsRate);
        });
    }

    public void ClosePanel() => Node.Active = false;
}

public sealed class SecondAttributePreviewItem : Component
{
    public Label _name, _lowValue, _highValue;
    public Node _rate;

    public void SetData(string name, float low, float high, bool isRate)
    {
        Node.Active = low != 0 || high != 0;
        (_name.Text, _lowValue.Text, _highValue.Text) = ($"{name}：", low.Plain(), high.Plain());
        _rate.Active = isRate;
    }
}
