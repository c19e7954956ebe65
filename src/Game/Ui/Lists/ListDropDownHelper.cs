namespace Yunfan.Game;

/// <summary>A drop-down whose choices come as a list of words; it scrolls when there are many.</summary>
public sealed class ListDropDownHelper : SimpleDropDownHelper
{
    public Node tempTip, contentTrans, listTrans;
    public ScrollRect scrollRect;
    public float listBasicHeight = 26, listMaxHeight = 45, oneTipHeight = 45;

    public override void SetTipList(List<string> titles)
    {
        foreach (var tip in tipList) tip.Node.Destroy();
        tipList.Clear();
        tempTip.Active = false;
        for (int i = 0; i < titles.Count; i++)
        {
            var node = tempTip.Copy(contentTrans);
            node.Active = true;
            node.Box.AnchoredPosition = tempTip.Box.AnchoredPosition - new System.Numerics.Vector2(0, oneTipHeight * i);
            var tip = node.Get<SimpleDropDownTip>();
            tip.SetData(titles[i], scrollRect);
            tipList.Add(tip);
        }
        contentTrans.Box.Height = oneTipHeight * titles.Count;
        float height = listBasicHeight + contentTrans.Box.Height;
        listTrans.Box.Height = MathF.Min(height, listMaxHeight);
        scrollRect.Movement = height > listMaxHeight ? ScrollMovement.Elastic : ScrollMovement.Clamped;
        ClearCloseIDString();
        BindTips();
    }

    // The list holds still while it opens and closes.
    protected override void OnAnimationBegin() => scrollRect.Enabled = false;
    protected override void OnAnimationEnd() => scrollRect.Enabled = true;
}
