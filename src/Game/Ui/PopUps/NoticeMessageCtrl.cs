namespace Yunfan.Game;

/// <summary>A ticker: texts pass from right to left, one after another. It hides when there are none.</summary>
public sealed class NoticeMessageCtrl : Component
{
    const float Speed = 200;

    public Label m_TxtMsg;
    public Node icon;

    readonly Queue<string> m_MsgQueue = new();

    public bool isScrolling { get; private set; }

    protected override void OnCreated()
    {
        if (!isScrolling) Show(false);
    }

    public void AddMessage(string text)
    {
        m_MsgQueue.Enqueue(text);
        if (!isScrolling) Next();
    }

    void Next()
    {
        isScrolling = m_MsgQueue.TryDequeue(out var text);
        Show(isScrolling);
        if (!isScrolling) return;
        m_TxtMsg.Text = text;
        var box = m_TxtMsg.Box;
        box.Width = m_TxtMsg.PreferredWidth;
        float view = m_TxtMsg.Node.Parent.Box.Width, start = (box.Width + view) / 2;
        m_TxtMsg.Node.LocalPosition = m_TxtMsg.Node.LocalPosition with { X = start };
        // The label's own tween ends with the page, so a new page starts afresh.
        m_TxtMsg.Node.MoveToX(-start, (start + view) / Speed, Ease.Linear).OnComplete(Next);
    }

    void Show(bool on)
    {
        Node.Active = on;
        if (icon) icon.Active = on;
    }
}
