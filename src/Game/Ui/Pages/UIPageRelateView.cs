namespace Yunfan.Game;

/// <summary>
/// The base of every page: its widgets stand in a view class, so that the page's code reaches them as <c>view.btnClose</c>.
/// <see cref="UIPage.OnShow"/> runs on every opening, before the page counts as open.
/// </summary>
public class UIPageRelateView<T> : UIPage where T : UIViewBase, new()
{
    /// <summary>Closes this much before the end of the closing clip, so that its last pose never stands still.</summary>
    const float ClipRest = .05f;

    public T view;

    protected internal override Type ViewType => typeof(T);

    protected override void BindView()
    {
        view = new();
        view.InjectBinder(uiBinder);
    }

    /// <summary>Plays a clip of the page's own animator and closes the page when it ends. Until then it takes no touches.</summary>
    public void PlayAnimClose(string animName)
    {
        if (string.IsNullOrEmpty(animName) || !uiBinder) return;
        sceneNode.GetOrAdd<CanvasGroup>().Interactable = false;
        var animator = uiBinder.Get<Animator>();
        float length = 0;
        if (animator)
        {
            length = animator.LengthOf(animName);
            animator.Speed = 1;
            animator.Play(animName);
        }
        TimerManager.Instance.CreateTimer(length - ClipRest, _ => UIManager.Instance.ClosePage(ID), null, TimerManager.TimerType.ScaledTime).Start();
    }
}
