namespace Yunfan.Game;

/// <summary>A waiting mark inside a page, such as the battle's.</summary>
public sealed class CommonWaitingCtrl : Component
{
    public Node _objPanel;
    public Animator _animatorCtrl;
    public AnimationDelegate _animationDelegate;
    public Label _textWaiting;

    protected override void OnCreated()
    {
        if (_animationDelegate) _animationDelegate.animationDelegateEnum = OnAnimationEnd;
    }

    public void SetSortingOrder(int order, string layerName = "")
    {
        var canvas = Node.GetOrAdd<Canvas>();
        (canvas.OverrideSorting, canvas.SortingOrder) = (true, order);
        if (layerName != "") canvas.SortingLayer = layerName;
    }

    public bool IsShowing() => _objPanel && _objPanel.Active;

    public void SetText(string text)
    {
        if (_textWaiting) _textWaiting.Text = text;
    }

    public void TurnOff()
    {
        if (_objPanel) _objPanel.Active = false;
        SetText("");
    }

    public void PlayWaitingIn()
    {
        if (_objPanel) _objPanel.Active = true;
        if (_animatorCtrl) _animatorCtrl.Play("commonWaitingIn");
    }

    public void PlayWaitingOut()
    {
        if (IsShowing() && _animatorCtrl) _animatorCtrl.Play("commonWaitingOut");
    }

    void OnAnimationEnd(AnimationDelegate.AnimationType type)
    {
        if (type == AnimationDelegate.AnimationType.PageOut) TurnOff();
    }
}
