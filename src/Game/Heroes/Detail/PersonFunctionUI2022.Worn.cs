using static Yunfan.Game.EventName;

namespace Yunfan.Game;

// What the hero wears and rides, in slots to both sides of him, and the buttons that put on the best or take off all.
public partial class PersonFunctionUI2022
{
    const int AllSlots = -1;

    bool isShowAllEquip = true, isInEquip = true;

    /// <summary>In the order of <see cref="EquipItemType"/>.</summary>
    (PersonEquipItem Slot, Node Point)[] GearSlots =>
    [
        (view.PersonEquipItem1, view.RedPoint1), (view.PersonEquipItem2, view.RedPoint2), (view.PersonEquipItem3, view.RedPoint3),
        (view.PersonEquipItem4, view.RedPoint4), (view.PersonEquipItem5, view.RedPoint5), (view.PersonEquipItem6, view.RedPoint6),
    ];

    /// <summary>The first slot that holds something; the very first while he wears nothing.</summary>
    PersonEquipItem FirstWornGear => Array.Find(GearSlots, gear => Hero.GetEquip2022ByEquipItemType(gear.Slot._curType) != null).Slot
        ?? view.PersonEquipItem1;

    void InitWorn()
    {
        foreach (var (slot, _) in GearSlots) slot.Init();
        view.Ride.btn.onClick = OnRideClick;
        view.Equip.btn.onClick = OnXinWuClick;
        view.Btn_Type3.onClick = OnBriefcaseClick;
        view.btnQianghua.onClick = () => Open(nameof(PersonEquipUpLevel2022));
        view.btn_OneKeyEquip.onClick = OnClickOneKeyEquip;
        view.btn_OneKeyRemove.onClick = OnClickOneKeyRemove;
        view.Btn_Show.onClick = () =>
        {
            isShowAllEquip = !isShowAllEquip;
            ShowWorn();
        };

        EventId[] changes =
        [
            EVENT_WAITER_EQUIP_RIDE, EVENT_WAITER_UNEQUIP_RIDE, EVENT_RIDE_LEVEL_UP, EVENT_RIDE_REFIT, EVENT_RIDE_RESET,
            EVENT_EQUIP_CALLBACK, EVENT_UNEQUIP_CALLBACK,
            EVENT_PERSON_EQUIPOFFICIAL_CALLBACK, EVENT_OFFICIAL_LEVELUP_CALLBACK, EVENT_OFFICIAL_EQUIPMANUAL_CALLBACK,
            EVENT_OFFICIAL_RESETPERSON_CALLBACK, EVENT_MANUAL_RESETOK_CALLBACK,
        ];
        foreach (var change in changes) Listen(change, Refresh);

        EventId<int>[] gearChanges =
        [
            EVENT_PERSON_ADDEQUIP2022, EVENT_PERSON_REMOVEEQUIP2022, EVENT_PERSON_UPLEVEL_EQUIP2022, EVENT_PERSON_UPDATE_RECAST2022,
            EVENT_PERSON_LOCKEQUIP2022,
        ];
        foreach (var change in gearChanges) Listen(change, OnGearChanged);
        // The level that ends a task opens the slots a moment after it has been gained here.
        Listen(EVENT_OPEN_FUNC, _ => ShowWorn());

        // The first of these names a keepsake, the second a hero.
        Listen(EVENT_BAGEQUIP_LEVELUP, (_, _) => Refresh());
        Listen(EVENT_PERSONEQUIP_LEVELUP, (heroId, _) =>
        {
            _param = _param with { personVo = Model.GetPerson((int)heroId) ?? Hero };
            Refresh();
        });
    }

    void OnGearChanged(int heroId)
    {
        if (heroId == Hero.id) ShowAll();
    }

    // ---- What shows ----

    void ShowWorn()
    {
        view.MiddleArea.Active = isShowAllEquip && !IsViewOnly;
        view.Btn_Show.Node.Active = !IsViewOnly;
        (view.Icon_Show.Active, view.Icon_Hide.Active) = (isShowAllEquip, !isShowAllEquip);
        if (!view.MiddleArea.Active) return;
        SetRideData();
        SetXinWuData();
        SetEquip2022Data();
        view.btn_OneKeyEquip.Node.Active = view.btn_OneKeyRemove.Node.Active = PersonModel.MayWearGear(Hero);
        view.OneKeyEquipRedPoint.Active = Model.HasBetterToWear(Hero);
    }

    void SetRideData()
    {
        view.Ride.SetEmpty(PersonModel.MayRide(Hero), Model.isHaveRideRedPoint(Hero));
        if (Hero.ride is { } ride) view.Ride.SetWorn(SpriteManager.GetItem(ride.Config.tableData.ItemId), (int)ride.Config.quality, ride.level);
    }

    void SetXinWuData()
    {
        view.Equip.SetEmpty(PersonModel.MayWearKeepsake(Hero), Model.PersonXinWuRedPoint(Hero));
        if (Hero.equip is { pValid: true, Config: var item } worn)
            view.Equip.SetWorn(item.GetSprite(), item.initRank, worn.level, item.tableData.heroId);
    }

    void SetEquip2022Data()
    {
        int master = Hero.GetQiangHuaLevel();
        view.QiangHuaLevel.Text = master > 0 ? $"+{master}" : "";
        view.QiangHuaEffect.Active = PersonModel.MayWearGear(Hero) && master > 0;
        foreach (var (index, (slot, point)) in GearSlots.Index())
        {
            slot.Show(Hero);
            point.Active = Model.GetIsHaveEquip2022RedPoint(Hero, (EquipItemType)index);
        }
    }

    void SetEquipAnim(bool slideIn)
    {
        if (IsViewOnly || slideIn == isInEquip) return;
        isInEquip = slideIn;
        view.animatorCtrl.Play(slideIn ? "PersonFunctionUI2022EquipAnimIn" : "PersonFunctionUI2022EquipAnimOut");
    }

    // ---- The slots ----

    static int LevelFor(TableOpenFuncEnum function) => OpenFuncSystem.Instance.GetFuncLimitByPersonLevel((int)function);

    void OnRideClick()
    {
        if (!PersonModel.HasGarage) TipsUIManager.Instance.Show(TableDataManager.GetById<TableOpenFunc>((int)TableOpenFuncEnum.Carbarn).tips);
        else if (!PersonModel.MayRide(Hero)) TipsUIManager.Instance.Show($"勇士达到{LevelFor(TableOpenFuncEnum.Carbarn)}级可装备座驾");
        else if (Hero.ride == null) Open(nameof(RideChangeListUI));
        else if (_param._EPersonToInfoStage != E_PersonToInfoStage.None) UIManager.Instance.OpenPage(nameof(RideInfoUI), MountsToBrowse(), 0);
    }

    /// <summary>The hero's own, then those of the heroes beside him: in his team, or outside it.</summary>
    List<RideVo> MountsToBrowse()
    {
        var company = _param._EPersonToInfoStage == E_PersonToInfoStage.fight ? Model.GetCurrentFightList(compress: true) : Model.GetTempList();
        return [.. company.Prepend(Hero).Select(static hero => hero.ride).Where(static ride => ride != null).Distinct()];
    }

    void OnXinWuClick()
    {
        const TableOpenFuncEnum Keepsakes = TableOpenFuncEnum.PersonKeepsake;
        if (!OpenFuncSystem.Instance.GetFuncOpen(Keepsakes)) OpenFuncSystem.Instance.ShowOpenFunTips((int)Keepsakes);
        else if (!PersonModel.MayWearKeepsake(Hero)) TipsUIManager.Instance.Show($"勇士达到{LevelFor(Keepsakes)}级可装备信物");
        else if (!Hero.equip.pValid) Open(nameof(ExclusiveItemChangeListUI));
        else UIManager.Instance.OpenPage(nameof(ExclusiveItemUI), Hero.equip, E_EquipPanelType.Person, Hero);
    }

    void OnBriefcaseClick()
    {
        if (Hero.Official.pValid) UIManager.Instance.OpenPage(nameof(OfficialMainUI), Hero.Official, E_EquipPanelType.Person, Hero);
        else Open(nameof(OfficialChangeUI));
    }

    // ---- All at once ----

    void OnClickOneKeyEquip()
    {
        var (gear, ride, keepsake) = (Model.BetterGear(Hero), Model.BetterRide(Hero), Model.BetterKeepsake(Hero));
        if (gear.Count > 0) PersonSystem.Instance.SendAddEquip2022(Hero.id, gear.Select(static piece => piece.id));
        if (ride != null) PersonSystem.Instance.SendWaiterEquipRide(Hero.id, ride.id);
        if (keepsake != null) EquipSystem.Instance.SendEquip(Hero.id, keepsake.id);
        if (gear.Count == 0 && ride == null && keepsake == null) TipsUIManager.Instance.Show("未找到更好的空闲装备");
        GuideManager.Instance.SaveEventTriggerGuide(PersonSystem.GuideGear);
        GuideManager.Instance.ReTryStep();
    }

    void OnClickOneKeyRemove()
    {
        bool hasGear = Hero._Equip2022Dic.Count > 0;
        if (hasGear) PersonSystem.Instance.SendRemoveEquip2022(Hero.id, AllSlots);
        if (Hero.ride != null) PersonSystem.Instance.SendWaiterUnEquipRide(Hero.id);
        if (Hero.equip.pValid) EquipSystem.Instance.SendUnEquip(Hero.id);
        if (!hasGear && Hero.ride == null && !Hero.equip.pValid) TipsUIManager.Instance.Show("没有可卸载的装备");
    }
}
