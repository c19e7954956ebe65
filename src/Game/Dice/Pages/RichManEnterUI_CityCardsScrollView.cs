namespace Yunfan.Game;

/// <summary>A carousel of cards that overlap. The one in the middle lies on top; a tap or a drag brings another there.</summary>
public sealed class RichManEnterUI_CityCardsScrollView : Component, IDrag, IEndDrag
{
    const float JumpTime = .2f;
    const int ShownOnEachSide = 3;

    /// <summary>Its first child is the cell that all others are copies of.</summary>
    public Node m_content;

    /// <summary>From the middle of one cell to the next.</summary>
    public float m_cellWidth = 165;

    Action<int> onSelected;
    int m_curSelectedIndex = -1;
    Tween m_jumpToSeq;

    public List<Node> Cells { get; } = [];

    /// <param name="selected">Hears of each cell that comes to the middle, also during a drag.</param>
    public void ShowList(int num, Action<Node, int> fill, Action<int> selected)
    {
        (onSelected, m_curSelectedIndex) = (selected, -1);
        Cells.Clear();
        m_content.ShowCopies<ButtonScaler>(num, (cell, index) =>
        {
            Cells.Add(cell.Node);
            cell.Node.Name = $"City{index + 1}";
            cell.Box.AnchoredPosition = new(m_cellWidth * index, 0);
            (cell.onClick, cell.onPointerDragEvent, cell.onPointerEndDragEvent) = (() => JumpToIndex(index), OnDrag, OnEndDrag);
            fill(cell.Node, index);
        });
    }

    public void JumpToIndex(int index)
    {
        Select(index);
        m_jumpToSeq?.Kill();
        m_jumpToSeq = m_content.MoveToX(-m_cellWidth * m_curSelectedIndex, JumpTime);
    }

    void Select(int index)
    {
        index = Math.Clamp(index, 0, Cells.Count - 1);
        if (index == m_curSelectedIndex) return;
        m_curSelectedIndex = index;
        foreach (var (place, cell) in Cells.Index().OrderByDescending(cell => Math.Abs(cell.Index - index)))
        {
            cell.Active = Math.Abs(place - index) <= ShownOnEachSide;
            cell.SetLast();
        }
        onSelected(index);
    }

    public void OnDrag(PointerEvent e)
    {
        m_jumpToSeq?.Kill();
        m_content.LocalPosition += new System.Numerics.Vector3(e.Delta.X * Camera.Of(Node).UnitsPerPixel / Node.LocalScale.X, 0, 0);
        Select((int)MathF.Round(-m_content.LocalPosition.X / m_cellWidth));
    }

    public void OnEndDrag(PointerEvent e)
    {
        OnDrag(e);
        JumpToIndex(m_curSelectedIndex);
    }
}
