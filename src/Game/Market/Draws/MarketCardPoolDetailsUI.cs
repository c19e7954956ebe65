namespace Yunfan.Game;

public class MarketCardPoolDetailsUIView : UIViewBase
{
    public ButtonScaler BtnClose, bg_return;
    public Label UR, URChip, SSR, SSRChip, R, RChip;
    public Label URProbability, URChipProbability, SSRProbability, SSRChipProbability, RProbability, RChipProbability;
    public BasePersonItem URPerson;
    public ExpandTipsCircularScrollView scrollItemList;
}

/// <summary>The odds of the limited hero draw, and who is in it.</summary>
public class MarketCardPoolDetailsUI : UIPageRelateView<MarketCardPoolDetailsUIView>
{
    public override void OnShow(object[] args)
    {
        CloseBy(view.BtnClose, view.bg_return);
        var pool = TableDataManager.GetById<TableMarketCardPoolDetails>(LimitedDraws.HeroPool);
        Label[] names = [view.UR, view.URChip, view.SSR, view.SSRChip, view.R, view.RChip];
        Label[] odds =
            [view.URProbability, view.URChipProbability, view.SSRProbability, view.SSRChipProbability, view.RProbability, view.RChipProbability];
        for (int i = 0; i < names.Length; i++)
        {
            names[i].Text = $"{pool.name[i]}:";
            odds[i].Text = $"{pool.probably[i]}%";
        }
        view.URPerson.SetData(Hero(pool.URPersionId));
        view.scrollItemList.Init((cell, number) => cell.GetInChildren<BasePersonItem>().SetData(Hero(pool.SSRPersionIdList[number - 1])));
        view.scrollItemList.ShowList(pool.SSRPersionIdList.Length);
    }

    static TablePerson Hero(int id) => TableDataManager.GetById<TablePerson>(id);
}
