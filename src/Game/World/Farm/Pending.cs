namespace Yunfan.Game;

// Stand-ins until the farm's own classes are there: delete this file and layouts/world/pending.layout then.

public sealed class NWIslandCtrl : Component
{
    public void SetData(NWIslandVo data) { }
    public void Clear() { }
}

public sealed class NWIslandMgr
{
    public void Forget() { }
}
