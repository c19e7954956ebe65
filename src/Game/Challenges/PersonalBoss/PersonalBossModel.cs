namespace Yunfan.Game;

/// <summary>The player's best grade at a stage, 1 being the best, and the turns that it took.</summary>
public sealed record PersonalBossStageVo(int score_lv, int turn);

/// <summary>The player's wins over personal bosses, and today's challenges.</summary>
public sealed class PersonalBossDataVo
{
    readonly Dictionary<(int CampId, int StageId), PersonalBossStageVo> stages = [];

    public int challenge_times, buy_challenge_times;

    public PersonalBossDataVo(sm_personal_boss_data data)
    {
        (challenge_times, buy_challenge_times) = ((int)data.ChallengeTimes, (int)data.BuyChallengeTimes);
        foreach (var stage in data.Data.SelectMany(static camp => camp.Stage))
            UpdateData((int)stage.Type, (int)stage.Id, (int)stage.ScoreLv, (int)stage.Turn);
    }

    public int FreeChallenges => Math.Max(TablePersonalBossConfig.ChallengeMaxTimes - challenge_times, 0);

    /// <summary>The highest stage that is won in any lair.</summary>
    public int maxGuanKaId => stages.Keys.Select(static key => key.StageId).DefaultIfEmpty().Max();

    public void UpdateData(int campId, int stageId, int scoreLv, int turn) => stages[(campId, stageId)] = new(scoreLv, turn);

    /// <summary>Null for a stage that is not won.</summary>
    public PersonalBossStageVo GetGuanKaVo(int campId, int stageId) => stages.GetValueOrDefault((campId, stageId));
}

public class PersonalBossModel : Proxy<PersonalBossModel>
{
    /// <summary>The names of the grades, the best first.</summary>
    public static readonly string[] pScoreLvTextArr = ["SSS", "SS", "S", "A", "B"];

    /// <summary>Null until the server has told of it.</summary>
    public PersonalBossDataVo pPersonalBossDataVo;

    /// <summary>Which lair was chosen when their page was last closed, and how far they were scrolled: 0 is their start, 1 their end.</summary>
    public (int Chosen, float Place) pLairs;

    public override void OnReset() => (pPersonalBossDataVo, pLairs) = (null, default);

    public static long Tickets => BagConfig.Instance.GetItemNum(BossRules.Ticket);
    public bool CanPayAChallenge => pPersonalBossDataVo != null && (pPersonalBossDataVo.FreeChallenges > 0 || Tickets > 0);

    public bool RedPoint => OpenFuncSystem.Instance.GetFuncOpen(TableOpenFuncEnum.SoloBoss) && CanPayAChallenge
        && GetTabLisByCampId(1) is [var first, ..] && LockOf(first) == StageLock.None;

    public int GetMaxGuanKaNum() => pPersonalBossDataVo?.maxGuanKaId ?? 0;

    /// <summary>The player's best grade at a stage; 0 without a win.</summary>
    public int GradeAt(int campId, int stageId) => pPersonalBossDataVo?.GetGuanKaVo(campId, stageId)?.score_lv ?? 0;

    /// <summary>The rows that stand for a lair's stages.</summary>
    public List<TablePersonalBoss> GetTabLisByCampId(int campId) =>
        TableDataManager.GetAll<TablePersonalBoss>().FindAll(row => row.isShow && row.campId == campId);

    public StageLock LockOf(TablePersonalBoss stage) =>
        stage.LockOf(UserDataModel.Instance.Level, CityClimbTowerModel.Instance.Cleared, GradeAt(stage.campId, stage.Id - 1));

    public static bool IsOpenToday(TableBossPersonCamp camp) => camp.IsOpenOn(TimeHelper.Instance.GetWeekNum());
}
