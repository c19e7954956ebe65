namespace Yunfan.Game;

public class RLM_TavernUIView : PlotView
{
    [BindKey("btnRelive")] public ButtonScaler btnHire;
    public ExpandTipsCircularScrollView ScrollList;
}

/// <summary>Mercenaries, of whom one joins the party for the rest of the run.</summary>
public class RLM_TavernUI : PlotPage<RLM_TavernUIView>
{
    const int ChooseOneWord = 31300001, None = -1;

    List<DungeonTempWaiterVo> _tempPersonVoList = [];
    int _curSelectedIndex;

    public override void OnShow(object[] args)
    {
        base.OnShow(args);
        _tempPersonVoList = [.. _plotVo.event_data.Records(3).Select(Candidate)];
        view.btnHire.onClick = Hire;
        view.ScrollList.Init(Fill, (_, index) => Select(_canOpr && index - 1 != _curSelectedIndex ? index - 1 : None));
        view.ScrollList.ShowList(_tempPersonVoList.Count);
        AddScrollRectPreventSlippery(view.ScrollList.Node);
        Select(None);
    }

    /// <summary>Template, level and star are his own; attack, health, critical and power are the same for all.</summary>
    DungeonTempWaiterVo Candidate(int[] own) => new(new()
    {
        WaiterId = own[0], Level = own[1], Star = own[2], HpPercent = MazeRules.FullHealth, FightPower = _plotVo.event_data1.ElementAtOrDefault(3),
        FightData =
            _plotVo.event_data1 is [var attack, var hp, var critical, ..] ? new() { Attack = attack, MaxHp = hp, SkillCritical = critical } : null,
    });

    void Fill(Node cell, int index)
    {
        var card = RLM_PersonItem.Of(cell);
        card.SetMember(_tempPersonVoList[index - 1]);
        card.ShowAsOffer();
        card.SetSelect(index - 1 == _curSelectedIndex);
    }

    void Select(int index)
    {
        _curSelectedIndex = index;
        view.btnHire.Available = index != None;
        view.ScrollList.UpdateList();
    }

    void Hire()
    {
        if (_curSelectedIndex == None) TipsUIManager.Instance.ShowWordsById(ChooseOneWord);
        else Operate(_curSelectedIndex);
    }
}
