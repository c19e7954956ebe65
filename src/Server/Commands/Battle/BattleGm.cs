namespace Yunfan.Server;

/// <summary>Testers' commands for battles.</summary>
static class BattleGm
{
    const int MostTrials = 1000;

    /// <summary>What a tester's battle is about: no mode hears of its end.</summary>
    public sealed record Trial;

    /// <summary>
    /// "battle begin [dungeon] [fight type] [percent] [hero...]": with a percent, an invented team that has so much of the dungeon's power
    /// fights in place of the player's, made of the heroes named or else of one of each colour. Arena and ladder get an equal rival.
    /// </summary>
    [Gm("battle begin")]
    static void Begin(Player player, GmText text)
    {
        int id = text.Number(2) > 0 ? (int)text.Number(2) : Fight.PlainDungeon;
        var type = text.Number(3) > 0 ? (E_Fight_Type)text.Number(3) : E_Fight_Type.FightFightIsland;
        int[] named = [.. Enumerable.Range(5, Math.Max(0, text.Words.Length - 5)).Select(place => (int)text.Number(place))];
        if (TableDataManager.GetById<TableMTDungeon>(id, false) is not { } dungeon
            || TableDataManager.GetById<TableMTFightType>((int)type, false) is not { } kind
            || named.Any(hero => TableDataManager.GetById<TablePerson>(hero, false) == null)) throw player.Refuse("没有这样的战斗");
        var random = player.Realm.Random;
        long power = dungeon.monsterFightPower * text.Number(4) / 100;
        var heroes = power <= 0 ? null : named.Length > 0 ? BattleTables.TeamOf(named, power) : BattleTables.InventTeam(power, random.Next());
        var rival = new Rival(player.Realm.Cast.Members[0].State.Id, BattleTables.InventTeam(dungeon.monsterFightPower, random.Next()));
        player.BeginFight(new(type, id)
        {
            About = new Trial(), Heroes = heroes, Rival = kind.isHeroUseMonsterFormation ? rival : null, OffersTalents = kind.isShowTalentButton,
            MaySkip = true,
        });
    }

    static RunningFight BattleOf(Player player) => player.Battle ?? throw player.Refuse("不在战斗中");

    [Gm("battle win")]
    static void Win(Player player, GmText text) => BattleOf(player).Send(player.Battle.Session.Decide(isWon: true));

    [Gm("battle lose")]
    static void Lose(Player player, GmText text) => BattleOf(player).Send(player.Battle.Session.Decide(isWon: false));

    [Gm("battle owner_full_power")]
    static void FillPower(Player player, GmText text) => BattleOf(player).Send(player.Battle.Session.FillPower());

    [Gm("fight pvpfight")]
    static void BeginMatch(Player player, GmText text) =>
        Begin(player, text with { Words = ["battle", "begin", $"{Fight.PlainDungeon}", $"{(int)E_Fight_Type.FightFightPvp}", "100"] });

    /// <summary>"fight setstone row column colour kind". The client has changed its own board already.</summary>
    [Gm("fight setstone", Needs = 4)]
    static void SetStone(Player player, GmText text) =>
        BattleOf(player).Session.SetStone(new((int)text.Number(2), (int)text.Number(3)), new((int)text.Number(4), (E_Stone_Effect)text.Number(5)));

    /// <summary>"set GmMode StoneKill": one of the <see cref="Cheats"/> for the rest of the running battle; "Clear" ends all.</summary>
    [Gm("set GmMode", Needs = 1, Texts = 1)]
    static void SetMode(Player player, GmText text)
    {
        if (!Enum.GetNames<Cheats>().Contains(text.Words[2])) throw player.Refuse("没有这种模式");
        BattleOf(player).Session.Cheat(Enum.Parse<Cheats>(text.Words[2]));
    }

    /// <summary>"battle battlestatis times [dungeon]": how often the player's team wins.</summary>
    [Gm("battle battlestatis")]
    static void CountWins(Player player, GmText text)
    {
        int times = (int)Math.Clamp(text.Number(2), 1, MostTrials);
        int dungeon = text.Number(3) > 0 ? (int)text.Number(3) : player.OfferedFight?.BattleId ?? Fight.PlainDungeon;
        var fight = new Fight(E_Fight_Type.FightFightIsland, dungeon);
        if (TableDataManager.GetById<TableMTDungeon>(fight.BattleId, false) == null) throw player.Refuse("没有这样的战斗");
        int won = Enumerable.Range(0, times).Count(_ => player.DecideFight(fight) is { IsWon: true });
        player.Notify($"副本{fight.BattleId}：{times}场，胜{won}场");
    }
}
