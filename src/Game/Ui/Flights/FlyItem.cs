namespace Yunfan.Game;

/// <summary>An icon that flies, with a coloured trail and sparks.</summary>
public sealed class FlyItem : Component
{
    public Image ui_imgIcon;
    public Trail ui_effectTail;
    public Emitter ui_effectStar;

    public void SetData(Sprite icon, Color color)
    {
        ui_imgIcon.Sprite = icon;
        if (ui_effectTail) (ui_effectTail.Color, ui_effectTail.EndColor) = (color, color.Alpha(0));
        Show(false);
    }

    public void SetIcon(Sprite icon) => ui_imgIcon.Sprite = icon;

    public void EffectBegin()
    {
        Show(true);
        if (ui_effectTail) ui_effectTail.Clear();
    }

    /// <summary>The icon is gone; what is in the air fades.</summary>
    public void EffectEnd()
    {
        ui_imgIcon.Node.Active = false;
        if (ui_effectStar) ui_effectStar.Loop = false;
    }

    void Show(bool on)
    {
        ui_imgIcon.Node.Active = on;
        if (ui_effectTail) ui_effectTail.Node.Active = on;
        if (!ui_effectStar) return;
        ui_effectStar.Loop = true;
        ui_effectStar.Node.Active = on;
    }
}
