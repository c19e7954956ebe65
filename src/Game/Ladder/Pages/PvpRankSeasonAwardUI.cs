using static Yunfan.Game.PvpRankDefines;

namespace Yunfan.Game;

public class PvpRankSeasonAwardUIView : UIViewBase
{
    public ButtonScaler bg_return, btn_return;
    public SwipePair sections;
    public ExpandTipsCircularScrollView list, list2;
    public PicTextCtrl textSeason;
    public Label textSeasonTime;
    public RankPlace place;
    public PvpCommonRankItem seasonMaxRankItem;
    public Node objLevel, objSeasonBest, objRankAwardRedPoint, objSeasonEndTips;
}

/// <summary>The season's awards: those for the final place, and those to claim for each grade.</summary>
public class PvpRankSeasonAwardUI : UIPageRelateView<PvpRankSeasonAwardUIView>
{
    static PvpRankModel Model => PvpRankModel.Instance;

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btn_return);
        ShowAwards(view.list, E_SeasonAwardType.seasonEnd);
        ShowAwards(view.list2, E_SeasonAwardType.rank);
        view.sections.Open(UpdateSeasonInfo);
        Listen(EventName.EVENT_PVP_RANK_GET_GRADE_AWARD, UpdateSeasonInfo);
        Listen(EventName.EVENT_PVP_RANK_BASE_INFO_UPDATE, UpdateSeasonInfo);
    }

    void ShowAwards(ExpandTipsCircularScrollView list, E_SeasonAwardType type)
    {
        var awards = PvpRankConfig.Instance.GetSeasonAwardConfigListByType(type);
        list.Init((cell, index) => cell.View<PvpSeasonAwardItem>().SetData(awards[index - 1], list.ScrollRectView));
        list.ShowList(awards.Count);
        AddScrollRectPreventSlippery(list.ScrollRectView);
    }

    void UpdateSeasonInfo()
    {
        var data = Model.pBaseDataVo;
        view.objLevel.Active = view.objSeasonEndTips.Active = view.sections.Index == 0;
        view.objSeasonBest.Active = !view.objLevel.Active && data.SeasonBest.Grade > 0;
        view.place.SetData(data.pMeRank);
        view.seasonMaxRankItem.SetData(data.SeasonBest);
        view.textSeason.SetData(data.pSeasonID);
        view.textSeasonTime.Text = $"赛季时间：{Date(data.pSeasonStartTime)} - {Date(data.pSeasonEndTime)}";
        view.objRankAwardRedPoint.Active = Model.IsSuggestSeasonAward();
        view.list2.UpdateList();
    }

    static string Date(long milliseconds)
    {
        TimeHelper.Instance.TimeStampUTCToDateTime(milliseconds / 1000, out var date);
        return $"{date.Year}/{date.Month}/{date.Day}";
    }
}

public class PvpSeasonAwardItem : UIViewBase
{
    public Label textTitle;
    public ItemCellRow awardItemList;
    public Node objGettedFlag;
    public ButtonScaler btnGet;

    public void SetData(PvpRankSeasonAwardConfigVo award, ScrollRect list)
    {
        var player = PvpRankModel.Instance.pBaseDataVo;
        textTitle.Text = award.pTitle;
        awardItemList.Show(award.pAwardList, list);
        objGettedFlag.Active = award.pCondition != null && player.IsLadderRewardGetted(award.pIndex + 1);
        btnGet.Node.Active = player.CanClaim(award);
        btnGet.baseScrollRect = list;
        btnGet.onClick = () => PvpRankSystem.Instance.RequestGetGradeReward(award.pIndex + 1);
    }
}
