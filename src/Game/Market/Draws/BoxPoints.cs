using System.Numerics;

namespace Yunfan.Game;

public class BoxPointsView : UIViewBase
{
    public Label num, progess_text;
    public ProgressBar progessBar;
    public Animator icon;
    [Optional] public ButtonScaler btn;
    [Optional] public Node bullet, wishScoreIcon;
}

/// <summary>Counts the points that open a box of favourites: how many boxes they make, and how far the next one is.</summary>
public class BoxPoints : PageWidget<BoxPointsView>
{
    protected TableMarket Row { get; private set; }

    long Points => BagConfig.Instance.GetItemNum(Row.costId[0]);
    int Price => Row.costNum[0];
    public long Boxes => Price > 0 ? Points / Price : 0;

    public virtual void SetData(TableMarket box)
    {
        Row = box;
        listeners.Clear();
        listeners.On(EventName.EVENT_MONEY_UPDATE, _ => SetInit());
        SetInit();
    }

    protected override void OnActivated()
    {
        if (Row != null) SetInit();
    }

    void SetInit()
    {
        long progress = Points - Boxes * Price;
        view.num.Text = $"x{Boxes}";
        view.progess_text.Text = $"{progress}/{Price}";
        view.progessBar.SetPercentage(Price > 0 ? (float)progress / Price : 1);
        string state = Boxes > 0 ? "boxReady" : "";
        if (view.icon.State != state) view.icon.Play(state);
    }
}

/// <summary>The entry of the box of favourite heroes. After a draw a spark flies into its points.</summary>
public sealed class MarketUI_JobsItemXY : BoxPoints
{
    const float FlightTime = .8f, RestTime = .3f, Bend = 120;

    ZOFlySequence _seqFly;
    long _seqFlyUUID;
    Vector3 initPos;

    public override void SetData(TableMarket box)
    {
        base.SetData(box);
        initPos = view.bullet.LocalPosition;
        view.btn.onClick = () => UIManager.Instance.OpenPage(nameof(MarketBoxXYUI), box);
        listeners.On(EventName.EVENT_MARKET_DRAWCARD_CALLBACK, SetFlyAnim);
    }

    void SetFlyAnim()
    {
        ZOFlySequence.SafeRelease(_seqFly, _seqFlyUUID);
        view.bullet.LocalPosition = initPos;
        view.bullet.Active = true;
        _seqFly = ZOFlySequence.Get(out _seqFlyUUID)
            .AddToPos(false, view.wishScoreIcon.Position, FlightTime, tsfTarget: view.bullet, lineRatio: .5f, ctrlDis: Bend)
            .AddInterval(RestTime)
            .AddCallback(() => view.bullet.Active = false);
    }

    protected override void OnFrame()
    {
        if (TesterKeys.Down(Key.M)) SetFlyAnim();
    }

    protected override void OnDisposed()
    {
        base.OnDisposed();
        ZOFlySequence.SafeRelease(_seqFly, _seqFlyUUID);
    }
}

/// <summary>The entry of the box of favourite keepsakes.</summary>
public sealed class MarketExcusiveLuck : BoxPoints
{
    protected override void OnCreated()
    {
        SetData(TableDataManager.GetById<TableMarket>(MarketIds.LuckBox));
        view.btn.onClick = static () => UIManager.Instance.OpenPage(nameof(ExclusiveLuckBoxUI));
    }
}
