using System.Numerics;
using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

/// <summary>
/// Blows a beaten island apart, beginning on the side of the player. Its cells leave the island's drops where they fall; a moment after the
/// last one the island is gone.
/// </summary>
public class LCModuleCellBomb() : LCModule<LCModuleCellBomb>(E_ModuleType.cellBomb)
{
    const float BlastScale = 3;

    readonly List<LCCellItemBombHelper> _bombList = [];
    float _bombFreezeLocalTime;

    public bool pIsBombPlayed { get; private set; }

    protected override void Rebuild() => Clear();

    public override void Clear()
    {
        _bombList.Clear();
        (pIsBombPlayed, _bombFreezeLocalTime) = (false, 0);
    }

    /// <summary>The blast comes from between the cell nearest to the player and the place where he struck, if that is known.</summary>
    public void PlayBomb(Node struck)
    {
        if (pIsBombPlayed) return;
        pIsBombPlayed = true;
        var island = Sibling<LCModuleSeaNPCIsland>();
        var places = island.GetCellItemList().Select(static cell => cell.Node.ToWorld(default)).DefaultIfEmpty(pCityCtrl.GetWorldPos()).ToList();
        var nearest = places.MinBy(static place => Vector2.DistanceSquared(place, LCMgr.Instance.GetMainCityPos()));
        var center = struck ? (nearest + struck.ToWorld(default)) / 2 : nearest;
        float maxDis = places.Max(place => Vector2.Distance(place, nearest));
        foreach (var cell in island.GetCellItemList()) _bombList.Add(new(cell, center, maxDis));
        island.Break();
        var sea = SeaConfig.Basic;
        SeaEffects.Play(sea.pEffectInfo.pBombBlastEffect, (center + pCityCtrl.GetWorldPos()) / 2, sea.pSortingOrderInfo.pCellBuilding, BlastScale);
    }

    public override void Tick(float time, float dt)
    {
        if (!pIsBombPlayed) return;
        for (int i = _bombList.Count - 1; i >= 0; i--)
        {
            if (_bombList[i].Tick(dt)) continue;
            // Each cell leaves one drop, the last one all that are left.
            LootMgr.Instance.TryCreateLootItem(_bombList[i].pEndPos, justOne: _bombList.Count > 1);
            _bombList.RemoveAt(i);
        }
        if (_bombList.Count == 0 && (_bombFreezeLocalTime += dt) >= SeaConfig.Basic.pSeaBombBasicInfo.pFreezeTime) pCityCtrl.Release();
    }
}

/// <summary>The flight of one cell: as far again as it lay from the blast, the higher and the sooner the nearer it lay.</summary>
public sealed class LCCellItemBombHelper
{
    const float SplashScale = 1.6f;

    readonly SeaIslandCellItem _cell;
    readonly Vector3 _beginPos, _ctrlPos;
    /// <summary>Below 0 until the blast has reached the cell.</summary>
    float _localTime;
    bool _hasSplashed;

    public Vector2 pEndPos { get; }

    static SeaBasicConfigVo Sea => SeaConfig.Basic;

    public LCCellItemBombHelper(SeaIslandCellItem cell, Vector2 centerPos, float maxDis)
    {
        var begin = cell.Node.ToWorld(default);
        var offset = begin - centerPos;
        float ratio = maxDis > 0 ? MathF.Min(1, offset.Length() / maxDis) : 0;
        (_cell, _beginPos, pEndPos) = (cell, new(begin, 0), begin + offset);
        _ctrlPos = new(begin + offset / 2 + new Vector2(0, (1 - ratio) * Sea.pSeaBombBasicInfo.pUpStrength), 0);
        _localTime = -ratio * Sea.pSeaBombBasicInfo.pWindTotalTime;
    }

    /// <summary>False when the cell has landed and is gone.</summary>
    public bool Tick(float dt)
    {
        if ((_localTime += dt) < 0) return true;
        var bomb = Sea.pSeaBombBasicInfo;
        float left = MathF.Max(0, bomb.pJumpTotalTime - _localTime);
        float way = MathF.Cos(left / bomb.pJumpTotalTime * MathF.PI / 2);
        _cell.Lift();
        _cell.Node.Position = BezierUtils.CalculateCubicBezierPoint(way, _beginPos, _ctrlPos, new(pEndPos, 0));
        _cell.SetSpriteAlpha(left >= bomb.pFadeTime ? 1 : left / bomb.pFadeTime);
        if (!_hasSplashed && left <= Sea.pEffectInfo.pBombTimeOffset)
        {
            _hasSplashed = true;
            SeaEffects.Play(Sea.pEffectInfo.pBombWaterEffect, _cell.Node.ToWorld(default), Sea.pSortingOrderInfo.pEffectBombWater, SplashScale);
        }
        return _cell.Node.Active = left > 0;
    }
}
