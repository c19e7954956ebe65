namespace Yunfan.Game;

public class MarketZhanPoolView : UIViewBase
{
    public ButtonScaler btn_Close, bg_return, btn_cancel, btn_Save;
    public TabSelection TabSelection;
    public ExpandTipsCircularScrollView scrollItemList;
    public Node PersonArea;
    public BasePersonItem PersonItem;
    public Label PersonDesc;
}

/// <summary>The player chooses the hero whom the divination may bring. Its argument is the hero wished for so far, or 0.</summary>
public class MarketZhanPool : UIPageRelateView<MarketZhanPoolView>
{
    List<TablePerson> shown = [];
    int OriPersonid, curPersonid;

    static List<TableMarketZhanBuPersonPool> Wishes =>
        TableDataManager.GetAll<TableMarketZhanBuPersonPool>().FindAll(r => r.type == MarketIds.WishPrize);

    public override void OnShow(object[] args)
    {
        OriPersonid = curPersonid = args.Arg<int>(0);
        CloseBy(view.btn_Close, view.bg_return, view.btn_cancel);
        view.btn_Save.onClick = OnClickSave;
        view.scrollItemList.Init(Fill);
        view.TabSelection.clickDelegate = OnTabSelect;
        view.TabSelection.SetTabIndex(0);
        OnTabSelect(0);
        ShowChoice();
    }

    /// <summary>Tab 0 shows all heroes, the others those of one type.</summary>
    void OnTabSelect(int tab)
    {
        shown = Wishes.ConvertAll(row => TableDataManager.GetById<TablePerson>(row.PersonId)).FindAll(hero => tab == 0 || hero.personType == tab);
        view.scrollItemList.ShowList(shown.Count);
    }

    void Fill(Node cell, int number)
    {
        var hero = shown[number - 1];
        cell.View<HeroPickCell>().SetData(hero, hero.id == curPersonid, () => Choose(hero.id), view.scrollItemList.ScrollRectView);
    }

    void Choose(int hero)
    {
        curPersonid = hero;
        view.scrollItemList.UpdateList();
        ShowChoice();
    }

    void ShowChoice()
    {
        var hero = TableDataManager.GetById<TablePerson>(curPersonid, false);
        view.PersonArea.Active = hero != null;
        view.PersonDesc.Text = hero?.desc ?? "选一位心愿勇士，水晶球才知道要替您找谁。";
        if (hero != null) view.PersonItem.SetData(hero);
    }

    void OnClickSave()
    {
        UIManager.Instance.ClosePage(ID);
        if (curPersonid == 0) return;
        if (curPersonid == OriPersonid) TipsUIManager.Instance.Show("选择的勇士和奖池中相同");
        else MarketSystem.Instance.SendZhanBuSelectPerson(Wishes.Find(row => row.PersonId == curPersonid)?.id ?? 0);
    }

    protected override Func<bool>[] GuideQuestions => [() => curPersonid != 0];
}
