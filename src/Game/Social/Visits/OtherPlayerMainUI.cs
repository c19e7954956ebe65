namespace Yunfan.Game;

public class OtherPlayerMainUIView : UIViewBase
{
    public ButtonScaler btn_Friend, btn_Return;
    public Label TaskTitleLevel, MakeMoneySpeed, HelpRemainNum;
    public MiscStars curBadgeNum;
    public Node card;
}

/// <summary>Lies over another player's city while it is visited.</summary>
public class OtherPlayerMainUI : UIPageRelateView<OtherPlayerMainUIView>
{
    static UserDataModel User => UserDataModel.Instance;

    /// <summary>Takes the player to this one's city.</summary>
    public static void Visit(PlayerCheckOtherUserVo host)
    {
        if (host.Id < 1) return;
        if (LCMgr.IsOtherCityStage(LCMgr.Instance.pLCStage) && User.watchOtherPlayerInfoVo?.Id == host.Id)
        {
            TipsUIManager.Instance.Show("拜访中...");
            return;
        }
        User.watchOtherPlayerInfoVo = host;
        GameStageManager.ChangeStage(EGameState.MainCity);
        LCMgr.Instance.CreateOtherPlayerCity(host.Id);
        LCMgr.Instance.ChangeStage(LCMgr.E_LCStage.otherCity);
        UIManager.Instance.Clear();
        UIManager.Instance.OpenPage(nameof(OtherPlayerMainUI));
    }

    public override bool IsCanOpen(object[] args) => User.watchOtherPlayerInfoVo != null;

    public override void OnShow(object[] args)
    {
        view.btn_Return.onClick = () =>
        {
            UIManager.Instance.ClosePage(ID);
            MainUI.OpenMainUIWithAnim();
        };
        view.btn_Friend.onClick = () => UIManager.Instance.OpenPage(nameof(FriendUI));
        view.btn_Friend.Node.Active = OpenFuncSystem.Instance.GetFuncOpen(TableOpenFuncEnum.Friend);

        var host = User.watchOtherPlayerInfoVo;
        view.card.View<OtherPlayerCardView>().SetData(host, hasPlainVip: true);
        view.MakeMoneySpeed.Text = $"{host.wealth}/分钟";
        var title = TableDataManager.GetById<TableTaskTitleLevel>((int)host.taskTitleLevel);
        view.TaskTitleLevel.Text = title.LevelName;
        view.curBadgeNum.SetMaxStar(title.MaxStarNum);
        view.curBadgeNum.SetStar(title.LevelBadgeNum);
        ShowGiftsLeft();
        Listen(EventName.EVENT_UPDATE_VISIT_NEWDATA, ShowGiftsLeft);
    }

    void ShowGiftsLeft() => view.HelpRemainNum.Text = $"{VisitRules.GiftsADay - PlayerVisitModel.Instance.GiveGiftNum}";
}
