namespace Yunfan.Game;

public class GlobalModel : Proxy<GlobalModel>
{
    public long CurrentTimeSec => (long)TimeHelper.Instance.GetTime();
}
