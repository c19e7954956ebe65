namespace Yunfan.Game;

public class PvpRankModel : Proxy<PvpRankModel>
{
    public bool pLadderTimeOpen => false;
    public PvpRankBaseDataVo pBaseDataVo { get; } = new();

    public void ExitPvpRank() => UIManager.Instance.ClosePage("PvpRankUI");
}
