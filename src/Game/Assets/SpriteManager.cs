using System.Globalization;
using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// From the game's ids to its pictures: one getter for each kind, which alone knows the atlas and how the picture's name is built.
/// A missing picture is a white one; only the getters that pass true to <see cref="Of"/> answer null.
/// </summary>
public static partial class SpriteManager
{
    const string TileBorder = "TileBorder_Light", Buildings = "Build_Light";
    static readonly Dictionary<string, Sprite> islandCells = [];
    static readonly Dictionary<int, (Sprite Sprite, int Span)> decorations = [];

    /// <summary>A cell of the city in world units; the city's map says it.</summary>
    public static Vector2 CityCellSize = new(1.28f, .64f);

    static Sprite Of(string word, string name, bool ignoreError = false) =>
        AssetSystem.GetSprite($"_Normal/@{word}/{word}Atlas", name, ignoreError);

    static string Text(int n) => n.ToString(CultureInfo.InvariantCulture);

    public static Sprite GetSpriteByAtlasAndSpriteName(string word, string name) =>
        string.IsNullOrWhiteSpace(word) || string.IsNullOrWhiteSpace(name) ? null : Of(word, name);

    /// <summary>By the atlas's own path.</summary>
    public static Sprite GetMap(string atlasPath, string name) => AssetSystem.GetSprite(atlasPath, name);

    public static bool GetAtlasSpriteListByAtlasName(string word, List<Sprite> list) =>
        AssetSystem.GetAtlasSpriteList($"_Normal/@{word}/{word}Atlas", list);

    /// <summary>The frames of a building's animation, in order.</summary>
    public static bool GetBuildActionSpriteList(int id, List<Sprite> list) => GetAtlasSpriteListByAtlasName($"BuildAction_{id}", list);

    // ---- Interface ----

    public static Sprite GetItem(int itemId) => GetItem(TableDataManager.GetById<TableItems>(itemId)?.iconId ?? "");
    /// <summary>The item that stands for a currency.</summary>
    public static Sprite GetCurrentTypeByPriceType(int moneyType) => GetItem(GlobalConst.MoneyTypeToItemId((MONEY_TYPE)moneyType));
    public static Sprite GetBtnBuleSprite() => Of("Common", "Btn_Blue2_106x77");
    public static Sprite GetBtnGreenSprite() => Of("Common", "Btn_Green_106x77");
    public static Sprite GetPhySpriteType() => AssetSystem.GetSprite("_Normal/@Nobility/phyAtlas", "bar_y");
    public static Sprite GetRankBgEmpty() => Of("Bag", "emptyCell");
    public static Sprite GetSimpleIcon(bool white) => Of("Simple100", white ? "just_white" : "just_black");
    public static Sprite GetFullSimpleIcon(bool white) => AssetSystem.GetSprite("Simple100/Simple100Atlas", white ? "just_white" : "just_black");
    public static Sprite GetBuildBtnIcon(string name) => Of("BuildBtn", "btn_" + name);
    public static Sprite GetExpressIcon(int id, bool big) => Of("BuildExpressIcon", big ? $"{id}-{id}" : Text(id));
    public static Sprite GetMarketTenCardIcon(int cardId, string name) => Of($"MarketUIDrawCard_{cardId}", name);

    // ---- City ----

    /// <summary>A road piece by its kind and the neighbours that it joins.</summary>
    public static DayNightSwitchMgr.DayNightSpriteInfo GetBuildingRoad(int type, bool upLeft, bool downLeft, bool upRight, bool downRight) =>
        GetBuildingRoad($"road_{type}_{Flag(upLeft)}{Flag(downLeft)}{Flag(upRight)}{Flag(downRight)}");

    public static DayNightSwitchMgr.DayNightSpriteInfo GetBuildingRoad(string name) => new(Of(TileBorder, name));
    public static DayNightSwitchMgr.DayNightSpriteInfo GetTileBorder(int tileId, int borderType) => new(Of(TileBorder, $"{tileId}_{borderType}"));
    public static DayNightSwitchMgr.DayNightSpriteInfo GetCityMapNPC(string name) => new(Of("CityMapNPC_Light", name));

    static char Flag(bool on) => on ? '1' : '0';

    /// <summary>A building, in its first version when it has none of its own, or null.</summary>
    public static Sprite GetBuildingIcon(int skinId, int version) =>
        Of(Buildings, $"build_{skinId}_{version}", true) ?? Of(Buildings, $"build_{skinId}_1", true);

    /// <summary>A building's shadow, or null.</summary>
    public static Sprite GetBuildingShadowIcon(int skinId, int version) =>
        Of(Buildings, $"build_{skinId}_{version}_shadow", true) ?? Of(Buildings, $"build_{skinId}_1_shadow", true);

    /// <summary>Hangs a picture by the middle of its plot: half its width, and half the plot's depth above the plot's front tip.</summary>
    public static Sprite HandleCityBuildingSpriteAsBottomCenter(Sprite sprite, int span, Vector2 gridSize) =>
        sprite?.WithPivot(new(.5f, gridSize.Y * sprite.PixelsPerUnit * .5f * span / sprite.Height));

    public static Sprite HandleCityBuildingSpriteAsBottomLeft(Sprite sprite, int span, Vector2 gridSize) =>
        sprite?.WithPivot(gridSize * sprite.PixelsPerUnit * .5f * span / new Vector2(sprite.Width, sprite.Height));

    /// <summary>A decoration of the city, hung like a building, or null. Its picture's name says how many grids it covers along a side.</summary>
    public static Sprite GetCityBeauty(int beautyId, out int span)
    {
        if (!decorations.TryGetValue(beautyId, out var known))
        {
            Sprite sprite = null;
            for (span = 1; span < 10 && sprite == null; span++) sprite = Of(Buildings, $"beauty_{beautyId}_{span}x", true);
            if (sprite != null) span--;
            decorations[beautyId] = known = (HandleCityBuildingSpriteAsBottomCenter(sprite, span, CityCellSize / 2), span);
        }
        span = known.Span;
        return known.Sprite;
    }

    /// <summary>An island's cell, hung by the middle of its lower edge.</summary>
    public static Sprite GetSeaFinacaIcon(string name)
    {
        if (!islandCells.TryGetValue(name, out var sprite)) islandCells[name] = sprite = Of("NWIslandCell", name)?.WithPivot(new(.5f, 0));
        return sprite;
    }
}
