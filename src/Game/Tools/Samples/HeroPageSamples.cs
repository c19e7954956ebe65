using System.Collections;

namespace Yunfan.Game;

public sealed class HeroPageSamples : PageSamples
{
    const int Captain = 1005, Forester = 1002, CaptainCard = 201005;

    static TablePerson Row => TableDataManager.GetById<TablePerson>(Captain);

    static PersonVo Grown => Hero(Captain, level: 41);
    static PersonVo AtCap => Heroes.Find(static hero => hero.personId == Forester && hero.GetCurLevel() == 20);

    static PersonSurmountUI._SurmountParam Break => new(Grown, 3100, 310, 1860, 40, 60, Grown.personSkillList[2], 2);

    public override Dictionary<string, Func<object[]>> Pages => new()
    {
        [nameof(PersonUI)] = () => [],
        [nameof(PersonFunctionUI2022)] = () =>
            [new PersonFuncParam(Grown, PersonModel.Instance.GetPersonList(), false, E_PersonToInfoStage.personTemp)],
        [nameof(PersonNewPersonUI)] = () => [new PersonNewPersonUI.PersonNewPersonUIParam(Row)],
        [nameof(PersonRewardUI)] = () => [new List<ItemInfo> { new(CaptainCard, 1), new(CaptainCard + 1, 1), new(CaptainCard + 4, 1) }],
        [nameof(PersonTipsUI)] = () => [Row, true],
        [nameof(PersonSkillInfoUI)] = () => [Captain, 2, 5002, 2, 5, -400],
        [nameof(PersonSkillInfoUI2022)] = () => [Grown.personSkillList[0]],
        [nameof(PersonStyleIUI)] = () => [Grown],
        [nameof(PersonStatsUI)] = () => [Grown],
        [nameof(PersonUnLockPanelUI)] = () => [200, 4],
        [nameof(PersonUnlockRemoveQueueUI2022)] = () => [PersonModel.Instance.GetFightData(0)[0]],
        [nameof(PersonUnFightTipsUI)] = () => [PersonModel.Instance.GetFightData(0)[0], 0, 0],
        [nameof(PersonRecyclingUINew)] = () => [],
        [nameof(PersonStarUpUINew)] = () => [Grown],
        [nameof(PersonStarUpAddUINew)] = () => [Grown, E_UpStarChangePanel.Any],
        [nameof(PersonUpStarEfficUI)] = () => [Grown, 5100L, 510L, 3060],
        [nameof(PersonSurmountUI)] = () => [AtCap],
        [nameof(PersonSurmountSuccessUI)] = () => [Break],
        [nameof(PersonSurmountOpenSkillUI)] = () => [Break],
        [nameof(PersonRebirthUI)] = () => [Grown],
        [nameof(PersonRebirthTipsUI)] = () => [Grown, E_RebirthTipsType.TradePortTask],
        [nameof(PersonReadBookUI)] = () => [Grown],
        [nameof(PersonStudyUI)] = () => [Grown],
        [nameof(PersonReadSuccessUI)] = () => [Grown],
        [nameof(PersonMapUI)] = () => [],
        [nameof(MapBookUI)] = () => [],
        [nameof(PersonMapActiveUI)] = () => [PersonModel.Instance.GetPersonMapVo(Captain)],
        [nameof(TalentSkipUI)] = () => [new TalentCenterVo { time = 540 }],
        [nameof(BoxChangePanel)] = () => [BagConfig.Instance.GetItemList(ItemIds.ChoiceBox)[0]],
    };

    public override IEnumerator SetUp()
    {
        yield return Own((103, 860_000), (136, 152_000), (102121, 30), (110204, 1), (ItemIds.ChoiceBox, 1));
        var others = TableDataManager.GetAll<TablePerson>().Where(static row => row.id % 3 != 0)
            .Select(static row => $"hero add {row.id} 0 {row.id % 7 * 6}");
        yield return Unless(Grown != null && AtCap != null,
            [.. others, $"hero add {Captain} 6 41", $"hero add {Forester} 0 20", $"hero add {Captain}"]);
        (Grown.bookLevel, Grown.bookExp) = (Math.Max(Grown.bookLevel, 2), Math.Max(Grown.bookExp, 3));
    }
}
