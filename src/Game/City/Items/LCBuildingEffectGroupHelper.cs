namespace Yunfan.Game;

/// <summary>The lasting effects of one building: those of its type and its own.</summary>
public class LCBuildingEffectGroupHelper : IPoolRecord
{
    readonly List<LCBuildingEffectItem> items = [];
    LCPool _lcPool;
    LCCityVo _cityVo;
    LCCityBuildingVo _buildingVo;
    (int Obj, int Config, long UUID) identity;
    Tween scaling;

    public static LCBuildingEffectGroupHelper Get() => CommonPoolHelper.Instance.Get<LCBuildingEffectGroupHelper>();

    public void Release()
    {
        while (items.Count > 0) RemoveLast();
        scaling?.Kill();
        _buildingVo = null;
        CommonPoolHelper.Instance.Release(this);
    }

    public void SetData(LCPool lcPool, LCCityVo cityVo, LCCityBuildingVo buildingVo, bool bEnable)
    {
        (_lcPool, _cityVo, _buildingVo) = (lcPool, cityVo, buildingVo);
        identity = (buildingVo.pObjID, buildingVo.pConfigID, buildingVo.pUUID);
        UpdateData(bEnable);
    }

    /// <summary>False once its building is gone, has become another one, or stands no more.</summary>
    public bool IsValid() => _buildingVo is { pServerState: LCDefines.E_CityBuildingServerState.inScene, pUUID: > 0 } b
        && identity == (b.pObjID, b.pConfigID, b.pUUID);

    public void UpdateData(bool bEnable)
    {
        var row = _buildingVo.GetBuildingTableData();
        var wanted = Read(_buildingVo.GetBuildingTypeTableData()?.buildingEffectIDList, "BuildingType建筑类型表【{0}】配置的特效【{1}】在BuildingEffect中未找到",
            row?.buildingType ?? 0)
            .Concat(Read(row?.buildingEffectIDList, "Building建筑表【{0}】配置的特效【{1}】在BuildingEffect中未找到", _buildingVo.pConfigID)).ToList();
        for (int i = 0; i < wanted.Count; i++)
        {
            if (i < items.Count && items[i].GetResID() != wanted[i].GetResID())
                while (items.Count > i) RemoveLast();
            if (i == items.Count) items.Add(_lcPool.GetBuildingEffectItem(wanted[i].GetResID()));
            items[i].SetData(_cityVo, _buildingVo, wanted[i]);
        }
        while (items.Count > wanted.Count) RemoveLast();
        RefreshShowState(bEnable);
    }

    static IEnumerable<BuildingEffectConfigVo> Read(string ids, string missing, int owner)
    {
        foreach (int id in StrParser.parseIntListWithToken(ids, '|', 0))
            if (id <= 0) continue;
            else if (CityMapConfig.Instance.GetBuildingEffectConfigVo(id) is { } config) yield return config;
            else ZOLogger.LogError(E_ZOLogType.City, missing, owner, id);
    }

    void RemoveLast()
    {
        items[^1].Release();
        items.RemoveAt(items.Count - 1);
    }

    /// <summary>Each effect has stages in which it shows; none shows while effects are switched off.</summary>
    public void RefreshShowState(bool bEnable)
    {
        foreach (var item in items) item.CheckShowState(bEnable);
    }

    public void ResetEffectScale()
    {
        scaling?.Kill();
        foreach (var item in items) item.Node.LocalScale = System.Numerics.Vector3.One;
    }

    public void DoEffectScaleAnim(float dstScale, float time)
    {
        scaling?.Kill();
        if (items.Count == 0) return;
        var together = Tween.Sequence();
        foreach (var item in items) together.Join(item.Node.ScaleTo(dstScale, time));
        scaling = together.SetUnscaled();
    }
}
