using System.Collections;
using System.Globalization;
using Table;

namespace Yunfan.ContentBuild;

/// <summary>
/// The pictures that table rows name. Each is drawn, with what the row says of itself as a hint; a name that no atlas can draw is
/// a problem of the row's line.
/// </summary>
public static class TablePictures
{
    /// <param name="About">Null for pictures that follow their names alone.</param>
    sealed record Column(Type Row, string Atlas, string Format, Func<object, object> Name, Func<object, string> About);

    static Column Of<T>(string atlas, string format, Func<T, object> name, Func<T, string> about = null) =>
        new(typeof(T), atlas, format, row => name((T)row), about == null ? null : row => about((T)row) ?? "");

    static readonly Column[] Columns =
    [
        // Items and heroes
        Of<TableItems>("ItemIcon", "{0}", r => r.iconId, r => r.itemName),
        Of<TableItems>("itemIconBig", "{0}", r => r.iconId, r => r.itemName),
        Of<TablePerson>("PersonIcon/PersonIcon", "PersonIcon{0}", r => r.iconId),
        Of<TablePerson>("PersonIcon", "{0}", r => r.iconId),
        Of<TablePersonAttributeType>("PersonPropIcon", "Icon_Property{0}", r => r.IconId, r => r.simpleName),
        Of<TablePersonStyle>("PersonUI2", "BG_personStyle_{0}", r => r.id),
        Of<TablePersonStyle>("PersonFunctionUI2022", "PType2_{0}", r => r.id),
        Of<TablePersonSquad>("PersonSquad", "tab_{0}", r => r.tabIcon),
        Of<TablePersonRead>("BookIcon", "book{0}", r => r.bookIconId),
        Of<TablePersonEquipSkill>("PersonEquipSkill", "EquipSkill_{0}", r => r.IconId, r => r.Name),
        Of<TableRide>("IconRide", "{0}", r => r.picId),
        // Battle
        Of<TableMTSkill>("PersonSkill", "skill_{0}", r => r.iconID, r => r.name),
        Of<TableMTSkill>("PersonSkillBgIcon", "skillTypeBg_{0}", r => r.skillBgId),
        Of<TableMTSkill>("PersonSkillBgIcon", "BG_SkillType{0}", r => r.AttackTypeTagBgID),
        Of<TableMTPassiveSkill>("PersonSkill", "skill_{0}", r => r.iconID, r => r.name),
        Of<TableMTBuff>("PersonSkill", "buff_{0}", r => r.iconID, r => r.name),
        Of<TableMTDungeon>("MTBG/MTBGAtlas", "{0}", r => r.bgPngName),
        Of<TableBossPersonCamp>("PersonalBoss", "BgIcon_{0}", r => r.Bg_FrameID),
        // Player and city
        Of<TableAccessType>("GetAccess", "{0}", r => r.IconID, r => r.AccessName),
        Of<TableMainUIQuickEnter>("MainQuickEnter", "Function_{0}", r => r.iconId, r => r.funName),
        Of<TableOpenFunc>("OpenFunc", "{0}", r => r.id, r => r.zhushi),
        Of<TableRolePlayerHeadFrame>("HeadFrame", "HeadFrame_{0}", r => r.id),
        Of<TableRoleCityHallAppearance>("Build_Light", "build_25_{0}", r => r.BuildingIconID),
        Of<TableUserLevelName>("Achievement", "LevelBigIcon_{0}", r => r.IconId),
        Of<TableUserLevelName>("Achievement", "LevelSmallIcon_{0}", r => r.IconId),
        Of<TableTaskTitleLevel>("Achievement", "LevelBigIcon_{0}", r => r.IconId),
        Of<TableTaskTitleLevel>("Achievement", "LevelSmallIcon_{0}", r => r.IconId),
        Of<TableBuildingLevel>("Build_Light", "build_{0}_1", r => r.buildSkin),
        Of<TableMunicipalHallBase>("MunicipalHallUI", "itemIcon_{0}", r => r.itemIconId, r => r.name),
        Of<TableCityBuff>("CityBuff", "buff_{0}", r => r.iconID, r => r.name),
        Of<TableCollectFragement>("CollectFragment", "1-{0}", r => r.id),
        Of<TableOnLineReward>("OnLineReward", "PointBG_{0}", r => r.iconBgId),
        // Sea and world
        Of<TableSeaChapter>("SeaChapter/SeaChapterAtlas", "title_{0}", r => r.picID),
        Of<TableSeaChapter>("SeaChapter/SeaChapterAtlas", "SeaChapter_{0}", r => r.listItemPicID),
        Of<TableSeaChapter>("SeaChapter/SeaChapterAtlas", "MapLine_{0}", r => r.listItemLineID),
        Of<TableSeaChapterWeather>("SeaChapterWeather/SeaChapterWeatherAtlas", "{0}", r => r.icon, r => r.name),
        Of<TableSeaRoverShip>("SeaRoverShip", "Ship_{0}", r => r.shipImage),
        Of<TableSeaRoverShip>("SeaRoverShip", "Icon_{0}", r => r.shipImage),
        Of<TableSeaRoverShipSkill>("SeaRoverShip", "Skill_{0}", r => r.icon, r => r.name),
        Of<TableNWFarmWarDangerous>("NWorldFarmWar", "{0}", r => r.icon),
        Of<TableNWCrops>("NWIslandCell", "tile_plant_{0}_2", r => r.GrowthTime > 0 ? r.id : 0),
        Of<TableNWTradeWarInfo>("NWorldMonsterHead", "{0}", r => r.monsterHeadId),
        // Alliance, tasks, ranks
        Of<TableCamp>("Common", "icon_camp_{0}", r => r.id, r => r.unionName),
        Of<TableCamp>("Common", "icon_campBig_{0}", r => r.id, r => r.unionName),
        Of<TableCampScienceSkill>("CampScienceIcon", "icon_{0}", r => r.iconId, r => r.name),
        Of<TableTaskMain>("TaskChapter", "{0}", r => r.icon, r => r.taskName),
        Of<TableTaskMain>("TaskUI", "{0}", r => r.icon, r => r.taskName),
        Of<TableTaskDaily>("TaskUI", "{0}", r => r.icon, r => r.taskName),
        Of<TableTaskWeek>("TaskUI", "{0}", r => r.icon, r => r.taskName),
        Of<TableTaskActive>("TaskUI", "{0}", r => r.icon),
        Of<TableTaskAchList>("TaskAchUI", "img_tab_{0}", r => r.id, r => r.achName),
        Of<TableTaskAch>("TaskAchUI", "img_type_{0}", r => r.icon, r => r.title),
        Of<TableRankList>("RankList", "tab{0}", r => r.id, r => r.rankName),
        Of<TableRankList>("RankingListUI", "Type_{0}", r => r.SelectIconID, r => r.rankName),
        Of<TableRankList>("RankingListUI", "Type_{0}", r => r.NotSelectIconID, r => r.rankName),
        // Dungeons and events
        Of<TableRogerLikeTalent>("RogerLike_Talent", "{0}", r => r.tIcon, r => r.tName),
        Of<TableKillsCityTalent>("RogerLike_Talent", "{0}", r => r.tIcon, r => r.tName),
        Of<TableCityCollegeChapter>("CityCollegeNew", "cityBg_{0}", r => r.bgIconId),
        Of<TableRichManCity>("RichMan_City/RichMan_CityAtlas", "{0}", r => r.img, r => r.name),
        Of<TableRichManCard>("RichMan_Card", "{0}", r => r.img),
        Of<TableActivityGiftList2>("ActivityGiftList2/GiftList2Atlas", "{0}", r => r.BgName, r => r.GiftName),
        Of<TableActivityDiamondReturn>("ActivityDiamondReturn", "Icon_{0}", r => r.IconId),
        Of<TableActivityDiamondReturn>("ActivityDiamondReturn", "Tag_{0}", r => r.IconId),
        Of<TableActivityLimitTime>("ActivityGiftList", "Bar_Level{0}", r => r.BarType),
        Of<TableActivityMonthCard>("ActivityMarket", "MonthCard_Bg{0}", r => r.id),
        Of<TableActivityMonthCard>("ActivityMarket", "MonthCard_Bar{0}", r => r.Cardtype),
        Of<TableActivityDayTotalCharge>("Activity2022FuliTab", "BG_cell{0}", r => r.IconId),
    ];

    [Rule]
    public static void Check(Content content)
    {
        foreach (var column in Columns)
        {
            var table = content.Tables.Tables.First(t => t.Row == column.Row);
            var atlas = content.Atlas(column.Atlas);
            if (column.About != null && table.Models.Count > 0 && table.Models.Cast<object>().All(row => column.About(row) == ""))
                content.Problems.Add(new(table.File, 1, $"no row says what its picture for the atlas {atlas.Word} is about"));
            for (int i = 0; i < table.Models.Count; i++)
                foreach (var name in Names(column.Name(table.Models[i])))
                {
                    var picture = string.Format(CultureInfo.InvariantCulture, column.Format, name);
                    if (!atlas.Want(picture, column.About?.Invoke(table.Models[i]) ?? ""))
                        content.Problems.Add(new(table.File, table.Line(i), $"no picture {picture} can be drawn for the atlas {atlas.Word}"));
                }
        }
    }

    /// <summary>The names in a cell; 0 and an empty cell name nothing.</summary>
    static IEnumerable<string> Names(object value) => value switch
    {
        string text => text == "" ? [] : [text],
        int id => id <= 0 ? [] : [id.ToString(CultureInfo.InvariantCulture)],
        IEnumerable list => list.Cast<object>().SelectMany(Names),
        _ => [],
    };
}
