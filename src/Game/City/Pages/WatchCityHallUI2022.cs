namespace Yunfan.Game;

public class WatchCityHallUI2022View : UIViewBase
{
    public ButtonScaler bg_return, btn_Close;
    // The lines of LevelLimits, then those of CountLimits.
    public CityHallDetailAttribute AddAttribute1, AddAttribute2, AddAttribute3;
    public CityHallDetailAttribute AddAttribute4, AddAttribute5, AddAttribute6, AddAttribute7, AddAttribute8;
}

/// <summary>
/// What a level of the city hall allows, and what the next one will. Only testers open it, behind <see cref="BuildingCityHallUI2022"/>.
/// </summary>
public class WatchCityHallUI2022 : UIPageRelateView<WatchCityHallUI2022View>
{
    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btn_Close);
        int level = args.Arg(0, 1), top = TableDataManager.GetAll<TableCityHallLevel>().Count;
        var now = TableDataManager.GetById<TableCityHallLevel>(level);
        var next = level < top ? TableDataManager.GetById<TableCityHallLevel>(level + 1) : now;
        CityHallDetailAttribute[] levels = [view.AddAttribute1, view.AddAttribute2, view.AddAttribute3];
        foreach (var (line, type) in levels.Zip(CityHallDetailAttribute.LevelLimits))
            line.SetData(now.GetBuildingLevelLimit(type), next.GetBuildingLevelLimit(type));
        CityHallDetailAttribute[] counts = [view.AddAttribute4, view.AddAttribute5, view.AddAttribute6, view.AddAttribute7, view.AddAttribute8];
        foreach (var (line, type) in counts.Zip(CityHallDetailAttribute.CountLimits))
        {
            line.SetData(now.GetBuildingLimit(type), next.GetBuildingLimit(type));
            // A kind that does not exist needs no line.
            line.Node.Active = next.GetBuildingLimit(type) > 0;
        }
    }
}
