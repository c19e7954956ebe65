namespace Yunfan.Server;

/// <summary>Three bosses a round. A claim begins the battle against one, and a victory brings his reward, once.</summary>
sealed class BossActivity() : Activity(ActivityId.KaifuBossSL)
{
    const int Dungeon = 9061, FormationOfOne = 1;

    [Activities]
    static IEnumerable<Activity> All() => [new BossActivity()];

    record Challenge(ActivityRound Round, int Position, string Reward);

    /// <summary>After the table's last row its rows come again, from the second on: the first is made for beginners.</summary>
    TableActivityKaifuBossSL Cycle(Player player)
    {
        var rows = TableDataManager.GetAll<TableActivityKaifuBossSL>();
        int round = ActivityCalendar.RoundNumber(player.Realm, Id);
        return rows[round == 0 ? 0 : 1 + (round - 1) % (rows.Count - 1)];
    }

    public override sm_activity_info Info(Player player) =>
        new() { BossChallengeInfo = new() { MainId = (int)Id, CycleId = Cycle(player).id - 1, ChallengeFlag = Round(player).Taken } };

    public override void Claim(Player player, int position)
    {
        var cycle = Cycle(player);
        if ((uint)position >= cycle.bossIds.Length) throw player.Refuse("没有这个首领");
        if (Round(player).Taken.HasBit(position)) throw player.Refuse("已经击败了这个首领");
        long power = cycle.id == 1 ? cycle.fightNum[position] : LayerPower(player, position);
        if (player.Power() < power) throw player.Refuse("战力不足");
        player.BeginFight(new(E_Fight_Type.FightActivityBossFight, Dungeon)
        {
            Monsters = $"{FormationOfOne}|{cycle.bossIds[position]}",
            Power = power,
            About = new Challenge(Round(player), position, cycle.gifts[position]),
        });
    }

    /// <summary>The first boss is made for the strongest players, the last one for the weak.</summary>
    static long LayerPower(Player player, int position)
    {
        var layers = RankCommands.Layers(player, new());
        return BossChallengeRules.PowerFor(position switch { 0 => layers.Power100, 1 => layers.Power80, _ => layers.Power20 });
    }

    [FightOver(E_Fight_Type.FightActivityBossFight)]
    static void End(Player player, FightEnd end)
    {
        if (!end.IsWon || end.Fight.About is not Challenge challenge) return;
        challenge.Round.Taken |= 1 << challenge.Position;
        end.Reward(ItemList.Parse(challenge.Reward));
        ActivityCommands.Find(ActivityId.KaifuBossSL).PushInfo(player);
    }
}
