namespace Yunfan.Game;

public class RoleInfoNewUIView : UIViewBase
{
    public ButtonScaler btn_return, changeName, btn_Set, btn_GetRewrad, btn_CDKEY, btn_FLKEY, btn_Genius, btn_GM, BtnDetails, LevelBtn, VipBtn;
    public ButtonScaler btn_PriSet, btn_add, btn_AddMoney, btn_Remote, btn_Cancel, btn_Use, btn_Replace, btn_Get, btn_jihuo;
    public TabSelection Btns;
    public Node InfoArea, HeadArea, LookArea, PlayerCard, LookCard, Arrow, rewardPoint, badgePoint, Vip0;
    public HeadCtrlNew HeadFrame, LookHead;
    public VipInfoCtrl Vip;
    public Image LookIcon, CampIcon, CityLook, ShipLook;
    public Label PersonName, ID, ServerName, UserLevel, CampName, ExpTip, MakeMoneyTip, MakeMoneyValue, CityCellNum, CityDays, strength;
    public Label LookName, LookStory, WhileOwned, WhileUsed, ReplaceTip, GetTip;
    public ProgressBar ExpProgress, MakeMoneyProgress;
    public ExpandTipsCircularScrollView scrollRewardList, scrollItemList;
}

/// <summary>
/// The player's own page: who he is, how far his level is, and his looks. An argument names the tab to begin with. This part holds the
/// player himself; the other one his heads and looks.
/// </summary>
public partial class RoleInfoNewUI : UIPageRelateView<RoleInfoNewUIView>
{
    const int None = -1, Info = 0, Heads = 1;

    /// <summary>What the tabs behind the first two choose from.</summary>
    static readonly E_FASHION[] tabLooks = [E_FASHION.TypeCity, E_FASHION.TypeVehicle, E_FASHION.TypeNamebox, E_FASHION.TypeBuildgov];

    long power;
    int tab;

    static UserDataModel User => UserDataModel.Instance;
    static int TopLevel => TableDataManager.GetAll<TableUserLevelNew>().Count;

    public override void OnShow(object[] args)
    {
        CloseBy(view.btn_return);
        Opens(view.changeName, nameof(ChangeNameUI));
        Opens(view.btn_Set, nameof(SetUI));
        Opens(view.btn_CDKEY, nameof(CDKEYUI));
        Opens(view.btn_FLKEY, nameof(FLKEYUI));
        Opens(view.BtnDetails, nameof(RoleDetailsUI));
        Opens(view.LevelBtn, nameof(UplevelDesUI));
        Opens(view.btn_add, nameof(UpExpAccessUI));
        Opens(view.btn_AddMoney, nameof(UpMakeMoneyAccessUI));
        view.btn_PriSet.onClick = () => GoToTab(Heads);
        view.VipBtn.onClick = () => JumpManager.Instance.Jump((int)JumpManager.E_JumpType.ActivityVIP);
        view.btn_GM.onClick = GMTools.Instance.ToggleGMPanel;
        view.btn_Genius.onClick = OnGeniusClick;
        view.btn_GetRewrad.onClick = TakeDayReward;
        view.btn_Remote.onClick = RaiseLevel;
        view.btn_FLKEY.Node.Active = User.is_open_mirelo_uniState;
        view.btn_GM.Node.Active = GMTools.IsOn;
        power = PersonModel.Instance.GetTeamPower;

        foreach (var change in new[]
        {
            EventName.EVENT_USERDATA_EXP, EventName.EVENT_USERDATA_FIGHTDATA, EventName.EVENT_CHANGE_NAME, EventName.EVENT_REPUTATION_AWARD,
            EventName.EVENT_TASK_UPDATE, EventName.EVENT_PLAYER_ONLINE_DATA,
        }) Listen(change, ShowPlayer);
        Listen(EventName.EVENT_GET_LEVEL_BADGE, _ => ShowPlayer());
        Listen(EventName.EVENT_USERDATA_COMBATPOWER, ShowPower);
        Listen(EventName.EVENT_CAHNGE_HEAD, OnLooksChanged);
        Listen(EventName.EVENT_JIHUO_FASHION, OnLooksChanged);
        ShowPlayer();
        ShowLookPoints();
        view.Btns.clickDelegate = SelectTab;
        tab = None;
        GoToTab(args.Arg(0, Info));
    }

    static void Opens(ButtonScaler button, string page) => button.onClick = () => UIManager.Instance.OpenPage(page);

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) => guideEnum switch
    {
        E_GuideEnum.RoleInfoNewUIReturn => new(view.btn_return.Node),
        E_GuideEnum.RoleInfoNewUILevelUp => new(view.btn_Remote.Node),
        _ => base.GetGuideTargetByGuideName(guideEnum),
    };

    protected override Func<bool>[] GuideQuestions => [() => tab != Info];

    void GoToTab(int index)
    {
        view.Btns.SetTabIndex(index);
        SelectTab(index);
    }

    void SelectTab(int selected)
    {
        if (selected == tab) return;        // what is picked there stays picked
        tab = selected;
        bool looks = tab > Heads;
        (view.InfoArea.Active, view.HeadArea.Active, view.LookArea.Active) = (tab == Info, tab == Heads, looks);
        (view.PlayerCard.Active, view.LookCard.Active) = (!looks, looks);
        CancelHead();
        if (tab == Heads) ShowHeads();
        if (looks) ShowLooks(tabLooks[tab - Heads - 1]);
    }

    // ---- The player ----

    void ShowPlayer()
    {
        ShowHead();
        (view.CityLook.Sprite, view.ShipLook.Sprite) = (PictureOfUsed(E_FASHION.TypeCity), PictureOfUsed(E_FASHION.TypeVehicle));
        view.PersonName.Text = User.userName;
        view.ID.Text = $"ID:{User.UID}";
        view.ServerName.Text = User.CurServerName;
        view.UserLevel.Text = $"{User.Level}级 {User.GetLevelName(User.Level)}";
        ShowAlliance();
        view.Vip.SetData(VipSystem.Instance.vipLevel);
        view.Vip0.Active = VipSystem.Instance.vipLevel < 1;
        view.MakeMoneyValue.Text = NumberUtil.NumberToString(User.GetBusiness, -1, "f1") + "/分钟";
        view.CityCellNum.Text = LCModel.Instance.pPlayerCityVo.pGridNum.ToString();
        view.CityDays.Text = User.GetPlayerCreateDayNum().ToString();
        view.strength.Text = NumberUtil.NumberToString(PersonModel.Instance.GetTeamPower, -1, "f1");
        view.rewardPoint.Active = view.btn_GetRewrad.Available = User.IsDayRewardWaiting;
        view.badgePoint.Active = User.IsHaveCanGetBadge();
        LevelProgress.Show(User.GetExpTab(User.Level), view.ExpProgress, view.ExpTip, view.MakeMoneyProgress, view.MakeMoneyTip);
        view.Arrow.Active = view.btn_Remote.Available = User.IsReadyForNextLevel;
    }

    void ShowAlliance()
    {
        int id = CampModel.Instance.pSelfCampID;
        view.CampName.Text = TableDataManager.GetById<TableCamp>(id, false)?.unionName ?? "未加入";
        view.CampIcon.Sprite = SpriteManager.GetCommonSprite(id > 0 ? $"icon_camp_{id}" : "icon_flag");
    }

    /// <summary>Only a loss is worth a word here.</summary>
    void ShowPower()
    {
        long now = PersonModel.Instance.GetTeamPower;
        view.strength.Text = NumberUtil.NumberToString(now, -1, "f1");
        if (now >= power) return;
        UIManager.Instance.OpenPage(nameof(CombatPowerTipUI), power, now);
        power = now;
    }

    static void TakeDayReward()
    {
        if (User.Level > 1) UserSystem.Instance.SendGetDayLevelRReward();
        else TipsUIManager.Instance.Show("该身份没有奖励可领取");
    }

    /// <summary>Asks for the next level, or says what it lacks and shows where that is got.</summary>
    public static void RaiseLevel()
    {
        var row = User.GetExpTab(User.Level);
        if (User.Level >= TopLevel) TipsUIManager.Instance.Show("已升至最高级");
        else if (User.Exp < row.CurLevelMaxExp) Lacks("经验值不足", nameof(UpExpAccessUI));
        else if (User.GetBusiness < row.CurLevelMaxMakeMoney) Lacks("赚钱能力不足", nameof(UpMakeMoneyAccessUI));
        else UserSystem.Instance.SendRequestUpLevel();
    }

    static void Lacks(string tip, string ways)
    {
        TipsUIManager.Instance.Show(tip);
        UIManager.Instance.OpenPage(ways);
    }

    /// <summary>Where the publisher has no page of tips, the button leads to the rank's badges.</summary>
    static void OnGeniusClick()
    {
        if (LoginConfig.IsShowGeniusButton(GlobalConfig.operationType))
            MLSDK.Instance.CallOpenUrl(LoginConfig.GetGeniusURL(GlobalConfig.operationType));
        else UIManager.Instance.OpenPage(nameof(AchievementUI));
    }
}
