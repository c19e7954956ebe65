namespace Yunfan.Game;

public class BuildingLevelConditionItemView : UIViewBase
{
    public Image icon;
    public Label des, des_value, des_value_next;
}

/// <summary>A row that says what a level changes: its name, the value now and the next one.</summary>
public class BuildingLevelConditionItem
{
    const float IconWidth = 60;

    BuildingLevelConditionItemView _itemView;

    public void BindView(BuildingLevelConditionItemView itemView) => _itemView = itemView;

    public void SetCondition(string label, int value, int next, int iconId) =>
        SetCondition(label, value.ToString(), next.ToString(), iconId);

    /// <summary>Without an icon if its id is 0.</summary>
    public void SetCondition(string label, string value, string next, int iconId)
    {
        (_itemView.des.Text, _itemView.des_value.Text, _itemView.des_value_next.Text) = (label, value, next);
        _itemView.icon.Node.Active = iconId != 0;
        if (iconId == 0) return;
        _itemView.icon.Sprite = SpriteManager.GetBuildingUpLevelAttributeIcon(iconId);
        var box = _itemView.icon.Node.Box;
        box.Size = new(IconWidth, IconWidth * box.Height / box.Width);
    }
}
