namespace Yunfan.Server;

/// <summary>The alliance's skills. Each member raises his own with contribution, and they make all his heroes stronger.</summary>
static class AllianceSkillCommands
{
    /// <summary>Rates are in ten-thousandths, the table's values in percent.</summary>
    const int PerPercent = 100;

    [AllianceRecord]
    static void AddSkills(Player player, sm_camp_user_info record) =>
        record.SkillInfo.Add(player.State.Alliance.Skills.Select(static skill => new camp_skill_info { SkillId = skill.Key, Level = skill.Value }));

    /// <summary>What the rows of TableCampScienceSkill say, in their order.</summary>
    [Bonus]
    static void AddBonuses(Player player, sm_player_fight_data bonuses)
    {
        int Of(int skill) => player.State.Alliance.Skills.TryGetValue(skill, out int level) ? AllianceRules.SkillLevel(skill, level).AddValue : 0;
        var heroes = bonuses.BaseData;
        heroes.Attack += Of(1);
        heroes.MaxHp += Of(2);
        heroes.AttRate += Of(3) * PerPercent;
        heroes.HpRate += Of(4) * PerPercent;
        heroes.StoneDmgRate += Of(5) * PerPercent;
        heroes.SkillDamageRate += Of(6) * PerPercent;
    }

    [Strength(Stronger.PowerCampSum)]
    static long Levels(Player player) => player.State.Alliance.Skills.Values.Sum();

    [Command(GAME.G_CMCampSkillUpgrade)]
    static sm_camp_skill_upgrade Raise(Player player, cm_camp_skill_upgrade request)
    {
        var (alliance, skills) = (player.RequireAlliance(), player.State.Alliance.Skills);
        var skill = TableDataManager.GetById<TableCampScienceSkill>(request.SkillId, false) ?? throw player.Refuse("没有这个技能");
        int level = skills.GetValueOrDefault(skill.id) + 1;
        if (level > skill.MaxLevel) throw player.Refuse("技能已满级");
        var next = AllianceRules.SkillLevel(skill.id, level);
        if (alliance.Level < next.unionLevel) throw player.Refuse($"联盟达到{next.unionLevel}级后可以升级");
        player.Pay(AllianceRules.ContributionItem, next.costDonate);

        skills[skill.id] = level;
        player.Report(Fact.AllianceSkills);
        player.PushBonuses();
        player.PushPower();
        player.PushAllianceInfo();
        return new() { SkillInfo = new() { SkillId = skill.id, Level = level } };
    }
}
