using static Yunfan.Game.PvpRankDefines;

namespace Yunfan.Game;

public class PvpRankRankListUIView : UIViewBase
{
    public ButtonScaler bg_return, btn_return;
    public SwipePair sections;
    public ExpandTipsCircularScrollView list, list2;
    public Node selfRankItem;
}

/// <summary>The ladder's ranking: of everybody, and of the player's region.</summary>
public class PvpRankRankListUI : UIPageRelateView<PvpRankRankListUIView>
{
    static PvpRankModel Model => PvpRankModel.Instance;

    E_ZoneType Zone => (E_ZoneType)view.sections.Index;

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btn_return);
        Model.RankListVersionIncrement();      // others have played since it was last open
        view.list.Init(static (cell, place) => Fill(cell, E_ZoneType.globalZone, place));
        view.list2.Init(static (cell, place) => Fill(cell, E_ZoneType.localZone, place));
        view.sections.tab.GetTabSceneNode((int)E_ZoneType.localZone).Active = PvpRankConfig.ShowsRegions;
        view.sections.Open(UpdateRankList);
        AddScrollRectPreventSlippery(view.list.ScrollRectView);
        Listen(EventName.EVENT_PVP_RANK_RANK_LIST_UPDATE, UpdateRankList);
        Listen(EventName.EVENT_PVP_RANK_BASE_INFO_UPDATE, UpdateRankList);
    }

    void UpdateRankList()
    {
        var (ranking, limits) = (Model.GetRanking(Zone), PvpRankConfig.Instance.pBasicConfig.pRankListInfo);
        var list = Zone == E_ZoneType.globalZone ? view.list : view.list2;
        list.ShowList(Math.Clamp(ranking.Count, limits.pMinNum, limits.pMaxNum + 1));
        SetDataAsSelfRank(ranking.SelfRank);
    }

    void SetDataAsSelfRank(int place)
    {
        var (user, own) = (UserDataModel.Instance, Model.pBaseDataVo);
        var row = new ladder_sort_user_info
        {
            CharId = user.UID, Name = user.userName, ServerId = LoginModel.Instance.pSelectServerID, CityName = own.pCityName,
            GradeLevel = own.pGradeLevel, StarLevel = own.pStarLevel,
        };
        view.selfRankItem.View<PvpRankingItem>().SetData(row, place);
    }

    static void Fill(Node cell, E_ZoneType zone, int place)
    {
        var ranking = Model.GetRanking(zone);
        cell.View<PvpRankingItem>().SetData(ranking[place] ?? new() { Name = "---" }, place);
        if (!ranking.TryRecordRequestSortRankTime(place, out int startRank)) return;
        PvpRankSystem.Instance.RequestSortList(zone, startRank);
        Model.ServerMockRequestSortList();
    }
}

/// <summary>A player of the ladder: name, server, region and grade.</summary>
public class PvpPlayerItem : UIViewBase
{
    public Label textName, textServer, textLocation;
    public Node objLocation;
    public PvpCommonRankItem rankItem;

    protected void Show(string name, int server, string region, LadderStanding standing)
    {
        (textName.Text, textLocation.Text) = (name, region);
        textServer.Text = server < 1 ? "" : $"({server}服)";
        objLocation.Active = region != "" && PvpRankConfig.ShowsRegions;
        rankItem.SetData(standing);
    }
}

public class PvpRankingItem : PvpPlayerItem
{
    public Image imgBg;
    public RankPlace place;

    public void SetData(ladder_sort_user_info row, int rank)
    {
        bool isOwn = row.CharId == UserDataModel.Instance.UID;
        Show(row.Name, row.ServerId, row.CityName, new(row.GradeLevel, row.StarLevel));
        imgBg.Sprite = SpriteManager.GetPvpRankUI(isOwn ? "rankcell2" : "rankcell");
        textServer.Color = isOwn ? UIColors.Gain : UIColors.Soft;
        place.SetData(rank);
    }
}
