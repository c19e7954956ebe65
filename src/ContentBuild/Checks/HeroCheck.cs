using System.Xml.Linq;
using Table;
using Yunfan.Game;
using Yunfan.Rules;

namespace Yunfan.ContentBuild;

/// <summary>What the growth of heroes relies on.</summary>
static class HeroCheck
{
    const int BoxPlaces = 5;

    /// <summary>Pages open the second and third team by the level in Heroes.xml, the server by their functions.</summary>
    public static bool TeamsOpenAsOnServer(XDocument config, TableSet set)
    {
        int? LevelOf(TableOpenFuncEnum function) => set.Rows<RuleFunction>().Find(row => row.id == (int)function)?.level;
        var levels = config.Descendants("Team").Skip(1).Take(2).Select(team => (int?)team.Read("needLevel", 0));
        return levels.SequenceEqual([LevelOf(TableOpenFuncEnum.PersonTeamTwo), LevelOf(TableOpenFuncEnum.TeamThree)]);
    }

    [Rule]
    public static void Run(TableSet set)
    {
        set.RunsOn<TablePersonUpLevelProps>(r => r.level);
        set.RunsOn<TablePersonUpStarProps>(r => r.star, first: 2);
        set.RunsOn<TablePersonRead>(r => r.bookId, first: 0);
        set.RunsOn<TablePersonUnLock>(r => r.id);

        var levels = set.Rows<TablePersonUpLevelProps>();
        var breaks = set.Rows<TablePersonSurmountProps>();
        foreach (var level in levels.Where(r => r.isNeedSummount != breaks.Any(b => b.level == r.level) && r.level < levels.Count))
            set.Report(level, "breaks and TablePersonSurmountProps have to agree");
        for (int i = 1; i < breaks.Count; i++)
            if (breaks[i].level != breaks[i - 1].curMaxLevel) set.Report(breaks[i], $"follows a cap of {breaks[i - 1].curMaxLevel}");
        if (levels.Select(r => (r.consumeId1, r.consumeId2)).Distinct().Count() > 1)
            set.Report<TablePersonUpLevelProps>("all levels cost the same two items");

        set.Refuse<TablePersonUpStarProps>(r => r.star > 2 && r.OntologyStar > r.star || r.OntologyStar < 3 || r.AnyStar < 3,
            "asks for heroes that cannot be had");

        foreach (var hero in set.Rows<TablePerson>())
        {
            if (hero.personRank != hero.personType || hero.personRank is < 1 or > 5) set.Report(hero, "personRank and personType are one, 1 to 5");
            if (hero.starNum is < 2 or > 5) set.Report(hero, "begins with 2 to 5 stars");
            foreach (var star in hero.canActiveStar.Prepend(hero.starNum))
                if (!set.Rows<TablePersonMapProps>().Any(r => r.personInitStar == hero.starNum && r.star == star))
                    set.Report(hero, $"reaches star {star} of the handbook, which TablePersonMapProps lacks");
        }
    }

    [Rule]
    public static void CheckPassives(TableSet set) => set.Refuse<TablePerson>(hero =>
    {
        var skills = HeroRules.FirstSkills(hero)
            .Join(set.Rows<RuleSkill>(), static first => first.Id, static rule => rule.id, static (_, rule) => rule)
            .ToLookup(static rule => rule.kind == (int)RuleSkillKind.Passive);
        return skills[true].Any(static rule => rule.attribute == (int)TablePersonPropTypeEnum.SkillDamageRate)
            && skills[false].All(static rule => rule.power == 0 || rule.kind is (int)RuleSkillKind.Heal or (int)RuleSkillKind.Revive);
    }, "learns to strike harder with a skill that does not strike");

    [Rule]
    public static void CheckWaysToHeroes(TableSet set)
    {
        var firstStars = set.Rows<TablePerson>().Select(hero => hero.starNum.ToString()).ToHashSet();
        set.Refuse<TableTalentCenter>(r => !r.DescLevel.Split('~').All(firstStars.Contains), "DescLevel names stars that heroes come with: 2~3");
        set.Refuse<TableItemUse>(r => r.itemId == ItemIds.ChoiceBox && r.SelectSecIDs.Length > BoxPlaces, $"its page has room for {BoxPlaces} cards");
    }
}
