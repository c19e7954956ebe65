namespace Yunfan.Game;

public class RideInfoUIView : UIViewBase
{
    public ButtonScaler btn_return, btn_next, btn_prev, btnSell, btnTakeoff;
    public TabSelection tab;
    public Image photo;
    public Label rank, power, name;
    public PersonSimpleInfo PersonItem;
    public Node UI_yingxiongshengji, RideInfoLevelUp, RideInfoRefit;
}

/// <summary>One mount of a list, with its level-up and its refit. Opened with the list and the index of the mount.</summary>
public class RideInfoUI : UIPageRelateView<RideInfoUIView>
{
    const int LevelUpTab = 0, LevelUpSound = 64;

    List<RideVo> _dataList = [];
    int _index;

    RideVo Ride => _dataList[_index];
    int RiderId => (int)RideConfig.Instance.GetRidePeopleIdByRideId(Ride.id);
    RideInfoLevelUp LevelUp => view.RideInfoLevelUp.View<RideInfoLevelUp>();
    RideInfoRefit Refit => view.RideInfoRefit.View<RideInfoRefit>();

    public override bool IsCanOpen(object[] args) => args is [List<RideVo> list, int index] && (uint)index < list.Count;

    public override void OnShow(object[] args)
    {
        _dataList = args.Arg<List<RideVo>>(0);
        CloseBy(view.btn_return);
        view.btn_prev.onClick = () => ShowRide(_index + _dataList.Count - 1);
        view.btn_next.onClick = () => ShowRide(_index + 1);
        view.btnTakeoff.onClick = () => PersonSystem.Instance.SendWaiterUnEquipRide(RiderId);
        view.btnSell.onClick = OpenRebirth;
        view.tab.clickDelegate = ShowSection;
        Listen(EventName.EVENT_RIDE_LEVEL_UP, OnLevelUp);
        Listen(EventName.EVENT_RIDE_REFIT, UpDataRide);
        Listen(EventName.EVENT_RIDE_RESET, UpdateInfo);
        Listen(EventName.EVENT_WAITER_UNEQUIP_RIDE, () => UIManager.Instance.ClosePage(ID));
        Listen(EventName.EVENT_RIDE_DELETE, OnDeleted);
        ShowRide(args.Arg(1, 0));
    }

    public override void OnFrame() => LevelUp.RepeatWhileHeld(Clock.Delta);

    public override void OnLoseFocus()
    {
        base.OnLoseFocus();
        LevelUp.Release();
    }

    void ShowRide(int index)
    {
        _index = index % _dataList.Count;
        view.photo.Sprite = Ride.Config.Picture;
        view.tab.Node.Active = Ride.Config.bCanRefit;
        view.tab.SetTabIndex(LevelUpTab);
        LevelUp.Init(Ride);
        Refit.Init(Ride);
        ShowSection(LevelUpTab);
        UpdateInfo();
    }

    void ShowSection(int tab)
    {
        LevelUp.Release();
        view.RideInfoLevelUp.Active = tab == LevelUpTab;
        view.RideInfoRefit.Active = tab != LevelUpTab;
    }

    void UpdateInfo()
    {
        var rider = RiderId > 0 ? PersonModel.Instance.GetPerson(RiderId) : null;
        view.PersonItem.SetData(rider);
        view.btnTakeoff.Node.Active = rider != null;
        view.btnSell.Available = Ride.level > 1;
        view.name.Text = Ride.Config.name;
        view.rank.Text = Ride.Config.Grade;
        view.power.Text = $"实力: {Ride.GetPower()}";
        LevelUp.SetData();
        Refit.UpDateInfo();
    }

    void OnLevelUp()
    {
        TipsUIManager.Instance.Show("升级成功");
        AudioManager.Instance.PlaySound(LevelUpSound);
        UpDataRide();
    }

    void UpDataRide()
    {
        UpdateInfo();
        view.UI_yingxiongshengji.PlayAgain();
    }

    /// <summary>Mounts have been merged into another: the page closes with its own, and no longer leads to the others.</summary>
    void OnDeleted()
    {
        var left = _dataList.FindAll(static ride => RideConfig.Instance.GetRideVoById(ride.id) != null);
        if (left.Contains(Ride)) (_dataList, _index) = (left, left.IndexOf(Ride));
        else UIManager.Instance.ClosePage(ID);
    }

    void OpenRebirth()
    {
        if (Ride.level <= 1) TipsUIManager.Instance.Show("该车辆无法重生");
        else UIManager.Instance.OpenPage(nameof(RideRebirthUI), Ride);
    }

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) =>
        guideEnum == E_GuideEnum.RideBuildUI_LevelUpBtn ? new(LevelUp.btnUpLevel.Node) : base.GetGuideTargetByGuideName(guideEnum);
}
