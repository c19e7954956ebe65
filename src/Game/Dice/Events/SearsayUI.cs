namespace Yunfan.Game;

public class SearsayUIView : WaitingEventView
{
    public PropItem stake, gain;
    public Label chance;
}

/// <summary>A rumour of a good trade. Who puts money into it gets more back, or nothing.</summary>
public class SearsayUI : WaitingEventPage<SearsayUIView>
{
    // The places of the event's numbers.
    const int Money = 0, Stake = 1, Percent = 2, Gain = 3, Count = 4;

    public override void OnShow(object[] args)
    {
        base.OnShow(args);
        var trade = dataVo.datas;
        var money = (MONEY_TYPE)trade[Money];
        view.stake.SetData(MoneyItems.ItemOf(money), trade[Stake]);
        view.gain.SetData(trade[Gain], trade[Count]);
        view.chance.Text = $"有<color=gain>{trade[Percent]}%</color>的把握，落空则本钱不退";
        AskPrice(money, trade[Stake]);
    }
}
