namespace Yunfan.Game;

public class NWorldTopInfoView : UIViewBase
{
    public ButtonScaler HeadBtn, LevelBtn, DangerousIcon, CampPowerAdd;
    public HeadCtrlNew HeadIcon;
    public VipInfoCtrl Vip;
    public Node HeadRedPoint, TipBar, Vip0;
    public Label Level, StrengthValue, DangerousValue, CampPowerValue, TipText;
    public ProgressBar LevelProgress, DangerousProgress, CampPowerProgress;
}

/// <summary>The top of the world map: who the player is, how endangered his farm, and how much stamina he has.</summary>
public sealed class NWorldTopInfo : PageWidget<NWorldTopInfoView>
{
    const int MostDanger = 100, BuyWord = 31200053;
    const float TipBarHideTimer = 5;

    Tween tipEnd;

    static UserDataModel User => UserDataModel.Instance;

    protected override void OnFirstFrame()
    {
        view.HeadBtn.onClick = static () => OpenFuncSystem.Instance.OpenPage(TableOpenFuncEnum.RoleInfo, nameof(RoleInfoNewUI));
        view.LevelBtn.onClick = static () => UIManager.Instance.OpenPage(nameof(UplevelDesUI));
        view.DangerousIcon.onClick = () => ShowTip(!view.TipBar.Active);
        view.CampPowerAdd.onClick = OnCampPowerAddClick;
        listeners.On(EventName.EVENT_REPUTATION_AWARD, SetHeadRedPoint)
            .On(EventName.EVENT_PLAYER_ONLINE_DATA, SetHeadRedPoint)
            .On(EventName.EVENT_USERDATA_EXP, ShowPlayer)
            .On(EventName.EVENT_OPEN_FUNC, _ => SetHeadRedPoint())
            .On(EventName.EVENT_NEW_UPDATE_VIPINFO, ShowPlayer)
            .On(EventName.EVENT_USERDATA_COMBATPOWER, ShowPlayer)
            .On(EventName.EVENT_CAHNGE_HEAD, _ => ShowPlayer())
            .On(EventName.EVENT_NWORLD_REFRESH_WORLD, OnFarmInfoUpdate)
            .On(EventName.EVENT_MONEY_UPDATE, _ => OnButCampPowerBack());
        ShowPlayer();
        OnFarmInfoUpdate();
        OnButCampPowerBack();
    }

    void ShowPlayer()
    {
        view.HeadIcon.SetMine();
        view.Vip.SetData(VipSystem.Instance.vipLevel);
        view.Vip0.Active = VipSystem.Instance.vipLevel < 1;
        view.Level.Text = User.Level + WordConfig.GetText(WordIds.Level);
        view.LevelProgress.SetPercentage((float)User.Exp / Math.Max(1, User.GetExpTab(User.Level).CurLevelMaxExp));
        view.StrengthValue.Text = $"{PersonModel.Instance.GetTeamPower}";
        SetHeadRedPoint();
    }

    void SetHeadRedPoint()
    {
        E_FASHION[] looks = [E_FASHION.TypeCity, E_FASHION.TypeVehicle, E_FASHION.TypeNamebox];
        view.HeadRedPoint.Active = User.IsDayRewardWaiting || looks.Any(HeadModel.Instance.CanActivate);
    }

    void OnFarmInfoUpdate()
    {
        int danger = NWorldModel.Instance.pSelfAllDataVo.pIslandVo.pFarmVo.danger_value;
        var grade = NWorldModel.Instance.GetFarmWarDangerousTable(danger);
        view.DangerousIcon.Get<Image>().Sprite = DangerMark.Icon(danger);
        view.DangerousProgress.SetPercentage((float)danger / MostDanger);
        view.DangerousValue.Text = $"{danger}/{MostDanger}";
        view.TipText.Text = $"农场危险度：{grade?.name}\n{grade?.tips}";
    }

    void ShowTip(bool shown)
    {
        tipEnd?.Kill();
        view.TipBar.Active = shown;
        if (shown) tipEnd = Tween.Call(TipBarHideTimer, () => ShowTip(false)).SetOwner(this);
    }

    void OnButCampPowerBack()
    {
        long stamina = User.GetMoneyCountByType(MONEY_TYPE.CampPower);
        view.CampPowerProgress.SetPercentage((float)stamina / TableNWorldBase.EnergyMax);
        view.CampPowerValue.Text = $"{stamina}/{TableNWorldBase.EnergyMax}";
    }

    static void OnCampPowerAddClick()
    {
        var offer = MarketProxy.Instance.GetMarketItemByType(MarketCommodityType.campPower)[0];
        if (MarketProxy.Instance.GetMarketItemBuyInfoVo(offer.id) is { SurplusCount: <= 0 })
            TipsUIManager.Instance.ShowWordsById(WordIds.SoldOut);
        else UIManager.Instance.OpenPage(nameof(PromptUI), MONEY_TYPE.CampPower, WordConfig.GetText(BuyWord));
    }
}
