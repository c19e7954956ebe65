namespace Yunfan.Game;

/// <summary>A scene that is loaded over some frames.</summary>
public sealed class SceneAssetAsyncRequest(string path, bool additive) : AssetRequest
{
    public readonly string sceneName = Path.GetFileNameWithoutExtension(path);
    SceneRequest loading;

    public override bool isDone => loading is { IsDone: true };
    public override float progress => loading?.Progress ?? 0;

    public override void Load()
    {
        loading = Scene.Load(sceneName, additive);
        loadState = LoadState.LoadAsset;
    }

    public override void Unload()
    {
        if (additive && Scene.IsLoaded(sceneName)) Scene.Unload(sceneName);
        base.Unload();
    }
}
