namespace Yunfan.Game;

public class RLM_Model : Proxy<RLM_Model>
{
    public bool RedPoint => false;
}
