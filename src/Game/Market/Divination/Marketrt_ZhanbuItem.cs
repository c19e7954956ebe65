namespace Yunfan.Game;

/// <summary>One of the prizes around the crystal ball, with the light that flies from it into the ball.</summary>
public sealed class Marketrt_ZhanbuItem : Component
{
    const float FlightTime = .5f;

    public PropItem item;
    public Node light;

    Tween _MovePlay;

    /// <summary>Null leaves the slot empty.</summary>
    public void SetData(ItemInfo prize)
    {
        item.Node.Active = prize != null;
        if (prize != null) item.SetData(prize.id, prize.num);
    }

    public void SetEffectMoveAnim(Node ball, Action arrived)
    {
        _MovePlay?.Kill();
        light.LocalPosition = default;
        light.Active = true;
        _MovePlay = light.MoveToWorld(ball.Middle, FlightTime, Ease.Linear).OnComplete(() =>
        {
            light.Active = false;
            arrived?.Invoke();
        });
    }

    protected override void OnDeactivated()
    {
        _MovePlay?.Kill();
        light.Active = false;
    }
}
