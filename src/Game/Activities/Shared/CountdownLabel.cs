namespace Yunfan.Game;

/// <summary>Writes a time that runs down into the label on its node.</summary>
public sealed class CountdownLabel : Component
{
    public string prefix = "", suffix = "", color = "#53FC3C";

    Func<long> seconds;
    long shown;

    public void Follow(ActivityId id)
    {
        if (!ActivityModel.Instance.IsInCalendar(id)) ZOLogger.LogError(E_ZOLogType.Activity, "id: {0}, 未找到活动时间", (int)id);
        Follow(() => ActivityModel.Instance.SecondsLeft(id));
    }

    public void Follow(Func<long> secondsLeft)
    {
        (seconds, shown) = (secondsLeft, -1);
        OnFrame();
    }

    /// <summary>Stops it at these words.</summary>
    public void Say(string text) => (seconds, Get<Label>().Text) = (null, text);

    protected override void OnFrame()
    {
        if (seconds == null || seconds() == shown) return;
        shown = seconds();
        Get<Label>().Text = prefix + TextUtil.timerFormat(Math.Max(0, shown), color) + suffix;
    }
}
