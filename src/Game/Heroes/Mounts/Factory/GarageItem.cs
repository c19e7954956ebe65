namespace Yunfan.Game;

/// <summary>The factory's tab with all the player's mounts. Their order is taken when it is shown, and stays while they change.</summary>
public class GarageItem : UIViewBase
{
    public ExpandTipsCircularScrollView list;
    public Label name, CarRank;
    public Image imgGarageCar;
    public Node TempGuideRect, Shown, Empty;

    List<RideVo> _dataList = [];

    public void Show()
    {
        _dataList = RideConfig.Instance.GetRideList();
        list.Init((cell, index) => cell.View<GarageCarItem>().SetData(_dataList[index - 1]), Open);
        list.ShowList(_dataList.Count);
        Shown.Active = _dataList.Count > 0;
        Empty.Active = _dataList.Count == 0;
        if (_dataList.Count > 0) SetCarInfo(_dataList[0].Config);
    }

    public void Refresh() => list.UpdateList();

    void SetCarInfo(RideConfigVo kind) => (name.Text, CarRank.Text, imgGarageCar.Sprite) = (kind.name, kind.Grade, kind.Picture);

    void Open(Node cell, int index)
    {
        SetCarInfo(_dataList[index - 1].Config);
        UIManager.Instance.OpenPage(nameof(RideInfoUI), _dataList, index - 1);
    }
}

public class GarageCarItem : UIViewBase
{
    public RideIcon icon;
    public Label rank, name, level;
    public Node check;

    public void SetData(RideVo ride)
    {
        icon.Show(ride.Config);
        name.Text = ride.Config.name;
        rank.Text = ride.Config.Grade;
        level.Text = $"Lv.{ride.level}";
        check.Active = ride.IsHavePerson();
    }
}
