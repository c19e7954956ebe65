namespace Yunfan.Game;

/// <summary>A department's row: what it brings in a minute, what it adds, and who serves there.</summary>
public class MunicipalHallItem : UIViewBase
{
    public Label itemName, expItem1Value, expItem2Value, bonusValue, stayInPersonInfo;
    public Image itemIcon, expitem1Icon, expitem2Icon;
    public Node item2, redPoint;
    public ButtonScaler btnGoTo, btnIntroduce;

    public void SetData(MunicipalHallVo department)
    {
        var model = MunicipalHallModel.Instance;
        itemName.Text = department.tableData.name;
        itemIcon.Sprite = SpriteManager.GetMunicipalHall(department.tableData.itemIconId);
        bonusValue.Text = $"({department.tableData.name}加成 +{department.percent * .01:0.##}%)";
        stayInPersonInfo.Text = $"入驻人员: <color=#01FF19>{department.curStayInNum}</color>/{model.GetLockPos(department.tableId)}";
        redPoint.Active = model.GetTabRedPoint(department.tableId);
        btnGoTo.onClick = () => UIManager.Instance.OpenPage(nameof(MunicipaSectionBounsUI), department);
        btnIntroduce.onClick = () => UIManager.Instance.OpenPage(nameof(MunicipalHallDescUI), department);

        item2.Active = department.outItemList.Count > 1;
        Show(expitem1Icon, expItem1Value, department.outItemList[0]);
        if (item2.Active) Show(expitem2Icon, expItem2Value, department.outItemList[1]);

        void Show(Image icon, Label value, ItemInfo item)
        {
            icon.Sprite = SpriteManager.GetItem(item.id);
            value.Text = model.OutputText(department, item.id);
        }
    }
}
