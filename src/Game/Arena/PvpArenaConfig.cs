namespace Yunfan.Game;

/// <summary>What the server has said of the arena: the player's room and challenges, the rooms around him, and his fights.</summary>
public class PvpArenaConfig : Proxy<PvpArenaConfig>
{
    const int RedPointCount = 10, RoomsShownAbove = 2;
    const long Minute = 60_000;

    public readonly Countdown curRewardOvertime = new(), addFightCountTime = new();

    /// <summary>The best room first.</summary>
    public readonly List<PvpRoomVo> fightList = [];

    /// <summary>The newest first.</summary>
    public readonly List<PvpFightRecordVo> fightRecordVo = [];

    public int curFightCount, dayBuyCount;

    /// <summary>From 0.</summary>
    public int curFightPos = ArenaRules.NoRoom;

    /// <summary>Where the collected coins start to fly.</summary>
    public System.Numerics.Vector3 _FlyAuctionCoinOriPos;

    /// <summary>The coins that the server last named, and for how many minutes the room had still to pay then.</summary>
    (long Coins, long MinutesLeft) told;

    public int dayResidueCount => ArenaRules.PurchasesADay - dayBuyCount;
    public bool IsFightCountFull => curFightCount >= ArenaRules.BaseFightCount;
    public bool RedPoint => curFightCount >= RedPointCount;
    public string PlaceText => curFightPos == ArenaRules.NoRoom ? "未上榜" : $"{curFightPos + 1}";

    /// <summary>The coins that wait. They grow whenever the countdown passes a whole minute, as they do on the server.</summary>
    public long curArenaReward => told.Coins + (told.MinutesLeft - MinutesLeft) * ArenaRules.CoinsAMinute(curFightPos);

    long MinutesLeft => (curRewardOvertime.Milliseconds + Minute - 1) / Minute;

    public override void OnReset()
    {
        fightList.Clear();
        fightRecordVo.Clear();
        (curFightCount, dayBuyCount, curFightPos) = (0, 0, ArenaRules.NoRoom);
        addFightCountTime.Milliseconds = 0;
        SetReward(0, 0);
    }

    public void SetReward(long coins, long milliseconds)
    {
        curRewardOvertime.Milliseconds = milliseconds;
        told = (coins, MinutesLeft);
    }

    /// <summary>Where the list is scrolled to: a little above the player's room, or its end.</summary>
    public int GetMyDataInfoIndex()
    {
        int own = fightList.FindIndex(static room => room.IsOwn);
        return own < 0 ? fightList.Count - 1 : Math.Max(0, own - RoomsShownAbove);
    }

    /// <summary>Null while the room has the holder whom the player saw in it.</summary>
    public string WhyGone(PvpRoomVo room) =>
        fightList.Exists(now => now.fightPos == room.fightPos && now.id != room.id) ? "这个擂台刚刚换了主人" : null;

    /// <summary>Rooms below the player's are swept instead of challenged.</summary>
    public bool isCanSweeping(PvpRoomVo room) => fightList.FindLast(static other => other.IsOwn)?.fightPos < room.fightPos;
}
