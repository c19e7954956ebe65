namespace Yunfan.Server;

/// <summary>Testers' commands for battles.</summary>
static class BattleGm
{
    const int FirstIsland = 1011;

    /// <summary>What a tester's battle is about: no mode hears of its end.</summary>
    public sealed record Trial;

    /// <summary>
    /// "battle begin [dungeon] [fight type] [percent] [hero...]": with a percent, an invented team that has so much of the dungeon's power
    /// fights in place of the player's, made of the heroes named or else of one of each colour. Arena and ladder get an equal rival.
    /// </summary>
    [Gm("battle begin")]
    static void Begin(Player player, GmText text)
    {
        int id = text.Number(2) > 0 ? (int)text.Number(2) : FirstIsland;
        var type = text.Number(3) > 0 ? (E_Fight_Type)text.Number(3) : E_Fight_Type.FightFightIsland;
        int[] named = [.. Enumerable.Range(5, Math.Max(0, text.Words.Length - 5)).Select(place => (int)text.Number(place))];
        if (TableDataManager.GetById<TableMTDungeon>(id, false) is not { } dungeon
            || TableDataManager.GetById<TableMTFightType>((int)type, false) is not { } kind
            || named.Any(hero => TableDataManager.GetById<TablePerson>(hero, false) == null)) throw player.Refuse("没有这样的战斗");
        var random = player.Realm.Random;
        long power = dungeon.monsterFightPower * text.Number(4) / 100;
        var heroes = power <= 0 ? null : named.Length > 0 ? BattleTables.TeamOf(named, power) : BattleTables.InventTeam(power, random.Next());
        var rival = new Rival(player.Realm.Cast.Members[0].Id, BattleTables.InventTeam(dungeon.monsterFightPower, random.Next()));
        player.BeginFight(new(type, id)
        {
            About = new Trial(), Heroes = heroes, Rival = kind.isHeroUseMonsterFormation ? rival : null, OffersTalents = kind.isShowTalentButton,
            MaySkip = true,
        });
    }

    [Gm("battle win")]
    static void Win(Player player, GmText text) => player.Battle?.Send(player.Battle.Session.Decide(isWon: true));

    [Gm("battle lose")]
    static void Lose(Player player, GmText text) => player.Battle?.Send(player.Battle.Session.Decide(isWon: false));

    [Gm("battle owner_full_power")]
    static void FillPower(Player player, GmText text) => player.Battle?.Send(player.Battle.Session.FillPower());
}
