namespace Yunfan.Game;

public class CreateRoleUIView : UIViewBase
{
    public Node textSkipTip;
    public AnimatorStepPlayCtrl animBoyAnimatorCtrl;
}

/// <summary>How it all began, as a comic. Taps turn the pictures; the last one leads on.</summary>
public class CreateRoleUI : UIPageRelateView<CreateRoleUIView>
{
    string specName = "";
    bool ended;

    public override void OnShow(object[] args)
    {
        (specName, ended) = (args.Arg(0, ""), false);
        view.textSkipTip.Active = false;
        view.animBoyAnimatorCtrl.onAnimEnd = OnAnimEnd;
        view.animBoyAnimatorCtrl.Play("CreateRoleUIBoy");
        CreateRoleSounds.Play(LoginConfig.Instance.pBasicConfigVo.pBGSoundComic);
        DebugPointMgr.Instance.Point(DebugPointMgr.E_Point.PlayAnimation);
        new Event_EnterLog_PlayerPlot_Play(1, "播放开场漫画").Track();
    }

    /// <summary>Called when the comic is over, and again by the tap after that.</summary>
    void OnAnimEnd()
    {
        if (!ended)
        {
            ended = view.textSkipTip.Active = true;
            return;
        }
        UIManager.Instance.ClosePage(ID);
        new Event_EnterLog_PlayerPlot_Play(2, "播放开场漫画完成").Track();
        UIManager.Instance.OpenPage(nameof(CreateRoleDoneUI), specName);
    }
}

public class CreateRoleDoneUIView : UIViewBase
{
    public Animator animatorCtrl;
    public AnimationDelegate animationDelegate;
    public ButtonScaler btnSkip;
}

/// <summary>The flight to the island.</summary>
public class CreateRoleDoneUI : UIPageRelateView<CreateRoleDoneUIView>
{
    string specName = "";

    public override void OnShow(object[] args)
    {
        specName = args.Arg(0, "");
        view.btnSkip.onClick = Land;
        view.animationDelegate.animationDelegateEnum = type => { if (type == AnimationDelegate.AnimationType.PageOut) Land(); };
        view.animatorCtrl.Play("CreateRoleDoneUIAnimIn");
        CreateRoleSounds.Play(LoginConfig.Instance.pBasicConfigVo.pBGSoundFlight);
        DebugPointMgr.Instance.Point(DebugPointMgr.E_Point.loginAnim2);
        new Event_EnterLog_PlayerPlot_Play(3, "飞机飞行动画开始").Track();
    }

    void Land()
    {
        new Event_EnterLog_PlayerPlot_Play(4, "飞机飞行动画结束").Track();
        UIManager.Instance.ClosePage(ID);
        UIManager.Instance.OpenPage(nameof(CreateRoleSecretaryUI), specName);
    }
}

public class CreateRoleSecretaryUIView : UIViewBase
{
    public AnimatorStepPlayCtrl animStepFlightRadio, animStepSecretary;
    public ButtonScaler btnSecretaryAnswer2, btnSecretaryAnswer3;
    public Node textSecretary1, textSecretary2, roleItemPoint;
}

/// <summary>The secretary greets the new mayor, and asks for the name.</summary>
public class CreateRoleSecretaryUI : UIPageRelateView<CreateRoleSecretaryUIView>
{
    const int GUIDE_MODE_RES_ID = 153001, FirstPlot = 5;

    enum E_AnimStage { anim = 0, firstQuestion = 1, secondQuestion = 2, createName = 3 }

    string specName = "";
    E_AnimStage animStage;
    MTRoleItem roleItem;

    public override void OnShow(object[] args)
    {
        (specName, animStage) = (args.Arg(0, ""), E_AnimStage.anim);
        view.animStepFlightRadio.Node.Active = true;
        view.animStepSecretary.Node.Active = view.btnSecretaryAnswer2.Node.Active = view.btnSecretaryAnswer3.Node.Active = false;
        view.textSecretary1.Active = view.textSecretary2.Active = false;
        view.btnSecretaryAnswer2.onClick = view.btnSecretaryAnswer3.onClick = Answer;
        view.animStepFlightRadio.onAnimEnd = OnRadioEnd;
        view.animStepSecretary.onAnimEnd = () => { if (animStage == E_AnimStage.anim) ChangeStage(E_AnimStage.firstQuestion); };
        view.animStepFlightRadio.Play("createRoleSecretaryFlightRadioIn");
        RemoveSecretary();
        roleItem = UIModelManager.Instance.CreateRoleModel(GUIDE_MODE_RES_ID, view.roleItemPoint, depth + 1);
        CreateRoleSounds.Play(LoginConfig.Instance.pBasicConfigVo.pBGSoundWakeUp);
        DebugPointMgr.Instance.Point(DebugPointMgr.E_Point.loginAnim3);
        new Event_EnterLog_PlayerPlot_Play(FirstPlot, "秘书对话").Track();
    }

    public override void OnClose() => RemoveSecretary();

    void RemoveSecretary()
    {
        UIModelManager.Instance.RemoveRoleModel(roleItem);
        roleItem = null;
    }

    void OnRadioEnd()
    {
        view.animStepFlightRadio.Node.Active = false;
        view.animStepSecretary.Node.Active = true;
        view.animStepSecretary.Play("createRoleSecretarySecretaryIn");
    }

    void Answer()
    {
        if (animStage is E_AnimStage.firstQuestion or E_AnimStage.secondQuestion) ChangeStage(animStage + 1);
    }

    void ChangeStage(E_AnimStage stage)
    {
        animStage = stage;
        new Event_EnterLog_PlayerPlot_Play(FirstPlot + (int)stage, $"秘书对话{(int)stage}").Track();
        if (stage == E_AnimStage.createName)
        {
            UIManager.Instance.OpenPage(nameof(CreateRoleNameUI), specName);
            return;
        }
        bool first = stage == E_AnimStage.firstQuestion;
        view.textSecretary1.Active = view.btnSecretaryAnswer2.Node.Active = first;
        view.textSecretary2.Active = view.btnSecretaryAnswer3.Node.Active = !first;
        var config = LoginConfig.Instance.pBasicConfigVo;
        if (!first && config.pSecretaryTalk2Sound > 0) AudioManager.Instance.PlaySound(config.pSecretaryTalk2Sound, config.pSecretaryTalk2Dealy);
    }
}

static class CreateRoleSounds
{
    public static void Play(int id)
    {
        if (id > 0) AudioManager.Instance.PlaySound(id);
    }
}
