namespace Yunfan.Game;

/// <summary>How many chapters the player has cleared. A tap folds out those who have come farthest.</summary>
public sealed class SeaChapterMainRankCtrl : Component
{
    public float infoBgBasicHeight, infoBgOneTipHeight, bgAnimTime = .3f;
    public ButtonScaler btnRankList;
    public Node tsfArrow, tsfBg;
    public Label txtChapter;

    readonly EventListeners listeners = new();
    List<SeaChapterMainRankItem> rankItemList = [];
    int curRankCount;
    bool isExpand;
    Tween seqExpand;

    public void Init()
    {
        rankItemList = tsfBg.GetAllInChildren<SeaChapterMainRankItem>(inactive: true);
        isExpand = SCConfig.Instance.pBasicConfigVo.pRankListDefaultExpand;
        btnRankList.onClick = () => SetExpand(!isExpand);
        listeners.Clear();
        listeners.On(EventName.EVENT_SEA_ISLAND_CUR_CHAPTER_UPDATE, _ => OnSeaChapterUpdate()).On(EventName.EVENT_RANKLIST_UPDATE, OnRankListUpdate);
        OnSeaChapterUpdate();
        OnRankListUpdate();
    }

    public void DeInit() => listeners.Clear();

    void OnSeaChapterUpdate()
    {
        txtChapter.Text = SeaModel.Instance.GetFinishChapterCount().ToString();
        RankListSystem.Instance.SendSortList(SORT_TYPE.Tower);
    }

    void OnRankListUpdate()
    {
        var rows = RankListModel.Instance.GetRankListDataBySortType(SORT_TYPE.Tower);
        curRankCount = Math.Clamp(rows.Count, 1, rankItemList.Count);
        for (int i = 0; i < rankItemList.Count; i++)
        {
            rankItemList[i].Node.Active = i < curRankCount;
            if (i < rows.Count) rankItemList[i].SetData(i + 1, rows[i], rows[i].GetTowerFinishChapterCount());
        }
        if (rows.Count == 0) rankItemList[0].SetData(1, RankListDataVo.OfPlayer(), SeaModel.Instance.pCurChapter);
        SetExpand(isExpand);
    }

    void SetExpand(bool expand)
    {
        isExpand = expand;
        seqExpand?.Kill();
        float height = expand ? infoBgBasicHeight + infoBgOneTipHeight * curRankCount : 0;
        var fold = Tween.Sequence()
            .Append(tsfBg.Box.SizeTo(tsfBg.Box.SizeDelta with { Y = height }, bgAnimTime)).Join(tsfArrow.TurnTo(expand ? 180 : 0, bgAnimTime));
        for (int i = 0; i < curRankCount; i++)
            fold.Insert(expand ? bgAnimTime / rankItemList.Count * i : 0,
                rankItemList[i].canvasGroup.FadeTo(expand ? 1 : 0, bgAnimTime / curRankCount));
        seqExpand = fold.SetUnscaled().SetOwner(this);
    }
}

public sealed class SeaChapterMainRankItem : Component
{
    public CanvasGroup canvasGroup;
    public Node objHighLight;
    public HeadCtrlNew headCtrl;
    public RankPlace place;
    public Label textName, textChapter;

    public void SetData(int rank, RankListDataVo row, int chapters)
    {
        objHighLight.Active = row.IsPlayer;
        headCtrl.SetData(row.headframe, row.headIcon);
        place.SetData(rank);
        (textName.Text, textChapter.Text) = (row.Name, chapters.ToString());
    }
}
