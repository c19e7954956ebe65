namespace Yunfan.Game;

/// <summary>The pictures that texts can show, by the number of their set and their name.</summary>
public static class EmojiSprites
{
    const float FramesPerSecond = 10;

    /// <summary>The atlas of each set.</summary>
    static readonly string[] sets = ["_Normal/@Emoji/EmojiAtlas"];

    public static Sprite Find(int set, string name) => (uint)set < sets.Length ? AssetSystem.GetSprite(sets[set], name, ignoreError: true) : null;

    /// <summary>Empty for an unknown picture. One that moves has further frames, named "19_2", "19_3" and so on.</summary>
    public static List<Sprite> FramesOf(int set, string name)
    {
        List<Sprite> frames = [];
        for (var frame = Find(set, name); frame != null; frame = Find(set, $"{name}_{frames.Count + 1}")) frames.Add(frame);
        return frames;
    }

    public static Sprite CurrentOf(List<Sprite> frames) => frames[(int)(Clock.RealNow * FramesPerSecond % frames.Count)];
}
