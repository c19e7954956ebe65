namespace Yunfan.Game;

/// <summary>A switch whose knob glides between two places.</summary>
public sealed class SlideBtn : Component, IPointerClick
{
    const float OnX = 55, OffX = 5, Speed = 300;

    public Image m_btn_image;
    public Action<bool> clickDelegate;

    public bool m_bOpen { get; private set; }

    public void OnPointerClick(PointerEvent e) => Switch();

    public void Switch()
    {
        m_bOpen = !m_bOpen;
        clickDelegate?.Invoke(m_bOpen);
    }

    protected override void OnFrame()
    {
        if (!m_btn_image) return;
        var knob = m_btn_image.Node;
        float x = knob.LocalPosition.X, way = (m_bOpen ? OnX : OffX) - x, step = Speed * Clock.Delta;
        if (way != 0) knob.LocalPosition = knob.LocalPosition with { X = x + Math.Clamp(way, -step, step) };
    }
}
