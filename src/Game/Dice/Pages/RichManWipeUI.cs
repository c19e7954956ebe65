namespace Yunfan.Game;

public class RichManWipeUIView : UIViewBase
{
    public ButtonScaler btnClose, bg_return, btnGo;
    public NumADM NumADM;
    public Label cityname, tickets, fare;
}

/// <summary>How often a finished city is to be swept. It is opened with the city's id.</summary>
public class RichManWipeUI : UIPageRelateView<RichManWipeUIView>
{
    TableRichManCity city;

    public override bool IsCanOpen(object[] args) => TableDataManager.GetById<TableRichManCity>(args.Arg<int>(0), false) != null;

    public override void OnShow(object[] args)
    {
        city = TableDataManager.GetById<TableRichManCity>(args.Arg<int>(0));
        CloseBy(view.btnClose, view.bg_return);
        view.cityname.Text = city.name;
        long tickets = UserDataModel.Instance.GetMoneyCountByType(MONEY_TYPE.RichCoin);
        view.NumADM.Init((int)MONEY_TYPE.RichCoin, (int)Math.Clamp(tickets, 1, DiceRules.MostSweeps), false);
        view.btnGo.onClick = OnClickWipe;
    }

    public override void OnFrame()
    {
        long fare = city.wipeCost * view.NumADM.Num;
        (view.tickets.Text, view.fare.Text) = ((city.costNum * view.NumADM.Num).ToString(), fare.ToString());
        view.btnGo.Available = UserDataModel.Instance.GetMoneyCountByType(DiceRules.Fare) >= fare;
        view.fare.Color = view.btnGo.Available ? UIColors.Text : UIColors.Loss;
    }

    void OnClickWipe()
    {
        if (!RichManModel.Instance.info.Progress.IsFinished(city.id))
        {
            TipsUIManager.Instance.ShowWordsById(RichManEnterUI.UnfinishedWord);
            return;
        }
        RichManSystem.Instance.SendWipe(city.id, (int)view.NumADM.Num);
        UIManager.Instance.ClosePage(ID);
    }
}

public class RichManWipeResultUIView : UIViewBase
{
    public ButtonScaler btnClose, bg_return;
    public ExpandTipsCircularScrollView scrollView;
}

public class RichManWipeResultUI_ItemView : UIViewBase
{
    public Label count;
    public ItemCellRow items;
}

/// <summary>What each of the last sweeps has brought.</summary>
public class RichManWipeResultUI : UIPageRelateView<RichManWipeResultUIView>
{
    public override void OnShow(object[] args)
    {
        var sweeps = RichManModel.Instance.RichManWipeBackVo?.wipeBackList ?? [];
        CloseBy(view.btnClose, view.bg_return);
        view.scrollView.Init((cell, index) =>
        {
            var row = cell.View<RichManWipeResultUI_ItemView>();
            row.count.Text = $"第{index}次";
            row.items.Show(sweeps[index - 1], view.scrollView.ScrollRectView);
        });
        view.scrollView.ShowList(sweeps.Count);
    }
}
