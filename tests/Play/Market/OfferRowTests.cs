using ProtocPacket;
using Table;
using Yunfan.Engine;
using Yunfan.Game;
using Yunfan.Rules;
using Yunfan.Server;

namespace Yunfan.Tests;

public sealed class OfferRowTests : MarketTest
{
    [Fact]
    public void A_step_of_the_elite_pass_offers_exactly_one_thing()
    {
        var step = TableDataManager.GetById<TableActivityJingYingLing>(2);
        (int Points, bool IsBought, int FreeFlags, int PaidFlags, string Offered, bool PaidWaits)[] cases =
        [
            (299, true, 0, 0, "NotCanGet", false),
            (300, false, 0b011, 0, "btnGet", false),
            (300, false, 0b100, 0, "btnSecondGet", false),
            (300, true, 0b100, 0, "btnSecondGet", true),
            (300, true, 0b100, 0b100, "img_ylq", false),
        ];
        var page = UIManager.Instance.GetUIPage<MainUI>().sceneNode;
        foreach (var (index, (points, isBought, freeFlags, paidFlags, offered, paidWaits)) in cases.Index())
        {
            ActivityModel.Instance._ZhanLing3Vo1 = new(new() { RewardFlag = freeFlags });
            ActivityModel.Instance._ZhanLing3Vo2 = new(new() { RewardFlag = paidFlags, CurValue = points, IsBuyOpen = isBought });
            var cell = UILayouts.Build("ElitePassStepCell", null).Children[0];
            cell.SetParent(page);
            cell.Box.AnchoredPosition = new(0, 300 - 140 * index);
            var row = cell.View<ZhanLing3Item>();
            row.SetData(step, null);
            Node[] actions = [row.NotCanGet.Node, row.btnGet.Node, row.btnSecondGet.Node, row.img_ylq];
            Assert.Equal(offered, Assert.Single(actions, action => action.Active).Name);
            Assert.Equal((paidWaits, !isBought), (row.item2.canReward.Active, row.item3.padlock.Active));
        }
        game.Do("sleep 0.2\nshot elite-pass");
    }

    [Fact]
    public void The_full_power_notice_takes_the_offer_and_leads_to_the_sea()
    {
        OnServer(player => player.State.Sea.FullPower = FullPower.Offered);
        game.Do("open YQMMUI\nsleep 1\nshot full-power\nclick btnGo\nwait SeaMainUI");
        Assert.Equal(FullPower.Taken, OnServer(player => player.State.Sea.FullPower));
    }
}
