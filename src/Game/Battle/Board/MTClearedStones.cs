namespace Yunfan.Game;

/// <summary>The gems that one record clears, each with the damage that it carries.</summary>
public sealed class MTClearedStones(bool isHero)
{
    readonly Dictionary<CellPos, MTMatchClearDamageContext> damages = [];

    public MTMatchOnceInfo pPass { get; } = new();

    /// <summary>Null for a gem that is none, or that is listed already.</summary>
    /// <param name="rageShares">By colour: the power that each gem brings to each unit.</param>
    public MTMatchClearDamageContext Add(fight_one_stone_damage data, ILookup<int, (int SMID, long Rage)> rageShares = null)
    {
        if (!MTSystem.ServerStoneRefreshDataToClientStoneDataVo(data.DestroyStones, out var stone) || damages.ContainsKey(stone.pPos)) return null;
        if (pPass.AddClearData(stone.pPos, stone.pCellInfo) == null) return null;
        return damages[stone.pPos] = new(isHero, stone, data, rageShares?[stone.pCellInfo.pElementID] ?? []);
    }

    public void EmptyCellsOf(MTFullStoneDataVo board)
    {
        foreach (var gem in pPass.pClearDataList) board?.SetStoneCellInfo(gem.pPos, default);
    }

    /// <summary>The caller must show the damage or release it.</summary>
    internal MTMatchClearDamageContext TakeDamage(CellPos pos) => damages.Remove(pos, out var damage) ? damage : null;

    /// <summary>Drops the damage that was not played, which would otherwise hold back all later damage of its targets.</summary>
    public void Release()
    {
        foreach (var damage in damages.Values) damage.Release("清除宝石");
        damages.Clear();
    }
}
