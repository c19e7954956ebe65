namespace Yunfan.Rules;

/// <summary>The handbook of heroes: each entry has steps, which the best star that the player ever had of that hero opens.</summary>
public static class HandbookRules
{
    /// <summary>The star of the step after this one; 0 at the last.</summary>
    public static int NextStep(TablePerson hero, int activeStar) => Array.Find(hero.canActiveStar ?? [], step => step > activeStar);

    public static TablePersonMapProps Row(int firstStar, int star) =>
        TableDataManager.GetAll<TablePersonMapProps>().Find(row => row.personInitStar == firstStar && row.star == star);

    /// <summary>What these entries, each with the star of its last step, add to every hero.</summary>
    public static (int Attack, int Hp) Bonus(IEnumerable<(TablePerson Hero, int ActiveStar)> entries)
    {
        List<TablePersonMapProps> steps =
        [
            .. from entry in entries
               from star in entry.Hero.canActiveStar ?? []
               where star <= entry.ActiveStar
               select Row(entry.Hero.starNum, star),
        ];
        return (steps.Sum(static s => s?.addAttack ?? 0), steps.Sum(static s => s?.addHp ?? 0));
    }
}
