namespace Yunfan.Game;

/// <summary>The alliance's page, over the world map. Closing the page does not end the stage.</summary>
public class CampStage(EGameState state) : FsmStateBase<EGameState>(state)
{
    public override void Enter(object[] args)
    {
        AudioManager.Instance.PlaySound(AudioBGID_MainCity);
        AudioManager.Instance.PlayBGMusic();
        WorldMapHost.Show();
        EventManager.TriggerEvent(EventName.EVENT_CAMP_OPENUI);
    }

    public override void Leave(object[] args)
    {
        AudioManager.Instance.StopBGMusic();
        WorldMapHost.Hide();
    }
}
