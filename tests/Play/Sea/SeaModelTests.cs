using System.Globalization;
using System.Numerics;

namespace Yunfan.Tests;

public sealed class SeaModelTests : SeaPlay
{
    [Theory]
    [InlineData(1, 0, 1), InlineData(2, 2, 1), InlineData(2, 3, 2), InlineData(5, 1, 4), InlineData(10, 99, 10)]
    public void A_new_chapter_waits_for_the_level(int opened, int level, int current)
    {
        game.EnterCity();
        Model.SetCurChapter(opened);
        Assert.Equal(current, Model.GetCurChapterByLevel(level));
    }

    [Fact]
    public void Chests_and_targets_are_read_from_their_bits()
    {
        game.EnterCity();
        var info = new SeaChapterBasicInfoVo(1);
        info.SetRewardGetData(0b101);
        Assert.Equal([0, 2], Enumerable.Range(-1, 40).Where(info.GetChapterRewardIsGetted));
        Assert.False(info.GetChapterRewardIsAllGetted(3));
        info.SetChapterRewardIsGetted(1);
        Assert.True(info.GetChapterRewardIsAllGetted(3));

        Model.pIsland_num_flag = [1UL << 63 | 1, 0b10];
        Assert.Equal([1, 64, 66], Enumerable.Range(0, 200).Where(Model.GetSeaChapterTargetIsRewarded));
    }

    [Fact]
    public void An_islands_values_mean_what_its_kind_says()
    {
        static SeaIslandEventVo Read(IslandEventType kind, params int[] values) => new(new() { EventType = kind, EventData = { values } });
        var bottle = Read(IslandEventType.IslandDrift, 7, 3, 101, 50, 102, 5, 103);
        Assert.Equal((7, 3), (bottle.pEventID, bottle.pDriftBuffID));
        Assert.Equal([(101, 50L), (102, 5L)], bottle.pAwardList.Select(item => (item.id, item.num)));
        Assert.Equal([false, true], new[] { 0, 1 }.Select(open => Read(IslandEventType.IslandTreasure, 7, open).pTreasureIsOpen));
        Assert.False(Read(IslandEventType.IslandHelper, 7, 1).pHelperEventIsRogue);
        Assert.Equal(1011, Read(IslandEventType.IslandHelper, 7, 2, 1011, 20).pHelperRogueBattleID);
    }

    [Fact]
    public void Every_look_of_an_island_gives_one_piece_of_land_and_the_same_for_the_same_seed()
    {
        game.EnterCity();
        foreach (var look in TableDataManager.GetAll<TableSeaIslandImage>())
        {
            List<Vector2Int> Cells(int seed) =>
                GridGenerateHelper.GenerateRandomGridCell(seed, look.mapBasicData, look.expectMinRectRange, look.expectMaxRectRange);
            var cells = Cells(look.id);
            Assert.Equal(cells, Cells(look.id));
            Assert.Equal(look.mapBasicData, cells.Distinct().Count());
            List<Vector2Int> land = [cells[0]];
            for (int i = 0; i < land.Count; i++)
                land.AddRange([.. cells.Except(land).Where(cell => Math.Abs(cell.x - land[i].x) + Math.Abs(cell.y - land[i].y) == 1)]);
            Assert.Equal(cells.Count, land.Count);
        }
    }

    [Fact]
    public void The_largest_chapter_lies_clear_of_the_player_and_stays_so_where_numbers_have_a_comma()
    {
        var culture = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = new("") { NumberFormat = { NumberDecimalSeparator = "," } };
        try
        {
            Begin(chapter: 10);
            Vector2[] Places() => [Sea.GetMainCityPos(), .. Sea.GetAllNPCIslandList().Select(island => island.GetWorldPos())];
            var places = Places();
            Assert.Equal(SeaRules.Islands(10).Count, places.Length);
            Assert.All(places, place => Assert.Single(places, other => Vector2.Distance(place, other) < 5));
            game.LogInAgain();
            Assert.Equal(places, Places());
        }
        finally { CultureInfo.CurrentCulture = culture; }
    }

    [Fact]
    public void A_strike_that_comes_too_soon_is_sent_when_its_second_is_over()
    {
        Begin();
        var answers = new Tap(GAME.G_SMIslandEventOpr, sm_island_event_data_opr.Parser, SeaSystem.Instance);
        foreach (int island in new[] { 101, 102, 103 }) SeaSystem.Instance.SendIslandEventOpr(island, 0);
        game.Pass(.9f);
        Assert.Equal(1, answers.Count);
        game.Pass(2);
        Assert.Equal(2, answers.Count);
    }

    [Fact]
    public void The_next_login_finds_nothing_of_another_voyage()
    {
        Begin(chapter: 3, beaten: 2);
        SailOut();
        game.Do("gm island fog 1\nclick btnWorldMap\nsleep 1");
        AccountSystem.Instance.ClearData(isInGame: true);
        game.Pass(1);
        OnServer(player => player.State.Sea = new());
        game.Until(() => LoginModel.Instance.GetSelectUrlVo() != null, "a server is chosen");
        GameStageManager.ChangeStage(EGameState.SelectServer);
        LoginSystem.Instance.CreateGameConnect(LoginModel.Instance.pSelectServerID);
        game.Until(() => GameStageManager.GameState == EGameState.MainCity, "the city is there again");

        Assert.Equal((1, null, 0), (Model.pCurChapter, Model.GetSeaChapterVo(3), Model.pChapterEventDic.Count));
        SailOut();
        Assert.Equal([101, 102, 103, 104, 105], IslandIDs);
        game.Do("sail\nwait SeaBattleUI");
    }
}
