namespace Yunfan.Game;

/// <summary>Heads, frames, vehicles and looks: what the player owns of each kind, and what he shows.</summary>
public class HeadModel : Singleton_Object<HeadModel>
{
    const int ByItems = 1;
    static readonly int kinds = Enum.GetValues<E_FASHION>().Length;

    readonly int[] used = new int[kinds];
    readonly List<int>[] owned = [.. Enumerable.Range(0, kinds).Select(_ => new List<int>())];

    public int useHead => used[(int)E_FASHION.TypeHead];
    public int useCityAppearance => used[(int)E_FASHION.TypeCity];
    public int useExpatriate => used[(int)E_FASHION.TypeVehicle];
    public int useHeadFrame => used[(int)E_FASHION.TypeNamebox];
    public int useCityHallApp => used[(int)E_FASHION.TypeBuildgov];
    public IReadOnlyList<int> headsList => owned[(int)E_FASHION.TypeHead];
    public IReadOnlyList<int> CityAppearancesList => owned[(int)E_FASHION.TypeCity];
    public IReadOnlyList<int> ExpatriatesList => owned[(int)E_FASHION.TypeVehicle];
    public IReadOnlyList<int> HeadFrameList => owned[(int)E_FASHION.TypeNamebox];
    public IReadOnlyList<int> CityHallAppeList => owned[(int)E_FASHION.TypeBuildgov];

    static bool IsKind(E_FASHION type) => (uint)type < kinds;

    public bool isHaveByTypeID(E_FASHION type, int id) => IsKind(type) && owned[(int)type].Contains(id);
    public bool isUseByTypeID(E_FASHION type, int id) => IsKind(type) && used[(int)type] == id;
    public int GetUse(E_FASHION type) => IsKind(type) ? used[(int)type] : 0;

    internal void Clear()
    {
        Array.Clear(used);
        foreach (var list in owned) list.Clear();
    }

    internal void Own(E_FASHION type, int id)
    {
        if (IsKind(type) && !owned[(int)type].Contains(id)) owned[(int)type].Add(id);
    }

    internal void Use(E_FASHION type, int id)
    {
        if (IsKind(type)) used[(int)type] = id;
    }

    /// <summary>Whether the bag holds what activates a look that the player does not own yet. Heads are never bought.</summary>
    public bool CanActivate(E_FASHION type, int id) => Looks(type).Any(look => look.Id == id && CanActivate(type, look));

    public bool CanActivate(E_FASHION type) => Looks(type).Any(look => CanActivate(type, look));

    bool CanActivate(E_FASHION type, (int Id, int AccessType, string NeedItem) look) =>
        look.AccessType == ByItems && !isHaveByTypeID(type, look.Id)
        && StrParser.ParseItemNum(look.NeedItem) is { Id: > 0 } need && BagConfig.Instance.GetItemNum(need.Id) >= need.Num;

    static IEnumerable<(int Id, int AccessType, string NeedItem)> Looks(E_FASHION type) => type switch
    {
        E_FASHION.TypeCity => TableDataManager.GetAll<TableRoleCityAppearance>().Select(r => (r.id, r.GetAccessType, r.NeedItem)),
        E_FASHION.TypeVehicle => TableDataManager.GetAll<TableRoleExpatriate>().Select(r => (r.id, r.GetAccessType, r.NeedItem)),
        E_FASHION.TypeNamebox => TableDataManager.GetAll<TableRolePlayerHeadFrame>().Select(r => (r.id, r.GetAccessType, r.NeedItem)),
        E_FASHION.TypeBuildgov => TableDataManager.GetAll<TableRoleCityHallAppearance>().Select(r => (r.id, r.GetAccessType, r.NeedItem)),
        _ => [],
    };
}
