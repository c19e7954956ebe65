namespace Yunfan.Game;

/// <summary>An item cell with the item's name, or with a word that says that it is empty.</summary>
public class EquipSpecialItem : PropItem
{
    public Label equipName, txtEmpty;

    public void SetEquipData(ItemVo item, bool opensTips)
    {
        SetData(item, opensTips);
        equipName.Text = item?.config.name ?? "";
        txtEmpty.Node.Active = item == null;
    }
}
