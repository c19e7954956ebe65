namespace Yunfan.Rules;

/// <summary>What pages and server both know of alliances.</summary>
public static class AllianceRules
{
    /// <summary>The office that may write the notice and give offices.</summary>
    public const int Leader = 1;
    public const int PlainGrade = 1, ViceGrade = 5, LeaderGrade = 6;

    public const int ContributionItem = 123;

    /// <summary>The client reads its copy from Alliance.xml; the content build holds the two equal.</summary>
    public const int NormalGiftsADay = 20;

    /// <summary>For joining the weakest alliance.</summary>
    public static readonly (int Item, long Count) JoiningGift = (MoneyItems.Diamonds, 200);

    /// <summary>Only so many normal gifts may be taken a day; rare ones have no limit.</summary>
    public static readonly Camp_Gift_Type[]
        NormalGifts = [Camp_Gift_Type.GiftCampBossKill, Camp_Gift_Type.GiftCampTeamTrade, Camp_Gift_Type.GiftCampTeamBoss],
        RareGifts = [Camp_Gift_Type.GiftCampBossDmgRank, Camp_Gift_Type.GiftUserDamRank];

    public static List<TableCampDonateGifts> Boxes => TableDataManager.GetAll<TableCampDonateGifts>();

    /// <summary>What a donation adds to the day's fund, which takes only so much.</summary>
    public static int FundOf(TableCampDonate donation, int dayFund) =>
        Math.Clamp(TableUnionConfig.ZiJinDayLimit - dayFund, 0, donation.unionFund);

    static TableCampOffical Office(int id) => TableDataManager.GetById<TableCampOffical>(id, false);

    /// <summary>An office's grade is the number in its badge's name, "R5". Office 0 is none.</summary>
    public static int GradeOf(int office) => office == Leader ? LeaderGrade : Office(office) is { } row ? int.Parse(row.img[1..]) : PlainGrade;

    /// <summary>The offices of a grade; each has one holder at most.</summary>
    public static List<TableCampOffical> Seats(int grade) => TableDataManager.GetAll<TableCampOffical>().FindAll(row => GradeOf(row.id) == grade);

    /// <summary>How many a member gets who asks for this item: holders of an office get more.</summary>
    public static long HelpAmount(TableCampSupport wish, int office) => wish.num + wish.num * (Office(office)?.addition ?? 0) / 10_000;

    /// <summary>The last row for a level beyond it; null for an unknown skill.</summary>
    public static TableCampScienceSkillLevel SkillLevel(int skill, int level) =>
        TableDataManager.GetAll<TableCampScienceSkillLevel>().FindLast(row => row.id == skill && row.level <= level);
}
