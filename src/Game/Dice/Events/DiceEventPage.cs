namespace Yunfan.Game;

/// <summary>The page of an event on the dice board. It is opened with the event, and the die rests for as long as it is there.</summary>
public abstract class DiceEventPage<TView> : UIPageRelateView<TView> where TView : UIViewBase, new()
{
    protected RichManEventDataVo dataVo { get; private set; }

    /// <summary>What the player is told when the page is asked for without an event.</summary>
    protected virtual string NoEventTip => "数据错误";

    public override bool IsCanOpen(object[] args)
    {
        if (args is [RichManEventDataVo, ..]) return true;
        TipsUIManager.Instance.Show(NoEventTip);
        return false;
    }

    public override void OnShow(object[] args)
    {
        dataVo = args.Arg<RichManEventDataVo>(0);
        RichManModel.Instance.EventActivatIng = true;
    }

    public override void OnClose()
    {
        RichManModel.Instance.EventActivatIng = false;
        EventManager.TriggerEvent(EventName.EVENT_RICHMAN_ONCLOSEUI_AUTODICE);
    }

    protected void Leave() => UIManager.Instance.ClosePage(ID);

    protected void Answer(int value = 0) => RichManSystem.Instance.SendOprEvent(dataVo.event_id, value);

    /// <summary>A sequence that ends with the page.</summary>
    protected Sequence Play() => (Sequence)Tween.Sequence().SetOwner(sceneNode);
}

public class WaitingEventView : UIViewBase
{
    public ButtonScaler bg_return, btn_Close, btn;
    public Label timer;
}

/// <summary>An event that can wait. Closed without an answer, its page shrinks into its button of the backlog.</summary>
public abstract class WaitingEventPage<TView> : DiceEventPage<TView> where TView : WaitingEventView, new()
{
    bool isClosing;

    /// <summary>The names of its closing clips, without the number of the button.</summary>
    protected virtual string CloseClips => "RichManUIClose";

    public override void OnShow(object[] args)
    {
        base.OnShow(args);
        view.bg_return.onClick = view.btn_Close.onClick = PutAside;
        // The model has new records now, and this page would not see them change.
        Listen(EventName.EVENT_RICHMAN_UPDATE_INFO, Leave);
        Listen(EventName.EVENT_RICHMAN_EVENT_DEL, () =>
        {
            if (!RichManModel.Instance.eventList.Exists(e => e.event_id == dataVo.event_id)) Leave();
        });
    }

    public override void OnFrame()
    {
        view.timer.Text = dataVo.TimeLeft;
        if (dataVo.HasLapsed) PutAside();
    }

    /// <summary>Lets the button answer the event for this price.</summary>
    protected void AskPrice(MONEY_TYPE money, int price)
    {
        bool IsAffordable() => UserDataModel.Instance.GetMoneyCountByType(money) >= price;
        view.btn.Available = IsAffordable();
        view.btn.onClick = () =>
        {
            if (!IsAffordable())
            {
                TipsUIManager.Instance.ShowWordsById(WordIds.TooLittleMoney);
                return;
            }
            Answer();
            Leave();
        };
    }

    protected void PutAside()
    {
        if (isClosing) return;
        isClosing = true;
        PlayAnimClose($"{CloseClips}{RichManBacklog.GetBtnIndexByType(dataVo.event_type) + 1}");
    }
}
