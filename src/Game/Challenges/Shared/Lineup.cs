namespace Yunfan.Game;

/// <summary>The rules of picking fighters: up to a limit, and no two of one template. It edits the list that it is given.</summary>
public sealed class Lineup<T>(List<T> chosen, int limit, Func<T, int> templateOf)
{
    bool hasPicked;

    public string FullTip { get; init; } = "选择已经最大,无法再选择";
    public string TwinTip { get; init; } = "该队伍已有相同勇士";

    public List<T> Chosen => chosen;
    public int Limit => limit;
    public bool IsFull => chosen.Count >= limit;
    /// <summary>The player has completed it himself.</summary>
    public bool IsOwnChoice => IsFull && hasPicked;

    public bool Has(T fighter) => chosen.Contains(fighter);

    /// <summary>Takes a fighter in or out. False when he cannot join; a tip has said why.</summary>
    public bool Toggle(T fighter)
    {
        if (chosen.Remove(fighter)) return true;
        string refusal = IsFull ? FullTip : HasTwinOf(fighter) ? TwinTip : null;
        if (refusal == null) chosen.Add(fighter);
        else TipsUIManager.Instance.Show(refusal);
        hasPicked |= refusal == null;
        return refusal == null;
    }

    /// <summary>Adds the first candidates who can join, at most so many.</summary>
    public void Fill(IEnumerable<T> candidates, int most = int.MaxValue)
    {
        int before = chosen.Count;
        foreach (var fighter in candidates)
        {
            if (IsFull || chosen.Count - before >= most) return;
            if (!HasTwinOf(fighter)) chosen.Add(fighter);
        }
    }

    bool HasTwinOf(T fighter) => chosen.Exists(other => templateOf(other) == templateOf(fighter));
}
