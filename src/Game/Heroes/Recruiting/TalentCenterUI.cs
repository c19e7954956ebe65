namespace Yunfan.Game;

public class TalentCenterUIView : UIViewBase
{
    public ButtonScaler BtnClose;
    public ExpandTipsCircularScrollView scrollList;
    public Label level;
}

/// <summary>The recruiting centre: a row for each place. The city's level opens them.</summary>
public class TalentCenterUI : UIPageRelateView<TalentCenterUIView>
{
    enum GuideState { CanInvite = 1, Waiting = 2, CanFetch = 3, TaskDone = 4 }

    /// <summary>The rows count down and follow the purse, so they are simply filled anew this often.</summary>
    const float RefreshTime = .25f;

    float sinceRefresh;

    static List<TalentCenterVo> Places => TalentCenterSystem.Instance.cenTerlist;

    TalentCebterItem FirstRow => view.scrollList.GetCell(0)?.View<TalentCebterItem>();

    public override void OnShow(object[] args)
    {
        CloseBy(view.BtnClose);
        Listen(EventName.EVENT_TALENTCENTER_INVITE_CALLBACK, view.scrollList.UpdateList);
        Listen(EventName.EVENT_TALENTCENTER_GETREWARD_CALLBACK, view.scrollList.UpdateList);
        Listen(EventName.EVENT_TALENTCENTER_QUICKTIME_CALLBACK, view.scrollList.UpdateList);
        view.level.Text = $"勇士中心 {UserDataModel.Instance.Level}级";
        view.scrollList.Init(static (cell, index) => cell.View<TalentCebterItem>().SetData(Places[index - 1], UserDataModel.Instance.Level));
        view.scrollList.ShowList(Places.Count);
    }

    public override void OnFrame()
    {
        base.OnFrame();
        if ((sinceRefresh += Clock.RealDelta) < RefreshTime) return;
        sinceRefresh = 0;
        view.scrollList.UpdateList();
    }

    public override int GetInsideLogicalPosition() => (int)(Places.FirstOrDefault()?.itemType switch
    {
        TalentCebterType.SkipType => GuideState.Waiting,
        TalentCebterType.RewardType => GuideState.CanFetch,
        _ => TaskModel.Instance.pCurrentTaskIsFinish ? GuideState.TaskDone : GuideState.CanInvite,
    });

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) => guideEnum switch
    {
        E_GuideEnum.TalentCenterUI_FirstBtn_hire => new(FirstRow?.BtnInvite.Node),
        E_GuideEnum.TalentCenterUI_FirstBtn_killCD => new(FirstRow?.BtnSkip.Node),
        E_GuideEnum.TalentCenterUI_FirstBtn_GetReward => new(FirstRow?.BtnReward.Node),
        E_GuideEnum.TalentCenterUI_FirstBtn_Close => new(view.BtnClose.Node),
        _ => base.GetGuideTargetByGuideName(guideEnum),
    };
}

/// <summary>The row of one place: closed, free, counting down, or with a hero who waits.</summary>
public class TalentCebterItem : UIViewBase
{
    const int ClosedWord = 50000200;

    public Node skipType, inviteType, lockInviteType, rewardType;
    public ButtonScaler BtnSkip, BtnInvite, BtnReward, BtnLockInvite;
    public Image frame, icon;
    public Label desc, inviteText, inviteTime, skipTime, btnSkipCost, lockText;
    public OwnedPrice inviteConsume;
    public ProgressBar progress;

    static TalentCenterSystem Centre => TalentCenterSystem.Instance;

    public void SetData(TalentCenterVo place, int level)
    {
        var row = place.table;
        var state = level < row.needLevel ? TalentCebterType.LockInviteType : place.itemType;
        lockInviteType.Active = state == TalentCebterType.LockInviteType;
        inviteType.Active = state is TalentCebterType.InviteType or TalentCebterType.None;
        skipType.Active = state == TalentCebterType.SkipType;
        rewardType.Active = state == TalentCebterType.RewardType;

        (frame.Sprite, icon.Sprite) = (SpriteManager.GetItemRank(row.id), SpriteManager.GetPersonIcon(row.iconId));
        (desc.Text, inviteText.Text) = (row.Desc, $"招聘普通{row.DescLevel}星勇士");
        lockText.Text = $"勇士中心建筑{row.needLevel}级解锁";
        inviteTime.Text = TextUtil.timerFormatEnWithHMS(row.recruitTime);
        inviteConsume.Show((row.consumeId, row.consumeNum));
        BtnInvite.AvailableAtPrice((row.consumeId, row.consumeNum));
        skipTime.Text = TextUtil.timerFormatEnWithHMS(place.time);
        progress.SetPercentage(1 - (float)place.time / row.recruitTime);
        btnSkipCost.Text = $"x{Centre.SetCostNum(place.time)}";

        BtnLockInvite.Available = false;
        BtnLockInvite.onClick = () => TipsUIManager.Instance.ShowWordsById(ClosedWord, row.Desc, row.needLevel);
        BtnSkip.onClick = () => UIManager.Instance.OpenPage(nameof(TalentSkipUI), place);
        BtnReward.onClick = () => Centre.SendGetReward(row.id);
        BtnInvite.onClick = () =>
        {
            if (OwnedPrice.CanPayOrShowSource((row.consumeId, row.consumeNum))) Centre.SendOpenInvite(row.id);
        };
    }
}
