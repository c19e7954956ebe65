namespace Yunfan.Game;

/// <summary>Keeps an icon at the left of a centred text.</summary>
public sealed class TextIcon : Component
{
    public float defaultOffsetX = 20;
    public Label m_text;
    public Image m_icon;
    public bool m_bEnableIcon = true;

    public void SetText(string text)
    {
        m_text.Text = text;
        Adjust();
    }

    public void SetIcon(string path)
    {
        m_icon.Sprite = AssetSystem.Instance.LoadAsset<Sprite>(path);
        HideIcon(false);
        Adjust();
    }

    public void Adjust()
    {
        if (m_bEnableIcon && m_icon)
            m_icon.Node.LocalPosition = m_icon.Node.LocalPosition with { X = -m_text.PreferredWidth / 2 - defaultOffsetX };
    }

    public void ClearIcon() => HideIcon(true);

    public void HideIcon(bool bHide)
    {
        m_bEnableIcon = !bHide;
        if (m_icon) m_icon.Node.Active = !bHide;
    }
}
