namespace Yunfan.Game;

public class ProphetConvertUIView : UIViewBase
{
    public ButtonScaler BtnClose, bg_return, btnOk;
    public TabSelection TabSelection;
    public ExpandTipsCircularScrollView PersonList;
}

/// <summary>A hero with his price.</summary>
public class ProphetConvertItem : HeroPickCell
{
    public Image prophetConsumeImg;
    public Label prophetConsumeNum;
}

/// <summary>The player chooses the hero whom he wants for his crystals.</summary>
public class ProphetConvertUI : UIPageRelateView<ProphetConvertUIView>
{
    List<ProphetConvertVo> _prophetConvertList = [];

    static ActivityModel Model => ActivityModel.Instance;

    public override void OnShow(object[] args)
    {
        CloseBy(view.BtnClose, view.bg_return);
        CloseBy(view.btnOk);
        view.PersonList.Init(Fill);
        view.TabSelection.clickDelegate = OnTabSelection;
        view.TabSelection.SetTabIndex(0);
        OnTabSelection(0);
        AddScrollRectPreventSlippery(view.PersonList.ScrollRectView);
    }

    /// <summary>However the page is left, the sheet below must show the hero whom its button would buy.</summary>
    public override void OnClose() => EventManager.TriggerEvent(EventName.EVENT_PROPHET_SELECTCALLBACK);

    void OnTabSelection(int rank)
    {
        _prophetConvertList = Model.GetPersonMapByRank(rank);
        view.PersonList.ShowTab(_prophetConvertList.Count);
    }

    void Fill(Node node, int number)
    {
        var entry = _prophetConvertList[number - 1];
        var cell = node.View<ProphetConvertItem>();
        cell.SetData(entry.tablePerson, entry == Model.selectProphetConvertVo, () => Toggle(entry), view.PersonList.ScrollRectView);
        cell.prophetConsumeImg.Sprite = SpriteManager.GetItem(entry.consumeList[0].id);
        cell.prophetConsumeNum.Text = $"{entry.consumeList[0].num}";
    }

    void Toggle(ProphetConvertVo entry)
    {
        Model.selectProphetConvertVo = entry == Model.selectProphetConvertVo ? null : entry;
        view.PersonList.UpdateList();
    }
}
