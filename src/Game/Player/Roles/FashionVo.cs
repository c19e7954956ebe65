using System.Numerics;

namespace Yunfan.Game;

/// <summary>A look that players can choose: of their city, ship, head frame or city hall.</summary>
public record FashionVo(E_FASHION Type, int Id, string Name, string Story, string Access, string Tip, int AccessType, string NeedItem, int JumpId)
{
    const int ByItems = 1, HallSkin = 25;
    static readonly string[] hallBonuses = ["收益", "税收", "钢铁", "黄金", "石油"];

    /// <summary>What it gives to its owner, and what only while it is shown.</summary>
    public string WhileOwned = "", WhileUsed = "";

    /// <summary>Its picture in the list, and the large one above.</summary>
    public LookPicture Small, Large;

    public bool IsOwned => HeadModel.Instance.isHaveByTypeID(Type, Id);
    public bool IsUsed => HeadModel.Instance.isUseByTypeID(Type, Id);

    /// <summary>The bag holds what activates it.</summary>
    public bool CanActivate => AccessType == ByItems && !IsOwned
        && StrParser.ParseItemNum(NeedItem) is { Id: > 0 } need && BagConfig.Instance.GetItemNum(need.Id) >= need.Num;

    /// <summary>All looks of a kind in the order of its table; none for heads, which are only faces.</summary>
    public static List<FashionVo> All(E_FASHION type) => type switch
    {
        E_FASHION.TypeCity => TableDataManager.GetAll<TableRoleCityAppearance>().ConvertAll(r =>
            new FashionVo(type, r.id, r.Name, "", r.GetAccess, r.TipText, r.GetAccessType, r.NeedItem, r.JumpId).ForHeroes(
                new(r.IconID, r.IconPos, r.IconScale, r.modelScale), new(r.IconID, r.modelLocalPos, r.modelScale),
                [r.AttributeName1, r.AttributeName2, r.AttributeName3],
                [r.ActAttributeAdd1, r.ActAttributeAdd2, r.ActAttributeAdd3], [r.UseAttributeAdd1, r.UseAttributeAdd2, r.UseAttributeAdd3])),
        E_FASHION.TypeVehicle => TableDataManager.GetAll<TableRoleExpatriate>().ConvertAll(r =>
            new FashionVo(type, r.id, r.Name, "", r.GetAccess, r.TipText, r.GetAccessType, r.NeedItem, r.JumpId).ForHeroes(
                new(r.IconID, null, r.IconScale), new(r.modelID, r.modelLocalPos, r.modelScale),
                [r.AttributeName1, r.AttributeName2, r.AttributeName3],
                [r.ActAttributeAdd1, r.ActAttributeAdd2, r.ActAttributeAdd3], [r.UseAttributeAdd1, r.UseAttributeAdd2, r.UseAttributeAdd3])),
        E_FASHION.TypeNamebox => TableDataManager.GetAll<TableRolePlayerHeadFrame>().ConvertAll(r =>
            new FashionVo(type, r.id, r.HeadFrameName, r.Des, r.TipText, r.TipText, r.GetAccessType, r.NeedItem, r.JumpId)
            {
                Small = new(() => SpriteManager.GetHeadFrameIcon(r.id)), WhileOwned = r.ActicityAttributeDes, WhileUsed = r.UseAttributeDes,
            }),
        E_FASHION.TypeBuildgov => TableDataManager.GetAll<TableRoleCityHallAppearance>().ConvertAll(r =>
            new FashionVo(type, r.id, r.Name, "", r.GetAccess, r.TipText, r.GetAccessType, r.NeedItem, r.JumpId)
            {
                Small = new(() => SpriteManager.GetBuildingIcon(HallSkin, r.BuildingIconID), null, r.IconScale),
                Large = new(() => SpriteManager.GetBuildingIcon(HallSkin, r.BuildingIconID)),
                WhileOwned = Bonuses("%", hallBonuses, r.MakeMoneyAdd, r.ShuiShou, r.GangTieAdd, r.HaungjinAdd, r.LianYouAdd),
            }),
        _ => [],
    };

    /// <summary>City and ship strengthen the heroes.</summary>
    FashionVo ForHeroes(LookPicture small, LookPicture large, string[] names, int[] owned, int[] used) => this with
    {
        Small = small,
        Large = large,
        WhileOwned = Bonuses("", names, owned),
        WhileUsed = Bonuses("%", names, used),
    };

    static string Bonuses(string unit, string[] names, params int[] values) =>
        string.Join("  ", names.Zip(values).Where(b => b.Second > 0).Select(b => $"{b.First}+{b.Second}{unit}"));
}

/// <summary>A picture of a look, moved and scaled on the page as its table wants it. All of the scales count.</summary>
public sealed record LookPicture(Func<Sprite> Find, float[] Place = null, params float[][] Scales)
{
    public LookPicture(int resID, float[] place, params float[][] scales)
        : this(() => AssetSystem.Instance.LoadAsset<Sprite>(resID), place, scales) { }

    public void Show(Image image)
    {
        image.Sprite = Find();
        image.Node.Box.AnchoredPosition = Place is [var x, var y, ..] ? new(x, y) : default;
        var scale = Vector3.One;
        foreach (var cell in Scales)
            if (cell is [var width, var height, ..]) scale *= new Vector3(width, height, 1);
        image.Node.LocalScale = scale;
    }
}
