using System.Numerics;

namespace Yunfan.Game;

/// <summary>The ground on which monsters stand: a grid with the board's columns, whose row 0 lies lowest, next to the heroes.</summary>
public sealed class MTBattleAreaCtrl
{
    Node _gridBasic;
    MTAssetResourceCtrl _resourceCtrl;
    int _row, _column;

    public void Init(int row, int column, Node gridBasic, MTAssetResourceCtrl resourceCtrl) =>
        (_row, _column, _gridBasic, _resourceCtrl) = (row, column, gridBasic, resourceCtrl);

    public void DeInit() => _gridBasic = null;

    public Vector2 pCellSize => _gridBasic ? _gridBasic.Box.Size / new Vector2(_column, _row) : default;

    /// <summary>The middle of a cell; zero outside of the grid or of a battle.</summary>
    public Vector3 GetCellPos(int row, int column)
    {
        if (!_gridBasic || (uint)row >= _row || (uint)column >= _column) return default;
        return new(_gridBasic.ToWorld(_gridBasic.Box.Min + pCellSize * new Vector2(column + .5f, row + .5f)), 0);
    }

    public Vector3 GetBeginPosByRow(int row) => GetCellPos(row, 0);

    /// <summary>Where the gems of a column fly when they hit nobody.</summary>
    public Vector3 GetEndPosByColumn(int column) => GetCellPos(_row - 1, column);

    public MTMonsterItem CreateMonsterItem(int resID, MTMonsterStandPosConfigVo standPos, long specificUUID)
    {
        if (!_gridBasic || _resourceCtrl.GetMonsterItemFromPool(resID, specificUUID) is not { } monster) return null;
        monster.Node.Position = GetCellPos(standPos.pCentPos.x, standPos.pCentPos.y) + standPos.pPosOffset;
        return monster;
    }
}

/// <summary>The pool of a battle's nodes by resource id: monster cards, bullets, buff icons, flying gems.</summary>
public sealed class MTAssetResourceCtrl
{
    readonly AssetPoolHelper _assetPool = new();
    Node _tsfMonsterParent, _tsfRecycleParent;

    public void Init(Node tsfMonsterParent, Node tsfRecycleParent) => (_tsfMonsterParent, _tsfRecycleParent) = (tsfMonsterParent, tsfRecycleParent);

    public void DeInit()
    {
        _tsfMonsterParent = _tsfRecycleParent = null;
        _assetPool.Clear();
    }

    /// <summary>Null when there is no such resource. Without a parent it stands under the recycle parent.</summary>
    public Node GetObject(int resID, Node tsfParent = null, bool bUseDefaultRecycleParent = true, float initScale = 1)
    {
        var restsUnder = bUseDefaultRecycleParent ? _tsfRecycleParent : null;
        _assetPool.GetObjFromPool(resID, tsfParent ? tsfParent : _tsfRecycleParent, restsUnder, out var node);
        if (node) (node.LocalScale, node.LocalRotation) = (new(initScale), 0);
        return node;
    }

    public void SaveObjToPool(Node node) => _assetPool.SaveObjToPool(node);

    /// <summary>Null when the resource is no monster card.</summary>
    public MTMonsterItem GetMonsterItemFromPool(int resID, long specificUUID)
    {
        var node = GetObject(resID, _tsfMonsterParent, false);
        if (!node || node.Get<MTMonsterItem>() is not { } monster) return null;
        monster.GetData().ResetUUID();
        if (specificUUID >= 1) monster.GetData().SetUUID(specificUUID);
        monster.Init(this);
        return monster;
    }

    public void SaveMonsterItemToPool(MTMonsterItem monsterItem)
    {
        if (BattleLog.IsOn(E_SystemID.MatchThree)) BattleLog.Info($"verbose 回收怪物：{monsterItem.GetName()}");
        SaveObjToPool(monsterItem.Node);
    }
}
