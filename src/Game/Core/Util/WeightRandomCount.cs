namespace Yunfan.Game;

/// <summary>A draw by weight in which no entry wins more often in a row than allowed.</summary>
public class WeightRandomCount(int maxcontinuecount)
{
    readonly List<(int Id, int Weight)> list = [];
    int last = -1, inARow;

    /// <summary>The ids from 0 on, all of the same weight.</summary>
    public WeightRandomCount(int maxcontinuecount, int maxcount) : this(maxcontinuecount)
    {
        for (int id = 0; id < maxcount; id++) Add(id, 1);
    }

    public void Add(int id, int weight) => list.Add((id, weight));

    public int GetRandom()
    {
        // The winner that has reached its limit sits this draw out, unless nobody else could win.
        int barred = inARow >= maxcontinuecount && list.Where((e, i) => i != last && e.Weight > 0).Any() ? last : -1;
        int total = list.Where((_, i) => i != barred).Sum(e => e.Weight);
        if (total <= 0) throw new InvalidOperationException("WeightRandom.GetRandom Weight Random Error!!!");
        int winner = WinnerOf(SharedRandom.Range(0, total), barred);
        inARow = winner == last ? inARow + 1 : 1;
        last = winner;
        return list[winner].Id;
    }

    int WinnerOf(int lot, int barred)
    {
        for (int i = 0; ; i++)
        {
            if (i == barred) continue;
            lot -= list[i].Weight;
            if (lot < 0) return i;
        }
    }
}
