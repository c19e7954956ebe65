namespace Yunfan.Game;

/// <summary>The label of a building in a visited city: only the hall has one, where a gift can be left.</summary>
public class LCBuildingOtherCitySimpleUIItem : LCItem
{
    const float Refresh = .5f;

    public ButtonScaler _btnGiveGift;
    public Node _remainTip;
    public Label _textRemain;

    LCCityVo _cityVo;
    float countdown;

    public LCCityBuildingVo pData { get; private set; }

    public override void OnInit() => _btnGiveGift.onClick = () => PlayerVisitSystem.Instance.SendGiveGift(_cityVo.pPlayerUID);

    public void SetData(LCCityVo cityVo, LCCityBuildingVo data)
    {
        (_cityVo, pData, countdown) = (cityVo, data, 0);
        UpdateData();
    }

    public void UpdateData()
    {
        LocalPos = _cityVo.GetBuildingLocalPos(pData);
        _btnGiveGift.Node.Active = pData.pConfigID == BuildingID_201;
        _remainTip.Active = false;
    }

    protected override void OnFrame()
    {
        if (pData?.pConfigID != BuildingID_201 || (countdown -= Clock.RealDelta) > 0) return;
        countdown = Refresh;
        float left = PlayerVisitModel.Instance.SecondsUntilNextGift(_cityVo.pPlayerUID);
        _remainTip.Active = left > 0;
        _textRemain.Text = TimeHelper.FormatTimeDurationBySecond((long)left);
    }
}
