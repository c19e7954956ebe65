using static Yunfan.Game.LCDefines;
using static Yunfan.Game.TileBorderDefines;

namespace Yunfan.Game;

/// <summary>A module that ties an effect to some pieces of the shore. The effects go with their pieces when the shore is built anew.</summary>
public abstract class LCModuleOnBorder<T>(E_ModuleType type, bool enabledByDefault) : LCModule<T>(type, enabledByDefault)
    where T : LCModuleOnBorder<T>, new()
{
    long _cellBorderVersion = -1;

    protected LCModuleCellBorder Shore => Sibling<LCModuleCellBorder>();

    protected override bool NeedsRebuild() => true;

    protected override void Rebuild()
    {
        if (Shore == null || Shore.pDataCtrlVersion == _cellBorderVersion) return;
        _cellBorderVersion = Shore.pDataCtrlVersion;
        foreach (var (coord, shape) in Shore.GetTileGridHelper().pBorderDic) Decorate(Shore.GetBorderItemDic()[coord], shape);
        UpdateEnableState();
    }

    protected abstract void Decorate(LCCellBorderItem piece, E_BorderType shape);

    protected Node Place(int resID, LCCellBorderItem piece, int orderOffset)
    {
        var effect = Pool.GetBorderEffectFromPool(resID);
        effect.Node.LocalPosition = piece.Node.LocalPosition;
        LCItem.Sort(effect, _cityVo.pBasicSortingOrder, orderOffset);
        return effect.Node;
    }

    public override void Clear() => _cellBorderVersion = -1;
}

/// <summary>Waves along the plain pieces of the shore.</summary>
public class LCModuleBorderEffect() : LCModuleOnBorder<LCModuleBorderEffect>(E_ModuleType.borderEffect, enabledByDefault: true)
{
    protected override void Decorate(LCCellBorderItem piece, E_BorderType shape)
    {
        bool isPlain = shape is >= E_BorderType.One_Up and <= E_BorderType.One_UpLeft
            or >= E_BorderType.Three_CrowdUpLeft and <= E_BorderType.Three_CrowdDownLeft;
        if (isPlain) piece.BindBorderEffect(Place(Config.pBorderInfo.pBorderEffectBasicResID + (int)shape, piece, Config.pSortInfo.pBorderEffect));
    }
}

/// <summary>The wake that the island's capes leave while it moves.</summary>
public class LCModuleBorderTail() : LCModuleOnBorder<LCModuleBorderTail>(E_ModuleType.borderTail, enabledByDefault: false)
{
    protected override void Decorate(LCCellBorderItem piece, E_BorderType shape)
    {
        if (shape is E_BorderType.One_UpRight or E_BorderType.One_DownRight or E_BorderType.One_DownLeft or E_BorderType.One_UpLeft)
            piece.BindBorderTail(Place(Config.pBorderInfo.pBorderTailResID, piece, Config.pSortInfo.pBorderTail));
    }

    protected override void UpdateEnableState()
    {
        foreach (var piece in Shore.GetBorderItemDic().Values)
            if (piece.pBindBorderTail) piece.pBindBorderTail.Active = pIsEnable;
    }
}
