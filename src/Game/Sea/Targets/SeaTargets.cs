namespace Yunfan.Game;

/// <summary>Targets reward the number of chapters that are cleared.</summary>
public static class SeaTargets
{
    public static List<TableSCTarget> All => TableDataManager.GetAll<TableSCTarget>();

    /// <summary>The first whose reward is not collected; null when all are.</summary>
    public static TableSCTarget Next => All.Find(static target => !target.IsCollected());

    public static int Occupied => SeaModel.Instance.GetFinishChapterCount();

    public static bool IsReached(this TableSCTarget target) => Occupied >= target.targetNed;
    public static bool IsCollected(this TableSCTarget target) => SeaModel.Instance.GetSeaChapterTargetIsRewarded(target.id);
    public static ItemInfo Award(this TableSCTarget target) => StrParser.ItemsOf(target.targetAward)[0];
    public static void Collect(this TableSCTarget target) => SeaSystem.Instance.cm_island_get_goal_reward(target.id - 1);
}
