namespace Yunfan.Game;

public class LifeTreeSelectPersonView : UIViewBase
{
    public ButtonScaler BtnClose, bg_return, btnOneChange, btnOK;
    public ExpandTipsCircularScrollView PersonList;
    public TabSelection TabSelection;
    public Node Empty;
}

/// <summary>Picks the hero for an empty slot. Opened with the slot's index.</summary>
public class LifeTreeSelectPerson : UIPageRelateView<LifeTreeSelectPersonView>
{
    const int AllColours = 0;

    int _index, curTabIndex;
    List<PersonVo> _curPersonLis = [];
    PersonVo chosen;

    public override void OnShow(object[] args)
    {
        (_index, curTabIndex) = (args.Arg(0, 0), -1);
        CloseBy(view.BtnClose, view.bg_return, view.btnOneChange);
        view.btnOK.onClick = Bind;
        view.PersonList.Init(Fill, Choose);
        view.TabSelection.clickDelegate = SelectTab;
        view.TabSelection.SetTabIndex(AllColours);
        SelectTab(AllColours);
        AddScrollRectPreventSlippery(view.PersonList.ScrollRectView);
    }

    void SelectTab(int tab)
    {
        if (tab == curTabIndex) return;
        (curTabIndex, chosen) = (tab, null);
        _curPersonLis =
        [
            .. from hero in PersonModel.Instance.GetCanAddLifeTreePersonList()
               where tab == AllColours || hero.tabPerson.personRank == tab
               orderby hero.star descending, hero.tabPerson.personRank, hero.personId descending
               select hero,
        ];
        view.PersonList.ShowTab(_curPersonLis.Count);
        view.Empty.Active = _curPersonLis.Count == 0;
        view.btnOK.Available = false;
    }

    void Fill(Node cell, int index)
    {
        var card = cell.GetInChildren<PersonStarUpItemNew>();
        card.SetData(_curPersonLis[index - 1]);
        card.SetSelect(_curPersonLis[index - 1] == chosen);
    }

    void Choose(Node cell, int index)
    {
        chosen = _curPersonLis[index - 1];
        view.btnOK.Available = true;
        view.PersonList.UpdateList();
    }

    void Bind()
    {
        if (chosen == null)
        {
            TipsUIManager.Instance.Show("请选择勇士");
            return;
        }
        LifeTreeSystem.Instance.SendPosLing(LifeTreeRules.Bind, _index, chosen.id);
        GuideManager.Instance.SaveEventTriggerGuide((int)GuideDefines.E_EventTriggerGuideId.LifeTree_PosUp);
        UIManager.Instance.ClosePage(ID);
    }

    protected override Func<bool>[] GuideQuestions => [() => chosen != null];

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) => guideEnum switch
    {
        E_GuideEnum.LifeTreeSelectPerson_FirstPerson => new(view.PersonList.GetCell(0)),
        E_GuideEnum.LifeTreeSelectPerson_BtnOK => new(view.btnOK.Node),
        _ => base.GetGuideTargetByGuideName(guideEnum),
    };
}

/// <summary>A hero twice, side by side: with the level that he had, and the one that he gets.</summary>
public class LevelChangeView : UIViewBase
{
    public ButtonScaler bg_return;
    public BasePersonItem CurPersonItem, NextPersonItem;
    public Label Lv1, Lv2;

    public void Show(PersonVo hero, int before, int after)
    {
        CurPersonItem.SetData(hero.tabPerson, hero.star, before);
        NextPersonItem.SetData(hero.tabPerson, hero.star, after);
        (Lv1.Text, Lv2.Text) = (before.ToString(), after.ToString());
    }
}

/// <summary>Celebrates that a hero has moved into the tree. Opened with the hero.</summary>
public class LifeTreeAddPerson : UIPageRelateView<LevelChangeView>
{
    public override bool IsCanOpen(object[] args) => args is [PersonVo, ..];

    public override void OnShow(object[] args)
    {
        var hero = args.Arg<PersonVo>(0);
        CloseBy(view.bg_return);
        view.Show(hero, hero.level, hero.GetCurLevel());
    }
}

public class LifeTreeRemovePersonView : LevelChangeView
{
    public ButtonScaler btn_Close, btnCancel, btnConfirm;
}

/// <summary>Asks before a hero leaves the tree. Opened with the hero and his slot's index.</summary>
public class LifeTreeRemovePerson : UIPageRelateView<LifeTreeRemovePersonView>
{
    public override bool IsCanOpen(object[] args) => args is [PersonVo, ..];

    public override void OnShow(object[] args)
    {
        var hero = args.Arg<PersonVo>(0);
        CloseBy(view.btn_Close, view.bg_return, view.btnCancel);
        view.Show(hero, hero.GetCurLevel(), hero.level);
        view.btnConfirm.onClick = () =>
        {
            LifeTreeSystem.Instance.SendPosLing(LifeTreeRules.Unbind, args.Arg(1, 0), hero.id);
            UIManager.Instance.ClosePage(ID);
        };
    }
}

public class LifeTreeQuestionView : UIViewBase
{
    public ButtonScaler btn_close, btn_Sure, btn_Cancle, bg_return;

    /// <summary>Whether the player has so many diamonds. If not, he is led to where they are sold.</summary>
    public static bool HasDiamondsOrOffer(long count)
    {
        if (BagConfig.Instance.GetItemNum(MoneyItems.Diamonds) >= count) return true;
        JumpManager.Instance.Jump((int)JumpManager.E_JumpType.ActivityVIP);
        return false;
    }
}

/// <summary>Ends a slot's cooldown for diamonds. Opened with the slot's index.</summary>
public class LifeTreeRemovePosCD : UIPageRelateView<LifeTreeQuestionView>
{
    public override void OnShow(object[] args)
    {
        CloseBy(view.btn_close, view.btn_Cancle, view.bg_return);
        view.btn_Sure.onClick = () =>
        {
            if (!LifeTreeQuestionView.HasDiamondsOrOffer(LifeTreeRules.CooldownDiamonds)) return;
            LifeTreeSystem.Instance.SendPosLing(LifeTreeRules.EndCooldown, args.Arg(0, 0), 0);
            UIManager.Instance.ClosePage(ID);
        };
    }
}

public class LifeTreeUnLockPosView : LifeTreeQuestionView
{
    public Node CostSpecialItem, CostDiamond;
    public PropItem Icon, Icon2;
    public Label CostItemNum, CostItemNum1, Tip;
}

/// <summary>Unlocks the next slot: for its item when the player has enough, else for diamonds.</summary>
public class LifeTreeUnLockPos : UIPageRelateView<LifeTreeUnLockPosView>
{
    static (int Item, long Count) ItemCost => LifeTreeRules.SlotCostInItems(LifeTreeModel.Instance.itemUnLockNum);
    static long Diamonds => LifeTreeRules.SlotCostInDiamonds(LifeTreeModel.Instance.diamondUnLockNum).Count;

    public static bool HasItems => BagConfig.Instance.GetItemNum(ItemCost.Item) >= ItemCost.Count;

    public override void OnShow(object[] args)
    {
        CloseBy(view.btn_close, view.btn_Cancle, view.bg_return);
        view.btn_Sure.onClick = Unlock;
        // A slow server may only now have unlocked the slot before, which makes this one dearer.
        Listen(EventName.EVENT_LIFETREE_UPDATE_DATA, ShowPrice);
        ShowPrice();
    }

    void ShowPrice()
    {
        view.CostSpecialItem.Active = HasItems;
        view.CostDiamond.Active = !HasItems;
        view.Icon.SetData(ItemCost.Item, 1);
        view.Icon2.SetData(ItemCost.Item, 1);
        view.CostItemNum.Text = $"x{ItemCost.Count}解锁一个槽位吗？";
        view.CostItemNum1.Text = $"不足{ItemCost.Count}，确认消耗";
        view.Tip.Text = $"x{Diamonds}解锁一个槽位吗？";
    }

    void Unlock()
    {
        if (!HasItems && !LifeTreeQuestionView.HasDiamondsOrOffer(Diamonds)) return;
        LifeTreeSystem.Instance.SetUnLockPos(HasItems ? LifeTreeRules.ForItems : LifeTreeRules.ForDiamonds);
        UIManager.Instance.ClosePage(ID);
    }
}
