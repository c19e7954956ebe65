namespace Yunfan.Game;

/// <summary>The way to the carnival, with a gauge of the city's happiness.</summary>
public sealed class CarnivalBtn : PageWidget
{
    const float pointerRotMin = 120, pointerRotMax = -120;

    public ProgressBar bar;
    public Node pointer;
    public Label value;

    protected override void OnCreated()
    {
        Get<ButtonScaler>().onClick = static () => UIManager.Instance.OpenPage(nameof(CarnivalUI));
        listeners.On(EventName.EVENT_MONEY_UPDATE, _ => ShowJoy());
    }

    protected override void OnActivated() => ShowJoy();

    void ShowJoy()
    {
        float share = Math.Clamp((float)CarnivalUI.Happy / CarnivalUI.Limit, 0, 1);
        bar.SetPercentage(share);
        pointer.LocalRotation = float.Lerp(pointerRotMin, pointerRotMax, share);
        NumberUtil.ConsumeToDisplay(out string text, CarnivalUI.Happy, CarnivalUI.Limit, "f2", "53FC3C", "ff0000", "53FC3C");
        value.Text = text;
    }
}
