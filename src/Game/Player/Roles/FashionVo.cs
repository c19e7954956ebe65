namespace Yunfan.Game;

/// <summary>A look that players can choose: of their city, ship, head frame or city hall.</summary>
public record FashionVo(E_FASHION Type, int Id, string Name, string Story, string Access, string Tip, int AccessType, string NeedItem, int JumpId)
{
    const int ByItems = 1, HallSkin = 25;

    /// <summary>What it gives to its owner, and what only while it is shown.</summary>
    public string WhileOwned = "", WhileUsed = "";
    public Func<Sprite> Picture = () => null;

    public bool IsOwned => HeadModel.Instance.isHaveByTypeID(Type, Id);
    public bool IsUsed => HeadModel.Instance.isUseByTypeID(Type, Id);

    /// <summary>The bag holds what activates it.</summary>
    public bool CanActivate => AccessType == ByItems && !IsOwned
        && StrParser.ParseItemNum(NeedItem) is { Id: > 0 } need && BagConfig.Instance.GetItemNum(need.Id) >= need.Num;

    /// <summary>All looks of a kind in the order of its table; none for heads, which are only faces.</summary>
    public static List<FashionVo> All(E_FASHION type) => type switch
    {
        E_FASHION.TypeCity => TableDataManager.GetAll<TableRoleCityAppearance>().ConvertAll(r =>
            new FashionVo(type, r.id, r.Name, "", r.GetAccess, r.TipText, r.GetAccessType, r.NeedItem, r.JumpId)
            {
                Picture = () => AssetSystem.Instance.LoadAsset<Sprite>(r.IconID),
                WhileOwned = Bonuses("", (r.AttributeName1, r.ActAttributeAdd1), (r.AttributeName2, r.ActAttributeAdd2), (r.AttributeName3, r.ActAttributeAdd3)),
                WhileUsed = Bonuses("%", (r.AttributeName1, r.UseAttributeAdd1), (r.AttributeName2, r.UseAttributeAdd2), (r.AttributeName3, r.UseAttributeAdd3)),
            }),
        E_FASHION.TypeVehicle => TableDataManager.GetAll<TableRoleExpatriate>().ConvertAll(r =>
            new FashionVo(type, r.id, r.Name, "", r.GetAccess, r.TipText, r.GetAccessType, r.NeedItem, r.JumpId)
            {
                Picture = () => AssetSystem.Instance.LoadAsset<Sprite>(r.modelID),
                WhileOwned = Bonuses("", (r.AttributeName1, r.ActAttributeAdd1), (r.AttributeName2, r.ActAttributeAdd2), (r.AttributeName3, r.ActAttributeAdd3)),
                WhileUsed = Bonuses("%", (r.AttributeName1, r.UseAttributeAdd1), (r.AttributeName2, r.UseAttributeAdd2), (r.AttributeName3, r.UseAttributeAdd3)),
            }),
        E_FASHION.TypeNamebox => TableDataManager.GetAll<TableRolePlayerHeadFrame>().ConvertAll(r =>
            new FashionVo(type, r.id, r.HeadFrameName, r.Des, r.TipText, r.TipText, r.GetAccessType, r.NeedItem, r.JumpId)
            {
                Picture = () => SpriteManager.GetHeadFrameIcon(r.id), WhileOwned = r.ActicityAttributeDes, WhileUsed = r.UseAttributeDes,
            }),
        E_FASHION.TypeBuildgov => TableDataManager.GetAll<TableRoleCityHallAppearance>().ConvertAll(r =>
            new FashionVo(type, r.id, r.Name, "", r.GetAccess, r.TipText, r.GetAccessType, r.NeedItem, r.JumpId)
            {
                Picture = () => SpriteManager.GetBuildingIcon(HallSkin, r.BuildingIconID),
                WhileUsed = Bonuses("%", ("收益", r.MakeMoneyAdd), ("水手", r.ShuiShou), ("钢铁", r.GangTieAdd), ("黄金", r.HaungjinAdd), ("石油", r.LianYouAdd)),
            }),
        _ => [],
    };

    static string Bonuses(string unit, params (string Name, int Value)[] bonuses) =>
        string.Join("  ", bonuses.Where(b => b.Value > 0).Select(b => $"{b.Name}+{b.Value}{unit}"));
}
