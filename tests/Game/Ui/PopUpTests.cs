using System.Numerics;
using ProtocPacket;
using Table;

namespace Yunfan.Game.Tests;

public class PopUpTests : IDisposable
{
    const int Gem = 7000, Hat = 100001;

    readonly UiFixture ui = new();
    readonly List<TableItems> catalogue = StaticTableDao<TableItems>.list;

    public PopUpTests()
    {
        StaticTableDao<TableItems>.list =
        [
            new() { id = Gem, itemName = "钻石", itemType = (int)TableItemTypeEnum.currency, subType = Gem, rank = 5 },
            new() { id = Hat, itemName = "草帽", rank = 3 },
        ];
        string[] signs = [nameof(ToastTipUI), nameof(FlyItemUI), nameof(CoinFlyUI), nameof(CloudLoadingUI)];
        foreach (var page in signs) ui.Row(page, layer: 4, temporary: true);
        foreach (var page in new[] { nameof(MsgBoxUI), nameof(CommonItemRewardUI) }) ui.Row(page, layer: 3);
        ui.Part(400014, "FlyingItem");
        ui.Part(400028, "Toast");
        BagConfig.Instance.OnInit();
    }

    public void Dispose()
    {
        ui.Dispose();
        StaticTableDao<TableItems>.list = catalogue;
    }

    T Page<T>() where T : UIPage => ui.Pages.GetUIPage<T>();

    // ---- Questions ----

    [Fact]
    public void An_answer_counts_once_and_may_ask_the_next_question()
    {
        int bought = 0;
        MsgBoxUI.ShowConfirmation("购买", "花费100钻石？", yesAction: () => bought++);
        var yes = Page<MsgBoxUI>().view.btnYes.onClick;
        yes();
        yes();
        ui.Run(1);
        Assert.Equal((1, false), (bought, ui.Pages.isOpenPage(nameof(MsgBoxUI))));

        MsgBoxUI.ShowConfirmation("购买", "花费100钻石？", yesAction: () => MsgBoxUI.ShowTooltip("购买", "购买成功"));
        Page<MsgBoxUI>().view.btnYes.onClick();
        ui.Run(1);
        var view = Page<MsgBoxUI>().view;
        Assert.Equal(("购买成功", false, true), (view.textDesc.Text, view.btnYes.Node.ActiveInScene, view.btnOK.Node.ActiveInScene));
        view.btnOK.onClick();
        ui.Run(1);
        Assert.False(ui.Pages.isOpenPage(nameof(MsgBoxUI)));
    }

    [Fact]
    public void A_question_closes_and_says_why_once_its_matter_has_changed_and_then_its_yes_does_nothing()
    {
        int price = 100, bought = 0;
        bool IsAsking() => ui.Pages.isOpenPage(nameof(MsgBoxUI));
        string Told() => Page<ToastTipUI>()?.view.window.GetInChildren<ToastTipUICtrl>()?.textDesc.Text;
        void Ask(Func<string> whyGone) => MsgBoxUI.ShowConfirmation("购买", "花费100钻石？", yesAction: () => bought++, whyGone: whyGone);

        Ask(() => price == 100 ? null : "价格已经变了");
        ui.Run(1);
        Assert.Equal((true, null), (IsAsking(), Told()));
        price = 150;
        Page<MsgBoxUI>().view.btnYes.onClick();      // before the next frame
        Assert.Equal((0, false, "价格已经变了"), (bought, IsAsking(), Told()));

        price = 100;
        Ask(() => price == 100 ? null : "价格已经变了");
        price = 150;
        ui.Run(.1f);
        Assert.False(IsAsking());

        // The next one has no such condition.
        Ask(null);
        ui.Run(1);
        Page<MsgBoxUI>().view.btnYes.onClick();
        Assert.Equal(1, bought);
    }

    // ---- Notices ----

    [Fact]
    public void Older_notices_move_up_and_each_lives_its_own_time()
    {
        foreach (var text in new[] { "一", "二", "三" })
        {
            TipsUIManager.Instance.Show(text);
            ui.Run(.4f);
        }
        var window = Page<ToastTipUI>().view.window;
        Assert.Equal("一 100, 二 50, 三 0", Stack());
        ui.Run(1.2f);
        Assert.Equal("二 50, 三 0", Stack());
        ui.Run(1);
        Assert.Equal("", Stack());
        EventManager.TriggerEvent(EventName.EVENT_CHANGE_STAGED, EGameState.MainCity, EGameState.MatchThree);
        Assert.False(ui.Pages.isOpenPage(nameof(ToastTipUI)));

        string Stack() => string.Join(", ", window.Children.Select(n => n.Get<ToastTipUICtrl>()).Where(t => t.Node.Active)
            .Select(t => $"{t.textDesc.Text} {t.offset.Box.AnchoredPosition.Y:f0}"));
    }

    // ---- Gains ----

    [Fact]
    public void Rewards_come_list_by_list_and_the_page_ends_after_the_last()
    {
        ui.Pages.OpenPage(nameof(CommonItemRewardUI), new List<ItemInfo> { new(Hat, 1), new(EXP_ITEM_ID, 50) }, true);
        ui.Pages.OpenPage(nameof(CommonItemRewardUI), new List<ItemInfo> { new(Gem, 7) });
        var view = Page<CommonItemRewardUI>().view;
        Assert.False(view.bg_return.Enabled);
        ui.Run(1.5f);
        Assert.Equal((true, true), (view.bg_return.Enabled, view.panelExp.pEnable));
        Assert.Equal(Hat, view.itemsPopUp.GetItemByIndex(0).Item.id);
        view.bg_return.onClick();
        ui.Run(1.5f);
        Assert.Equal((Gem, 7), (view.itemsPopUp.GetItemByIndex(0).Item.id, view.itemsPopUp.GetItemByIndex(0).Item.num));
        view.bg_return.onClick();
        ui.Run(1);
        Assert.False(ui.Pages.isOpenPage(nameof(CommonItemRewardUI)));

        ui.Pages.OpenPage(nameof(CommonItemRewardUI), new List<ItemInfo>());
        ui.Run(1);
        var empty = Page<CommonItemRewardUI>();
        if (empty != null) empty.view.bg_return.onClick();
        ui.Run(1);
        Assert.False(ui.Pages.isOpenPage(nameof(CommonItemRewardUI)));
    }

    [Fact]
    public void A_further_reward_does_not_cover_the_rare_thing_that_the_page_waits_for()
    {
        ui.Row(nameof(UniqueGetPop), layer: ui.Pages.OpenPage(nameof(CommonItemRewardUI), new List<ItemInfo> { new(Hat, 1) }).table.layer);
        var rare = ui.Pages.OpenPage(nameof(UniqueGetPop));
        ui.Pages.OpenPage(nameof(CommonItemRewardUI), new List<ItemInfo> { new(Gem, 7) });
        Assert.Same(rare, ui.Pages.GetCurrentFocusPage());
    }

    [Fact]
    public void A_rare_thing_goes_however_quickly_it_is_tapped()
    {
        ui.Row(nameof(UniqueGetPop), layer: 3);
        ui.Pages.OpenPage(nameof(UniqueGetPop), new ItemInfo(Hat, 1));
        ui.Run(1.5f);
        for (int i = 0; i < 5 && Page<UniqueGetPop>() is { } page; i++)
        {
            page.view.bg_return.onClick();
            ui.Run(.15f);
        }
        Assert.False(ui.Pages.isOpenPage(nameof(UniqueGetPop)));
    }

    [Fact]
    public void A_flight_tells_of_its_first_and_its_last_arrival_once()
    {
        var display = Display("Diamond", new(250, 560, 0));
        var told = new List<string>();
        UIItemFlyManager.FlyWind(Gem, 10, default, () => told.Add("first"), () => told.Add("last"));
        // One that starts where it ends is there at once.
        UIItemFlyManager.FlyWind(Gem, 1, display.Position, endHitted: () => told.Add("near"));
        ui.Run(.1f);
        Assert.Equal(["near"], told);
        ui.Run(5);
        Assert.Equal(["near", "first", "last"], told);
        Assert.DoesNotContain(Page<FlyItemUI>().view.parent.Children, n => n.ActiveInScene);
        Assert.Equal("", ui.TakeErrors());
    }

    [Fact]
    public void Coins_of_a_later_gain_are_not_cut_off_by_the_end_of_the_earlier_one()
    {
        Display("Diamond", new(250, 560, 0));
        UIItemFlyManager.FlyMoney(MONEY_TYPE.Gold, .4f, 2, default);
        ui.Run(.3f);
        UIItemFlyManager.FlyMoney(MONEY_TYPE.Gold, .4f, 12, default);
        ui.Run(.6f);
        Assert.True(ui.Pages.isOpenPage(nameof(CoinFlyUI)));
        ui.Run(3);
        Assert.False(ui.Pages.isOpenPage(nameof(CoinFlyUI)));
    }

    Node Display(string tag, Vector3 place)
    {
        var node = new Node(tag, ui.Pages.mPageRoot) { Tag = tag };
        node.AddBox();
        node.Position = place;
        return node;
    }

    [Theory]
    [InlineData(0, null)]
    [InlineData(1, null)]
    [InlineData(5, "x5")]
    [InlineData(9_999, "x9999")]
    [InlineData(12_345, "x1.23万")]
    [InlineData(150_000, "x15万")]
    public void An_item_writes_its_count_when_there_are_several(long count, string expected)
    {
        var item = ui.Show("ItemCell").GetInChildren<PropItem>();
        item.SetData(Hat, count);
        Assert.Equal(expected, item.textNum.Node.Active ? item.textNum.Text : null);
    }

    [Fact]
    public void More_items_than_have_room_are_swiped_in_their_row_and_the_list_around_it_still_moves()
    {
        var list = ui.Show("""
            node size=600,400 +Image +ScrollRect Content=Rows Horizontal=no
              node Rows hang=top size=600,900
                Rewards cell=72 size=240,72
            """).GetInChildren<ScrollRect>();
        var row = list.Node.GetInChildren<ItemCellRow>();
        List<Node> Cells() => [.. row.Node.GetAllInChildren<PropItem>().Select(static item => item.Node)];
        float RightEnd(Node cell) => row.Node.ToLocal(cell.ToWorld(cell.Box.Max)).X;
        void Show(int count)
        {
            row.Show(Enumerable.Range(1, count).Select(static i => new ItemInfo(Hat, i)).ToList(), list);
            ui.Frames(2);
        }

        Show(6);
        Assert.True(RightEnd(Cells()[^1]) > row.Box.Max.X + 100);
        ui.Drag(Cells()[1], new(-400, 0));
        ui.Run(1);
        Assert.Equal(row.Box.Max.X, RightEnd(Cells()[^1]), .5f);
        ui.Drag(Cells()[^1], new(0, 200));
        Assert.True(list.Content.AnchoredPosition.Y > 100);

        Show(2);
        Assert.Equal([72, 152], Cells().Select(cell => RightEnd(cell) - row.Box.Min.X));
    }

    [Fact]
    public void An_amount_without_a_limit_counts_up_to_what_the_player_has()
    {
        var num = ui.Show("""
            node +NumADM btnD=D btnA=A btnM=M txtNum=N
              node D +ButtonScaler
              node A +ButtonScaler
              node M +ButtonScaler
              node N +Label
            """).GetInChildren<NumADM>();
        UserDataModel.Instance.playerOnlineVo.moneys[MONEY_TYPE.Coin] = new() { moneyType = MONEY_TYPE.Coin, Count = 3 };
        num.Init((int)MONEY_TYPE.Coin, 0, false);
        for (int i = 0; i < 5; i++) num.btnA.onClick();
        Assert.Equal("3", num.txtNum.Text);
        num.btnD.onClick();
        Assert.Equal(2, num.Num);
        num.Init((int)MONEY_TYPE.Coin, 2, true);
        Assert.Equal(2, num.Num);
    }

    // ---- Clouds ----

    [Fact]
    public void Who_waits_for_the_clouds_is_called_even_when_they_are_there_already()
    {
        int covered = 0;
        ui.Pages.OpenPage(nameof(CloudLoadingUI), new CloudLoadingUI.CloudLoadingUIParam(true, () => covered++));
        ui.Run(3);
        ui.Pages.OpenPage(nameof(CloudLoadingUI), new CloudLoadingUI.CloudLoadingUIParam(true, () => covered += 10));
        Assert.Equal(11, covered);
    }
}
