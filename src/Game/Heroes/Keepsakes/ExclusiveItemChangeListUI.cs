namespace Yunfan.Game;

public class ExclusiveItemChangeListUIView : UIViewBase
{
    public ButtonScaler btn_return, bg;
    public ExpandTipsCircularScrollView list;
    public Node Empty;
}

/// <summary>The keepsakes in the bag, the hero's own first. Opened with the hero who is to wear one.</summary>
public class ExclusiveItemChangeListUI : UIPageRelateView<ExclusiveItemChangeListUIView>
{
    PersonVo _personVo;
    List<EquipVo> itemList = [];

    public override bool IsCanOpen(object[] args) => args is [PersonVo, ..];

    public override void OnShow(object[] args)
    {
        _personVo = args.Arg<PersonVo>(0);
        CloseBy(view.btn_return, view.bg);
        Listen(EventName.EVENT_EQUIP_CALLBACK, () => UIManager.Instance.ClosePage(ID));
        itemList =
        [
            .. from keepsake in BagConfig.Instance.GetItemListByDic()
               orderby keepsake.Config.tableData.heroId == _personVo.personId descending, keepsake.rank descending, keepsake.level descending
               select keepsake,
        ];
        view.list.Init((cell, index) => cell.View<ExclusiveItemSelectTip>().SetData(itemList[index - 1], _personVo));
        view.list.ShowList(itemList.Count);
        view.Empty.Active = itemList.Count == 0;
        AddScrollRectPreventSlippery(view.list.ScrollRectView);
    }

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum)
    {
        if (guideEnum != E_GuideEnum.ExclusiveItemChangeListUI_First_Btn) return base.GetGuideTargetByGuideName(guideEnum);
        if (itemList.Count > 0 && view.list.GetCell(0) is { } cell) return new(cell.View<ExclusiveItemSelectTip>().btnEquip.Node);
        GuideManager.Instance.NextGuide();
        return default;
    }
}

public class ExclusiveItemSelectTip : UIViewBase
{
    public PropItem btnItem;
    public Label itemName, power, attack, hp, level;
    public Node recommend;
    public ButtonScaler btnEquip;

    public void SetData(EquipVo keepsake, PersonVo hero)
    {
        btnItem.SetData(keepsake.Config, 1, true);
        btnItem.SetEquipInfoByItemId((int)keepsake.Config.id);
        recommend.Active = BagConfig.Instance.IsRecommendShow(keepsake, hero);
        itemName.Text = keepsake.Config.name;
        level.Text = keepsake.level > 0 ? $"lv.{keepsake.level}" : "";
        hp.Text = NumberUtil.Short(keepsake.hp);
        attack.Text = NumberUtil.Short(keepsake.attack);
        power.Text = NumberUtil.Short(keepsake.combatPower);
        btnEquip.onClick = () => EquipSystem.Instance.SendEquip(hero.id, keepsake.id);
    }
}
