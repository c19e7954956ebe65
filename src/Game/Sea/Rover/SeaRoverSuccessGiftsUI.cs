namespace Yunfan.Game;

public class SeaRoverSuccessGiftsUIView : UIViewBase
{
    public ButtonScaler bg_return, btn_Close;
    public TabSelection tab;
    public ExpandTipsCircularScrollView ScrollList;
}

/// <summary>The milestones of each fleet. It opens where a reward waits.</summary>
public class SeaRoverSuccessGiftsUI : UIPageRelateView<SeaRoverSuccessGiftsUIView>
{
    List<TableSeaRoverMilepostGifts> _giftsList = [];

    static SeaRoverModel Model => SeaRoverModel.Instance;

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btn_Close);
        view.ScrollList.Init((cell, index) => cell.View<SeaRoverSuccessGiftsUI_Item>().SetData(_giftsList[index - 1]));
        view.tab.clickDelegate = _ => Refresh();
        Listen(EventName.EVENT_SEAROVER_MILEPOST_UPDATE, Refresh);
        ShowTabs();
        view.tab.SetTabIndex(Math.Max(0, SeaRoverModel.Grades.FindIndex(static grade => Model.IsRewardWaiting(grade.id))));
        Refresh();
    }

    void ShowTabs() => SeaRoverUI.AddGradeTabs(view.tab, static (tab, grade) => tab.pointRed.Active = Model.IsRewardWaiting(grade.id));

    void Refresh()
    {
        ShowTabs();
        _giftsList = SeaRoverModel.MilepostsOf(view.tab.GetTabIndex() + 1);
        view.ScrollList.ShowList(_giftsList.Count);
    }
}

public class SeaRoverSuccessGiftsUI_Item : UIViewBase
{
    public Label _title, _desc;
    public PropItem _item;
    public ButtonScaler _btnReward;
    public Node _rewarded, _locked;

    public void SetData(TableSeaRoverMilepostGifts row)
    {
        var (landmark, award) = (SeaRoverModel.Instance.GetLandmarkVoById(row.id), StrParser.ItemsOf(row.award)[0]);
        (_title.Text, _desc.Text) = (row.title, row.desc);
        _item.SetData(award.id, award.num);
        (_locked.Active, _btnReward.Node.Active, _rewarded.Active) = (landmark == null, landmark?.collected == false, landmark?.collected == true);
        _btnReward.onClick = () => SeaRoverSystem.Instance.cm_searover_get_milepost(row.id);
    }
}
