namespace Yunfan.Game;

/// <summary>What there is against what is needed, "3/5": red while it does not suffice, green when it does.</summary>
public sealed class Text_12 : Component
{
    static readonly Color Enough = new(106, 255, 48), Short = new(254, 42, 42), Idle = new(190, 190, 190);

    public int m_cur_num { get; private set; }
    public int m_max_num { get; private set; }

    public void SetNum(int nCur, int nMax)
    {
        (m_cur_num, m_max_num) = (nCur, nMax);
        Show($"{nCur}/{nMax}", nCur < nMax ? Short : Enough);
    }

    /// <summary>A gain: type 0 a number, type 1 hundredths as a percentage.</summary>
    public void SetUpNum(int nNum, int type)
    {
        if (Get<Label>() is not { } label) return;
        Show(type switch { 0 => nNum.ToString(), 1 => nNum / 100 + "%", _ => label.Text }, Enough);
    }

    public void SetGray()
    {
        if (m_cur_num < m_max_num && Get<Label>() is { } label) label.Color = Idle;
    }

    void Show(string text, Color color)
    {
        if (Get<Label>() is { } label) (label.Text, label.Color) = (text, color);
    }
}
