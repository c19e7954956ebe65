namespace Yunfan.Game;

public class CoinAddUIView : UIViewBase
{
    public Node parentObj;
    public AddMoneyIcon icon;
}

/// <summary>An amount of money with its coin.</summary>
public sealed class AddMoneyIcon : Component
{
    public Image iconImg;
    public Label numText;
    public FlyMoneyInfo MoneyInfo { get; private set; }

    public void SetData(FlyMoneyInfo info, Sprite icon) => (MoneyInfo, iconImg.Sprite, numText.Text) = (info, icon, info.Num.ToString());
}

/// <summary>Amounts rise from the place of the gain, one after another.</summary>
public class CoinAddUI : FlyMoneyPage<CoinAddUIView>
{
    const float Rise = 100;

    readonly Queue<AddMoneyIcon> _IconList = new();
    float _FlyTime = DefaultFlyTime;

    protected override EventId<FlyMoneyInfo> More => EventName.EVENT_MONEYADD;
    protected override bool HasWaiting => _IconList.Count > 0;
    protected override float FlyTime => _FlyTime;

    protected override void Take(FlyMoneyInfo info, Sprite icon)
    {
        _FlyTime = info._FlyTime > 0 ? info._FlyTime : DefaultFlyTime;
        var node = view.icon.Node.Copy(view.parentObj);
        node.Position = info._OriPos;
        node.Active = false;
        node.Get<AddMoneyIcon>().SetData(info, icon);
        _IconList.Enqueue(node.Get<AddMoneyIcon>());
    }

    protected override void Launch()
    {
        var node = _IconList.Dequeue().Node;
        node.Active = true;
        node.MoveToWorld(node.Position + new System.Numerics.Vector3(0, Rise, 0), _FlyTime).OnComplete(node.Destroy);
    }
}
