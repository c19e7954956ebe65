namespace Yunfan.Game;

/// <summary>A piece of gear as an icon, with its level, stars, slot and lock.</summary>
public sealed class PersonEquipInfo : Component
{
    public Image _Bg, _Icon;
    public Label _level, _TypeName;
    public MiscStars _starCtrl;
    public Node _lock;

    public void SetData(ItemVo vo)
    {
        _Bg.Sprite = SpriteManager.GetItemRank_N(vo.rank);
        _Icon.Sprite = vo.Config.GetSprite();
        _level.Text = vo.LevelText;
        _starCtrl.SetPersonStar(vo.Config.pConfigStarNum);
        _TypeName.Text = BagConfig.Instance.GetPersonEquipNameByType((int)vo.personEquipVo2022.objectPos);
        _lock.Active = vo.personEquipVo2022.isLock;
    }
}

/// <summary>One of a hero's six slots: what he wears there, an open place, or the level that opens it.</summary>
public sealed class PersonEquipItem : Component
{
    public EquipItemType _curType;
    public Node _Lock, _Equip, _NotEquip;
    public ButtonScaler _btnClick;
    public Label _UnLockTip, _TypeName1;
    public Image _Shape;
    public PersonEquipInfo _EquipInfo;

    ItemVo _vo;
    PersonVo _personVo;
    bool isUnLock;

    /// <summary>The hero level from which gear can be worn.</summary>
    public static int OpenLevel => TableConfig.PersonEquip2022UnLockLevel;

    /// <summary>Lets a tap open the slot.</summary>
    public void Init() => _btnClick.onClick = OnClickItem;

    /// <summary>For a slot that only shows.</summary>
    public void Init2() => _btnClick.onClick = null;

    /// <summary>Shows what a hero has in this slot.</summary>
    public void Show(PersonVo hero) => SetData(hero.GetEquip2022ByEquipItemType(_curType), PersonModel.MayWearGear(hero), hero);

    public void SetData(ItemVo vo, bool isUnLock, PersonVo personVo)
    {
        (_vo, this.isUnLock, _personVo) = (vo, isUnLock, personVo);
        _Equip.Active = vo != null;
        _NotEquip.Active = vo == null && isUnLock;
        _Lock.Active = vo == null && !isUnLock;
        _Shape.Node.Active = vo == null;
        _Shape.Sprite = SpriteManager.GetPersonEquip2022Icon($"slot_{(int)_curType + 1}");
        _TypeName1.Text = BagConfig.Instance.GetPersonEquipNameByType((int)_curType);
        _UnLockTip.Text = personVo?.GetCurLevel() >= OpenLevel ? "未解锁" : $"Lv.{OpenLevel}";
        if (vo != null) _EquipInfo.SetData(vo);
    }

    void OnClickItem()
    {
        if (_vo != null) UIManager.Instance.OpenPage(nameof(PersonEquipDetailUI2022), _vo, _personVo, _curType);
        else if (isUnLock) UIManager.Instance.OpenPage(nameof(PersonChangeEquip2022), _personVo, _curType);
        else if (_personVo.GetCurLevel() < OpenLevel) TipsUIManager.Instance.Show($"勇士达到{OpenLevel}级解锁{_TypeName1.Text}");
        else OpenFuncSystem.Instance.ShowOpenFunTips((int)TableOpenFuncEnum.zhuangbeicao);
    }
}
