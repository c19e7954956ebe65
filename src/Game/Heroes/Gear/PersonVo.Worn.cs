namespace Yunfan.Game;

// What a hero wears: six pieces of gear, a keepsake and a briefcase.
public partial class PersonVo
{
    /// <summary>Stands for the level of a hero who has no gear left to strengthen: he sorts after all others.</summary>
    const int NothingToStrengthen = 10000;

    /// <summary>Keepsake and briefcase are always there; <c>pValid</c> tells whether the hero wears one.</summary>
    public readonly EquipVo equip = new();
    public readonly OfficialVo Official = new();
    public readonly Dictionary<EquipItemType, ItemVo> _Equip2022Dic = [];

    /// <summary>Needs <c>personId</c>: it decides whether keepsake and briefcase are the hero's own.</summary>
    public void FillWorn(WaiterData data)
    {
        SetEquip(data.EquipInfo);
        SetOfficial(data.SkillFolder);
        _Equip2022Dic.Clear();
        foreach (var piece in data.WaiterPosEquips) AddEquip2022(piece);
    }

    /// <summary>Gear, keepsake and mount have gone back; his briefcase stays. Without gear his attributes can be worked out here again.</summary>
    public void Undress()
    {
        _Equip2022Dic.Clear();
        SetEquip(null);
        rideId = 0;
        RideConfig.Instance.ClearRidePeopleCache();
        (saveFightDataVo, personPower) = (null, -1);
    }

    // ---- Keepsake and briefcase ----

    public void SetEquip(waiter_equip_info info)
    {
        if (info is { ItemId: not 0 }) equip.FullData(info, this);
        else equip.Clear();
    }

    public void SetOfficial(storage_simple_item info)
    {
        if (info is { ItemId: not 0 }) Official.FullData(info, this);
        else Official.Clear();
    }

    public void SetOfficialManual(storage_simple_item info, int pos) => Official.FullDataManual(info, pos);

    // ---- Gear. It reaches the hero's attributes only through the server's values. ----

    public ItemVo GetEquip2022ByEquipItemType(EquipItemType slot) => _Equip2022Dic.GetValueOrDefault(slot);

    public void AddEquip2022(storage_object data)
    {
        var piece = new ItemVo();
        piece.FullData(data);
        if (piece.personEquipVo2022 is { } gear) _Equip2022Dic[gear.objectPos] = piece;
    }

    /// <summary>A slot below 0 stands for all six.</summary>
    public void RemoveEquip2022(sm_storage_unEquip_waiter_item data)
    {
        if (data.Pos < 0) _Equip2022Dic.Clear();
        else _Equip2022Dic.Remove((EquipItemType)data.Pos);
    }

    public SetSteps MasterSteps => GearRules.Master([.. _Equip2022Dic.Values.Select(static piece => piece.personEquipVo2022.level)]);
    public SetSteps ResonanceSteps => GearRules.Resonance([.. _Equip2022Dic.Values.Select(static piece => piece.Config.pConfigStarNum)]);

    /// <summary>The step of the strengthening master that the whole set has reached; 0 for none.</summary>
    public int GetQiangHuaLevel() => MasterSteps.Reached?.Needs ?? 0;

    /// <summary>The level of the weakest piece that can still be strengthened.</summary>
    public int GetYouXianUpLevelEquipLevel() => _Equip2022Dic.Values
        .Where(static piece => piece.personEquipVo2022.level < GearRules.MaxLevel((int)piece.Config.id))
        .Select(static piece => piece.personEquipVo2022.level)
        .DefaultIfEmpty(NothingToStrengthen)
        .Min();
}
