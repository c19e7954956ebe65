namespace Yunfan.Game;

public class CampJoinUIView : UIViewBase
{
    public ButtonScaler btnReturn, btnJoin, unionItem1, unionItem2, unionItem3;
    public Label unionName, unionDesc, recAwardNum;
    public Node unionImageContent, unionSel1, unionSel2, unionSel3, unionRec1, unionRec2, unionRec3;
}

/// <summary>A player without an alliance chooses one, for good. The weakest is recommended, with a gift.</summary>
public class CampJoinUI : UIPageRelateView<CampJoinUIView>
{
    const float PictureWidth = 720, SlideTime = .2f;

    /// <summary>Alliances, from 1; 0 for none yet.</summary>
    int _curRecommendIndex, _curSelectedIndex;
    Tween _curSeq;

    TableCamp Selected => TableDataManager.GetById<TableCamp>(_curSelectedIndex, false);

    protected override void BindView()
    {
        base.BindView();
        view.btnReturn.onClick = Leave;
        view.btnJoin.onClick = OnClickJoin;
        view.unionItem1.onClick = () => OnClickItem(1);
        view.unionItem2.onClick = () => OnClickItem(2);
        view.unionItem3.onClick = () => OnClickItem(3);
        view.recAwardNum.Text = $"{AllianceRules.JoiningGift.Count}";
        Listen(EventName.EVENT_CAMP_SIMPINFO_LIST_UPDATE, OnSimpinfoListUpdate);
    }

    public override void OnShowed(object[] args)
    {
        OnClickItem(1);
        CampSystem.Instance.SendCampSimpleList();
    }

    public override void OnClose() => _curSeq?.Kill();

    protected override Func<bool>[] GuideQuestions => [() => _curSelectedIndex == _curRecommendIndex];

    /// <summary>Opened in the city, by the way to the shop, it has no stage to leave.</summary>
    void Leave()
    {
        UIManager.Instance.ClosePage(ID);
        if (!GameStageManager.CheckStage(EGameState.Camp)) return;
        var previous = GameStageManager.PreGameState;
        GameStageManager.ChangeStage(previous is EGameState.Camp or EGameState.MatchThree ? EGameState.MainCity : previous);
    }

    static void ShowOnly(int camp, params Node[] marks)
    {
        foreach (var (index, mark) in marks.Index()) mark.Active = index + 1 == camp;
    }

    void OnSimpinfoListUpdate()
    {
        var alliances = CampModel.Instance.CampSimpleInfoList;
        _curRecommendIndex = alliances.IndexOf(alliances.MinBy(static alliance => alliance.power)) + 1;
        ShowOnly(_curRecommendIndex, view.unionRec1, view.unionRec2, view.unionRec3);
        if (_curRecommendIndex > 0) OnClickItem(_curRecommendIndex);
    }

    void OnClickItem(int index)
    {
        if (index == _curSelectedIndex) return;
        _curSelectedIndex = index;
        ShowOnly(index, view.unionSel1, view.unionSel2, view.unionSel3);
        view.unionName.Text = view.unionDesc.Text = "";
        _curSeq?.Kill();
        _curSeq = view.unionImageContent.MoveToX((.5f - index) * PictureWidth, SlideTime)
            .OnComplete(() => (view.unionName.Text, view.unionDesc.Text) = (Selected.unionName, Selected.unionDesc));
    }

    void OnClickJoin()
    {
        if (Selected is not { } alliance) return;
        string question = $"您选择了{alliance.unionName}阵营，请问您是否确认加入该阵营？";
        MsgBoxUI.Ask(question, () => Join(alliance.id));
    }

    /// <summary>The alliance that the question has named: a late list of them may have selected another since.</summary>
    void Join(int alliance)
    {
        var (item, count) = AllianceRules.JoiningGift;
        if (alliance == _curRecommendIndex) TipsUIManager.Instance.ShowAwardPageUI([new(item, count)]);
        CampSystem.Instance.SendCampJoin(alliance);
    }
}
