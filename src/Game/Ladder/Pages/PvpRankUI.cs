namespace Yunfan.Game;

public class PvpRankUIView : UIViewBase
{
    public ButtonScaler btn_return, btnFormation, btnRank, btnSeasonAward, btnBattleLog, btn_formationMask;
    public PvpRankPageFlag pageRankFlag;
    public SwipePair pageFriend;
    public PvpRankFormationCtrl pageFormation;
    public TabSelection tab;
    public Image bg_formationMask;
    public Node tsfBottomPageOne, objSeasonAwardRedPoint;
}

/// <summary>The ladder's home: the player's grade and the way into a match. The formation editor slides up over it.</summary>
public class PvpRankUI : UIPageRelateView<PvpRankUIView>
{
    const int FlagTab = 0, FriendTab = 1;
    const float FORMATION_MOVE_TIME = .5f, HiddenMargin = 60, Dimmed = .6f;

    Tween seqFormation;

    public bool bFormationShowing { get; private set; }

    static PvpRankModel Model => PvpRankModel.Instance;
    PvpRankFormationCtrl Editor => view.pageFormation;

    public override void OnShow(object[] args)
    {
        GlobalSystem.Instance.SetStage((int)ESystemStage.CrossRealmPVP);
        PvpRankSystem.Instance.RequestBaseInfo();

        view.btn_return.onClick = OnReturnClick;
        view.btnRank.onClick = static () => UIManager.Instance.OpenPage(nameof(PvpRankRankListUI));
        view.btnBattleLog.onClick = static () => UIManager.Instance.OpenPage(nameof(PvpRankBattleLogUI));
        view.btnSeasonAward.onClick = static () => UIManager.Instance.OpenPage(nameof(PvpRankSeasonAwardUI));
        view.btnFormation.onClick = () => DoFormationChangeImpl(true);
        view.btn_formationMask.onClick = Editor.view.btnClose.onClick = OnFormationBgClick;
        Editor.Init();
        DoFormationChangeImpl(false);
        seqFormation.Complete();

        view.pageRankFlag.Init();
        view.pageFriend.Open();
        view.tab.clickDelegate = OnTabChange;
        view.tab.SetTabIndex(FlagTab);
        view.tab.AddCloseIdString(FriendTab, WordConfig.GetText("10900001"));
        OnTabChange(FlagTab);

        Listen(EventName.EVENT_PVP_RANK_FORMATION_UPDATE, OnFormationUpdate);
        Listen(EventName.EVENT_PVP_RANK_SHOW_FORMATIN_EDITOR, () => DoFormationChangeImpl(true));
        Listen(EventName.EVENT_PVP_RANK_HIDE_FORMATIN_EDITOR, OnFormationBgClick);
        Listen(EventName.EVENT_RED_POINT_UPDATE, _ => ShowRedPoint());
        ShowRedPoint();
    }

    /// <summary>The player may be back from filling his team.</summary>
    public override void OnFocus()
    {
        base.OnFocus();
        OnFormationUpdate();
    }

    void OnReturnClick()
    {
        UIManager.Instance.ClosePage(ID);
        GlobalSystem.Instance.SetStage((int)ESystemStage.Other);
    }

    void OnTabChange(int index)
    {
        view.pageRankFlag.Node.Active = view.tsfBottomPageOne.Active = index == FlagTab;
        view.pageFriend.Node.Active = index == FriendTab;
    }

    void ShowRedPoint() => view.objSeasonAwardRedPoint.Active = Model.IsSuggestSeasonAward();

    // ---- The formation editor ----

    void OnFormationUpdate()
    {
        if (bFormationShowing) Editor.UpdateInfo();
    }

    void OnFormationBgClick()
    {
        if (!bFormationShowing) return;
        if (Editor.IsDirty) Editor.AskToSave(() => DoFormationChangeImpl(false));
        else DoFormationChangeImpl(false);
    }

    void DoFormationChangeImpl(bool isShown)
    {
        if (isShown && !bFormationShowing) Editor.OnShow();
        bFormationShowing = view.bg_formationMask.RaycastTarget = isShown;
        float time = isShown ? FORMATION_MOVE_TIME : FORMATION_MOVE_TIME / 2, y = isShown ? 0 : -Editor.Box.Height - HiddenMargin;
        seqFormation?.Kill();
        seqFormation = Tween.Sequence().Append(Editor.Box.SlideTo(new(0, y), time)).Join(view.bg_formationMask.FadeTo(isShown ? Dimmed : 0, time))
            .SetUnscaled().SetOwner(Editor);
    }

    protected override Func<bool>[] GuideQuestions => [() => bFormationShowing];
}

public class PvpRankNoticeView : UIViewBase
{
    public ButtonScaler bg_return, btn_return;
}

/// <summary>The ladder's rules.</summary>
public class PvpRankIntroduceUI : UIPageRelateView<PvpRankNoticeView>
{
    public override void OnShow(object[] args) => CloseBy(view.bg_return, view.btn_return);
}

/// <summary>Says that a season is being settled. Only testers open it.</summary>
public class PvpSettleUI : PvpRankIntroduceUI;
