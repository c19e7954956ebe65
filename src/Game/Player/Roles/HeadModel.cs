namespace Yunfan.Game;

/// <summary>Heads, frames, vehicles and looks: what the player owns of each kind, and what he shows.</summary>
public class HeadModel : Singleton_Object<HeadModel>
{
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

    /// <summary>Whether a look can be activated now, or any of a kind.</summary>
    public bool CanActivate(E_FASHION type, int id) => FashionVo.All(type).Exists(look => look.Id == id && look.CanActivate);
    public bool CanActivate(E_FASHION type) => FashionVo.All(type).Exists(look => look.CanActivate);
}
