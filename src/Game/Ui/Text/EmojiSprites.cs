namespace Yunfan.Game;

/// <summary>The pictures that texts can show, by the number of their set and their name.</summary>
public static class EmojiSprites
{
    /// <summary>The atlas of each set.</summary>
    static readonly string[] sets = ["_Normal/@Emoji/EmojiAtlas"];

    public static Sprite Find(int set, string name) => (uint)set < sets.Length ? AssetSystem.GetSprite(sets[set], name, ignoreError: true) : null;
}
