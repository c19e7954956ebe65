using System.Numerics;

namespace Yunfan.Game;

public class MTAttackFlyItemView : UIViewBase
{
    public Image imgIcon, imgFlash;
    public Node tsfEffectParent;
}

/// <summary>A cleared gem in the air, with its tail.</summary>
public sealed class MTAttackFlyItem : Component
{
    /// <summary>The tail begins this far behind the gem's middle.</summary>
    const float TailOffset = 16;

    long _tailEffectUUID;

    /// <param name="way">1 upwards, -1 downwards.</param>
    public void SetData(MTMatchMgr board, int elementID, float way)
    {
        var (basic, view) = (MTConfig.Instance.pBasicConfig, Node.View<MTAttackFlyItemView>());
        int depth = MTMgr.Instance.pBasicSortingOrder;
        Get<Canvas>().SortingOrder = depth + basic.pSortingOrderInfo.pFlyItemBasic;
        SetAlpha(1);
        view.imgIcon.Sprite = view.imgFlash.Sprite = MTCellItem.IconOf(new(elementID, E_Stone_Effect.TypeNone));
        view.imgFlash.Material = Material.Glowing;
        view.tsfEffectParent.LocalPosition = -Vector3.UnitY * way * TailOffset;

        int tail = MTConfig.Instance.GetElementConfig(elementID, true)?.pTableData.tailEffectResID ?? 0;
        _tailEffectUUID = board.AttachEffect(
            tail, view.tsfEffectParent, depth + basic.pSortingOrderInfo.pFlyItemTail, basic.pTimeInfo.pFlyItemTailDelayTime);
    }

    /// <summary>Takes the tail along: effects follow by themselves only a frame later, which at this speed leaves a gap.</summary>
    public void MoveTo(Vector3 world)
    {
        var way = world - Node.Position;
        Node.Position = world;
        if (ZOEffectMgr.Instance.GetEffectFirstTransform(_tailEffectUUID) is { } tail) tail.Position += way;
    }

    public void SetAlpha(float alpha) => Get<CanvasGroup>().Alpha = alpha;
    public void Release() => BattleEffects.Stop(ref _tailEffectUUID);
}
