namespace Yunfan.Game;

/// <summary>The whetstones that the player has picked for a piece of gear. Each change gives null, or the tip that says why not.</summary>
public sealed class StoneChoice(Strengthening rule, Func<int, long> owned)
{
    /// <summary>The kinds that the player owns, the smallest first, each with the count that he picked.</summary>
    public readonly List<ItemInfo> Stones = [.. Strengthening.Stones.Where(stone => owned(stone) > 0).Select(static stone => new ItemInfo(stone, 0))];

    public Strengthening Rule => rule;
    public Strengthening.Outcome Outcome => rule.With(ExpOf(static stone => stone.num));
    public List<ItemInfo> Picked => Stones.FindAll(static stone => stone.num > 0);

    public string Add(ItemInfo stone)
    {
        if (rule.IsAtTop) return "已满级";
        if (Outcome.Level >= rule.MaxLevel) return "已经可以强化到最高级了";
        if (stone.num < owned(stone.id)) stone.num++;
        return null;
    }

    public string Remove(ItemInfo stone)
    {
        if (stone.num == 0) return "该道具选择数目为0,无法减少";
        stone.num--;
        return null;
    }

    /// <summary>Picks anew, for one level more than the choice reaches now. Small stones go first.</summary>
    public string QuickSelect()
    {
        long all = ExpOf(stone => owned(stone.id));
        int level = Outcome.Level;
        if (all == 0) return "没有强化石";
        if (level >= rule.MaxLevel) return "已经可以强化到最高级了";
        if (level >= rule.With(all).Level) return "没有足够的强化石再升1级";

        long lacking = rule.ExpTo(level + 1);
        foreach (var stone in Stones)
        {
            int exp = Strengthening.ExpOf(stone.id);
            stone.num = Math.Clamp((lacking + exp - 1) / exp, 0, owned(stone.id));
            lacking -= stone.num * exp;
        }
        return null;
    }

    long ExpOf(Func<ItemInfo, long> count) => Stones.Sum(stone => count(stone) * Strengthening.ExpOf(stone.id));
}
