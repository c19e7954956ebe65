using static Yunfan.Game.EventName;

namespace Yunfan.Tests;

/// <summary>What the client makes of each message of arena and rankings, which reaches it as bytes, whatever a server sends.</summary>
public sealed class ArenaMessageTests : MessageTableTest
{
    static PvpArenaConfig Arena => PvpArenaConfig.Instance;
    static RankListModel Ranks => RankListModel.Instance;

    static arena_room_info Room(int pos, long holder = 900) => new() { FightPos = pos, Id = holder };
    static arena_fight_record Move(int from, int to) => new() { LastMyFightPos = from, MyFightPos = to };
    static string Moves => string.Join(' ', Arena.fightRecordVo.Select(record => $"{record.eposChange}{record.posChange}"));

    static Case[] Cases =>
    [
        new(GAME.G_SMArenaBaseInfo,
            new sm_arena_base_info { CurFightCount = 10, DayBuyCount = 3, CurFightPos = 11, CurArenaReward = 40, AddFightCountTime = 61_000 },
            () => Arena is { RedPoint: true, dayResidueCount: 7, PlaceText: "12", curArenaReward: 40, addFightCountTime.Seconds: 61 },
            [EVENT_PVPARENA_BASEDATA_CALLBACK]),
        new(GAME.G_SMArenaFightList, new sm_arena_fight_list { FightList = { Room(12), Room(11, UserDataModel.Instance.UID), Room(10) } },
            () => Arena.fightList is [{ fightPos: 10 }, { IsOwn: true }, _]
                && Arena.fightList.ConvertAll(Arena.isCanSweeping) is [false, false, true],
            [EVENT_PVPARENA_FIGHTLIST_CALLBACK]),
        new(GAME.G_SMArenaFight, new sm_arena_fight { Result = Arena_Result.ArenaFightNoCount },
            () => Arena is { curFightCount: 10, curFightPos: 11 }, []),
        new(GAME.G_SMArenaFight, new sm_arena_fight { Result = Arena_Result.ArenaFightSucc, CurFightCount = 9, FightPos = 10 },
            () => Arena is { RedPoint: false, curFightPos: 10 }, [EVENT_PVPARENA_FIGHT_CALLBACK]),
        new(GAME.G_SMArenaQuickFight, new sm_arena_quick_fight { CurFightCount = 8, Items = { new arena_obj { Itemid = 103, Count = 5 } } },
            () => Arena.curFightCount == 8, [EVENT_PVPARENA_FIGHT_CALLBACK], ShowsRewards: true),
        new(GAME.G_SMArenaQuickFight, new sm_arena_quick_fight { CurFightCount = 7 }, () =>
            Arena.curFightCount == 7, [EVENT_PVPARENA_FIGHT_CALLBACK]),
        new(GAME.G_SMArenaBuyFightCount, new sm_arena_buy_fight_count { CurFightCount = 8, DayBuyCount = 10 },
            () => Arena is { curFightCount: 8, dayResidueCount: 0 }, [EVENT_PVPARENA_BUYROOMNUM_CALLBACK]),
        new(GAME.G_SMArenaUpdateFightCount, new sm_arena_update_fight_count { CurFightCount = 9, AddFightCountTime = 5000 },
            () => Arena is { curFightCount: 9, addFightCountTime.Seconds: 5 }, [EVENT_PVPARENA_BUYROOMNUM_CALLBACK]),
        new(GAME.G_SMArenaFightRecordList, new sm_arena_fight_record { RecordList = { Move(-1, 4), Move(5, 3), Move(3, 5) } },
            () => Moves == "Down2 Up2 None0", [EVENT_PVPARENT_FIGHT_RECORD]),
        new(GAME.G_SMArenaAddFightRecord, new sm_arena_add_fight_record { FightRecord = Move(4, -1) },
            () => Moves == "None0 Down2 Up2 None0" && Arena.fightRecordVo[0] is { table: null, replayData: null }, [EVENT_PVPARENT_FIGHT_RECORD]),
        new(GAME.G_SMArenaGetTimeReward, new sm_arena_getTimeReward { ArenaCoin = 40, CurRewardOvertime = 120_000 },
            () => Arena is { curArenaReward: 0, curRewardOvertime.Seconds: 120 }, [EVENT_PVPARENA_GETREWARD_CALLBACK]),
        new(GAME.G_SMArenaUpdateRoomPos, new sm_arena_update_fight_roomId { FightPos = 0 }, () => Arena.PlaceText == "1", []),

        new(GAME.G_SMSortList, new sm_sort_list { SortType = SORT_TYPE.Tower, Datas = { new sort_data { Id = 900, Value = 1203 } } },
            () => Ranks.GetRankListDataBySortType(SORT_TYPE.Tower)[0].ValueText(Ranks.CurSortType) == "第12章第3关" && Ranks.GetMyRankPos() == -1,
            [EVENT_RANKLIST_UPDATE]),
        new(GAME.G_SMSortAdoreReward, new sm_sort_adore_reward { SortType = SORT_TYPE.Level }, () => Ranks.isGetMoBaiReward(SORT_TYPE.Level),
            [EVENT_MOBAI_UPDATE]),
        new(GAME.G_SMSortOnlineData, new sm_sort_base_info { Infos = { new sort_adore_info { SortType = SORT_TYPE.Level } } },
            () => !Ranks.isGetMoBaiReward(SORT_TYPE.Level), [EVENT_MOBAI_UPDATE]),
        new(GAME.G_SMSortAdoreReward, new sm_sort_adore_reward { SortType = SORT_TYPE.Tower, Items = { new sort_item { ItemId = 103, Num = 5 } } },
            () => Ranks.isGetMoBaiReward(SORT_TYPE.Tower), [EVENT_MOBAI_UPDATE], ShowsRewards: true),
    ];

    [Fact]
    public void Each_message_changes_its_model_and_the_next_account_keeps_nothing_of_them()
    {
        game.EnterCity();
        HearAll(Cases);
        game.EnterAsAnother();
        Assert.Equal((ArenaRules.NoRoom, ArenaRules.BaseFightCount, 0), (Arena.curFightPos, Arena.curFightCount, Arena.dayBuyCount));
        Assert.Equal((0, 0, 0), (Arena.fightList.Count, Arena.fightRecordVo.Count, Arena.curRewardOvertime.Seconds));
        Assert.Equal((0, false), (Ranks.GetRankListDataBySortType(SORT_TYPE.Tower).Count, Ranks.isGetMoBaiReward(SORT_TYPE.Tower)));
    }
}
