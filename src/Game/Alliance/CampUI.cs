namespace Yunfan.Game;

public class CampUIView : UIViewBase
{
    public ButtonScaler btn_return, btn_info, btn_member, btn_rank, btn_editNotice, btn_donate, btn_science, btn_support, btn_shop, btn_activity;
    public ButtonScaler btn_war, btn_boss, btn_log, btn_robbery, btn_team, btn_chat;
    public Label unionName, notice, CampLevel, CampPower, OfficicalName, ExpRate;
    public TextInput noticeInputField;
    public Image campIcon, home;
    public ProgressBar LevelProgress;
    public Node redP_facility, redP_team, redP_activity, redP_science, redP_support, redP_log, redP_boss, redP_war;
}

/// <summary>The alliance's main page: its state, its notice, and the ways to all that belongs to it.</summary>
public class CampUI : UIPageRelateView<CampUIView>
{
    const int EmptyNoticeWord = 30800020, LeaderOnlyWord = 30800021;

    /// <summary>Where the market's page has the alliance's shop.</summary>
    const int ShopsTab = 1, AllianceShop = 4;

    static readonly Camp_Gift_Type[] allGifts =
    [
        Camp_Gift_Type.GiftCampBossDmgRank, Camp_Gift_Type.GiftCampBossKill, Camp_Gift_Type.GiftCampTeamTrade, Camp_Gift_Type.GiftUserDamRank,
        Camp_Gift_Type.GiftCampTeamBoss,
    ];

    static CampModel Model => CampModel.Instance;
    static NWorldModel World => NWorldModel.Instance;
    static UIManager UI => UIManager.Instance;

    protected override void BindView()
    {
        base.BindView();
        CloseBy(view.btn_return);
        view.btn_editNotice.onClick = BeginNotice;
        view.noticeInputField.EndEdit = OnCLickSaveNotice;
        view.btn_donate.onClick = static () => UI.OpenPage(nameof(CampDonateUI));
        view.btn_support.onClick = static () => UI.OpenPage(nameof(CampSupportUI));
        view.btn_activity.onClick = static () => UI.OpenPage(nameof(CampGiftsUI));
        view.btn_science.onClick = static () => UI.OpenPage(nameof(CampScienceUI));
        view.btn_shop.onClick = static () => UI.OpenPage(nameof(ActivityGiftList2022), ShopsTab, AllianceShop);
        view.btn_member.onClick = static () => UI.OpenPage(nameof(CampMemberUI));
        view.btn_rank.onClick = static () => UI.OpenPage(nameof(CampRankListUI));
        view.btn_info.onClick = static () => UI.OpenPage(nameof(CampInfoUI));
        view.btn_chat.onClick = static () => UI.OpenPage(nameof(ChatUI), ChatUI.AllianceTab);
        view.btn_war.onClick = ShowWorldMap;
        view.btn_team.onClick = static () => OpenFuncSystem.Instance.OpenPage(TableOpenFuncEnum.SeaTeam, nameof(NWorldSearchUI));
        view.btn_robbery.onClick = static () => OpenFuncSystem.Instance.OpenPage(TableOpenFuncEnum.SeaRob, nameof(NWorldRobUI));
        view.btn_boss.onClick = static () => OpenFuncSystem.Instance.OpenPage(TableOpenFuncEnum.WorldBoss, nameof(WorldBossUI));
        view.btn_log.onClick = OpenFightReports;

        Listen(EventName.EVENT_CAMP_INFO_UPDATE, OnCampInfoUpdate);
        Listen(EventName.EVENT_CAMP_CHANGE_NOTE, OnCampInfoUpdate);
        Listen(EventName.EVENT_CAMP_GIFT_UPDATE, ShowRedPoints);
        Listen(EventName.EVENT_CAMP_HELPINFO_MY_UPDATE, ShowRedPoints);
        Listen(EventName.EVENT_CAMP_HELPINFO_ORH_UPDATE, ShowRedPoints);
        Listen(EventName.EVENT_NWORLD_UPDATE_MY_LINE_DATA, (_, _) => ShowRedPoints());
        Listen(EventName.EVENT_NWORLD_UPDATE_FIGHTLOG, ShowRedPoints);
        Listen(EventName.EVENT_NWORLD_FARMWAR_UPDATE_FIGHTLOG_REDPOINT, ShowRedPoints);
        Listen(EventName.EVENT_WORLDBOSS_INFO_UPDATE, ShowRedPoints);
        Listen(EventName.EVENT_WORLDBOSS_REWARD_UPDATE, ShowRedPoints);
        Listen(EventName.EVENT_RED_POINT_UPDATE, system =>
        {
            if (system is E_SystemID.UnionUI or E_SystemID.NWorld) ShowRedPoints();
        });
    }

    public override void OnShow(object[] args)
    {
        ShowEditor(false);
        OnCampInfoUpdate();
        CampSystem.Instance.SendGiftList(allGifts);
        NWorldSystem.Instance.SendCampFightLog();
        NWorldSystem.Instance.SendCampBossInfo();
        // Other members have donated since the login.
        CampSystem.Instance.SendCampInfo(Model.pSelfCampID);
    }

    public override void OnClose() => CampSystem.UpdateRedPoints();

    void OnCampInfoUpdate()
    {
        var camp = Model.CampInfo;
        view.unionName.Text = camp.CampName;
        view.notice.Text = camp.note;
        view.CampLevel.Text = $"{camp.level}";
        view.campIcon.Sprite = CampinfoCtrl.LargeCrest(camp.camp_id);
        view.home.Sprite = SpriteManager.GetCampHome(Math.Max(1, Model.pSelfCampID));
        view.CampPower.Text = NumberUtil.NumberToString(camp.power, -1, "f1");
        view.OfficicalName.Text = camp.master_name;
        view.LevelProgress.SetPercentage(camp.LevelProgress);
        view.ExpRate.Text = $"{NumberUtil.Short(camp.exp)}/{NumberUtil.Short(camp.MaxExp)}";
        ShowRedPoints();
    }

    void ShowRedPoints()
    {
        view.redP_facility.Active = Model.IsSuggestDonate();
        view.redP_science.Active = Model.IsSuggestScience();
        view.redP_activity.Active = Model.IsSuggestGift();
        view.redP_support.Active = Model.IsSuggestHelp();
        view.redP_team.Active = World.pTeamData?.items.Count > 0;
        view.redP_log.Active = World.HasUnseenFightLog || World.FarmWarFightLogRedPoint;
        view.redP_war.Active = World.HasLoadWaiting;
        view.redP_boss.Active = WorldBossModel.Instance.pWorldBossDataVo?.WaitingRewards > 0;
    }

    // ---- The world ----

    /// <summary>The map lies below this page in the alliance's stage. The way to the shop opens the page in the city, though.</summary>
    public static void ShowWorldMap()
    {
        GameStageManager.ChangeStage(EGameState.Camp);
        UI.ClosePage(nameof(CampUI));
    }

    void OpenFightReports()
    {
        UI.OpenPage(nameof(NWorldFightReportUI));
        view.redP_log.Active = World.FarmWarFightLogRedPoint = false;
    }

    // ---- The notice ----

    void ShowEditor(bool isEditing)
    {
        view.notice.Node.Active = view.btn_editNotice.Node.Active = !isEditing;
        view.noticeInputField.Node.Active = isEditing;
    }

    void BeginNotice()
    {
        if (Model.CampUserInfo.offcial_id != AllianceRules.Leader)
        {
            TipsUIManager.Instance.ShowWordsById(LeaderOnlyWord);
            return;
        }
        ShowEditor(true);
        view.noticeInputField.Text = "";
        Focus.Take(view.noticeInputField);
    }

    void OnCLickSaveNotice(string text)
    {
        if (text == "")
        {
            TipsUIManager.Instance.ShowWordsById(EmptyNoticeWord);
            return;
        }
        CampSystem.Instance.SendCampChangeNote(text);
        ShowEditor(false);
    }
}
