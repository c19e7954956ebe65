using static Yunfan.Game.EventName;

namespace Yunfan.Game;

public class PersonRecyclingUINewView : UIViewBase
{
    public ButtonScaler BtnClose, btnOneChange, btnOK, btn_ProfitAddDetail, TipBg;
    public ExpandTipsCircularScrollView PersonList, returnList;
    public Label OneChangeText;
    public Node UI_Effict, GetTip, noPersonInfo;
    /// <summary>Takes all touches while the effect plays.</summary>
    public Node blocker;
}

/// <summary>Lets heroes of few stars go, for what their levels cost and a farewell gift.</summary>
public class PersonRecyclingUINew : UIPageRelateView<PersonRecyclingUINewView>
{
    const int HelpText = 11, HeroShop = 6;      // the shop tab where souls are spent
    const float EffectTime = 1;

    readonly HashSet<PersonVo> selectList = [];
    List<PersonVo> canRecyList = [];
    List<(int Item, long Count)> returns = [];
    bool isSelectAll;
    Tween effect;

    static PersonModel Model => PersonModel.Instance;

    public override void OnShow(object[] args)
    {
        CloseBy(view.BtnClose);
        view.btnOneChange.onClick = ToggleAll;
        view.btnOK.onClick = Confirm;
        view.btn_ProfitAddDetail.onClick = static () => GrowthPages.OpenHelp(HelpText);
        view.TipBg.onClick = static () => JumpManager.Instance.Jump(JumpManager.LowestOf(BuildingID_203), HeroShop);
        Listen(EVENT_PERSON_RESOLVE_CALLBACK, Rebuild);
        Listen(EVENT_PERSON_SET_LOCKSTATE, (_, _) => Rebuild());
        Listen(EVENT_PERSON_FIGHT_CALLBACK_TYPE, _ => Rebuild());
        Listen(EVENT_LIFETREE_UPDATE_DATA, Rebuild);
        view.PersonList.Init(Fill, (_, index) => Toggle(canRecyList[index - 1]));
        view.returnList.Init((cell, index) => cell.Get<PropItem>().SetData(returns[index - 1].Item, returns[index - 1].Count));
        Rebuild();
    }

    public override void OnClose() => effect?.Kill();

    // ---- The choice ----

    void Rebuild()
    {
        canRecyList =
        [
            .. Model.personInfoDic.Values.Where(static h => h.star <= HeroCosts.MostStarsToDismiss)
                .OrderBy(static h => h.star).ThenBy(static h => h.personId).ThenBy(static h => h.level),
        ];
        // A new connection brings the life tree anew, while the player is still choosing.
        selectList.IntersectWith(canRecyList.Where(Model.IsFree));
        isSelectAll &= selectList.Count > 0;
        view.noPersonInfo.Active = canRecyList.Count == 0;
        view.PersonList.ShowList(canRecyList.Count);
        ShowChoice();
    }

    void Toggle(PersonVo hero)
    {
        if (!selectList.Remove(hero) && Model.IsFree(hero)) selectList.Add(hero);
        ShowChoice();
    }

    void ToggleAll()
    {
        isSelectAll = !isSelectAll || selectList.Count == 0;
        if (isSelectAll) selectList.UnionWith(canRecyList.Where(Model.IsFree));
        else selectList.Clear();
        ShowChoice();
    }

    void Fill(Node cell, int index)
    {
        var card = cell.Get<PersonStarUpItemNew>();
        card.SetDataRecy(canRecyList[index - 1]);
        card.SetSelect(selectList.Contains(canRecyList[index - 1]));
    }

    void ShowChoice()
    {
        view.PersonList.UpdateList();
        view.OneChangeText.Text = isSelectAll && selectList.Count > 0 ? "全部取消" : "全部选中";
        view.btnOK.Available = selectList.Count > 0;
        returns = Rules.ItemList.Sum(selectList.SelectMany(static hero => hero.GetResolveConsumeItemLis()));
        view.returnList.ShowList(returns.Count);
        view.GetTip.Active = returns.Count == 0;
    }

    // ---- Letting them go ----

    void Confirm()
    {
        if (canRecyList.Count == 0) TipsUIManager.Instance.Show("没有可分解的勇士卡");
        else if (canRecyList.Exists(static hero => hero.equip.pValid || hero.ride != null))
            UIManager.Instance.OpenPage(nameof(PersonRecyclingTipsUI), (Action)Recycle);
        else Recycle();
    }

    void Recycle()
    {
        if (selectList.Count == 0) TipsUIManager.Instance.Show("请选择要分解的勇士卡");
        if (selectList.Count == 0 || effect is { Running: true }) return;
        view.UI_Effict.Active = view.blocker.Active = true;
        int[] chosen = [.. selectList.Select(static hero => hero.id)];
        effect = Tween.Call(EffectTime, () =>
        {
            view.UI_Effict.Active = view.blocker.Active = false;
            PersonSystem.Instance.SendResolve(chosen);
            // Before a slow server's answer another tap would ask for the same heroes again.
            selectList.Clear();
            ShowChoice();
        });
    }

    protected override Func<bool>[] GuideQuestions => [() => selectList.Count > 0];

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) => guideEnum switch
    {
        E_GuideEnum.PersonRecyclingUI_btnOneChange => new(view.btnOneChange.Node),
        E_GuideEnum.PersonRecyclingUI_btnOK => new(view.btnOK.Node),
        E_GuideEnum.PersonRecyclingUI_btnClose => new(view.BtnClose.Node),
        _ => base.GetGuideTargetByGuideName(guideEnum),
    };
}

/// <summary>Warns that heroes who wear something may be among those who go. Its argument is what a yes does: nothing outlives the question.</summary>
public class PersonRecyclingTipsUI : UIPageRelateView<HeroQuestionView>
{
    public override void OnShow(object[] args)
    {
        CloseBy(view.BtnClose, view.bg_return, view.btnCancel);
        view.btnOk.onClick = () =>
        {
            UIManager.Instance.ClosePage(ID);
            args.Arg<Action>(0)?.Invoke();
        };
    }
}
