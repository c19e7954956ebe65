using System.Numerics;

namespace Yunfan.Game;

public class MTBulletConfig : Proxy<MTBulletConfig>
{
    readonly RowCache<TableMTBullet, MTBulletConfigVo> _bulletConfigDic = new(row => new(row), "子弹, 未找到子弹【{0}】配置");

    public override void OnReloadConfig() => _bulletConfigDic.Clear();

    public MTBulletConfigVo GetBulletConfig(int id, bool bIgnoreError = false) => _bulletConfigDic.Get(id, bIgnoreError);
    public string GetBulletName(int id) => GetBulletConfig(id, true)?.pTableData.name ?? "";
}

public sealed class MTBulletConfigVo(TableMTBullet row)
{
    readonly List<float> pBeginRandomOffset = CellLists.Floats(row.beginRandomOffset), pTargetRandomOffset = CellLists.Floats(row.targetRandomOffset);

    public TableMTBullet pTableData => row;

    public Vector3 DrawBeginOffset() => Draw(pBeginRandomOffset);
    public Vector3 DrawTargetOffset() => Draw(pTargetRandomOffset);

    static Vector3 Draw(List<float> range) =>
        range is [var x1, var x2, var y1, var y2, ..] ? new(SharedRandom.Range(x1, x2), SharedRandom.Range(y1, y2), 0) : default;
}
