namespace Yunfan.Game;

public class OrderFormUIView : WaitingEventView
{
    public Node lines;
    public ItemCellRow gifts;
    public Label multiple;
}

/// <summary>An order for up to three items, of which the player hands in what his bag holds.</summary>
public class OrderFormUI : WaitingEventPage<OrderFormUIView>
{
    const int ShortWord = 30900011, Single = 10_000, MostLines = 3;

    protected override string CloseClips => "OrderFormUIClose";
    protected override string NoEventTip => "数据错误，订单不存在";

    List<OrderLine> Lines =>
        [.. dataVo.datas.Skip(1).Records(3).Take(MostLines).Select(static line => new OrderLine(line[0], line[1], line[2] == 1))];

    public override void OnShow(object[] args)
    {
        base.OnShow(args);
        view.gifts.Show(DiceRules.OrderPay(Lines.ConvertAll(static line => (line.Item, (long)line.Wanted)))?.ToItemInfos());
        view.multiple.Text = $"×{dataVo.datas.FirstOrDefault() / Single}";
        view.btn.onClick = HandIn;
        Listen(EventName.EVENT_BAG_ITEM_UPDATE, _ => ShowLines());
        Listen(EventName.EVENT_RICHMAN_EVENT_BACK, ShowLines);
        ShowLines();
    }

    void ShowLines()
    {
        var lines = Lines;
        view.lines.ShowCopies<OrderLineItem>(lines.Count, (item, index) => item.SetData(lines[index]));
        view.btn.Available = lines.Exists(static line => line.CanBeMet);
    }

    void HandIn()
    {
        if (Lines.TrueForAll(static line => line.IsDone)) TipsUIManager.Instance.Show("订单已全部完成，无法重复提交");
        else if (Lines.Exists(static line => line.CanBeMet)) Answer();
        else TipsUIManager.Instance.ShowWordsById(ShortWord);
    }
}

public record OrderLine(int Item, int Wanted, bool IsDone)
{
    public long Owned => BagConfig.Instance.GetItemNum(Item);
    public bool CanBeMet => !IsDone && Owned >= Wanted;
}

public sealed class OrderLineItem : Component
{
    public PropItem item;
    public Label count;
    public Node finish;

    public void SetData(OrderLine line)
    {
        item.SetData(line.Item, 0);
        count.Text = $"<color={(line.IsDone || line.CanBeMet ? "gain" : "loss")}>{(line.IsDone ? line.Wanted : line.Owned)}</color>/{line.Wanted}";
        finish.Active = line.IsDone;
    }
}
