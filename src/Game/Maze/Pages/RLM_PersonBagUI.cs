namespace Yunfan.Game;

public class RLM_PersonBagUIView : UIViewBase
{
    public ExpandTipsCircularScrollView ScrollList;
    public ButtonScaler btnClose, bg_return;
}

/// <summary>The whole party of the run.</summary>
public class RLM_PersonBagUI : UIPageRelateView<RLM_PersonBagUIView>
{
    public override void OnShow(object[] args)
    {
        var party = RLM_Model.Instance.Run?.Party ?? [];
        CloseBy(view.btnClose, view.bg_return);
        view.ScrollList.Init((cell, index) => RLM_PersonItem.Of(cell).SetMember(party[index - 1]),
            static (cell, _) => RLM_PersonItem.Of(cell).OnClickBtnInfo());
        view.ScrollList.ShowList(party.Count);
    }
}
