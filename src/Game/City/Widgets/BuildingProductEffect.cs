namespace Yunfan.Game;

/// <summary>The effects of a working building. Only shops have one that shows.</summary>
public class BuildingProductEffect : Component
{
    public Node _Effect_Business, _Effect_BuildingID_201, _Effect_BuildingID_202, _Effect_BuildingID_203, _Effect_BuildingID_204,
        _Effect_BuildingID_205;

    public void Init()
    {
        foreach (var effect in new[]
        {
            _Effect_Business, _Effect_BuildingID_201, _Effect_BuildingID_202, _Effect_BuildingID_203, _Effect_BuildingID_204,
            _Effect_BuildingID_205,
        }) effect.Active = false;
    }

    public void SetShow(TableBuilding building, bool show)
    {
        Init();
        _Effect_Business.Active = show && building.buildingType == (int)BuildType.BuildBusiness;
    }
}
