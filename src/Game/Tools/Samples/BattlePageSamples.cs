namespace Yunfan.Game;

public sealed class BattlePageSamples : PageSamples
{
    const int Boss = 20110, Mvp = 1001;

    public override Dictionary<string, Func<object[]>> Pages => new()
    {
        [nameof(MatchThreeResultUI)] = () => [Victory()],
        [nameof(MatchThreeBossShowTimeUI)] = () => [new MatchThreeBossShowTimeUI.ShowTimeInfo(Boss, 3, 0, 0, 1, E_EntityType.enemy)],
        [nameof(MatchThreePersonBuffSkillUI)] = () => [0L, PersonModel.Instance.GetSkillClientVoListByIdAndLevel(Mvp, 60, includeLocked: false)],
        [nameof(Battle_BOSSWarning_UI)] = () => [new Battle_BOSSWarning_UIParam(Boss, true)],
    };

    public static MatchThreeResultUIParam Victory(E_Fight_Type type = E_Fight_Type.FightFightIsland)
    {
        var result = new MatchThreeResultUIParam { pRetType = E_MTResultType.victory, pFightType = type };
        result.SetMvpData(Mvp, 46, 20, 0);
        result.CopyFromRewardList([new(101, 12000), new(102, 50), new(103, 36)]);
        return result;
    }
}
