namespace Yunfan.Game;

public class RLM_HotSpringUIView : PlotView
{
    public ButtonScaler btnUse;
    public Label effect;
}

/// <summary>The doctor, who heals the living.</summary>
public class RLM_HotSpringUI : PlotPage<RLM_HotSpringUIView>
{
    public override void OnShow(object[] args)
    {
        base.OnShow(args);
        view.effect.Text = $"所有存活的勇士恢复<color=gain>{MazeRules.Healing}%</color>生命";
        view.btnUse.onClick = () => Operate();
    }
}
