namespace Yunfan.Game;

/// <summary>A panel of a page that has several and shows one of them.</summary>
public class UIPageBase
{
    public Node pObj;
    public bool _bShow;

    public virtual void Init(Node node) => (pObj, _bShow) = (node, false);
    public virtual void UnInit() => _bShow = false;
    public virtual void Show() => _bShow = true;
    public virtual void Hide() => _bShow = false;
    public virtual void Refresh() { }
}
