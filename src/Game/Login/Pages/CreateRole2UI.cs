namespace Yunfan.Game;

public class CreateRole2UIView : UIViewBase
{
    public Node objAnimation, objVideo;
    public Animator animatorCtrl, mainAnimatorCtrl;
    public AnimationDelegate animationDelegate, mainAnimationDelegate;
    public ButtonScaler btnBg, btnSkip;
    public Label textName;
    public VideoPlayer videoPlayer;
}

/// <summary>
/// The other opening: a film, then the letter of appointment, then the name. The city loads meanwhile. Only testers open it: the game has
/// <see cref="CreateRoleUI"/>.
/// </summary>
public class CreateRole2UI : UIPageRelateView<CreateRole2UIView>
{
    enum E_PageStage { begin = 0, videoplaying = 1, animing = 2, setName = 3 }

    string specName = "";
    E_PageStage stage;
    double videoStart;

    static LoginBasicConfigVo Film => LoginConfig.Instance.pBasicConfigVo;

    double Played => Clock.RealNow - videoStart;
    bool CanSkip => stage is E_PageStage.videoplaying or E_PageStage.animing && Played >= Film.pCanSkipTime;

    public override void OnShow(object[] args)
    {
        view.textName.Text = specName = args.Arg(0, "");
        view.btnSkip.onClick = () => { if (CanSkip) ChangeStage(stage + 1); };
        view.btnBg.onClick = () => { if (CanSkip && stage == E_PageStage.animing) ChangeStage(E_PageStage.setName); };
        view.mainAnimationDelegate.animationDelegateEnum = type => GoOnAfterClip(type, E_PageStage.begin);
        view.animationDelegate.animationDelegateEnum = type => GoOnAfterClip(type, E_PageStage.animing);
        Listen(EventName.EVENT_CREATE_ROLE_QUICK_SET_NAME, TakeSuggestedName);
        ChangeStage(E_PageStage.begin);
        CreateRoleSounds.Play(Film.pBGSound);
    }

    public override void OnFrame()
    {
        base.OnFrame();
        if (stage == E_PageStage.videoplaying && Played >= Film.pVideoTime) ChangeStage(E_PageStage.animing);
        view.btnSkip.Node.Active = CanSkip;
    }

    void GoOnAfterClip(AnimationDelegate.AnimationType type, E_PageStage clipStage)
    {
        if (type == AnimationDelegate.AnimationType.PageIn && stage == clipStage) ChangeStage(stage + 1);
    }

    void TakeSuggestedName()
    {
        if (stage != E_PageStage.setName) ChangeStage(E_PageStage.setName);
        LoginSystem.Instance.SendCreateUser(specName, CreateRoleNameUI.Sex);
    }

    void ChangeStage(E_PageStage next)
    {
        stage = next;
        view.objVideo.Active = stage == E_PageStage.videoplaying;
        view.objAnimation.Active = stage >= E_PageStage.animing;
        switch (stage)
        {
            case E_PageStage.begin:
                view.mainAnimatorCtrl.Play("CreateRole2UIin");
                break;
            case E_PageStage.videoplaying:
                videoStart = Clock.RealNow;
                view.videoPlayer.Play(Film.pVideoName);
                EventManager.TriggerEvent(EventName.EVENT_LOGIN_LOAD_HOME_SCENE);
                DebugPointMgr.Instance.Point(DebugPointMgr.E_Point.PlayAnimation);
                break;
            case E_PageStage.animing:
                view.animatorCtrl.Play("piantou_play");
                break;
            case E_PageStage.setName:
                view.animatorCtrl.Play("piantou_play2");
                UIManager.Instance.OpenPage(nameof(CreateRoleNameUI), specName);
                break;
        }
    }
}
