using static ProtocPacket.E_RichManEventType;

namespace Yunfan.Game;

/// <summary>At the side of the board, a button for each kind of event that still waits: orders, sales, errands, rumours.</summary>
public sealed class RichManBacklog : Component
{
    /// <summary>A kind's place among the buttons, from 0; their number when it has none.</summary>
    public static int GetBtnIndexByType(E_RichManEventType kind) => RichManModel.Instance.Backlog.TakeWhile(waiting => waiting.Key != kind).Count();

    protected override void OnFrame()
    {
        var backlog = RichManModel.Instance.Backlog;
        Node.ShowCopies<BacklogItem>(backlog.Count, (item, index) => item.SetData(backlog[index].First(), backlog[index].Count()));
    }
}

public sealed class BacklogItem : Component
{
    const int CaptionWord = 30900013;

    public Image img;
    public Label text, timer, num;
    public Node redPoint;

    RichManEventDataVo _eventDataVo;

    /// <param name="first">The oldest of so many events of one kind.</param>
    public void SetData(RichManEventDataVo first, int count)
    {
        timer.Text = first.TimeLeft;
        (redPoint.Active, num.Text) = (count > 1, count.ToString());
        if (first == _eventDataVo) return;
        _eventDataVo = first;
        text.Text = WordConfig.GetText(CaptionWord);
        img.Sprite = Sprite.Find("RichMan/" + first.event_type switch
        {
            EventTypeSuperOrder => "icon_orderForm",
            EventTypeDiscount => "icon_discount",
            EventTypeWaiterDispatch => "icon_dispatch",
            _ => "icon_searsay",
        });
        Get<ButtonScaler>().onClick = () =>
        {
            // The event of a walk that is still under way comes up by itself.
            if (UIManager.Instance.GetUIPage<RichManUI>() is { IsAtRest: true }) RichManUI.OpenPageOf(first);
        };
    }
}
