namespace Yunfan.Game;

/// <summary>The stage in which the player chooses a city of the dice board.</summary>
public class EnterRichManStage(EGameState state) : FsmStateBase<EGameState>(state)
{
    public override void Enter(object[] args)
    {
        AudioManager.Instance.PlaySound(ChapterStage.DiceSound);
        AudioManager.Instance.PlaySound(ChapterStage.Music);
        AudioManager.Instance.PlayBGMusic();
        UIManager.Instance.OpenPage(nameof(RichManEnterUI));
    }

    public override void Leave(object[] args)
    {
        AudioManager.Instance.StopBGMusic();
        UIManager.Instance.ClosePage(nameof(RichManEnterUI));
    }
}
