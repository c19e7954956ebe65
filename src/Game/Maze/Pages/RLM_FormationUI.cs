using static Yunfan.Game.AnimationDelegate;

namespace Yunfan.Game;

public class RLM_FormationUIView : MazeLineupView
{
    public Animator animator;
    public AnimationDelegate animationDelegate;
}

/// <summary>Who of the party fights on a plot. Without a plot the party can only be tried out.</summary>
public class RLM_FormationUI : MazeLineupPage<RLM_FormationUIView, PartyMember>
{
    DungeonPlotVo _plotVo;
    bool _isAnim;

    static DungeonFightDataVo Run => RLM_Model.Instance.Run;

    protected override bool TakesTaps => !_isAnim;

    public override bool IsCanOpen(object[] args) => RLM_Model.Instance.IsKnown;

    public override void OnShow(object[] args)
    {
        _plotVo = args.Arg<DungeonPlotVo>(0);
        view.btnStarChallenge.Node.Active = _plotVo != null;
        view.animationDelegate.animationDelegateEnum = OnAnimationEnd;
        Listen(EventName.EVENT_RLM_UPDATE_ALLDATA, _ => UIManager.Instance.ClosePage(ID));
        var party = Run.Party;
        var lastFighters = Run.last_waiter_ids.SelectMany(choice => party.Where(member => member.Choice == choice));
        Offer(party, HeroRules.TeamSize, static member => member.waiter_id, lastFighters);
        Animate("RLM_FormationUI_In");
    }

    protected override bool CanJoin(PartyMember hero) => hero.IsAlive;
    protected override void Fill(RLM_PersonItem card, PartyMember hero) => card.SetMember(hero);
    protected override void Start() => Animate("RLM_FormationUI_Out");

    void Animate(string clip)
    {
        _isAnim = true;
        view.animator.Play(clip);
    }

    void OnAnimationEnd(AnimationType type)
    {
        if (type == AnimationType.RLM_FormationUIInEnd) _isAnim = false;
        if (type != AnimationType.RLM_FormationUIOutEnd) return;
        RLM_System.Instance.Operate(_plotVo, heroes: lineup.Chosen);
        Run.last_waiter_ids = lineup.Chosen.ConvertAll(static member => member.Choice);
        // Were the fight refused, the faded page would cover the map.
        UIManager.Instance.ClosePage(ID);
    }
}
