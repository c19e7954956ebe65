namespace Yunfan.Game;

public class BuildingDecDetailUI2022View : BuildingPageView
{
    public Label PersonAttackValue, PersonLifeValue;
}

/// <summary>A decoration: what it gives the heroes.</summary>
public class BuildingDecDetailUI2022 : BuildingPage<BuildingDecDetailUI2022View>
{
    protected override void Refresh()
    {
        base.Refresh();
        var level = _buildDataVo.GetBuildingLevelConfigVo().pTableData;
        view.BuildingName.Text = level.buildingName;
        var bonus = DecorationRules.BonusOf(_buildDataVo.GetBuildingTableData(), _buildDataVo.pStar);
        (view.PersonAttackValue.Text, view.PersonLifeValue.Text) = ($"+{bonus.Attack}", $"+{bonus.Life}");
    }
}
