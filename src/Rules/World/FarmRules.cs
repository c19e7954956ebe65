namespace Yunfan.Rules;

/// <summary>What client and server both know of farms, of raids on them, and of teams against a boss.</summary>
public static class FarmRules
{
    public const int FertiliserItem = 101078, PlotItem = 101071;
    public const int MassSize = 3, BossTeamSize = 5, HelpsADay = 10;

    /// <summary>On the wire, in place of the hero team that helps unasked.</summary>
    public const int NoHelpingTeam = -1;

    /// <summary>Rates count in ten-thousandths.</summary>
    public const int WholeRate = 10_000;

    /// <summary>The item that doubles this income.</summary>
    public static int DoublingItem(e_camp_buff_type buff) => buff switch
    {
        e_camp_buff_type.CampBuffOil => 101156,
        e_camp_buff_type.CampBuffIron => 101153,
        _ => 101150,
    };

    /// <summary>The boost that can be bought after so many today; null when all are bought.</summary>
    public static TableNWRobUpFight NextBoost(int bought) => TableDataManager.GetAll<TableNWRobUpFight>().ElementAtOrDefault(bought);

    /// <summary>The rate by which so many boosts strengthen a raid.</summary>
    public static int BoostRate(int bought) => TableDataManager.GetAll<TableNWRobUpFight>().Take(bought).Sum(static row => row.upFight);
}
