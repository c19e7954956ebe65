namespace Yunfan.Rules;

/// <summary>A place on the ladder's scale: points fill a star, and one star more than a grade has leads to the next grade.</summary>
public readonly record struct LadderStanding(int Grade, int Star, int Exp = 0)
{
    static List<TablePvpRankTitle> Grades => TableDataManager.GetAll<TablePvpRankTitle>();

    /// <summary>Null for a grade that does not exist.</summary>
    public TablePvpRankTitle Title => TableDataManager.GetById<TablePvpRankTitle>(Grade, false);

    /// <summary>The points from the foot of the ladder up to here.</summary>
    public int Points
    {
        get
        {
            int grade = Grade, below = Grades.Where(row => row.id < grade).Sum(Span);
            if (Title is not { } title) return below;
            return below + Math.Clamp(Star, 0, title.maxStar) * title.perStarScore + Math.Clamp(Exp, 0, title.perStarScore);
        }
    }

    /// <summary>Grade and stars in one number, as messages carry a best standing.</summary>
    public long Packed => (long)Grade << 16 | (uint)Star;

    public static LadderStanding Unpack(long packed) => new((ushort)(packed >> 16), (ushort)packed);

    /// <summary>Points below the foot or above the top of the ladder count as these.</summary>
    public static LadderStanding At(int points)
    {
        points = Math.Max(points, 0);
        foreach (var title in Grades)
        {
            if (points < Span(title)) return new(title.id, points / title.perStarScore, points % title.perStarScore);
            points -= Span(title);
        }
        return new(Grades[^1].id, Grades[^1].maxStar, Grades[^1].perStarScore - 1);
    }

    /// <summary>A table's "grade|stars". Everybody has reached a malformed one.</summary>
    public static LadderStanding Parse(string text) => ListText.Ints(text) is [var grade, var star, ..] ? new(grade, star) : default;

    public bool Reaches(LadderStanding goal) => Packed >= goal.Packed;

    static int Span(TablePvpRankTitle title) => title.perStarScore * (title.maxStar + 1);
}
