namespace Yunfan.Game;

/// <summary>A button that moves further nodes with it.</summary>
public sealed class ButtonScalerTransform : ButtonScaler
{
    public List<Node> transformList = [];
    public float transformTargetScale = .85f;

    protected override void OnButtonDoScaleDown()
    {
        base.OnButtonDoScaleDown();
        ScaleOthers(transformTargetScale);
    }

    protected override void OnButtonDoScaleUp()
    {
        base.OnButtonDoScaleUp();
        ScaleOthers(1);
    }

    void ScaleOthers(float to)
    {
        foreach (var node in transformList)
            if (node) node.ScaleTo(to, transDuration).SetUnscaled();
    }
}
