namespace Yunfan.Rules;

/// <summary>What a briefcase gives. Harm reduction is in percent; the <c>Add...</c> values are the share of its inscription.</summary>
public readonly record struct BriefcaseValues(int Attack, int Hp, float HarmReduce, int AddAttack, int AddHp, float AddHarmReduce);

public static class BriefcaseRules
{
    /// <summary>The share of its own and its level's values that a briefcase adds for the hero to whom it is inscribed.</summary>
    public const float ExclusiveBonus = .3f;

    /// <summary>The two ways to inscribe a briefcase: rows of <see cref="TableOfficialRefine"/>, and the request's operation.</summary>
    public const int RandomInscription = 1, ChosenInscription = 2;

    /// <summary>Manuals above this rank cannot be merged.</summary>
    public const int BestRankToMerge = 4;

    public static TableOfficialUpLevelProps LevelRow(int rank, int level) =>
        TableDataManager.GetAll<TableOfficialUpLevelProps>().Find(row => row.rank == rank && row.level == level);

    static float HarmReduce(TableOfficialUpLevelProps level) => level.harmReduce * 100 / 10000f;

    public static BriefcaseValues Values(TableItems briefcase, TableOfficialUpLevelProps level, bool isExclusive, IEnumerable<TableItems> manuals)
    {
        int attack = briefcase.attack + level.attack, hp = briefcase.hp + level.hp;
        float share = isExclusive ? ExclusiveBonus : 0;
        int addAttack = (int)(share * attack), addHp = (int)(share * hp);
        float addHarmReduce = HarmReduce(level) * share;
        foreach (var manual in manuals)
        {
            attack += manual.attack;
            hp += manual.hp;
        }
        return new(attack + addAttack, hp + addHp, HarmReduce(level) + addHarmReduce, addAttack, addHp, addHarmReduce);
    }

    public static (int Item, long Count) InscriptionCost(int way)
    {
        var row = TableDataManager.GetById<TableOfficialRefine>(way);
        return (row.refineConsumeId, row.refineConsumeNum);
    }

    public static (int Item, long Count) RecastCost(int manualRank)
    {
        var row = TableDataManager.GetById<TableOfficialManualRecast>(manualRank);
        return (row.recastConsumeItemId, row.recastConsumeNum);
    }

    /// <summary>How many manuals of which rank make the next one, this manual included.</summary>
    public static Dictionary<int, int> Recipe(TableItems manual)
    {
        Dictionary<int, int> recipe = [];
        foreach (var (rank, count) in ItemList.Parse(manual.manual)) recipe[rank] = (int)count;
        return recipe;
    }

    /// <summary>The ids of a line of manuals follow each other rank by rank.</summary>
    public static int MergeResult(int manual) => manual + 1;
}
