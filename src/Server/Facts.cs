namespace Yunfan.Server;

/// <summary>What tasks, titles and achievements count. Config tables name a fact by its number.</summary>
public enum Fact
{
    LoginDay = 1, DailyTasksDone = 2, ItemsUsed = 3, DiamondsSpent = 4, Income = 5, Charged = 6, TaskPoints = 7,
    ArenaPlace = 11, Buildings = 12, BuildingLevel = 13, BuildingLevelsGained = 14, BuildingStar = 15, IncomeCollected = 16,
    CityGround = 17, HeroesInHall = 18, Carnivals = 19,
    Heroes = 21, HeroLevel = 22, HeroLevelsGained = 23, HeroStar = 24, HeroesInTeam = 25, Power = 26, Draws = 27,
    GearLevelsGained = 28, Mounts = 29, LifeTreeLevel = 30,
    BattlesWon = 31, IslandsCleared = 32, SeaChapter = 33, SeaTaxTaken = 34, HighestLayer = 35, PveRounds = 36, DiceThrown = 37,
    DungeonFields = 38, ArenaFights = 39,
    InAlliance = 41, Donations = 42, CityLevel = 43, HelpGiven = 44, Marches = 45, TradeVoyages = 46, CropsSown = 47, BossTeams = 48,
    AllianceSkills = 49,
    Friends = 51, HeartsGiven = 52, VisitGifts = 53, LinesSaid = 54, JigsawPieces = 55, GoodsBought = 56,
    HandbookSteps = 61, HeroesInvited = 62, KeepsakesWorn = 63, BriefcasesWorn = 64, Divinations = 65, Prophecies = 66,
}

public static class Facts
{
    public static long Key(Fact fact, int argument = 0) => (long)fact << 32 | (uint)argument;

    /// <summary>How often a fact was reported for this player, with this argument or with any.</summary>
    public static long Count(Player player, Fact fact, int argument = 0) => player.State.Facts.GetValueOrDefault(Key(fact, argument));
}
