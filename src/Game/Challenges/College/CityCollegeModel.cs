namespace Yunfan.Game;

public class CityCollegeModel : LayerModel<CityCollegeModel>
{
    const int SweepsWorthARedPoint = 2;

    long starRewardFlag;

    /// <summary>The class that the player last set out to win again; null when he went on to a new one.</summary>
    public CityCollegeClassVo Replayed;

    /// <summary>What the class that he won last has now.</summary>
    public int StarsOfLastWin { get; private set; }

    static CityCollegeConfig Config => CityCollegeConfig.Instance;

    public override void OnReset()
    {
        base.OnReset();
        SetInitData(new sm_tower_dungeon_data());
        StarsOfLastWin = 0;
        Replayed = null;
    }

    public void SetInitData(sm_tower_dungeon_data data)
    {
        SetInitData(data.Id, data.QuickChallengeTimes, data.StageRewardIds, data.WaiterObjId);
        starRewardFlag = (long)data.LocalStarRewardFlag;
        foreach (var (index, lesson) in Config.Classes.Index())
            lesson.cityCollegeServerVo = data.ChallengeData?.Data.ElementAtOrDefault(index) is { } result ? new(result) : null;
    }

    /// <summary>A class is won, for the first time or again.</summary>
    public void UpdateDataLayer(sm_tower_dungeon_challenge_success win)
    {
        layerId = Math.Max(layerId, (int)win.Id + 1);
        var lesson = Config.GetCityCollegeClassVoByLayer((int)win.Id);
        if (lesson == null) ZOLogger.LogError(E_ZOLogType.others, "服务器返回的层数{0}，客户端表 CityCollegeClass 找不到", win.Id);
        else if (win.Data != null) lesson.cityCollegeServerVo = new(win.Data);
        StarsOfLastWin = lesson?.Stars ?? 0;
    }

    /// <summary>The class to fight, or the last one when all are won.</summary>
    public CityCollegeClassVo GetCurCityCollegeClassVo() => Config.GetCityCollegeClassVoByLayer(layerId);

    public override int GetFreeSweepCount() => GetCurCityCollegeClassVo().table.sweepMaxNum - sweepTimes;
    public override int GetNumByCount() => TableDataManager.GetById<TableCityCollegeClassSweepNum>(sweepTimes + 1, false)?.sweepCost ?? 0;

    // ---- Stages and star goals ----

    public GoalState StateOfStage(CityCollegeClassVo lesson) => GoalVo.StateOf(lesson.Id <= Cleared, IsRewardByLayerId(lesson.Id));

    public bool HasStageReward() => Config.StageEnds.Any(lesson => StateOfStage(lesson) == GoalState.Claimable);

    public void setIsReward(int goalNumber) => starRewardFlag |= 1L << (goalNumber - 1);

    public bool GetIsRewardByIndex(int goal, int chapter) => (starRewardFlag >> (CollegeRules.GoalNumber(chapter, goal) - 1) & 1) != 0;

    public GoalState StateOfGoal(int goal, int chapter) =>
        GoalVo.StateOf(Config.GetStarAllNumByRank(chapter) >= CollegeRules.StarsFor(goal), GetIsRewardByIndex(goal, chapter));

    public bool HasRewardIn(int chapter) =>
        Enumerable.Range(1, CollegeRules.GoalsOfAChapter).Any(goal => StateOfGoal(goal, chapter) == GoalState.Claimable);

    public bool IsMainHaveReward() => Enumerable.Range(1, GetCurCityCollegeClassVo().Chapter).Any(HasRewardIn);

    public bool RedPoint
    {
        get
        {
            if (!OpenFuncSystem.Instance.GetFuncOpen(TableOpenFuncEnum.CityCollege)) return false;
            bool wasVisited = GlobalModel.Instance.pFuncWatched.GetValueOrDefault(TableOpenFuncEnum.CityCollege);
            return !wasVisited || (Cleared > 0 && GetFreeSweepCount() >= SweepsWorthARedPoint) || IsMainHaveReward() || HasStageReward();
        }
    }
}
