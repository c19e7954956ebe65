using Table;
using Yunfan.Game;
using static Yunfan.Game.GameDefines;
using static Yunfan.Tests.Outfit;

namespace Yunfan.Tests;

public sealed class WornPageSamples : PageSamples
{
    const int OrangeManual = 122014, PurpleCoat = 230033;

    PersonVo hero, dweller;

    ItemVo Hat => hero.GetEquip2022ByEquipItemType(EquipItemType.Equip_Hat);
    static List<RideVo> Mounts => RideConfig.Instance.GetRideList();
    static List<ItemInfo> Drawn(int count) => [.. Enumerable.Range(0, count).Select(i => new ItemInfo(120001 + i % 8, 1))];

    public override Dictionary<string, Func<object[]>> Pages => new()
    {
        ["PersonChangeEquip2022"] = () => [hero, EquipItemType.Equip_Hat],
        ["PersonEquipDetailUI2022"] = () => [Hat, hero],
        ["ItemEquipDetailUI2022"] = () => [InBag<ItemVo>(PurpleCoat)],
        ["PersonEquipSkillInfoUI2022"] = () => [2],
        ["PersonEquipSkillsShow2022"] = () => [TableDataManager.GetById<TablePersonEquip>(DragonHat)],
        ["PersonEquipRecast2022"] = () => [Hat, hero],
        ["PersonEquipUpLevelFunc2022"] = () => [Hat, hero],
        ["PersonEquipUpLevel2022"] = () => [hero],
        ["RapidComSuccessfulUI"] = () => [Set(3).ToList()],
        ["EquipPosUpLevelUI"] = () => [TableItemSubTypeEnum.equip_weapon],
        ["EquipSuccessfulUI"] = () => [DragonHat - 1, DragonHat],
        ["EquipPropsTipUI"] = () => [12, 0, -3],
        ["ExclusiveItemUI"] = () => [hero.equip, E_EquipPanelType.Person, hero],
        ["ExclusiveItemChangeListUI"] = () => [hero],
        ["ExclusiveItemUpLevelEfficUI"] = () => [hero.equip, 150, 15],
        ["ExclusiveOneDrawCardUI"] = () => [Drawn(1)],
        ["ExclusiveTenDrawCardUI"] = () => [Drawn(10)],
        ["OfficialMainUI"] = () => [hero.Official, E_EquipPanelType.Person, hero],
        ["OfficialLevelUpUI"] = () => [E_EquipPanelType.Person, hero.Official, hero],
        ["OfficialLevelUISuccessUI"] = () => [hero.Official],
        ["OfficialChangeUI"] = () => [hero],
        ["OfficialRefineUI"] = () => [hero.Official, E_EquipPanelType.Person, hero],
        ["OfficialManualUI"] = () => [InBag<ManualVo>(OrangeManual), E_EquipPanelType.Bag],
        ["OfficialManualChangeUI"] = () => [E_EquipPanelType.Person, hero.Official, hero, 0],
        ["OfficialManualSuccessUI"] = () => [InBag<ManualVo>(OrangeManual).id],
        ["RideInfoUI"] = () => [Mounts, 0],
        ["RideChangeListUI"] = () => [dweller],
        ["RideCarTipsUI"] = () => [BagConfig.Instance.GetConfig(DuckItem)],
        ["RideMegerTipsUI"] = () => [2L, Mounts[0], Mounts],
        ["RideRebirthUI"] = () => [Mounts[0]],
        ["RideBuildUI"] = () => [],
        ["LifeTreeMainUI"] = () => [],
        ["LifeTreePersonAtlas"] = () => [],
        ["LifeTreeSelectPerson"] = () => [2],
        ["LifeTreeAddPerson"] = () => [dweller],
        ["LifeTreeRemovePerson"] = () => [dweller, 1],
    };

    public override void SetUp(GameRun game)
    {
        game.Do("gm gear all 2\ngm mount all\ngm hero all 34\nsleep 0.1");
        game.Build(Garage, level: 3);
        game.Build(Tree);
        (hero, dweller) = (game.NewHero(), game.NewHero(level: 1));
        game.Ask(() =>
        {
            PersonSystem.Instance.SendAddEquip2022(hero.id, Set(5).Select(piece => InBag<ItemVo>(piece).id));
            for (int slot = 0; slot < 6; slot++) PersonSystem.Instance.SendEquipUpLevel2022(hero.id, slot, 0, [new(BigStone, 9 - slot)]);
            PersonSystem.Instance.SendEquipRecast2022(hero.id, 0, 0);
            EquipSystem.Instance.SendEquip(hero.id, InBag<EquipVo>(Hourglass).id);
            OfficialSystem.Instance.SendEquipOfficial(InBag<OfficialVo>(DragonCase).id, hero.id);
            OfficialSystem.Instance.SendOfficialEquipManua(0, hero.id, 0, InBag<ManualVo>(OrangeManual).id);
            PersonSystem.Instance.SendWaiterEquipRide(hero.id, (int)Mounts[0].id);
            for (int i = 0; i < 4; i++) RideSystem.Instance.SendRideUpLevel(Mounts[0].id);
            LifeTreeSystem.Instance.SendPosLing(Rules.LifeTreeRules.Bind, 1, dweller.id);
            LifeTreeSystem.Instance.SendGetAtlasReward(0);
        });
        UIManager.Instance.ClosePage(nameof(LifeTreeAddPerson));
        UIManager.Instance.ClosePage(nameof(CommonItemRewardUI));
        game.Do("gone CombatPowerTipUI");
    }
}
