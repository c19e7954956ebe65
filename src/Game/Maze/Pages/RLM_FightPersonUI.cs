namespace Yunfan.Game;

/// <summary>Who goes into the maze.</summary>
public class RLM_FightPersonUI : MazeLineupPage<MazeLineupView, PersonVo>
{
    const int QuestionWord = 31300011;

    public override void OnShow(object[] args) => Offer(PersonModel.Instance.GetPersonList(), MazeRules.PartySize, static hero => hero.personId, []);

    protected override void Fill(RLM_PersonItem card, PersonVo hero)
    {
        card.SetData(hero);
        card.ShowFightNum();
    }

    protected override void Start() => MsgBoxUI.Ask(WordConfig.GetText(QuestionWord), SetOut);

    void SetOut()
    {
        UIManager.Instance.ClosePage(ID);
        RLM_System.Instance.cm_dungeon_start(DUNGEON_TYPE_EVENT.TypeCommon, lineup.Chosen.Select(static hero => hero.id));
    }
}
