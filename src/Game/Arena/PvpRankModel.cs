namespace Yunfan.Game;

public class PvpRankModel : Proxy<PvpRankModel>
{
    public bool pLadderTimeOpen => false;
    public PvpRankBaseDataVo pBaseDataVo { get; } = new();
}
