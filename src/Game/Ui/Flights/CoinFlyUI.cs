using System.Numerics;

namespace Yunfan.Game;

public class CoinFlyUIView : UIViewBase
{
    public Node parentObj;
    public FlyMoneyIcon icon;
}

/// <summary>One coin of many, and the request that it belongs to.</summary>
public sealed class FlyMoneyIcon : Component
{
    public Image iconImg;
    public FlyMoneyInfo MoneyInfo { get; private set; }

    public void SetData(FlyMoneyInfo info, Sprite icon) => (MoneyInfo, iconImg.Sprite) = (info, icon);
}

/// <summary>Coins spring up around a place and fly to the money's display, two at a time.</summary>
public class CoinFlyUI : FlyMoneyPage<CoinFlyUIView>
{
    const long UsualCount = 30, MostCoins = 60;
    const float Spread = 80;

    readonly Queue<FlyMoneyIcon> _LeftObj = new(), _RightObj = new();
    float _FlyTime = DefaultFlyTime;

    protected override EventId<FlyMoneyInfo> More => EventName.EVENT_MONEYFLY;
    protected override bool HasWaiting => _LeftObj.Count + _RightObj.Count > 0;
    protected override float FlyTime => _FlyTime;

    protected override void Take(FlyMoneyInfo info, Sprite icon)
    {
        if (MoneyDisplays.Of(info.FlyMoneyType) is not { } target) return;
        info.Goal = new(target);
        _FlyTime = info._FlyTime > 0 ? info._FlyTime : DefaultFlyTime;
        for (long i = 0, n = Math.Min(info.Num == 0 ? UsualCount : info.Num, MostCoins); i < n; i++)
        {
            var node = view.icon.Node.Copy(view.parentObj);
            float x = SharedRandom.Range(-Spread, Spread);
            node.Position = info._OriPos + new Vector3(x, 0, 0);
            node.Active = false;
            var coin = node.Get<FlyMoneyIcon>();
            coin.SetData(info, icon);
            (x > 0 ? _RightObj : _LeftObj).Enqueue(coin);
        }
    }

    protected override void Launch()
    {
        foreach (var side in new[] { _LeftObj, _RightObj })
            if (side.TryDequeue(out var coin)) Launch(coin.Node, coin.MoneyInfo);
    }

    // Across and upwards at different paces: the way bends.
    void Launch(Node coin, FlyMoneyInfo info)
    {
        coin.Active = true;
        var from = coin.Position;
        Tween.To(() => 0f, part => coin.Position = coin.Position with { X = float.Lerp(from.X, info.EndPos.X, part) }, 1, _FlyTime, Ease.InOutQuad)
            .SetOwner(coin);
        Tween.To(() => 0f, part => coin.Position = coin.Position with { Y = float.Lerp(from.Y, info.EndPos.Y, part) }, 1, _FlyTime)
            .SetOwner(coin).OnComplete(coin.Destroy);
    }
}
