namespace Yunfan.Game;

public class ExclusiveItemUIView : UIViewBase
{
    public TabSelection TabSelection;
    public ButtonScaler BtnClose;
    public Node ExclusiveAttributePanel, ExclusiveAdvancedPanel;
}

/// <summary>One keepsake on two tabs: what it gives, and its advancement. Opened with the keepsake, the panel type and, if worn, the hero.</summary>
public class ExclusiveItemUI : UIPageRelateView<ExclusiveItemUIView>
{
    const int AttributeTab = 0;

    EquipVo _equipVo;

    /// <summary>Null for a keepsake in the bag.</summary>
    PersonVo _personVo;

    ExclusiveAttributePanel Attributes => view.ExclusiveAttributePanel.View<ExclusiveAttributePanel>();
    ExclusiveAdvancedPanel Advance => view.ExclusiveAdvancedPanel.View<ExclusiveAdvancedPanel>();

    public override bool IsCanOpen(object[] args) => args is [EquipVo, E_EquipPanelType.Bag, ..] or [EquipVo, E_EquipPanelType.Person, PersonVo];

    public override void OnShow(object[] args)
    {
        if (args is [EquipVo keepsake, E_EquipPanelType type, ..])
            (_equipVo, _personVo) = (keepsake, type == E_EquipPanelType.Person ? args.Arg<PersonVo>(2) : null);
        CloseBy(view.BtnClose);
        Listen(EventName.EVENT_EQUIP_CALLBACK, () => UIManager.Instance.ClosePage(ID));
        Listen(EventName.EVENT_UNEQUIP_CALLBACK, () => UIManager.Instance.ClosePage(ID));
        Listen(EventName.EVENT_BAGEQUIP_LEVELUP, OnAdvanced);
        Listen(EventName.EVENT_PERSONEQUIP_LEVELUP, OnAdvanced);
        view.TabSelection.clickDelegate = ShowTab;
        view.TabSelection.SetTabIndex(AttributeTab);
        ShowTab(AttributeTab);
        Attributes.SetData(_equipVo, _personVo);
        Advance.Init(_equipVo, _personVo);
    }

    void ShowTab(int tab)
    {
        view.ExclusiveAttributePanel.Active = tab == AttributeTab;
        view.ExclusiveAdvancedPanel.Active = tab != AttributeTab;
    }

    /// <summary>The keepsake has been refilled in place, on the hero as in the bag.</summary>
    void OnAdvanced(long id, bool levelRose)
    {
        Attributes.SetData(_equipVo, _personVo);
        Advance.OnAdvanced(levelRose);
    }
}

public class ExclusiveAttributePanel : UIViewBase
{
    public PropItem curItem;
    public Label itemStar, itemName, itemPower, descName, descText, hp, attack;
    public ButtonScaler btnUnLoad, btnReRlace;

    public void SetData(EquipVo keepsake, PersonVo wearer)
    {
        curItem.SetData(keepsake.Config, 1, true);
        curItem.SetEquipInfoByItemId((int)keepsake.Config.id);
        itemName.Text = keepsake.Config.name;
        itemStar.Text = $"lv.{keepsake.level}";
        itemPower.Text = keepsake.combatPower.ToString();
        hp.Text = keepsake.hp.ToString();
        attack.Text = keepsake.attack.ToString();
        descName.Text = keepsake.equipDescVo?.tabledata.name ?? "";
        descText.Text = keepsake.equipDescVo?.Text(keepsake.pExclusive) ?? "";
        btnUnLoad.Node.Active = btnReRlace.Node.Active = wearer != null;
        btnUnLoad.onClick = () => EquipSystem.Instance.SendUnEquip(wearer.id);
        btnReRlace.onClick = () => UIManager.Instance.OpenPage(nameof(ExclusiveItemChangeListUI), wearer);
    }
}
