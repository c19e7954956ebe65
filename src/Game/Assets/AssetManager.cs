namespace Yunfan.Game;

public enum AssetType { SceneNode = 0, AnimationClip = 1, Audio = 2, Texture2d = 3, Material = 4, TextAsset = 5, Other = 99 }

/// <summary>Loads by path from an editor's project. The game runs without one and finds nothing; it loads by <see cref="AssetSystem"/>.</summary>
public class AssetManager : Manager<AssetManager>
{
    public object EditorLoadAsset(string path, AssetType type) => null;
    public T EditorLoadAsset<T>(string path) where T : class => null;
    public object[] EditorLoadAllAssets(string folder, AssetType type, string suffix) => null;
}
