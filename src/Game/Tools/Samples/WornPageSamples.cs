using System.Collections;

namespace Yunfan.Game;

public sealed class WornPageSamples : PageSamples
{
    const int Stargazer = 1009, Dwelling = 1010, Garage = 206, Tree = 204;
    const int OrangeManual = 122014, PurpleCoat = 230033, DragonHat = 230005, Hourglass = 120003, DragonCase = 121005, BigStone = 102103,
        DuckItem = 190001;

    static PersonVo Wearer => Hero(Stargazer, level: 30);
    static PersonVo Dweller => Hero(Dwelling);
    static IEnumerable<int> Set(int rank) => Enumerable.Range(0, 6).Select(slot => 230000 + slot * 10 + rank);
    static T InBag<T>(int template) where T : ItemVo => (T)BagConfig.Instance.GetItemList(template)[0];
    static ItemVo Hat => Wearer.GetEquip2022ByEquipItemType(EquipItemType.Equip_Hat);
    static List<RideVo> Mounts => RideConfig.Instance.GetRideList();
    static List<ItemInfo> Drawn(int count) => [.. Enumerable.Range(0, count).Select(i => new ItemInfo(120001 + i % 8, 1))];

    public override Dictionary<string, Func<object[]>> Pages => new()
    {
        [nameof(PersonChangeEquip2022)] = () => [Wearer, EquipItemType.Equip_Hat],
        [nameof(PersonEquipDetailUI2022)] = () => [Hat, Wearer],
        [nameof(ItemEquipDetailUI2022)] = () => [InBag<ItemVo>(PurpleCoat)],
        [nameof(PersonEquipSkillInfoUI2022)] = () => [2],
        [nameof(PersonEquipSkillsShow2022)] = () => [TableDataManager.GetById<TablePersonEquip>(DragonHat)],
        [nameof(PersonEquipRecast2022)] = () => [Hat, Wearer],
        [nameof(PersonEquipUpLevelFunc2022)] = () => [Hat, Wearer],
        [nameof(PersonEquipUpLevel2022)] = () => [Wearer],
        [nameof(RapidComSuccessfulUI)] = () => [Set(3).ToList()],
        [nameof(EquipPosUpLevelUI)] = () => [TableItemSubTypeEnum.equip_weapon],
        [nameof(EquipSuccessfulUI)] = () => [DragonHat - 1, DragonHat],
        [nameof(EquipPropsTipUI)] = () => [12, 0, -3],
        [nameof(ExclusiveItemUI)] = () => [Wearer.equip, E_EquipPanelType.Person, Wearer],
        [nameof(ExclusiveItemChangeListUI)] = () => [Wearer],
        [nameof(ExclusiveItemUpLevelEfficUI)] = () => [Wearer.equip, 150, 15],
        [nameof(ExclusiveOneDrawCardUI)] = () => [Drawn(1)],
        [nameof(ExclusiveTenDrawCardUI)] = () => [Drawn(10)],
        [nameof(OfficialMainUI)] = () => [Wearer.Official, E_EquipPanelType.Person, Wearer],
        [nameof(OfficialLevelUpUI)] = () => [E_EquipPanelType.Person, Wearer.Official, Wearer],
        [nameof(OfficialLevelUISuccessUI)] = () => [Wearer.Official],
        [nameof(OfficialChangeUI)] = () => [Wearer],
        [nameof(OfficialRefineUI)] = () => [Wearer.Official, E_EquipPanelType.Person, Wearer],
        [nameof(OfficialManualUI)] = () => [InBag<ManualVo>(OrangeManual), E_EquipPanelType.Bag],
        [nameof(OfficialManualChangeUI)] = () => [E_EquipPanelType.Person, Wearer.Official, Wearer, 0],
        [nameof(OfficialManualSuccessUI)] = () => [InBag<ManualVo>(OrangeManual).id],
        [nameof(RideInfoUI)] = () => [Mounts, 0],
        [nameof(RideChangeListUI)] = () => [Dweller],
        [nameof(RideCarTipsUI)] = () => [BagConfig.Instance.GetConfig(DuckItem)],
        [nameof(RideMegerTipsUI)] = () => [2L, Mounts[0], Mounts],
        [nameof(RideRebirthUI)] = () => [Mounts[0]],
        [nameof(RideBuildUI)] = () => [],
        [nameof(LifeTreeMainUI)] = () => [],
        [nameof(LifeTreePersonAtlas)] = () => [],
        [nameof(LifeTreeSelectPerson)] = () => [2],
        [nameof(LifeTreeAddPerson)] = () => [Dweller],
        [nameof(LifeTreeRemovePerson)] = () => [Dweller, 1],
    };

    public override IEnumerator SetUp()
    {
        yield return Own((PurpleCoat, 1), (OrangeManual, 2));
        if (Wearer is { equip.Config: not null, Official.Config: not null } && Dweller != null && Mounts.Count > 0) yield break;
        yield return GMTools.Ask("gear all 2", "mount all", "hero all 34", $"hero add {Stargazer} 0 30", $"hero add {Dwelling}");
        yield return Build(Garage, level: 3);
        yield return Build(Tree);
        int hero = Wearer.id;
        PersonSystem.Instance.SendAddEquip2022(hero, Set(5).Select(piece => InBag<ItemVo>(piece).id));
        for (int slot = 0; slot < 6; slot++) PersonSystem.Instance.SendEquipUpLevel2022(hero, slot, 0, [new(BigStone, 9 - slot)]);
        PersonSystem.Instance.SendEquipRecast2022(hero, 0, 0);
        EquipSystem.Instance.SendEquip(hero, InBag<EquipVo>(Hourglass).id);
        OfficialSystem.Instance.SendEquipOfficial(InBag<OfficialVo>(DragonCase).id, hero);
        OfficialSystem.Instance.SendOfficialEquipManua(0, hero, 0, InBag<ManualVo>(OrangeManual).id);
        PersonSystem.Instance.SendWaiterEquipRide(hero, (int)Mounts[0].id);
        for (int i = 0; i < 4; i++) RideSystem.Instance.SendRideUpLevel(Mounts[0].id);
        LifeTreeSystem.Instance.SendPosLing(LifeTreeRules.Bind, 1, Dweller.id);
        LifeTreeSystem.Instance.SendGetAtlasReward(0);
        yield return GMTools.Ask();
        // While he can pay for a slot, the tree's page is covered by that offer.
        for (int slot = LifeTreeModel.Instance.unlockPosNum; slot < LifeTreeRules.SlotCount && LifeTreeUnLockPos.HasItems; slot++)
        {
            LifeTreeSystem.Instance.SetUnLockPos(LifeTreeRules.ForItems);
            yield return GMTools.Ask();
        }
        UIManager.Instance.ClosePage(nameof(LifeTreeAddPerson));
        UIManager.Instance.ClosePage(nameof(CommonItemRewardUI));
    }
}
