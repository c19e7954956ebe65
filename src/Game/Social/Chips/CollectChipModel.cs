namespace Yunfan.Game;

/// <summary>The jigsaw of nine pieces, which count from 1.</summary>
public class CollectChipModel : Singleton_Object<CollectChipModel>
{
    int putFlag;
    List<int> newlyPut = [];

    /// <summary>The server's second at which it took the last call for help; 0 before the first.</summary>
    public long _requestHelpTime;

    public static List<TableCollectFragement> Chips => TableDataManager.GetAll<TableCollectFragement>();

    public bool GetIsPutByIndex(int position) => (putFlag >> position - 1 & 1) != 0;
    public int GetPutNum() => Chips.Count(chip => GetIsPutByIndex(chip.id));
    public int GetNotPutNum() => Chips.Count - GetPutNum();
    public bool isCanGetReward() => GetNotPutNum() == 0;

    /// <summary>The pieces that the last change has put in.</summary>
    public List<int> GetNewPutChipLis() => newlyPut;

    public void SetPutFlag(int flag, bool isChange)
    {
        var missing = Chips.Select(chip => chip.id).Where(position => isChange && !GetIsPutByIndex(position)).ToList();
        putFlag = flag;
        newlyPut = missing.FindAll(GetIsPutByIndex);
    }
}

/// <summary>A trade as the server last told of it, with an entry for each of its two parties.</summary>
public record PuzzleTradeInfoVo(long puzzle_obj_id, IReadOnlyList<puzzle_user_data> _TradeDataLis);
