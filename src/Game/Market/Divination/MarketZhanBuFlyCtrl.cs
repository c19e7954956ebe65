using System.Numerics;

namespace Yunfan.Game;

/// <summary>While it is active, prizes of the pool spring out of the ball, to the left and to the right in turn.</summary>
public sealed class MarketZhanBuFlyCtrl : Component
{
    const float AnimTime = .8f, Interval = .5f, StartScale = .5f, EndScale = 1.1f;
    const int MostDegrees = 40;

    /// <summary>The targets lie so many times farther out than a small ball would need.</summary>
    const float Reach = 2.6f;

    /// <summary>Stands where the prizes begin.</summary>
    public PropItem template;

    float _timer = Interval;
    int made;

    protected override void OnFrame()
    {
        _timer += Clock.Delta;
        if (_timer < Interval) return;
        _timer = 0;
        CreateItem();
    }

    void CreateItem()
    {
        var pool = TableDataManager.GetAll<TableMarketZhanBuPersonPool>();
        var prize = template.Node.Copy(Node);
        prize.Active = true;
        prize.Get<PropItem>().SetData(pool[SharedRandom.Range(0, pool.Count)].id, 1, bEnableOpenTips: false);
        prize.LocalRotation = SharedRandom.Range(-MostDegrees, MostDegrees);
        prize.LocalScale = new(StartScale);
        bool toTheLeft = ++made % 2 == 1;
        int x = toTheLeft ? SharedRandom.Range(-100, -50) : SharedRandom.Range(35, 100);
        var target = new Vector2(x, SharedRandom.Range(-50, 40));
        prize.ScaleTo(EndScale, AnimTime);
        prize.Box.SlideTo(target * Reach, AnimTime).OnComplete(prize.Destroy);
    }
}
