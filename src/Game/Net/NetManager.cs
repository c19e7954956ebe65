namespace Yunfan.Game;

public class NetManager : Manager<NetManager>
{
    public void Stop() { }
}
