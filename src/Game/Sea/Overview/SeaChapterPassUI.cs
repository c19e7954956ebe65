namespace Yunfan.Game;

public class SeaChapterPassUIView : UIViewBase
{
    public ButtonScaler bg_return, btnGetAllReward, btnUnFinish, btnAwardIcon;
    public Label textTitle, chapterName;
    public Image imgAwardIcon, imgIsland;
    public Node objEffect, tapHint;
    public ExpandTipsCircularScrollView fixAwardList;
}

/// <summary>What a chapter gives at its end. While that can be taken, the page stays until the player has asked for it.</summary>
public class SeaChapterPassUI : UIPageRelateView<SeaChapterPassUIView>
{
    public readonly record struct SeaChapterPassUIParam(int pChapter, bool pJumpToCurrentChapterWhenExit = false, string pSpecificTitle = null);

    const float FlagTime = 1.5f;

    SeaChapterPassUIParam param;
    SeaIslandChapterVo curChapterVo;
    bool bCheckFocus, bVirgin, hasAsked;

    bool IsCleared => curChapterVo.GetRemainCountByEventType(IslandEventType.IslandMainOrder) < 1;
    bool IsAwardWaiting => IsCleared && curChapterVo.pConfig.GetChestLastAward() != null && !curChapterVo.GetChapterLastRewardIsGetted();

    public override bool IsCanOpen(object[] args) =>
        SeaModel.Instance.GetSeaChapterVo(args.Arg<SeaChapterPassUIParam>(0).pChapter)?.pConfig?.GetChestAwardCount() > 0;

    public override void OnShow(object[] args)
    {
        param = args.Arg<SeaChapterPassUIParam>(0);
        (curChapterVo, bCheckFocus, bVirgin, hasAsked) = (SeaModel.Instance.GetSeaChapterVo(param.pChapter), false, true, false);
        var config = curChapterVo.pConfig;
        int award = config.GetChestLastAwardItemID();
        (view.bg_return.onClick, view.btnGetAllReward.onClick, view.btnUnFinish.onClick) = (CheckReturn, OnQuickGetReward, OnUnFinishClick);
        view.btnAwardIcon.onClick = () => ItemTipsUIManager.Instance.Show(award);
        Listen(EventName.EVENT_SEA_ISLAND_GET_REWARD, (_, _) => bCheckFocus = true);

        if (!string.IsNullOrEmpty(param.pSpecificTitle)) view.textTitle.Text = param.pSpecificTitle;
        view.chapterName.Text = config.pTitle2;
        (view.imgAwardIcon.Node.Active, view.imgIsland.Node.Active) = (award > 0, award < 1);
        if (award > 0) view.imgAwardIcon.Sprite = SpriteManager.GetItem(award);
        else view.imgIsland.Sprite = SpriteManager.GetSeaChapterItemSprite(config.pListItemPicID);
        MunicipaHallHangUpItem.ShowAll(view.fixAwardList, config.pRevenueAwardList);
        (view.btnGetAllReward.Node.Active, view.objEffect.Active, view.btnUnFinish.Node.Active) = (IsCleared, IsCleared, !IsCleared);
        view.tapHint.Active = !IsAwardWaiting;
    }

    public override void OnFocus()
    {
        base.OnFocus();
        if (bCheckFocus) CheckReturn();
    }

    /// <summary>A request that the server refuses must not lock the player in.</summary>
    void CheckReturn()
    {
        if (!IsAwardWaiting || hasAsked) OnReturnClick();
    }

    void OnQuickGetReward()
    {
        if (!IsAwardWaiting) OnReturnClick();
        view.tapHint.Active = hasAsked = true;
        if (SeaModel.Instance.ChestsLeftIn(param.pChapter) is { Count: > 0 } chests)
            SeaSystem.Instance.SendIslandGetChapterReward(param.pChapter, chests);
    }

    void OnUnFinishClick()
    {
        if (bVirgin) TipsUIManager.Instance.ShowWordsById("SeaChapterPassUIUnFinish");
        else SeaChapterMainUI.LeaveForTheSea(this);
        bVirgin = false;
    }

    void OnReturnClick()
    {
        UIManager.Instance.ClosePage(ID);
        if (!param.pJumpToCurrentChapterWhenExit || SCMgr.Instance is not { } map) return;
        var item = map.ChapterItem(param.pChapter);
        item?.SetClearedAniEnable();
        Tween.Call(item ? FlagTime : 0, map.JumpToCurrentChapter).SetOwner(map);
    }
}
