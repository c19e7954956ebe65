using Table;
using Yunfan.Rules;

namespace Yunfan.ContentBuild;

/// <summary>What the alliance and the trade port rely on.</summary>
static class AllianceCheck
{
    const int Boxes = 4;

    [Rule]
    public static void Run(TableSet set)
    {
        set.RunsOn<TableCamp>(r => r.id);
        set.RunsOn<TableCampLevel>(r => r.id, 0);
        set.RunsOn<TableCampDonate>(r => r.id);
        set.RunsOn<TableTradePortLevel>(r => r.level);
        set.RunsOn<TableTradePortRank>(r => r.Id);

        set.Refuse<TableCampDonate>(r => r.cost is not [MoneyItems.Diamonds or MoneyItems.Gold, > 0],
            "costs diamonds or gold; the page asks for nothing else");

        var gifts = set.Rows<TableCampDonateGifts>();
        if (gifts.Count < Boxes) set.Report<TableCampDonateGifts>($"the page has {Boxes} boxes");
        int last = 0;
        foreach (var box in gifts)
        {
            if (box.needDonateValue <= last) set.Report(box, "needs more than the box before it");
            last = box.needDonateValue;
        }

        var levels = set.Rows<TableCampScienceSkillLevel>().ToLookup(r => r.id);
        foreach (var skill in set.Rows<TableCampScienceSkill>())
            if (!levels[skill.id].Select(r => r.level).SequenceEqual(Enumerable.Range(0, skill.MaxLevel + 1)))
                set.Report(skill, $"needs levels 0 to {skill.MaxLevel} in TableCampScienceSkillLevel");

        if (set.Rows<TableTradePortRank>().DistinctBy(r => (r.consumeIcon, r.taskRefreshId, r.taskRefreshNum, r.tradeItemNum)).Count() > 1)
            set.Report<TableTradePortRank>("the page takes cost, refresh and limit from any voyage: they are the same in all rows");
    }
}
