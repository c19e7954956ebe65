namespace Yunfan.Game;

/// <summary>The talents that a won fight offers.</summary>
public class RLM_TalentUI : TalentChoicePage<TalentChoiceView>
{
    DungeonPlotVo _plotVo;

    public override bool IsCanOpen(object[] args) => args is [DungeonPlotVo, ..];

    protected override void BindView()
    {
        base.BindView();
        Listen(EventName.EVENT_RLM_CHOOSE_TALENT, index => FlyToBag(index));
        // The page has no way out but a choice: it goes when a new run has none to make.
        Listen(EventName.EVENT_RLM_UPDATE_ALLDATA, _ =>
        {
            if (RLM_Model.Instance.Run.GetPlotVo(_plotVo.plot_id) is not { is_finish: true, is_choose: false }) UIManager.Instance.ClosePage(ID);
        });
    }

    public override void OnShow(object[] args)
    {
        _plotVo = args.Arg<DungeonPlotVo>(0);
        Offer(_plotVo.finish_talent_ids.Select(Talent.OfMaze));
    }

    protected override void SendChoice(int index) => RLM_System.Instance.cm_dungeon_choose_talent(_plotVo.plot_id, index);
}

/// <summary>The talents that the run has gained.</summary>
public class RLM_BagUI : TalentBagPage
{
    protected override IEnumerable<(Talent Talent, int Level)> Held() =>
        (RLM_Model.Instance.Run?.floor_talents ?? []).Select(static held => (Talent.OfMaze(held.talent_id), held.talent_level));
}
