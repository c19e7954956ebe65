namespace Yunfan.Game;

public class LifeTreeMainUIView : UIViewBase
{
    public ButtonScaler BtnReturn;
    public TabSelection Btns;
    public Animator Animator;
    public Node tree, light;
}

/// <summary>The life tree with its slots on one tab, and its halo on the other.</summary>
public class LifeTreeMainUI : UIPageRelateView<LifeTreeMainUIView>
{
    const int TreeTab = 0, HaloTab = 1;

    int curIndex;

    static LifeTreeModel Model => LifeTreeModel.Instance;
    LifeTreePanel Tree => view.tree.View<LifeTreePanel>();
    LifeHaloPanel Halo => view.light.View<LifeHaloPanel>();

    public override void OnShow(object[] args)
    {
        CloseBy(view.BtnReturn);
        view.Btns.clickDelegate = SelectTab;
        view.Btns.SetTabIndex(TreeTab);
        ShowTab(TreeTab, "LifeTreeEnterAnim");
        Tree.Init();
        Halo.Init();
        ShowHalo();
        Listen(EventName.EVENT_LIFETREE_UPDATE_DATA, Tree.Refresh);
        Listen(EventName.EVENT_MINGRENGUANGHUAN_UPDATE_DATA, ShowHalo);
        Listen(EventName.EVENT_GETCHAOGANJIEJING, ShowHalo);
    }

    /// <summary>A player who has the items for another slot is offered it at once.</summary>
    public override void OnShowed(object[] args)
    {
        if (GuideManager.Instance.IsGuiding() || Model.unlockPosNum >= LifeTreeRules.SlotCount) return;
        if (LifeTreeUnLockPos.HasItems) UIManager.Instance.OpenPage(nameof(LifeTreeUnLockPos));
    }

    void SelectTab(int tab)
    {
        if (tab != curIndex) ShowTab(tab, tab == TreeTab ? "LifetreeAnim" : "LifeLightEnterAnim");
    }

    void ShowTab(int tab, string clip)
    {
        curIndex = tab;
        view.tree.Active = tab == TreeTab;
        view.light.Active = tab == HaloTab;
        view.Animator.Play(clip);
    }

    void ShowHalo()
    {
        Halo.Refresh();
        view.Btns.GetTabHelper(HaloTab).pointRed.Active = PersonModel.Instance.isHaveCanGetAtlasItem;
    }

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) => guideEnum switch
    {
        E_GuideEnum.LifeTreeMainUI_FirstGrid => new(Tree.ScrollItemList.GetCell(0)),
        E_GuideEnum.LifeTreeMainUI_BtnReturn => new(view.BtnReturn.Node),
        _ => base.GetGuideTargetByGuideName(guideEnum),
    };
}
