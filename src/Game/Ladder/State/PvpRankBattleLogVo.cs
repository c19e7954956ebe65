namespace Yunfan.Game;

/// <summary>A match that is over.</summary>
public sealed class PvpRankBattleLogVo(ladder_fight_log data)
{
    /// <summary>The player's own side first.</summary>
    public List<ladder_fight_log_user> pFightLogUserVo { get; } =
        [.. data.FightInfos.OrderBy(static side => side.CharId != UserDataModel.Instance.UID).ThenBy(static side => side.CharId)];

    /// <summary>Null when the battle is not stored.</summary>
    public save_battle_fight_data pFightReplayData => data.FightRecord;
}
