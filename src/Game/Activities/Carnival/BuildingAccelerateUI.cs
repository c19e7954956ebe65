namespace Yunfan.Game;

public class BuildingAccelerateUIView : UIViewBase
{
    public ButtonScaler bgReturn, btnClose, btnStart;
    public Node panel;
    public CarnivalUI_Fireworks effictParent;
    public ProgressBar expHot;
    public Label textHot, textValueNew;
    public ExpandTipsCircularScrollView outcomes;
}

/// <summary>
/// Offers a carnival and says what each outcome would bring. Fireworks lead over to the page with the result. Only testers open it: the game has
/// <see cref="CarnivalUI"/>.
/// </summary>
public class BuildingAccelerateUI : UIPageRelateView<BuildingAccelerateUIView>
{
    const int _totalAnimTimes = 15, HappyItem = 105, BestShown = 3;
    const float BurstEvery = .1f;

    int _alreadyAnimTimes;
    Tween _effictAnim;

    static long Happy => UserDataModel.Instance.CityHappyCoin;
    static TableEventCommon Rule => TableDataManager.GetById<TableEventCommon>(1);

    public override void OnShow(object[] args)
    {
        CloseBy(view.bgReturn, view.btnClose);
        view.btnStart.onClick = Begin;
        view.panel.Active = view.bgReturn.Enabled = true;
        view.outcomes.Init(static (cell, index) => cell.View<CarnivalOutcomeView>().SetData(index - 1));
        Listen(EventName.EVENT_CITY_EVENT_HAPPY, Celebrate);
        Listen(EventName.EVENT_MONEY_UPDATE, _ => Fill());
        Fill();
    }

    public override void OnClose() => _effictAnim?.Kill();

    void Fill()
    {
        view.outcomes.ShowList(TableDataManager.GetAll<TableEventAccelerate>().Count);
        view.textHot.Text = $"{Happy}/{Rule.happyLimit}";
        view.expHot.SetPercentage((float)Happy / Rule.happyLimit);
        view.textValueNew.Text = $"{CarnivalOutcomeView.Expected(0)}-{CarnivalOutcomeView.Expected(BestShown)}";
    }

    static void Begin()
    {
        if (UserDataModel.Instance.GetBusiness == 0) TipsUIManager.Instance.Show("当前赚钱速度为0,无法进行全民狂欢");
        else if (Happy >= Rule.happyCost) CityMapSystem.Instance.SendCityEventAllHappy();
        else AccessUI.Open(HappyItem);
    }

    void Celebrate(CityEventHappyVo result)
    {
        Fill();
        _alreadyAnimTimes = 0;
        _effictAnim?.Kill();
        view.panel.Active = view.bgReturn.Enabled = false;
        _effictAnim = Tween.Call(BurstEvery, () => Burst(result));
    }

    void Burst(CityEventHappyVo result)
    {
        var random = LCModel.Instance.pRandomHelper;
        view.effictParent.Burst(new(random.RangeInt(-250, 250), random.RangeInt(-460, 460), 0), random.RangeFloat(.1f, 1));
        if (++_alreadyAnimTimes < _totalAnimTimes)
        {
            _effictAnim = Tween.Call(BurstEvery, () => Burst(result));
            return;
        }
        UIManager.Instance.ClosePage(ID);
        UIManager.Instance.OpenPage(nameof(BuildingAccelerateEndUI), result);
    }
}

public class CarnivalOutcomeView : UIViewBase
{
    public Image sign;
    public Label textDes, textExpect;

    public static string Expected(int outcome)
    {
        var user = UserDataModel.Instance;
        long wealth = user.serverHighData.MaxAddWealth * TableDataManager.GetAll<TableEventAccelerate>()[outcome].speedTime;
        return NumberUtil.NumberToString(user.GetAddValue(wealth), -1, "f2");
    }

    public void SetData(int outcome)
    {
        sign.Sprite = CarnivalUI.SignOf(outcome);
        textDes.Text = TableDataManager.GetAll<TableEventAccelerate>()[outcome].des;
        textExpect.Text = Expected(outcome);
    }
}
