namespace Yunfan.Game;

public class AudioManager : Manager<AudioManager>, IUpdate
{
    public void OnUpdate(float deltaTime) { }
}
