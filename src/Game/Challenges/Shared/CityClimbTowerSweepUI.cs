namespace Yunfan.Game;

public class CityClimbTowerSweepUIView : UIViewBase
{
    public ButtonScaler BtnClose, btnCancle, btnOk, BtnBgReturn;
    public ItemCellRow scrollRewardList;
    public Node price;
    public Label consumeNum, desc, textOk;
}

/// <summary>Asks before a sweep of the tower or the college. Its argument is the highest floor or class that is won.</summary>
public class CityClimbTowerSweepUI : UIPageRelateView<CityClimbTowerSweepUIView>
{
    const int FreeSweeps = 2;

    /// <param name="Needed">The diamonds that the player must have for one that is not free.</param>
    sealed record Sweep(List<ItemInfo> Items, int MadeToday, int Price, int Needed, Action Send)
    {
        public bool IsFree => MadeToday < FreeSweeps;
    }

    /// <summary>Opens the page, or says why there is no sweep.</summary>
    public static void Offer(object highestWon, int sweepsLeft)
    {
        if (highestWon == null) TipsUIManager.Instance.Show("没有可扫荡的关卡，请先通关");
        else if (sweepsLeft < 1) TipsUIManager.Instance.Show("扫荡次数不足");
        else UIManager.Instance.OpenPage(nameof(CityClimbTowerSweepUI), highestWon);
    }

    public static string SweepsLeftText(int sweepsLeft) => $"<color=#FFE631>剩余次数:</color><color=#07FF00>{sweepsLeft}</color>";

    static Sweep SweepOf(object[] args)
    {
        var (tower, college) = (CityClimbTowerModel.Instance, CityCollegeModel.Instance);
        return args.Arg<object>(0) switch
        {
            CityClimbTowerVo floor => new(floor.sweepItemList, tower.sweepTimes, tower.GetNumByCount(), floor.table.sweepCostGoldNum,
                CityClimbTowerSystem.Instance.SendCityClimbTowerSweep),
            CityCollegeClassVo lesson => new(lesson.sweepItemList, college.sweepTimes, college.GetNumByCount(), lesson.table.sweepCostGoldNum,
                CityCollegeSystem.Instance.SendCityCollegeSweep),
            _ => null,
        };
    }

    public override bool IsCanOpen(object[] args) => SweepOf(args) != null;

    public override void OnShow(object[] args)
    {
        var sweep = SweepOf(args);
        CloseBy(view.BtnClose, view.btnCancle, view.BtnBgReturn);
        Listen(EventName.EVENT_CLIMBTOWER_SWEEP_CALLBACK, OnSwept);
        Listen(EventName.EVENT_COLLEGE_SWEEP_CALLBACK, OnSwept);
        view.btnOk.onClick = () => Confirm(sweep);
        view.scrollRewardList.Show(sweep.Items);
        view.desc.Text = sweep.IsFree ? "当前扫荡可获得奖励如下" : $"当前扫荡可获得奖励如下,是否使用{sweep.Price}钻石扫荡?";
        view.textOk.Text = sweep.IsFree ? "免费" : "确定";
        view.price.Active = !sweep.IsFree;
        view.consumeNum.Text = $"{sweep.Price}";
    }

    void OnSwept() => UIManager.Instance.ClosePage(ID);

    static void Confirm(Sweep sweep)
    {
        if (sweep.IsFree || UserDataModel.Instance.Gold >= sweep.Needed) sweep.Send();
        else AccessUI.Open(MoneyItems.Diamonds);
    }
}
