namespace Yunfan.Tests;

/// <summary>The carnival's panel, and the labels over the buildings.</summary>
public sealed class CarnivalPanelTests : PlayTest
{
    static UIManager Pages => UIManager.Instance;

    public CarnivalPanelTests()
    {
        game.EnterCity();
        game.Pass(1);
    }

    static T Label<T>(string name) where T : Component
    {
        var node = AssetSystem.Layouts.Build(name);
        node.SetParent(Pages.GetUIPage<BuildingAccelerateUI>().view.panel);
        return node.Get<T>();
    }

    [Fact]
    public void A_happy_city_celebrates_and_a_second_result_begins_the_fireworks_anew()
    {
        int cost = TableDataManager.GetById<TableEventCommon>(1).happyCost;
        game.Server.Realm.Ask(realm =>
        {
            var player = realm.Players.Values.Single();
            player.Give(MONEY_TYPE.CityHappyCoin, cost - player.Money(MONEY_TYPE.CityHappyCoin));
            player.Settle();
            return true;
        });
        game.Until(() => UserDataModel.Instance.CityHappyCoin == cost, "the people are happy");
        var results = new List<CityEventHappyVo>();
        EventManager.AddEventListener(EventName.EVENT_CITY_EVENT_HAPPY, results.Add);

        Pages.OpenPage(nameof(BuildingAccelerateUI));
        game.Pass(.5f);
        Pages.GetUIPage<BuildingAccelerateUI>().view.btnStart.onClick();
        game.Until(() => results.Count == 1, "the carnival begins");
        game.Pass(1);
        EventManager.TriggerEvent(EventName.EVENT_CITY_EVENT_HAPPY, new CityEventHappyVo(3, 777));
        game.Pass(1.3f);
        Assert.False(Pages.isOpenPage(nameof(BuildingAccelerateEndUI)));
        game.Pass(3.5f);
        Assert.False(Pages.isOpenPage(nameof(BuildingAccelerateUI)));
        Assert.Equal(777, Pages.GetUIPage<BuildingAccelerateEndUI>().view.numAward.m_current);
    }

    [Fact]
    public void Fireworks_go_off_all_over_the_page()
    {
        Pages.OpenPage(nameof(CarnivalUI));
        game.Pass(.5f);
        EventManager.TriggerEvent(EventName.EVENT_CITY_EVENT_HAPPY, new CityEventHappyVo(3, 777));
        game.Pass(3);
        var fireworks = GameNode.pEffectRoot.GetAllInChildren<UIEffectCtrl>().FindAll(static effect => effect.Node.Name.StartsWith("Firework"));
        var places = fireworks.ConvertAll(static effect => effect.Node.LocalPosition);
        Assert.InRange(places.Max(static p => p.X) - places.Min(static p => p.X), 200, 640);
        Assert.InRange(places.Average(static p => p.Y), 50, 350);
    }

    [Fact]
    public void Labels_over_buildings_come_and_go()
    {
        Pages.OpenPage(nameof(BuildingAccelerateUI));
        game.Pass(.5f);

        var income = Label<BuildingMoneyFlyCtrl>("BuildingMoneyFly");
        income.Init(5);
        game.Pass(1.5f);
        income.Init(7);
        game.Pass(1.5f);
        Assert.False(income.Node.Active);
        game.Pass(1);
        Assert.Equal((true, "+7"), (income.Node.Active, income.addValue.Text));
        game.Pass(3);
        Assert.True(income.Node.Active);
        Assert.InRange(income.Node.LocalPosition.Y, 0, 50);

        int done = 0;
        var cost = Label<BuildingMoneyCostFlyCtrl>("BuildingMoneyCostFly");
        cost.Init(new() { buildItemNum = 9 }, () => done++);
        game.Pass(.5f);
        Assert.Equal((true, "-0", 0), (cost.Node.Active, cost.costValue.Text, done));
        game.Pass(.5f);
        Assert.Equal((false, 1), (cost.Node.Active, done));

        var gift = Label<BuildingEventCtrl>("BuildingEvent");
        gift.SetData(new(3));
        Assert.True(gift.Node.Active);
        gift.SetData(null);
        gift.SetVisible(true);
        gift.btnGift.onClick();
        Assert.False(gift.Node.Active);

        var sparks = Label<BuildingCompoundEffect>("BuildingCompound");
        int order = sparks.effect.SortingOrder;
        sparks.Play(true);
        Assert.Equal(19, sparks.effect.SortingOrder);
        sparks.Play(false);
        Assert.Equal((false, order), (sparks.Node.Active, sparks.effect.SortingOrder));

        Label<CarEventCtrl>("CarEvent").SetData(null);
        Label<BuildingEventOptCtrl>("BuildingEventOpt").SetData("收下", "金币");
    }
}
