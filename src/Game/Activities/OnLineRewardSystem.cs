namespace Yunfan.Game;

/// <summary>Rewards for staying. None are offered yet, so all are taken.</summary>
public class OnLineRewardSystem : Proxy<OnLineRewardSystem>
{
    public bool IsGetRewardAllOver() => true;
    public bool IsSuggestGetAward() => false;
}
