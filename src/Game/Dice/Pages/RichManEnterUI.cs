namespace Yunfan.Game;

public class RichManEnterUIView : UIViewBase
{
    public ButtonScaler BtnReturn, btnGo, btnWipe, costIcon;
    public Label cityname, cityNum, costNum, wipeCost, timer, curNum, needLevel;
    public Node needLevelObj;
    public ItemCellRow gifts;
    public RichManEnterUI_CityCardsScrollView cityCardsScrollView;
}

/// <summary>The cities of the dice board on a carousel; the one in the middle can be entered or swept.</summary>
public class RichManEnterUI : UIPageRelateView<RichManEnterUIView>
{
    public const int UnfinishedWord = 30900007;
    const int LowLevelWord = 10200021, NoTicketWord = 30900004, LockedWord = 30900006, WeakWord = 30900008;

    TableRichManCity city;

    static List<TableRichManCity> cityList => TableDataManager.GetAll<TableRichManCity>();
    static DiceProgress Progress => RichManModel.Instance.info.Progress;
    static UserDataModel User => UserDataModel.Instance;

    bool HasTicket => User.RichManCoin >= city.costNum;
    bool HasLevel => User.Level >= city.needLevel;
    bool HasFare => User.GetMoneyCountByType(DiceRules.Fare) >= city.wipeCost;

    public override void OnShow(object[] args)
    {
        view.BtnReturn.onClick = static () => GameStageManager.ChangeStage(EGameState.FuBen);
        view.costIcon.onClick = static () => ItemTipsUIManager.Instance.Show(MoneyItems.ItemOf(MONEY_TYPE.RichCoin));
        view.btnGo.onClick = OnClickGo;
        view.btnWipe.onClick = OnClickWipe;
        Listen(EventName.EVENT_MONEY_UPDATE, _ => ShowPrices());
        view.cityCardsScrollView.ShowList(cityList.Count, static (cell, index) => cell.Get<RichManEnter_CityCard>().SetData(cityList[index]), Select);
        view.cityCardsScrollView.JumpToIndex(Progress.Frontier - 1);
        // The last city's treasure, when the player left before he had opened it.
        if (RichManModel.Instance.First(E_RichManEventType.EventTypeFinishBox) is { } treasure) RichManUI.OpenPageOf(treasure);
    }

    public override void OnFrame() => view.timer.Text = Utils.GetSecond5String(RichManModel.Instance.info.next_time.Seconds);

    void Select(int index)
    {
        city = cityList[index];
        foreach (var (place, cell) in view.cityCardsScrollView.Cells.Index()) cell.Get<RichManEnter_CityCard>().SetSelected(place == index);
        view.cityname.Text = city.name;
        view.cityNum.Text = WordConfig.GetText(RichManUI.CityNumberWord, city.id);
        view.gifts.Show(Rules.ItemList.Parse(city.awards).ToItemInfos());
        view.needLevelObj.Active = !HasLevel;
        view.needLevel.Text = $"城市{city.needLevel}级开启";
        ShowPrices();
    }

    void ShowPrices()
    {
        view.curNum.Text = NumberUtil.Short(User.RichManCoin);
        ShowPrice(view.costNum, city.costNum, HasTicket);
        ShowPrice(view.wipeCost, city.wipeCost, HasFare);
        view.btnGo.Available = Progress.IsOpen(city.id) && HasLevel && HasTicket;
        view.btnWipe.Node.Active = Progress.IsOpen(city.id);
        view.btnWipe.Available = Progress.IsFinished(city.id) && HasTicket && HasFare;

        static void ShowPrice(Label label, long price, bool isAffordable) =>
            (label.Text, label.Color) = (price.ToString(), isAffordable ? Color.White : UIColors.LossLight);
    }

    void OnClickGo()
    {
        int id = city.id;
        if (!HasLevel) Tell(LowLevelWord);
        else if (!HasTicket) Tell(NoTicketWord);
        else if (!Progress.IsOpen(id)) Tell(LockedWord);
        else if (User.GetFightByType(FIGHT.TotalPower) >= city.fight) RichManSystem.Instance.SendEnter(id);
        else MsgBoxUI.Ask(WordConfig.GetText(WeakWord), () => RichManSystem.Instance.SendEnter(id));
    }

    void OnClickWipe()
    {
        if (!HasTicket) Tell(NoTicketWord);
        else if (!Progress.IsOpen(city.id)) Tell(LockedWord);
        else if (!Progress.IsFinished(city.id)) Tell(UnfinishedWord);
        else if (User.RichManCoin >= 2 * city.costNum) UIManager.Instance.OpenPage(nameof(RichManWipeUI), city.id);
        else RichManSystem.Instance.SendWipe(city.id, 1);
    }

    static void Tell(int word) => TipsUIManager.Instance.ShowWordsById(word);

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) =>
        guideEnum == E_GuideEnum.RichManEnter ? new(view.btnGo.Node) : base.GetGuideTargetByGuideName(guideEnum);
}

public sealed class RichManEnter_CityCard : Component
{
    const float Aside = .8f, GrowTime = .2f;

    public Image card;
    public Node pin, tab, fightBg, locked;
    public Label fight;

    bool isFrontier;
    Tween _seq;

    public void SetData(TableRichManCity city)
    {
        var progress = RichManModel.Instance.info.Progress;
        isFrontier = city.id == progress.Frontier;
        card.Sprite = SpriteManager.GetRichManCity(city.img);
        card.Material = progress.IsOpen(city.id) ? null : Material.Grayed;
        locked.Active = !progress.IsOpen(city.id);
        fight.Text = city.fight.ToString();
    }

    public void SetSelected(bool selected)
    {
        pin.Active = fightBg.Active = selected;
        tab.Active = selected && isFrontier;
        _seq?.Kill();
        _seq = card.Node.ScaleTo(selected ? 1 : Aside, GrowTime);
    }
}
