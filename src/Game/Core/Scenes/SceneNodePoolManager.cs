namespace Yunfan.Game;

/// <summary>The pools of scene nodes by name.</summary>
public class SceneNodePoolManager : Manager<SceneNodePoolManager>, IUpdate
{
    readonly Dictionary<string, SceneNodePool> pools = [];

    public SceneNodePool Create(string name) => pools.TryGetValue(name, out var pool) ? pool : pools[name] = new(name);

    public void Release(SceneNodePool pool)
    {
        if (pool == null) return;
        pools.Remove(pool.Name);
        pool.Release();
    }

    public void OnUpdate(float deltaTime)
    {
        foreach (var pool in pools.Values) pool.CheckCacheDelete();
    }
}
