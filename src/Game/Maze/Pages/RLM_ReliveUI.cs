namespace Yunfan.Game;

public class RLM_ReliveUIView : PlotView
{
    public ButtonScaler btnRelive;
    public ExpandTipsCircularScrollView ScrollList;
    public Node img_empty;
}

/// <summary>The spring that brings one of the fallen back.</summary>
public class RLM_ReliveUI : PlotPage<RLM_ReliveUIView>
{
    const int ChooseOneWord = 31300004;

    List<PartyMember> _gonePersonVoList = [];
    PartyMember _curSelected;

    public override void OnShow(object[] args)
    {
        base.OnShow(args);
        _gonePersonVoList = RLM_Model.Instance.Run.Party.FindAll(static member => !member.IsAlive);
        view.img_empty.Active = view.btnGiveUp.Node.Active = _gonePersonVoList.Count == 0;
        view.btnRelive.Node.Active = _gonePersonVoList.Count > 0;
        view.btnRelive.onClick = Relive;
        view.ScrollList.Init(Fill, (_, index) => Select(_canOpr ? _gonePersonVoList[index - 1] : null));
        view.ScrollList.ShowList(_gonePersonVoList.Count);
        AddScrollRectPreventSlippery(view.ScrollList.Node);
        Select(null);
    }

    void Fill(Node cell, int index)
    {
        var card = RLM_PersonItem.Of(cell);
        card.SetMember(_gonePersonVoList[index - 1]);
        card.SetSelect(card.Member == _curSelected);
    }

    void Select(PartyMember member)
    {
        _curSelected = member;
        view.btnRelive.Available = member != null;
        view.ScrollList.UpdateList();
    }

    void Relive()
    {
        if (_curSelected == null) TipsUIManager.Instance.ShowWordsById(ChooseOneWord);
        else Operate(heroes: [_curSelected]);
    }
}
