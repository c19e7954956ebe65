namespace Yunfan.Game;

/// <summary>Who the player is and how his city does: head, name, level, power, rank, title and income.</summary>
public sealed class MainUITopInfo : HudWidget
{
    const float RollTime = .5f;
    const int Digits = 10;

    public ButtonScaler btnPhoto, btnProsperRoad, vipBtn2, btn_TaskTitleLevel;
    public Image headImg, HeadFrameImg, VipIcon1, VipIcon2;
    public Label PlayerName, LevelName, StrengthValue, TaskTitleLevel;
    public Node HeadRedPoint, TaskTitleRedpoint, vo, VipShow, ExpProgressGuang;
    public ProgressBarAnimation ExpProgress;
    public MiscStars curBadgeNum;
    /// <summary>The income of a minute.</summary>
    public TextDance roadExp;

    long shownPower;

    static UserDataModel User => UserDataModel.Instance;

    protected override void OnCreated()
    {
        btnPhoto.onClick = () => OpenPage(TableOpenFuncEnum.RoleInfo, "RoleInfoNewUI");
        btnProsperRoad.onClick = () => UIManager.Instance.OpenPage("UpMakeMoneyAccessUI");
        vipBtn2.onClick = () => JumpManager.Instance.Jump((int)JumpManager.E_JumpType.ActivityVIP, 0);
        btn_TaskTitleLevel.onClick = () => OpenPage(TableOpenFuncEnum.TaskTitle, "TaskTitleUI");
        listeners
            .On(EventName.EVENT_USERDATA_EXP, OnUpdateLevel)
            .On(EventName.EVENT_USERDATA_FIGHTDATA, OnUserDataFightData)
            .On(EventName.EVENT_NEW_UPDATE_VIPINFO, SetVipInfo)
            .On(EventName.EVENT_UPDATE_TASKTITLE_DATA, SetTaskTitleInfo)
            .On(EventName.EVENT_USERDATA_COMBATPOWER, OnPowerChange)
            .On<E_FASHION>(EventName.EVENT_CAHNGE_HEAD, _ => ShowHead())
            .On(EventName.EVENT_CHANGE_USER_NAME, ShowName)
            .On(EventName.EVENT_REPUTATION_AWARD, SetHeadRedPoint)
            .On<int>(EventName.EVENT_BUILD_BROKEN, _ => OnUserDataFightData())
            .On<bool>(EventName.EVENT_CHARACTER_BAG, _ => SetHeadRedPoint())
            .On<int>(EventName.EVENT_OPEN_FUNC, id => { if (id == (int)TableOpenFuncEnum.TaskTitle) SetTaskTitleInfo(); });
        ShowName();
        UpdateBaseInfo();
        SetVipInfo();
        SetTaskTitleInfo();
        OnUserDataFightData();
    }

    void UpdateBaseInfo()
    {
        shownPower = PersonModel.Instance.GetTeamPower;
        StrengthValue.Text = shownPower.ToString();
        ShowHead();
        OnUpdateLevel();
    }

    /// <summary>Only a rise is celebrated.</summary>
    void OnPowerChange()
    {
        int power = PersonModel.Instance.GetTeamPower;
        if (shownPower < power) UIManager.Instance.OpenPage(nameof(CombatPowerTipUI), (int)shownPower, power);
        UpdateBaseInfo();
    }

    void ShowName() => PlayerName.Text = User.UserName;

    void ShowHead()
    {
        // Whoever has chosen nothing wears the first of each.
        headImg.Sprite = SpriteManager.GetPersonIcon(Math.Max(1, HeadModel.Instance.useHead));
        HeadFrameImg.Sprite = SpriteManager.GetHeadFrameIcon(Math.Max(1, HeadModel.Instance.useHeadFrame));
    }

    void OnUpdateLevel()
    {
        LevelName.Text = User.Level.ToString();
        float part = User.GetExpTab(User.Level) is { CurLevelMaxExp: > 0 } row ? (float)User.Exp / row.CurLevelMaxExp : 0;
        ExpProgress.SetPercentage(part);
        ExpProgressGuang.Box.AnchoredPosition = new(ExpProgress.CalSize(Math.Clamp(part, 0, 1)).X, 0);
        SetHeadRedPoint();
    }

    void SetHeadRedPoint() =>
        HeadRedPoint.Active = HeadModel.Instance.CanActivate(E_FASHION.TypeNamebox) || HeadModel.Instance.CanActivate(E_FASHION.TypeBuildgov);

    void SetVipInfo()
    {
        int level = VipSystem.Instance.vipLevel;
        (vo.Active, VipShow.Active) = (level < 1, level >= 1);
        if (level < 1) return;
        VipIcon1.Sprite = SpriteManager.GetVipLevelIcon(level < Digits ? level : level / Digits);
        VipIcon2.Sprite = SpriteManager.GetVipLevelIcon(level % Digits);
        VipIcon2.Node.Active = level >= Digits;
    }

    void SetTaskTitleInfo()
    {
        var tasks = TaskModel.Instance;
        if (TableDataManager.GetById<TableTaskTitleLevel>(tasks.pCurTaskTitleLevel) is not { } row) return;
        TaskTitleLevel.Text = row.LevelName;
        curBadgeNum.SetMaxStar(row.MaxStarNum);
        curBadgeNum.SetStar(row.LevelBadgeNum);
        TaskTitleRedpoint.Active = IsOpen(TableOpenFuncEnum.TaskTitle)
            && (tasks.pIsCanGetTaskTitleReward || (row.TaskIds ?? []).Any(id => tasks.GetTaskVo(id) is { IsRewardWaiting: true }));
    }

    void OnUserDataFightData()
    {
        roadExp.SetNum(User.GetBusiness, RollTime);
        SetHeadRedPoint();
    }
}
