namespace Yunfan.Game;

public class CloudLoadingUIView : UIViewBase
{
    public Animator animatorCtrl;
    public AnimationDelegate animationDelegate;
    public Node objUIBlock;
}

/// <summary>Clouds close over the screen, the scene changes behind them, and they drift apart again.</summary>
public class CloudLoadingUI : UIPageRelateView<CloudLoadingUIView>
{
    public enum E_State { Nothing = 0, CloudIn = 1, Clouding = 2, CloudOut = 3 }

    /// <summary>Clouds in or out, and what to do once nothing can be seen any more.</summary>
    public readonly record struct CloudLoadingUIParam(bool pIn = true, Action pInCb = null);

    CloudLoadingUIParam _param;

    public E_State _state { get; private set; }

    public override void OnShow(object[] args)
    {
        view.animationDelegate.animationDelegate = OnAnimationEnd;
        _param = args.Arg(0, new CloudLoadingUIParam(true));
        view.objUIBlock.Active = false;
        switch (_state)
        {
            case E_State.Nothing or E_State.CloudOut when _param.pIn:
                _state = E_State.CloudIn;
                view.objUIBlock.Active = true;
                view.animatorCtrl.Play("UI_changjingqiehuan001");
                break;
            case E_State.Clouding when _param.pIn:
                // The screen is covered already, so no clip will say it.
                _param.pInCb?.Invoke();
                break;
            case E_State.CloudIn or E_State.Clouding when !_param.pIn:
                _state = E_State.CloudOut;
                view.animatorCtrl.Play("UI_changjingqiehuan002");
                break;
        }
    }

    void OnAnimationEnd(int number)
    {
        if (number != (int)AnimationDelegate.AnimationType.SceneChangeStart || _state != E_State.CloudIn) return;
        _state = E_State.Clouding;
        _param.pInCb?.Invoke();
    }
}
