namespace Yunfan.Game;

/// <summary>How many of which stacks the player gives up, and what he gets for them.</summary>
public class ItemChoice(Func<ItemVo, IEnumerable<ItemInfo>> returnsOfOne, Func<ItemVo, IEnumerable<ItemInfo>> returnsOfStack = null)
{
    const int PreciousRank = 4;

    readonly Dictionary<ItemVo, int> chosen = [];

    public int Total => chosen.Values.Sum();
    public IEnumerable<ChosenStack> Stacks => chosen.Select(c => new ChosenStack(c.Key.id, (int)Math.Min(c.Value, c.Key.num)));

    public int this[ItemVo stack]
    {
        get => chosen.GetValueOrDefault(stack);
        set
        {
            int count = (int)Math.Clamp(value, 0, Math.Min(stack.num, int.MaxValue));
            if (count > 0) chosen[stack] = count;
            else chosen.Remove(stack);
        }
    }

    public bool HasPrecious => chosen.Keys.Any(static stack => stack.Config.initRank >= PreciousRank);

    public void Clear() => chosen.Clear();

    public void ChooseAll(IEnumerable<ItemVo> stacks)
    {
        foreach (var stack in stacks) this[stack] = (int)Math.Min(stack.num, int.MaxValue);
    }

    /// <summary>All returns together, in the order in which they first appear.</summary>
    public List<ItemInfo> Returns()
    {
        var sums = new Dictionary<int, ItemInfo>();
        foreach (var (stack, count) in chosen)
        {
            foreach (var gain in returnsOfOne(stack)) Add(gain.id, gain.num * count);
            foreach (var gain in returnsOfStack?.Invoke(stack) ?? []) Add(gain.id, gain.num);
        }
        return [.. sums.Values];

        void Add(int id, long num)
        {
            if (!sums.TryGetValue(id, out var sum)) sums[id] = sum = new(id, 0);
            sum.num += num;
        }
    }
}
