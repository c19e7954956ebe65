namespace Yunfan.Game;

/// <summary>A hand that shows a drag, again and again, until its node is hidden.</summary>
public sealed class GuideDragHint : Component
{
    const float Round = 1.5f, PressPart = .2f, DragPart = .55f;

    public Image hand;

    GuideDragHintVo _hintVo;
    float _time;

    /// <summary>The hand follows the record, whose owner may go on changing it.</summary>
    public void PlayDragByHintVo(GuideDragHintVo hintVo)
    {
        (_hintVo, _time, Node.Active) = (hintVo, 0, true);
        OnFrame();
    }

    protected override void OnFrame()
    {
        if (_hintVo == null) return;
        float part = (_time += Clock.RealDelta) % Round / Round;
        float dragged = Math.Clamp((part - PressPart) / DragPart, 0, 1);
        hand.Box.AnchoredPosition = _hintVo.pDragOffset * MathF.Sin(dragged * MathF.PI / 2);
        hand.Color = Color.White.Alpha(MathF.Min(1, MathF.Min(part, 1 - part) / PressPart));
    }
}
