namespace Yunfan.Game;

public class SceneNodePoolManager : Manager<SceneNodePoolManager>, IUpdate
{
    public void OnUpdate(float deltaTime) { }
}
