namespace Yunfan.Game;

/// <summary>A tab with a text for each of its states.</summary>
public sealed class TabButton : Component
{
    public Label m_btn_text_sel, m_btn_text_unsel;
    public int m_index;

    bool m_selected;

    public bool GetSelect() => m_selected;

    public void SetSelect(bool selected)
    {
        if (selected == m_selected) return;
        m_selected = m_btn_text_sel.Node.Active = selected;
        m_btn_text_unsel.Node.Active = !selected;
    }
}

/// <summary>A tab that shows its number, counted from 1.</summary>
public sealed class TabButton2 : Component
{
    public Label m_text;
    public int m_index;

    bool m_selected;

    protected override void OnCreated()
    {
        if (m_text) m_text.Text = (m_index + 1).ToString();
    }

    public bool GetSelect() => m_selected;
    public void SetSelect(bool selected) => m_selected = selected;
}
