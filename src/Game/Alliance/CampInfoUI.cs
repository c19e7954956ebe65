namespace Yunfan.Game;

public class CampInfoUIView : UIViewBase
{
    public ButtonScaler bg_return, btn_Close;
    public TabSelection tab;
    public Node info, log;
    public Label info_level, info_exp, info_notice, info_unionName, info_CDRName, info_unionPower;
    public Image info_crest;
    public ProgressBar info_expProgress;
    public ExpandTipsCircularScrollView log_ScrollList;
}

/// <summary>The alliance's state on one tab, its log on the other.</summary>
public class CampInfoUI : UIPageRelateView<CampInfoUIView>
{
    const int LogTab = 1;

    static CampModel Model => CampModel.Instance;

    protected override void BindView()
    {
        base.BindView();
        CloseBy(view.bg_return, view.btn_Close);
        view.tab.clickDelegate = ShowTab;
        view.log_ScrollList.Init(static (cell, index) => cell.View<CampLogItem>().SetData(Model.CampLogInfoList[index - 1]));
        Listen(EventName.EVENT_CAMP_LOG_UPDATE, OnLogListUpdate);
        Listen(EventName.EVENT_CAMP_INFO_UPDATE, OnCampInfoUpdate);
    }

    public override void OnShow(object[] args)
    {
        OnCampInfoUpdate();
        view.tab.SetTabIndex(LogTab);
        ShowTab(LogTab);
    }

    void ShowTab(int index)
    {
        view.info.Active = index != LogTab;
        view.log.Active = index == LogTab;
        if (index != LogTab) return;
        if (Model.HasCamp) CampSystem.Instance.SendCampLogList();
        else OnLogListUpdate();
    }

    void OnLogListUpdate() => view.log_ScrollList.ShowList(Model.CampLogInfoList.Count);

    void OnCampInfoUpdate()
    {
        var camp = Model.CampInfo;
        view.info_crest.Sprite = CampinfoCtrl.LargeCrest(camp.camp_id);
        view.info_unionName.Text = camp.CampName;
        view.info_level.Text = $"{camp.level}";
        view.info_expProgress.SetPercentage(camp.LevelProgress);
        view.info_exp.Text = $"{camp.exp}/{camp.MaxExp}";
        view.info_CDRName.Text = camp.master_name;
        view.info_unionPower.Text = $"{camp.power}";
        view.info_notice.Text = camp.note;
    }
}

public class CampLogItem : UIViewBase
{
    public Label txt_time, InfoTxt;

    public void SetData(CampLogInfoVo line) => (txt_time.Text, InfoTxt.Text) = ($"【{line.Time}】", line.Sentence);
}
