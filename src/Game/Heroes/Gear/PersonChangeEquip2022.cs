namespace Yunfan.Game;

public class PersonChangeEquip2022View : UIViewBase
{
    public ButtonScaler btn_Close, bg_return, btn_Get;
    public Label PersonName;
    public Node Slots, chooseCircle, NotHaveEquip;
    public ExpandTipsCircularScrollView ScrollRectList;
}

/// <summary>What a hero wears in one slot and what the bag offers for it. Opened with the hero and the slot.</summary>
public class PersonChangeEquip2022 : UIPageRelateView<PersonChangeEquip2022View>
{
    PersonVo _personVo;
    EquipItemType _curType;
    List<ItemVo> _itemVoLis = [];

    ItemVo Worn => _personVo.GetEquip2022ByEquipItemType(_curType);

    public override bool IsCanOpen(object[] args) => args is [PersonVo, ..];

    public override void OnShow(object[] args)
    {
        (_personVo, _curType) = (args.Arg<PersonVo>(0), args.Arg(1, EquipItemType.Equip_Hat));
        CloseBy(view.btn_Close, view.bg_return);
        view.btn_Get.onClick = GoForGear;
        view.PersonName.Text = $"{_personVo.tabPerson.personName}的装备";
        view.ScrollRectList.Init(Fill);
        Listen(EventName.EVENT_PERSON_ADDEQUIP2022, OnGearChanged);
        Listen(EventName.EVENT_PERSON_REMOVEEQUIP2022, OnGearChanged);
        SetSelectEquipItemType(_curType);
    }

    protected override Func<bool>[] GuideQuestions => [() => _itemVoLis.Count > 0, () => Worn != null];

    void OnGearChanged(int heroId)
    {
        if (heroId == _personVo.id) SetSelectEquipItemType(_curType);
    }

    void SetSelectEquipItemType(EquipItemType slot)
    {
        _curType = slot;
        foreach (var cell in view.Slots.GetAllInChildren<PersonEquipItem>()) SetTopEquipData(cell);
        var inBag = BagConfig.Instance.GetItemList(
            (int)TableItemTypeEnum.PersonNewEquip, GearRules.FirstSlotSubType + (int)slot, BagConfig.LockState.DontCare);
        _itemVoLis = [.. inBag.OrderByDescending(static vo => vo.Config.pConfigStarNum).ThenByDescending(static vo => vo.personEquipVo2022.level)];
        if (Worn != null) _itemVoLis.Insert(0, Worn);
        view.ScrollRectList.ShowList(_itemVoLis.Count);
        view.NotHaveEquip.Active = _itemVoLis.Count == 0;
    }

    void SetTopEquipData(PersonEquipItem cell)
    {
        var slot = cell._curType;
        cell.Show(_personVo);
        cell._btnClick.onClick = () => SetSelectEquipItemType(slot);
        cell.Node.Find("RedPoint").Active = slot != _curType && PersonModel.Instance.GetIsHaveEquip2022RedPoint(_personVo, slot);
        if (slot != _curType) return;
        view.chooseCircle.SetParent(cell.Node);
        view.chooseCircle.Box.AnchoredPosition = default;
    }

    void Fill(Node cell, int index)
    {
        var vo = _itemVoLis[index - 1];
        bool isBetter = vo.personEquipVo2022.score > (Worn?.personEquipVo2022.score ?? 0);
        cell.View<PersonChangeEquipItem>().SetData(vo, vo == Worn, _personVo, _curType, isBetter);
    }

    /// <summary>The bosses drop the best. Until they come, the shop has plain pieces.</summary>
    static void GoForGear()
    {
        if (!OpenFuncSystem.Instance.GetFuncOpen(TableOpenFuncEnum.SoloBoss))
        {
            JumpManager.Instance.Jump((int)JumpManager.E_JumpType.MarketUI_Equip);
            TipsUIManager.Instance.Show("个人Boss未开启");
            return;
        }
        GameStageManager.ChangeStage(EGameState.FuBen);
        UIManager.Instance.OpenPage(nameof(PersonalBossUI));
    }
}

/// <summary>A piece that is worn, or could be.</summary>
public class PersonChangeEquipItem : UIViewBase
{
    public PersonEquipInfo _Info;
    public Label _Name, _Score;
    public EquipAttributeItem _MainAttribute1, _MainAttribute2;
    public EquipSkillItem _EquipSkillItem;
    public ButtonScaler _btnRemove, _btnEquip;
    public Node _RedPoint;

    public void SetData(ItemVo vo, bool isEquip, PersonVo personVo, EquipItemType curType, bool isRedPoint)
    {
        var gear = vo.personEquipVo2022;
        _Info.SetData(vo);
        _Name.Text = vo.Config.name;
        _Score.Text = gear.score.ToString();
        EquipAttributeItem.ShowAll(GearRules.MainAttributes((int)vo.Config.id, gear.level), _MainAttribute1, _MainAttribute2);
        _EquipSkillItem.Node.Active = gear._EffectSkillVo.Count > 0;
        if (gear._EffectSkillVo is [var skill, ..]) _EquipSkillItem.SetData(skill.skill_id);
        _RedPoint.Active = isRedPoint;
        _btnRemove.Node.Active = isEquip;
        _btnEquip.Node.Active = !isEquip;
        _btnRemove.onClick = () => PersonSystem.Instance.SendRemoveEquip2022(personVo.id, (int)curType);
        _btnEquip.onClick = () => PersonSystem.Instance.SendAddEquip2022(personVo.id, vo.id);
    }
}
