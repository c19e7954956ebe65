namespace Yunfan.Game;

/// <summary>
/// A plain object that leads the nodes of one layout. The layout's <see cref="UIBinder"/> tells it what happens to them; its slots
/// are there to be overridden.
/// </summary>
public class UIController
{
    public string signId = "";
    public UIBinder uiBinder;
    protected internal bool _isFocus;

    public Node sceneNode => uiBinder?.Node;
    public Box transform => uiBinder ? uiBinder.Box : null;
    public bool activeSelf => sceneNode is { Active: true };
    public bool activeInHierarchy => sceneNode is { ActiveInScene: true };

    /// <summary>Takes over the nodes of a layout, and moves them under the parent when there is one.</summary>
    public virtual void OnInitAsset(Node node, Node parent)
    {
        uiBinder = node.GetOrAdd<UIBinder>();
        uiBinder.Prepare();
        if (parent)
        {
            node.SetParent(parent);
            (node.LocalPosition, node.LocalScale, node.LocalRotation) = (default, System.Numerics.Vector3.One, 0);
        }
        uiBinder.OnInit(this, signId);
    }

    public virtual void SetActive(bool active)
    {
        if (uiBinder) uiBinder.Node.Active = active;
    }

    /// <summary>Once, before the first frame in which the nodes are active, right after <see cref="OnActivated"/>.</summary>
    public virtual void OnFirstFrame() { }
    public virtual void OnParentChanged() { }
    public virtual void OnActivated() { }
    public virtual void OnDeactivated() { }
    /// <summary>Every frame while the page is open; a page tells its child items.</summary>
    public virtual void OnFrame() { }
    /// <summary>The nodes are gone.</summary>
    public virtual void OnDisposed() { }
    public virtual void OnFocus() => _isFocus = true;
    public virtual void OnLoseFocus() => _isFocus = false;
    public virtual void OnDepthChange() { }
    /// <summary>A page that covers everything hides this one.</summary>
    public virtual void OnMutexed() { }
    /// <summary>What covered this page is gone.</summary>
    public virtual void OnReleaseMutexed() { }
}
