namespace Yunfan.Game;

/// <summary>The fixed nodes of the root and of the main city, found once and then remembered while they live.</summary>
public static class GameNode
{
    static readonly Dictionary<string, Node> found = [];

    /// <summary>Null outside the main city.</summary>
    public static Node m_CityRoot => Find("CityRoot");
    public static Camera m_MainCamera => Find("CityRoot/MainCityCamera/MainCamera")?.Get<Camera>();
    public static Node m_CityWaterRoot => Need("CityRoot/Water", "[城市], 未找到水节点");

    public static Node pBulletRoot => Need("GameMain/UIMisc/BulletRoot", "未找到子弹 根节点 BulletRoot");
    public static Node pEffectRoot => Need("GameMain/UIMisc/EffectRoot", "未找到特效 根节点 EffectRoot");

    public static AudioChannel pAudioEffectCloneChannel => Channel("cloneNode");
    public static AudioChannel pAudioBGDChannel => Channel("bgd");
    public static AudioChannel pAudioTalkChannel => Channel("talk");
    public static AudioChannel pAudioUIChannel => Channel("UI");

    static AudioChannel Channel(string name)
    {
        var message = $"[音频] 未找到 声音通道 {name}";
        return Need("GameMain/music/" + name, message).Get<AudioChannel>() ?? throw new InvalidOperationException(message);
    }

    static Node Need(string path, string message) => Find(path) ?? throw new InvalidOperationException(message);

    static Node Find(string path)
    {
        if (found.TryGetValue(path, out var node) && node) return node;
        return found[path] = Scene.Find(path);
    }
}
