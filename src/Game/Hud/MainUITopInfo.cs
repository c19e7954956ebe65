namespace Yunfan.Game;

public class MainUITopInfoView : UIViewBase
{
    public ButtonScaler btnPhoto, btnProsperRoad, vipBtn2, btn_TaskTitleLevel;
    public Image headImg, HeadFrameImg, VipIcon1, VipIcon2;
    public Label PlayerName, LevelName, StrengthValue, TaskTitleLevel;
    public Node HeadRedPoint, TaskTitleRedpoint, vo, VipShow, ExpProgressGuang;
    public ProgressBarAnimation ExpProgress;
    public MiscStars curBadgeNum;
    /// <summary>The income of a minute.</summary>
    public TextDance roadExp;
}

/// <summary>Who the player is and how his city does: head, name, level, power, rank, title and income.</summary>
public sealed class MainUITopInfo : HudWidget<MainUITopInfoView>
{
    const float RollTime = .5f;
    const int Digits = 10;

    long shownPower;

    static UserDataModel User => UserDataModel.Instance;

    protected override void OnCreated()
    {
        view.btnPhoto.onClick = () => Functions.OpenPage(TableOpenFuncEnum.RoleInfo, nameof(RoleInfoNewUI));
        view.btnProsperRoad.onClick = () => UIManager.Instance.OpenPage(nameof(UpMakeMoneyAccessUI));
        view.vipBtn2.onClick = () => JumpManager.Instance.Jump((int)JumpManager.E_JumpType.ActivityVIP, 0);
        view.btn_TaskTitleLevel.onClick = () => Functions.OpenPage(TableOpenFuncEnum.TaskTitle, nameof(TaskTitleUI));
        listeners
            .On(EventName.EVENT_USERDATA_EXP, OnUpdateLevel)
            .On(EventName.EVENT_USERDATA_FIGHTDATA, OnUserDataFightData)
            .On(EventName.EVENT_NEW_UPDATE_VIPINFO, SetVipInfo)
            .On(EventName.EVENT_UPDATE_TASKTITLE_DATA, SetTaskTitleInfo)
            .On(EventName.EVENT_USERDATA_COMBATPOWER, OnPowerChange)
            .On(EventName.EVENT_CAHNGE_HEAD, _ => ShowHead())
            .On(EventName.EVENT_CHANGE_USER_NAME, ShowName)
            .On(EventName.EVENT_REPUTATION_AWARD, SetHeadRedPoint)
            .On(EventName.EVENT_PLAYER_ONLINE_DATA, SetHeadRedPoint)
            .On(EventName.EVENT_TASK_UPDATE, SetHeadRedPoint)
            .On(EventName.EVENT_GET_LEVEL_BADGE, _ => SetHeadRedPoint())
            .On(EventName.EVENT_BUILD_BROKEN, _ => OnUserDataFightData())
            .On(EventName.EVENT_CHARACTER_BAG, _ => SetHeadRedPoint())
            .On(EventName.EVENT_OPEN_FUNC, id => { if (id == (int)TableOpenFuncEnum.TaskTitle) SetTaskTitleInfo(); });
    }

    // Much may have changed while the page was away.
    protected override void OnActivated()
    {
        ShowName();
        UpdateBaseInfo();
        SetVipInfo();
        SetTaskTitleInfo();
        OnUserDataFightData();
    }

    void UpdateBaseInfo()
    {
        shownPower = PersonModel.Instance.GetTeamPower;
        view.StrengthValue.Text = shownPower.ToString();
        ShowHead();
        OnUpdateLevel();
    }

    /// <summary>Only a rise is celebrated.</summary>
    void OnPowerChange()
    {
        int power = PersonModel.Instance.GetTeamPower;
        if (shownPower < power) UIManager.Instance.OpenPage(nameof(CombatPowerTipUI), (int)shownPower, power);
        PersonModel.Instance.RefreshLastPower();      // or the next deed would count this gain as its own
        UpdateBaseInfo();
    }

    void ShowName() => view.PlayerName.Text = User.userName;

    void ShowHead()
    {
        // Whoever has chosen nothing wears the first of each.
        view.headImg.Sprite = SpriteManager.GetPersonIcon(Math.Max(1, HeadModel.Instance.useHead));
        view.HeadFrameImg.Sprite = SpriteManager.GetHeadFrameIcon(Math.Max(1, HeadModel.Instance.useHeadFrame));
    }

    void OnUpdateLevel()
    {
        view.LevelName.Text = User.Level.ToString();
        float part = User.GetExpTab(User.Level) is { CurLevelMaxExp: > 0 } row ? (float)User.Exp / row.CurLevelMaxExp : 0;
        view.ExpProgress.SetPercentage(part);
        view.ExpProgressGuang.Box.AnchoredPosition = new(view.ExpProgress.CalSize(Math.Clamp(part, 0, 1)).X, 0);
        SetHeadRedPoint();
    }

    void SetHeadRedPoint() => view.HeadRedPoint.Active = User.IsDayRewardWaiting || User.IsHaveCanGetBadge() || User.IsReadyForNextLevel
        || HeadModel.Instance.CanActivate(E_FASHION.TypeNamebox) || HeadModel.Instance.CanActivate(E_FASHION.TypeBuildgov);

    void SetVipInfo()
    {
        int level = VipSystem.Instance.vipLevel;
        (view.vo.Active, view.VipShow.Active) = (level < 1, level >= 1);
        if (level < 1) return;
        view.VipIcon1.Sprite = SpriteManager.GetVipLevelIcon(level < Digits ? level : level / Digits);
        view.VipIcon2.Sprite = SpriteManager.GetVipLevelIcon(level % Digits);
        view.VipIcon2.Node.Active = level >= Digits;
    }

    void SetTaskTitleInfo()
    {
        var tasks = TaskModel.Instance;
        if (TableDataManager.GetById<TableTaskTitleLevel>(tasks.pCurTaskTitleLevel) is not { } row) return;
        view.TaskTitleLevel.Text = row.LevelName;
        view.curBadgeNum.SetMaxStar(row.MaxStarNum);
        view.curBadgeNum.SetStar(row.LevelBadgeNum);
        view.TaskTitleRedpoint.Active = IsOpen(TableOpenFuncEnum.TaskTitle)
            && (tasks.pIsCanGetTaskTitleReward || (row.TaskIds ?? []).Any(id => tasks.GetTaskVo(id) is { IsRewardWaiting: true }));
    }

    void OnUserDataFightData()
    {
        view.roadExp.SetNum(User.GetBusiness, RollTime);
        SetHeadRedPoint();
    }
}
