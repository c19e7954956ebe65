using ProtocPacket;
using Table;

namespace Yunfan.ContentBuild;

/// <summary>What a battle needs to begin, to hit and to end.</summary>
static class BattleCheck
{
    const int Columns = 7;

    [Rule]
    public static void Run(TableSet set)
    {
        Elements(set);
        foreach (var formation in set.Rows<TableMTMonsterFormation>()) Formation(set, formation);
        foreach (var dungeon in set.Rows<TableMTNewDungeon>()) Waves(set, dungeon);
        foreach (var type in Enum.GetValues<E_Fight_Type>().Where(t => t != E_Fight_Type.FightFightNone && !set.Has<TableMTFightType>((int)t)))
            set.Report<TableMTFightType>($"the server may start a battle of type {(int)type} ({type}), which has no row");
        if (set.Rows<TableMTFightType>().Count(r => r.isPvpRankReEnterType) != 1)
            set.Report<TableMTFightType>("exactly one type is entered again after a broken match");
        set.Refuse<TableMTMagic>(r => r.hittedDelayTimeList == null, "without the time of a hit its damage is never seen");
        var active = set.Rows<TableMTSkill>().Where(r => r.skillType == 1);
        foreach (var skill in active.Where(r => !IsShown(r)))
            set.Report(skill, "an active skill needs a magic or bullet for heroes and one for monsters");
        if (!set.Has<TableMTHeroMonsterItemEffect>(0)) set.Report<TableMTHeroMonsterItemEffect>("row 0 serves for every unit");
        set.Refuse<TableMTSkill>(r => !set.Has<RuleSkill>(r.id), "who has it cannot fight without a row of its id in RuleSkill");
        set.Refuse<TableMTPassiveSkill>(r => !set.Has<RuleBuff>(r.id), "it does nothing without a row of its id in RuleBuff");
    }

    static bool IsShown(TableMTSkill skill) =>
        (skill.damageMagicIDList ?? skill.damageBulletIDList) != null && (skill.damageMagicIDListMonster ?? skill.damageBulletListMonster) != null;

    /// <summary>The panel of the elements walks from each to the one it beats, beginning with the first row.</summary>
    static void Elements(TableSet set)
    {
        var elements = set.Rows<TableMTElement>();
        var walked = new HashSet<int>();
        for (var e = elements.FirstOrDefault(); e != null && walked.Add(e.id); e = elements.Find(x => x.id == e.edgeToID))
            if (elements.Find(x => x.id == e.edgeToID)?.edgeFromID != e.id) set.Report(e, "the element that it beats has to name it in edgeFromID");
        if (walked.Count != 5 || elements.Count != 5) set.Report<TableMTElement>("five elements beat one another in a ring");
    }

    static void Formation(TableSet set, TableMTMonsterFormation f)
    {
        int places = f.centerPosList.Split(',').Length;
        if (f.posOffset.Split(',').Length != places || f.occupyPosListList.Split(',').Length != places || f.isFlip.Split('|').Length != places)
            set.Report(f, "centre, offset, flip and cells need an entry for each place");
        var taken = f.occupyPosListList.Split(',').SelectMany(p => p.Split('|').Skip(1)).Distinct().Count();
        if (taken != Columns) set.Report(f, $"its places take {taken} of {Columns} columns; gems of the others would hit nobody");
    }

    static void Waves(TableSet set, TableMTNewDungeon dungeon)
    {
        foreach (var wave in dungeon.monsterList.Split(',').Select(w => w.Split('|')))
        {
            var formation = set.Rows<TableMTMonsterFormation>().Find(f => f.id.ToString() == wave[0]);
            if (formation != null && formation.centerPosList.Split(',').Length != wave.Length - 1)
                set.Report(dungeon, $"formation {wave[0]} has no place for {wave.Length - 1} monsters");
            foreach (var monster in wave.Skip(1).Where(m => !set.Has(typeof(RuleMonster), m)))
                set.Report(dungeon, $"monster {monster} has no row in RuleMonster");
        }
    }
}
