namespace Yunfan.Game;

public class RichManGodUIView : UIViewBase
{
    public ButtonScaler bg_return;
    public Label richCount, poorCount;
    public Node richMan, poorMan, eff_poor;
}

/// <summary>The god of wealth or of bad luck joins the figure for some throws.</summary>
public class RichManGodUI : DiceEventPage<RichManGodUIView>
{
    const float RainDelay = 2.5f;

    public override void OnShow(object[] args)
    {
        base.OnShow(args);
        CloseBy(view.bg_return);
        view.richMan.Active = dataVo.event_type == E_RichManEventType.EventTypeRichGod;
        view.poorMan.Active = dataVo.event_type == E_RichManEventType.EventTypePayGod;
        view.richCount.Text = view.poorCount.Text = dataVo.datas.FirstOrDefault().ToString();
        Play().Wait(RainDelay).Then(() => view.eff_poor.Active = true);
    }
}
