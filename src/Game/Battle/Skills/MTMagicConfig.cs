namespace Yunfan.Game;

public class MTMagicConfig : Proxy<MTMagicConfig>
{
    readonly RowCache<TableMTMagic, MTMagicConfigVo> _magicConfigDic = new(row => new(row), "魔法, 未找到魔法【{0}】配置");

    public override void OnReloadConfig() => _magicConfigDic.Clear();

    public MTMagicConfigVo GetMagicConfigVoByID(int id, bool bIgnoreError = false) => _magicConfigDic.Get(id, bIgnoreError);
    public string GetMagicNameByID(int id) => GetMagicConfigVoByID(id, true)?.pTableData.name ?? "";
}

public sealed class MTMagicConfigVo(TableMTMagic row)
{
    public TableMTMagic pTableData => row;

    /// <summary>Seconds from the magic's start to each hit, the earliest first. A row that names none hits once, at once.</summary>
    public float[] pHitTimes { get; } = row.hittedDelayTimeList is { Length: > 0 } times ? [.. times.Order()] : [0];
}
