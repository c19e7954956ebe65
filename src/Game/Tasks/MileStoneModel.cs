namespace Yunfan.Game;

public class MileStoneModel : Proxy<MileStoneModel>
{
    /// <summary>Above 0 while a reward waits.</summary>
    public int GetRedPointType() => 0;
}
