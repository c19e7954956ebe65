namespace Yunfan.Game;

/// <summary>A floor of the tower.</summary>
public sealed class CityClimbTowerVo(TableCityClimbTower row)
{
    public readonly TableCityClimbTower table = row;
    public readonly List<ItemInfo> itemList = StrParser.ItemsOf(row.awardList), sweepItemList = StrParser.ItemsOf(row.sweepAwardList);

    /// <summary>What the player may fetch once he has won it; most floors have nothing.</summary>
    public readonly List<ItemInfo> sectionItemList = StrParser.ItemsOf(row.sectionAwardList);

    public int Id => table.Id;
    public bool HasSectionReward => sectionItemList.Count > 0;
}

public class CityClimbTowerConfig : Proxy<CityClimbTowerConfig>
{
    List<CityClimbTowerVo> _climbTowerList = [];

    public override void OnInit() =>
        _climbTowerList = TableDataManager.GetAll<TableCityClimbTower>().ConvertAll(static row => new CityClimbTowerVo(row));

    public int GetMaxLayer() => _climbTowerList.Count;

    /// <summary>The floor of this number; the top beyond it.</summary>
    public CityClimbTowerVo GetCurCityClimbTowerVo(int layer) => _climbTowerList.Find(floor => floor.Id >= layer) ?? _climbTowerList.LastOrDefault();

    /// <summary>The floor below.</summary>
    public CityClimbTowerVo GetLastCityClimbTowerVo(int layer) => GetCurCityClimbTowerVo(layer - 1);

    /// <summary>The floors that are won and the one that comes next, from the ground up.</summary>
    public List<CityClimbTowerVo> GetListLayerList() => _climbTowerList.FindAll(static floor => floor.Id <= CityClimbTowerModel.Instance.layerId);

    public List<CityClimbTowerVo> GetSectionRewardList() => _climbTowerList.FindAll(static floor => floor.HasSectionReward);

    /// <summary>The lowest floor with a reward from this one up; null when there is none.</summary>
    public CityClimbTowerVo GetNextHaveSectionAwardByLayer(CityClimbTowerVo from) => GetSectionRewardList().Find(floor => floor.Id >= from.Id);
}
