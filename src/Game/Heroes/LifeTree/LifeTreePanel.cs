namespace Yunfan.Game;

/// <summary>The tab of the tree: its level, what raises it in its present phase, and its slots.</summary>
public class LifeTreePanel : UIViewBase
{
    const int Help = 7, LevelOfBlossom = 30;

    public ButtonScaler btn_ProfitAddDetail, btn_UpLevel, BtnPersonNum, btn_TuPo, TwoUpLevelBtn;
    public ExpandTipsCircularScrollView ScrollItemList;
    public Label Level, PersonNumTip;
    public Image TreePicture;
    public PersonSimpleInfo PersonItem1, PersonItem2, PersonItem3, PersonItem4, PersonItem5;
    public OwnedPrice cost1, cost2, cost3;
    public Node PersonItems, TwoUpLevel, LifeTreeMaxLevel, Effect1;

    int shownLevel;

    static LifeTreeModel Model => LifeTreeModel.Instance;
    static bool IsSecondStage => Model.status is not (LifeTreeRules.Growing or LifeTreeRules.BreakThroughDue);

    /// <summary>Green, in blossom, or heavy with golden fruit.</summary>
    static int Age => IsSecondStage ? 3 : Model.level >= LevelOfBlossom ? 2 : 1;

    public void Init()
    {
        btn_ProfitAddDetail.onClick = static () => GrowthPages.OpenHelp(Help);
        btn_UpLevel.onClick = static () => JumpManager.Instance.Jump((int)JumpManager.E_JumpType.PersonUI);
        btn_TuPo.onClick = static () => LifeTreeSystem.Instance.SendLifeTreeUpLevel(LifeTreeRules.BreakThrough);
        TwoUpLevelBtn.onClick = BuyLevel;
        BtnPersonNum.onClick = UnlockSlot;
        ScrollItemList.Init(static (cell, index) => cell.Get<LifeTreeMainItem>().SetData(Model.posInfoLis.ElementAtOrDefault(index - 1)));
        shownLevel = Model.level;
        Refresh();
    }

    public void Refresh()
    {
        bool isAtTop = Model.level >= LifeTreeRules.TopLevel;
        Level.Text = IsSecondStage ? $"Lv.{Model.level}/{Math.Min(Model.levelLimit, LifeTreeRules.TopLevel)}" : $"Lv.{Model.level}";
        TreePicture.Sprite = SpriteManager.GetSpriteByAtlasAndSpriteName("LifeTree", $"tree_{Age}");
        PersonNumTip.Text = $"{Model.slotPersonInfo.Count}/{Model.unlockPosNum}";
        ScrollItemList.ShowList(LifeTreeRules.SlotCount, scrollRectUpdate: false);

        btn_UpLevel.Node.Active = Model.status == LifeTreeRules.Growing;
        btn_TuPo.Node.Active = Model.status == LifeTreeRules.BreakThroughDue;
        PersonItems.Active = !IsSecondStage;
        TwoUpLevel.Active = IsSecondStage && !isAtTop;
        LifeTreeMaxLevel.Active = IsSecondStage && isAtTop;
        PersonSimpleInfo[] lines = [PersonItem1, PersonItem2, PersonItem3, PersonItem4, PersonItem5];
        foreach (var (index, line) in lines.Index()) line.SetData(Model.GetLifeTreePersonVo(index + 1));
        if (TwoUpLevel.Active) OwnedPrice.ShowAll(LifeTreeRules.LevelCost(Model.level), cost1, cost2, cost3);
        if (TwoUpLevel.Active) TwoUpLevelBtn.AvailableAtPrice(Model.level < Model.levelLimit, LifeTreeRules.LevelCost(Model.level));
        if (Model.level > shownLevel) Effect1.PlayAgain();
        shownLevel = Model.level;
    }

    static void BuyLevel()
    {
        if (Model.level >= Model.levelLimit) TipsUIManager.Instance.Show("已达上限，培养更多类型的12星勇士可以提升等级上限");
        else if (OwnedPrice.CanPayOrShowSource(LifeTreeRules.LevelCost(Model.level)))
            LifeTreeSystem.Instance.SendLifeTreeUpLevel(LifeTreeRules.BuyLevel);
    }

    static void UnlockSlot()
    {
        if (Model.unlockPosNum >= LifeTreeRules.SlotCount) TipsUIManager.Instance.Show("已解锁全部槽位");
        else UIManager.Instance.OpenPage(nameof(LifeTreeUnLockPos));
    }
}

/// <summary>A slot of the tree. One that cools down counts the time, and opens by itself.</summary>
public sealed class LifeTreeMainItem : Component
{
    public enum ItemState { Lock = 0, HavePerson = 1, CanAddPerson = 2, CD = 3 }

    public Node _NotPerson, _lock, _add, _cd;
    public Label _timeShow;
    public BasePersonItem _Person;
    public ButtonScaler _btnItem;

    /// <summary>Null for a locked slot.</summary>
    TreeLifePosInfoVo _vo;

    ItemState State => _vo switch
    {
        null => ItemState.Lock,
        { waiterObjid: > 0 } => ItemState.HavePerson,
        { SecondsToWait: > 0 } => ItemState.CD,
        _ => ItemState.CanAddPerson,
    };

    PersonVo Hero => PersonModel.Instance.GetPerson(_vo.waiterObjid);

    public void SetData(TreeLifePosInfoVo slot)
    {
        _vo = slot;
        _btnItem.onClick = Open;
        _Person.Node.Active = State == ItemState.HavePerson && Hero != null;
        _NotPerson.Active = !_Person.Node.Active;
        if (_Person.Node.Active) _Person.SetData(Hero);
        OnFrame();
    }

    protected override void OnFrame()
    {
        var state = State;
        (_lock.Active, _add.Active, _cd.Active) = (state == ItemState.Lock, state == ItemState.CanAddPerson, state == ItemState.CD);
        if (state == ItemState.CD) _timeShow.Text = TextUtil.timerFormatEn((int)_vo.SecondsToWait);
    }

    void Open()
    {
        switch (State)
        {
            case ItemState.Lock: UIManager.Instance.OpenPage(nameof(LifeTreeUnLockPos)); break;
            case ItemState.HavePerson: UIManager.Instance.OpenPage(nameof(LifeTreeRemovePerson), Hero, _vo.index); break;
            case ItemState.CD: UIManager.Instance.OpenPage(nameof(LifeTreeRemovePosCD), _vo.index); break;
            default: UIManager.Instance.OpenPage(nameof(LifeTreeSelectPerson), _vo.index); break;
        }
    }
}
