namespace Yunfan.Game;

/// <summary>A building as a small card: its picture in the frame of its rank, its stars, and its name with its level.</summary>
public sealed class LCBuildingTinyItem : Component
{
    public Image _imgBuilding, _imgFrame, _imgFrameMask;
    public SimpleStarCtrl _stars;
    public Label _textName;

    LCCityBuildingVo _data;

    public LCCityBuildingVo GetBuildingVo() => _data;

    /// <summary>A level from 1 on is written in place of the building's own.</summary>
    public void SetData(LCCityBuildingVo data, int specificLevel = 0)
    {
        _data = data;
        var row = data.GetBuildingTableData();
        _imgBuilding.Sprite = data.GetBuildingSprite();
        _imgFrame.Sprite = SpriteManager.GetItemRank_N(row.BuildingRank);
        _imgFrameMask.Sprite = SpriteManager.GetLCBuildingBagSprite($"BG_ItemStar{row.BuildingRank}");
        _stars.Node.Active = data.GetBuildingTypeTableData().isShowStar;
        _stars.SetStar(data.pStar);
        _textName.Text = $"{row.buildingName} +{(specificLevel >= 1 ? specificLevel : data.pLevel)}";
    }
}
