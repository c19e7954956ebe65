using System.Collections;
using System.Numerics;

namespace Yunfan.Game;

/// <summary>Scenes by their id in the scene table. A scene that was loaded once is kept until it is unloaded.</summary>
public class CWSceneManager : Manager<CWSceneManager>
{
    readonly Dictionary<int, CWScene> scenes = [];

    public CWScene LoadScene(int id, bool additive)
    {
        if (scenes.TryGetValue(id, out var kept))
        {
            if (Scene.IsLoaded(kept.Name)) kept.Enter();
            return kept;
        }
        if (TableDataManager.GetById<TableScene>(id) is not { } row) return null;
        if (!additive) scenes.Clear();
        scenes[id] = new(row);
        Routines.Start(null, EnterWhenLoaded(id, Assets.LoadSceneAsync(row.mapName + ".scene", additive)));
        return scenes[id];
    }

    IEnumerator EnterWhenLoaded(int id, SceneAssetAsyncRequest loading)
    {
        yield return loading;
        scenes.GetValueOrDefault(id)?.Enter();
    }

    public void SwitchActive(int id, bool hideOld)
    {
        if (hideOld && scenes.ContainsKey(id)) SetActive(scenes.FirstOrDefault(kept => kept.Value.Name == Scene.Active).Key, false);
        SetActive(id, true);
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

/// <summary>What can be asked about the ground of the loaded scenes: all that is drawn on one render layer.</summary>
public abstract class BaseScene
{
    const int Tries = 50;

    /// <summary>What lies under a point; null where there is no ground.</summary>
    public static Node GroundAt(Vector2 point, string layer = LayerManager.Ground) =>
        Scene.Roots.SelectMany(static root => root.GetAllInChildren<Graphic>())
            .LastOrDefault(picture => picture.Node.Layer == layer && picture.Hit(picture.Node.ToLocal(point)))?.Node;

    public static bool IsBlocked(Vector2 point) => GroundAt(point) == null;

    /// <summary>A place to stand on around a centre. After many vain tries it is the last one that was looked at.</summary>
    public static Vector2 RandomPlace(Vector2 centre, float least, float most)
    {
        var place = centre;
        for (int i = 0; i < Tries && (i == 0 || IsBlocked(place)); i++)
        {
            var (sin, cos) = MathF.SinCos(SharedRandom.Range(0, MathF.Tau));
            place = centre + SharedRandom.Range(least, most) * new Vector2(cos, sin);
        }
        return place;
    }
}

/// <summary>A scene with its background music.</summary>
public class CWScene(TableScene row) : BaseScene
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
