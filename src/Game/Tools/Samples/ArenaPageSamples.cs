namespace Yunfan.Game;

public sealed class ArenaPageSamples : PageSamples
{
    public override Dictionary<string, Func<object[]>> Pages => new()
    {
        [nameof(PvpHightFightTipsUI)] = () => [new PvpRoomVo(new() { Name = "千不眠", FightPower = 18900 })],
        [nameof(PvpRankSearchUI)] = () => [battle_match.BattleLadder],
    };
}
