namespace Yunfan.Game;

/// <summary>Lies over a page and lists the secondary attributes that a piece of gear can get, with their ranges.</summary>
public sealed class SecondAttributePreviewPanel : Component
{
    public ButtonScaler _btnPanel;
    public Node _rows;
    public SecondAttributePreviewItem _template;

    /// <summary>Stays hidden for gear without secondary attributes.</summary>
    public void SetData(TablePersonEquip gear)
    {
        _btnPanel.onClick = ClosePanel;
        if (gear is not { CanSecondAttribute: not null, OpenSecondAttributeLevel: >= 0 }) return;
        Node.Active = true;
        _rows.FillWithCopies(_template.Node, gear.CanSecondAttribute, static (row, id) =>
        {
            var range = TableDataManager.GetById<TablePersonEquipSecondAttribute>(id);
            var type = TableDataManager.GetById<TablePersonAttributeType>(range.AttributeType);
            row.Get<SecondAttributePreviewItem>().SetData(type.simpleName, range.lowValue, range.HighValue, type.IsRate);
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
