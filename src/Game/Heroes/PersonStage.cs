namespace Yunfan.Game;

/// <summary>The stage of the heroes' list.</summary>
public class PersonStage(EGameState state) : FsmStateBase<EGameState>(state)
{
    /// <summary>The argument with which the page of a lost battle sends the player here.</summary>
    const int FromDefeat = 1;

    public override void Enter(object[] args)
    {
        AudioManager.Instance.PlaySound(AudioBGID_MainCity);
        AudioManager.Instance.PlayBGMusic();
        UIManager.Instance.OpenPage(nameof(PersonUI));
        if (args is [FromDefeat, ..]) EventManager.TriggerEvent(EventName.EVENT_CLOSE_BATTLEFAILUI);
    }

    public override void Leave(object[] args)
    {
        AudioManager.Instance.StopBGMusic();
        UIManager.Instance.ClosePage(nameof(PersonUI));
    }
}
