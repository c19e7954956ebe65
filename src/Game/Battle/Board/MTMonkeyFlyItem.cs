using System.Numerics;

namespace Yunfan.Game;

/// <summary>One half of a rocket on its way along a row or a column.</summary>
public sealed class MTMonkeyFlyItem : Component
{
    long _effectTailUUID;

    /// <param name="way">Its direction on screen.</param>
    public void SetData(MTMatchMgr board, MTCellInfo gem, Vector3 way)
    {
        var orders = MTConfig.Instance.pBasicConfig.pSortingOrderInfo;
        Node.LocalScale = new(board.EffectScale);
        Get<Canvas>().SortingOrder = board.BasicOrder + orders.pMonkeyFlyItemBasic;
        Get<Image>().Sprite = MTCellItem.IconOf(gem);

        if (MTConfig.Instance.GetElementConfig(gem.pElementID)?.pTableData is not { } row) return;
        var tail = Node.Find("tail");
        // An effect follows its node a frame late; hung on the rocket's tip, the flame comes out of its end.
        tail.LocalPosition = way * Box.Width / 4;
        int resID = gem.pSpecialType == E_Stone_Effect.TypeRowBomb ? row.spRowBombTailResID : row.spColBombTailResID;
        _effectTailUUID = board.AttachEffect(resID, tail, board.BasicOrder + orders.pMonkeyFlyItemTail);
    }

    public void Release()
    {
        Node.KillTweens();
        BattleEffects.Stop(ref _effectTailUUID);
    }
}
