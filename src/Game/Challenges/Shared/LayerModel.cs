namespace Yunfan.Game;

/// <summary>What the tower and the college both keep: how far the player has come, his sweeps, and who fights for him.</summary>
public abstract class LayerModel<T> : Proxy<T> where T : LayerModel<T>, new()
{
    readonly HashSet<int> rewardLayerListId = [];

    /// <summary>The floor or class that comes next: one beyond the last when all are won.</summary>
    public int layerId { get; internal set; } = 1;

    public int sweepTimes { get; internal set; }

    /// <summary>The page before a fight edits this very list.</summary>
    public readonly List<PersonVo> fightList = [];

    /// <summary>The first time the player's team goes as it stands now.</summary>
    public void FillFightList()
    {
        if (fightList.Count == 0) fightList.AddRange(PersonModel.Instance.GetCurrentFightList(compress: true));
    }

    /// <summary>The highest floor or class that is won.</summary>
    public int Cleared => layerId - 1;

    /// <summary>The sweeps that are left today.</summary>
    public abstract int GetFreeSweepCount();

    /// <summary>The price of the next sweep.</summary>
    public abstract int GetNumByCount();

    protected void SetInitData(uint cleared, uint sweeps, IEnumerable<uint> claimed, IEnumerable<int> heroes)
    {
        (layerId, sweepTimes) = ((int)cleared + 1, (int)sweeps);
        rewardLayerListId.Clear();
        rewardLayerListId.UnionWith(claimed.Select(static layer => (int)layer));
        // When this comes anew, the player's own picks are newer than the server's, which are those of the last fight.
        UpdateSetFightList(fightList.Count > 0 ? fightList.ConvertAll(static hero => hero.id) : heroes);
    }

    public override void OnReset() => fightList.Clear();

    public void UpdateGetReward(int layer) => rewardLayerListId.Add(layer);
    public bool IsRewardByLayerId(int layer) => rewardLayerListId.Contains(layer);

    public void UpdateSetFightList(IEnumerable<int> objIds) => fightList.SetHeroes(objIds);
    public void UpdateRemoveFightPerson(int objId) => fightList.RemoveAll(hero => hero.id == objId);
}

public static class FightLists
{
    /// <summary>Fills a line-up anew with those of these heroes whom the player has.</summary>
    public static void SetHeroes(this List<PersonVo> lineup, IEnumerable<int> objIds)
    {
        lineup.Clear();
        lineup.AddRange(objIds.Select(PersonModel.Instance.GetPerson).Where(static hero => hero != null));
    }
}
