namespace Yunfan.Game;

public class SeaRoverRankUIView : UIViewBase
{
    public ButtonScaler bg_return, btn_Close;
    public ExpandTipsCircularScrollView ScrollList;
    public Node img_empty, myRank;
}

/// <summary>Who has sunk the most pirates, with the player's own row below.</summary>
public class SeaRoverRankUI : UIPageRelateView<SeaRoverRankUIView>
{
    static List<RankListDataVo> Members => RankListModel.Instance.GetRankListDataBySortType(SORT_TYPE.Clearseasidescore);

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btn_Close);
        view.ScrollList.Init(static (cell, rank) => cell.View<SeaRoverRankUI_Item>().SetData(Members[rank - 1], rank));
        Listen(EventName.EVENT_RANKLIST_UPDATE, Refresh);
        Refresh();
        RankListSystem.Instance.SendSortList(SORT_TYPE.Clearseasidescore);
    }

    void Refresh()
    {
        view.img_empty.Active = Members.Count == 0;
        view.ScrollList.ShowList(Members.Count);
        int own = Members.FindIndex(static member => member.IsPlayer);
        view.myRank.View<SeaRoverRankUI_Item>().SetData(own < 0 ? RankListDataVo.OfPlayer() : Members[own], own + 1);
    }
}

public class SeaRoverRankUI_Item : UIViewBase
{
    const int CheckDetails = 1;

    public RankPlace _rank;
    public ButtonScaler _btnHead;
    public HeadCtrlNew _head;
    public Label _name, _score;
    public VipInfoCtrl _vipInfoCtrl;

    public void SetData(RankListDataVo member, int rank)
    {
        _rank.SetData(rank);
        _head.SetData(member.headframe, member.headIcon);
        _vipInfoCtrl.SetData(member.vipLevel);
        (_name.Text, _score.Text) = (member.Name, member.value.ToString());
        _btnHead.onClick = member.IsPlayer ? static () => TipsUIManager.Instance.ShowWordsById(10009513)
            : () => UserSystem.Instance.SendPlayerCheckOtherUser(member.Id, CheckDetails);
    }
}
