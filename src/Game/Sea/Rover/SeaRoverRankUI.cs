namespace Yunfan.Game;

public class SeaRoverRankUIView : UIViewBase
{
    public ButtonScaler bg_return, btn_Close;
    public RankBoard board;
}

/// <summary>Who has sunk the most pirates, with the player's own row below.</summary>
public class SeaRoverRankUI : UIPageRelateView<SeaRoverRankUIView>
{
    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btn_Close);
        view.board.Open(SORT_TYPE.Clearseasidescore);
        SeaRoverSystem.Instance.cm_searover_rank_list();
    }
}
