namespace Yunfan.Game;

/// <summary>Chooses a kind of road, or their removal, and then says what the finger does until that is confirmed or cancelled.</summary>
public sealed class MainUIRoadPanel : Component
{
    const int NoRoad = -1;

    public TabSelection roadTabSelection;
    public Node roadSet;
    public Label roadSetTitle;
    public Image roadImg;
    public ButtonScaler btnRoadDestroy, btnRoadSetCancel, btnRoadSetConfirm;
    public List<Sprite> roadPictures = [];
    public Sprite destroyPicture;

    public int CurRoadTabIndex { get; private set; } = NoRoad;
    public bool RoadDestroy { get; private set; }

    protected override void OnCreated()
    {
        roadTabSelection.clickDelegate = index =>
        {
            CurRoadTabIndex = index;
            Explain("拖拽手指来铺设道路", roadPictures[index]);
        };
        btnRoadDestroy.onClick = () =>
        {
            RoadDestroy = true;
            Explain("点击区域即可移除", destroyPicture);
        };
        btnRoadSetConfirm.onClick = ShowTabs;
        btnRoadSetCancel.onClick = () =>
        {
            RoadDestroy = false;
            ShowTabs();
        };
    }

    void Explain(string title, Sprite picture) =>
        (roadTabSelection.Node.Active, roadSet.Active, roadSetTitle.Text, roadImg.Sprite) = (false, true, title, picture);

    void ShowTabs() => (CurRoadTabIndex, roadTabSelection.Node.Active, roadSet.Active) = (NoRoad, true, false);
}
