namespace Yunfan.Game;

public class GlobalManager : Manager<GlobalManager>, IUpdate
{
    public void OnUpdate(float deltaTime) { }
}
