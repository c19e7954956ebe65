namespace Yunfan.Server;

/// <summary>An invented player: neighbours, rivals and friends of the people who play here.</summary>
public record CastMember(long Id, string Name, int Sex, int Level, int Head, long Power, long Wealth);

/// <summary>One company of invented players for rankings, friends, alliances and the world map; the same in every run.</summary>
public sealed class Cast
{
    const int Size = 48, FirstId = 101;
    readonly Dictionary<long, CastMember> byId;

    /// <summary>Strongest first.</summary>
    public IReadOnlyList<CastMember> Members { get; }

    public Cast()
    {
        var random = new Random(48);
        var names = new HashSet<string>();
        while (names.Count < Size) names.Add(Names.Invent(random));
        Members = [.. names.Select((name, i) =>
        {
            int level = 1 + (Size - i) * 40 / Size;
            long power = (long)(900 * Math.Pow(1.17, level) * (0.9 + random.NextDouble() * 0.2));
            return new CastMember(FirstId + i, name, 1 + random.Next(2), level, 1 + random.Next(8), power, power * 12);
        }).OrderByDescending(m => m.Power)];
        byId = Members.ToDictionary(m => m.Id);
    }

    public CastMember Find(long id) => byId.GetValueOrDefault(id);
}
