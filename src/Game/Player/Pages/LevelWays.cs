namespace Yunfan.Game;

public class UpExpAccessUIView : UIViewBase
{
    public ButtonScaler bg_return, btn_close;
    public Label Tip, TipValue;
    public ExpandTipsCircularScrollView AccessItemScrollList;
}

/// <summary>Shows where the experience comes from that the next level still wants.</summary>
public class UpExpAccessUI : UIPageRelateView<UpExpAccessUIView>
{
    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btn_close);
        var user = UserDataModel.Instance;
        bool isTop = user.Level >= TableDataManager.GetAll<TableUserLevelNew>().Count;
        view.Tip.Text = isTop ? "已满级" : "升级还需经验";
        view.TipValue.Text = isTop ? "" : Math.Max(0, user.GetExpTab(user.Level).CurLevelMaxExp - user.Exp).ToString();
        AccessUI.ShowWays(this, view.AccessItemScrollList, BagConfig.Instance.GetConfig(EXP_ITEM_ID).tableData.goToAccess ?? []);
    }
}

public class UpMakeMoneyAccessUIView : UIViewBase
{
    public ButtonScaler bg_return, btn_close, btn_Go1, btn_Go3, btn_Go4, btn_Go5;
}

/// <summary>Four ways to let the city earn more.</summary>
public class UpMakeMoneyAccessUI : UIPageRelateView<UpMakeMoneyAccessUIView>
{
    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btn_close);
        // To the shop of the lowest level, the build menu, and the scenery and the landmark with the fewest stars.
        const int ToBuildMenu = 101, ToDecorations = 112;
        Lead(view.btn_Go1, 211001, ToBuildMenu);
        Lead(view.btn_Go3, ToBuildMenu, ToBuildMenu);
        Lead(view.btn_Go4, 213004, ToDecorations);
        Lead(view.btn_Go5, 213005, ToDecorations);
    }

    /// <summary>Who has nothing of the kind is told so, and led to where he can build it.</summary>
    void Lead(ButtonScaler button, int way, int toBuild) => button.onClick = () =>
    {
        if (!JumpManager.Instance.Jump(way)) JumpManager.Instance.Jump(toBuild);
        UIManager.Instance.ClosePage(ID);
    };
}

public class UplevelDesUIView : UIViewBase
{
    public ButtonScaler bg_return, btn_close, btn_AddExp, btn_AddMoney;
    public Label curLevel, UpLevelTipNew, MaxLevel, ExpValue, MakeMoneyValue;
    public ProgressBar ExpProgress, MakeMoneyProgress;
}

/// <summary>What the next level of the city wants.</summary>
public class UplevelDesUI : UIPageRelateView<UplevelDesUIView>
{
    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btn_close);
        view.btn_AddExp.onClick = () => Lead(nameof(UpExpAccessUI));
        view.btn_AddMoney.onClick = () => Lead(nameof(UpMakeMoneyAccessUI));
        Listen(EventName.EVENT_USERDATA_EXP, ShowProgress);
        Listen(EventName.EVENT_USERDATA_FIGHTDATA, ShowProgress);
        ShowProgress();
    }

    void ShowProgress()
    {
        var user = UserDataModel.Instance;
        bool isTop = user.Level >= TableDataManager.GetAll<TableUserLevelNew>().Count;
        view.curLevel.Text = $"{user.Level}级";
        view.MaxLevel.Node.Active = isTop;
        view.UpLevelTipNew.Node.Active = !isTop;
        view.UpLevelTipNew.Text = $"升至<color=gain>{user.Level + 1}</color>级您还需";
        LevelProgress.Show(user.GetExpTab(user.Level), view.ExpProgress, view.ExpValue, view.MakeMoneyProgress, view.MakeMoneyValue);
    }

    void Lead(string page)
    {
        UIManager.Instance.OpenPage(page, BagConfig.Instance.GetConfig(EXP_ITEM_ID));
        UIManager.Instance.ClosePage(ID);
    }
}
