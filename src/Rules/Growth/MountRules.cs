namespace Yunfan.Rules;

/// <summary>A part of a mount, with the share of the mount's own values that each point of its score adds.</summary>
public readonly record struct MountPart(int Rank, int Score, float Ratio);

public static class MountRules
{
    public const int Parts = 4, MaxPartScore = 50, PerfectRank = 4, TopRank = 5;

    /// <summary>The place of the row in <see cref="TableCommonConfig"/> that names the item a rebirth costs; the next has the count.</summary>
    const int RebirthPriceRow = 6;

    public static (int Item, long Count) RebirthPrice
    {
        get
        {
            var rows = TableDataManager.GetAll<TableCommonConfig>();
            return (int.Parse(rows[RebirthPriceRow].value), long.Parse(rows[RebirthPriceRow + 1].value));
        }
    }

    /// <summary>The shares that a mount gains when all parts are perfect, and when all have the top rank.</summary>
    public static (float Perfect, float Top) SetBonuses =>
        TableDataManager.GetAll<TableRideFerfectGoldBouns>() is [var perfect, var top, ..] ? (perfect.bouns / 100f, top.bouns / 100f) : default;

    public static TableRideLevel LevelRow(int mount, int level) =>
        TableDataManager.GetAll<TableRideLevel>().Find(row => row.id == mount && row.level == level);

    public static TableRidePart PartRow(int mount, int pos, int rank) =>
        TableDataManager.GetAll<TableRidePart>().Find(row => row.id == mount && row.pos == pos && row.partRank == rank);

    /// <summary>The price of leaving this level, and of one refit at this rank. The coins come first.</summary>
    public static List<(int Item, long Count)> Cost(TableRideLevel level) =>
        [(MoneyItems.Gold, level.consumeCoin), .. ItemList.Parse(level.consumeItem)];
    public static List<(int Item, long Count)> Cost(TableRidePart part) =>
        [(MoneyItems.Gold, part.consumeCoin), .. ItemList.Parse(part.consumeItem)];

    /// <summary>What a rebirth gives back.</summary>
    public static List<(int Item, long Count)> SpentOnLevels(int mount, int level) =>
        ItemList.Sum(TableDataManager.GetAll<TableRideLevel>().Where(row => row.id == mount && row.level < level).SelectMany(Cost));

    /// <summary>A part rises in even steps, and has the top rank when it is finished.</summary>
    public static int RankOf(int score) => 1 + score * (TopRank - 1) / MaxPartScore;

    public static (int Attack, int Hp) Values(TableRide mount, int level, int[] scores)
    {
        List<MountPart> parts = [];
        foreach (var (index, score) in scores.Index())
            parts.Add(new(RankOf(score), score, PartRow(mount.id, index + 1, RankOf(score)) is { } row ? Ratio(row) : 0));
        float bonus = RefitBonus(parts, SetBonuses);
        var ofLevel = LevelRow(mount.id, level);
        return (Value(mount.attack, ofLevel.attack, bonus), Value(mount.hp, ofLevel.hp, bonus));
    }

    public static float Ratio(TableRidePart part) => part.ridePartRatio / 10000f;

    /// <summary>The share of its own values that refitting has added to a mount.</summary>
    public static float RefitBonus(IReadOnlyList<MountPart> parts, (float Perfect, float Top) setBonuses)
    {
        float bonus = 0;
        foreach (var part in parts) bonus += part.Ratio * part.Score;
        if (parts.All(static part => part.Rank >= PerfectRank)) bonus += setBonuses.Perfect;
        if (parts.All(static part => part.Rank >= TopRank)) bonus += setBonuses.Top;
        return bonus;
    }

    /// <summary>Attack or life of a mount. Refitting raises only the mount's own value, not what its level adds.</summary>
    public static int Value(int own, int ofLevel, float refitBonus) => (int)MathF.Floor((refitBonus + 1) * own + ofLevel);
}
