namespace Yunfan.Game;

/// <summary>Somebody's luck at the crystal ball.</summary>
public class ZhanBuRecVo(record_info info)
{
    public readonly ServerRecordType record_type = info.RecordType;
    public readonly int itemid = info.Itemid;
    public readonly long CreatTime = info.CreatTime;

    /// <summary>The player's name; the prize, as a row of the pool or in words; and a text that no page shows.</summary>
    public readonly string value1 = info.Value1, value2 = info.Value2, value3 = info.Value3;
}
