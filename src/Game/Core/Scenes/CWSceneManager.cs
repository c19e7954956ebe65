namespace Yunfan.Game;

/// <summary>Scenes by their id in the scene table. A scene that was loaded once is kept until it is unloaded.</summary>
public class CWSceneManager : Manager<CWSceneManager>
{
    readonly Dictionary<int, CWScene> scenes = [];

    public CWScene LoadScene(int id, bool additive)
    {
        if (!scenes.TryGetValue(id, out var scene))
        {
            if (TableDataManager.GetById<TableScene>(id) is not { } row) return null;
            if (!additive) scenes.Clear();
            scene = scenes[id] = new(row);
            Assets.LoadSceneAsync(row.mapName + ".scene", additive);
        }
        scene.Enter();
        return scene;
    }

    public void UnloadScene(int id)
    {
        if (scenes.Remove(id, out var scene)) scene.Leave();
    }

    /// <summary>Shows a scene and makes it the active one, or hides it.</summary>
    public void SetActive(int id, bool active)
    {
        if (!scenes.TryGetValue(id, out var scene) || Scene.RootOf(scene.Name) is not { } root) return;
        root.Active = active;
        if (active) Scene.Active = scene.Name;
    }
}

/// <summary>A scene with its background music.</summary>
public class CWScene(TableScene row)
{
    AudioChannel music;

    public string Name => row.mapName;

    public void Enter()
    {
        EventManager.TriggerEvent(EventName.EVENT_ENTER_SCENCE, row.id);
        if (row.bgm > 0) music = AudioManager.Instance.PlaySound(row.bgm);
    }

    public void Leave()
    {
        if (music) music.StopAndRecycle();
        Scene.Unload(row.mapName);
    }
}
