namespace Yunfan.Game;

/// <summary>What one tab of an activity page shows. <see cref="ActivityTabs"/> asks it whether it can, and has it drawn after every change.</summary>
public abstract class ActivityArea : PageWidget
{
    public const string NotOpen = "活动未开启", NoRecord = "未找到活动信息";

    protected static ActivityModel Model => ActivityModel.Instance;

    /// <summary>Its tab is in the bar.</summary>
    public virtual bool IsOffered => true;

    public virtual bool HasRedPoint => false;

    /// <summary>Why it cannot be shown now; null when it can.</summary>
    public virtual string Refusal => IsOffered ? null : NotOpen;

    /// <summary>Its tab was chosen.</summary>
    public virtual void Open() => Show();

    public abstract void Show();

    /// <summary>The common refusal: first whether the activity runs, then whether its record has come.</summary>
    protected string Unless(object record, string notOpen = NotOpen, string noRecord = NoRecord) =>
        !IsOffered ? notOpen : record == null ? noRecord : null;

    /// <summary>Begins to hear what changes it. It does so whenever it shows: also when a full page that lay over it has closed.</summary>
    protected virtual void Listen() { }

    protected override void OnActivated() => Listen();
    protected override void OnDeactivated() => listeners.Clear();
}

public abstract class ActivityArea<T> : ActivityArea where T : UIViewBase, new()
{
    public T view => field ??= Node.View<T>();
}

/// <summary>The most common area: a banner above a list.</summary>
public class ListAreaView : UIViewBase
{
    public ExpandTipsCircularScrollView list;
    [Optional] public CountdownLabel RemainTime;

    /// <summary>How far the player has come, and the activity's days.</summary>
    [Optional] public Label Progress, Dates;

    [Optional] public ButtonScaler btnBuy;
    [Optional] public Label Price;
}

public static class ActivityLists
{
    /// <summary>Shows these rows in a list whose cell has a component of this type.</summary>
    public static void ShowRows<TCell, TRow>(this ExpandTipsCircularScrollView list, IReadOnlyList<TRow> rows, Action<TCell, TRow> fill)
        where TCell : Component
    {
        list.Init((cell, number) => fill(cell.Get<TCell>(), rows[number - 1]));
        list.ShowList(rows.Count);
    }

    /// <summary>Shows a reward as tables write it. Drags that begin on an item go to the list around it.</summary>
    public static void Show(this ItemCellRow row, string rewards) => row.Show(StrParser.ItemsOf(rewards), row.Node.GetInParents<ScrollRect>());

    /// <summary>Sets the click of a button that lies in a list, which goes on scrolling under it.</summary>
    public static void OnClickInList(this ButtonScaler button, Action click) =>
        (button.onClick, button.baseScrollRect) = (click, button.Node.GetInParents<ScrollRect>());
}
