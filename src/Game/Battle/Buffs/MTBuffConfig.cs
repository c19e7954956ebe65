namespace Yunfan.Game;

public class MTBuffConfig : Proxy<MTBuffConfig>
{
    const int DefaultEffectID = 0;

    readonly RowCache<TableMTBuff, MTBuffConfigVo> _buffs = new(row => new(row), "buff, 未找到buff【{0}】配置");
    readonly RowCache<TableMTBuffEffect, MTBuffEffectConfigVo> _effects = new(row => new(row), "");

    public override void OnReloadConfig()
    {
        _buffs.Clear();
        _effects.Clear();
        MTMgr.Instance.pBuffMgr.ReloadConfig();
    }

    public MTBuffConfigVo GetBuffConfig(int buffID, bool bIgnoreError = false) => _buffs.Get(buffID, bIgnoreError);

    public MTBuffEffectConfigVo GetBuffEffectConfigVo(int buffEffectID, bool orDefault) =>
        _effects.Get(buffEffectID, true) ?? (orDefault ? _effects.Get(DefaultEffectID, true) : null);
}

public sealed class MTBuffConfigVo(TableMTBuff row)
{
    readonly List<int> _spShowIDList = ListText.Ints(row.spShowIDList), _destroyElements = ListText.Ints(row.destroyElementAddStack);

    public TableMTBuff pTableData => row;
    public E_BuffDisplayMode pDisplayMode => (E_BuffDisplayMode)row.displayMode;
    public bool pIsHasSpecialEffect { get; } = row.specialEffect.Any(value => value > 0);

    /// <summary>While the buff lasts, gems of each element here carry that element effect.</summary>
    public List<(int ElementID, int EffectID)> pEnchantStoneList { get; } =
        [.. ListText.IntGroups(row.enchantStone).Where(group => group is [> 0, > 0, ..]).Select(group => (group[0], group[1]))];

    public List<int> GetSPShowIDList() => _spShowIDList;
    public bool IsDestroyElementAddStack(int elementID) => _destroyElements.Contains(elementID);
}

/// <summary>How the firing of a passive or board effect is shown.</summary>
public sealed class MTBuffEffectConfigVo(TableMTBuffEffect row)
{
    public TableMTBuffEffect pTableData => row;

    /// <summary>The board buff from whose icon its bullets start; 0 when they start elsewhere.</summary>
    public int pBoardBuffID { get; } =
        row.bulletBeginType == (int)E_BulletLauncherMode.boardBuff ? StrParser.ParseDecIntEx(row.bulletBeginParam, 0) : 0;

    public int GetMagicIDByStatFuncSpecificType(E_StatFuncSpecificType type) => row.GetStatMagicID((int)type);
}
