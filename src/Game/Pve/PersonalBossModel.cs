namespace Yunfan.Game;

public class PersonalBossModel : Proxy<PersonalBossModel>
{
    /// <summary>The names of the grades, the best first.</summary>
    public static readonly string[] pScoreLvTextArr = ["SSS", "SS", "S", "A", "B"];

    public bool RedPoint => false;
    public PersonalBossDataVo pPersonalBossDataVo { get; } = new();

    /// <summary>The highest stage reached in any camp. The personal bosses cannot be fought yet.</summary>
    public int GetMaxGuanKaNum() => 0;
}

public class PersonalBossDataVo
{
    public readonly Dictionary<(int CampId, int StageId), PersonalBossStageVo> stages = [];

    /// <summary>Null for a stage that the player has not reached.</summary>
    public PersonalBossStageVo GetGuanKaVo(int campId, int stageId) => stages.GetValueOrDefault((campId, stageId));
}

/// <summary>The player's best grade at a stage, 0 without a win, and the turns that it took.</summary>
public record PersonalBossStageVo(int score_lv, int turn);
