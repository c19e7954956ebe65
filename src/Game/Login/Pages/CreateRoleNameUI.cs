namespace Yunfan.Game;

public class CreateRoleNameUIView : UIViewBase
{
    public CommonWaitingCtrl commonWaiting;
    public TextInput inputName;
    public ButtonScaler btnConfirm, btnDice;
}

/// <summary>The new player's name. The server has the last word; a refused name can be changed and sent again.</summary>
public class CreateRoleNameUI : UIPageRelateView<CreateRoleNameUIView>
{
    public const int Sex = 1;
    bool waiting;

    /// <summary>He has asked for another name, or his own was refused. A new connection brings one, too, which must not replace his own.</summary>
    bool takesName;

    public override void OnInit()
    {
        base.OnInit();
        Listen(EventName.EVENT_GET_FREE_NAME, OnGetFreeName);
        Listen(EventName.EVENT_USER_CREATE, OnUserCreate);
        NetManager.Instance.AnswersLost += StopWaiting;
    }

    public override void OnClose() => NetManager.Instance.AnswersLost -= StopWaiting;

    public override void OnShow(object[] args)
    {
        view.btnConfirm.onClick = Confirm;
        view.btnDice.onClick = AskForName;
        view.inputName.Text = args.Arg(0, "");
        LoginModel.Instance.pCreateRole = true;
        DebugPointMgr.Instance.Point(DebugPointMgr.E_Point.setNameUI);
        StopWaiting();
        EventManager.TriggerEvent(EventName.EVENT_OPEN_CREATE_NAME_UI);
    }

    void AskForName()
    {
        takesName = true;
        LoginSystem.Instance.SendGetName();
    }

    void OnGetFreeName(string name)
    {
        if (!takesName) return;
        takesName = false;
        name = StrParser.FilterChar(name);
        int longest = LoginConfig.Instance.pBasicConfigVo.pNameMaxLength;
        view.inputName.Text = name.Length > longest ? name[..longest] : name;
    }

    void OnUserCreate(int error)
    {
        if (error == 0) return;
        takesName = true;
        StopWaiting();
    }

    void StopWaiting()
    {
        waiting = false;
        view.commonWaiting.TurnOff();
    }

    void Confirm()
    {
        if (waiting) return;
        var name = view.inputName.Text;
        if (NameProblem(name) is { } problem)
        {
            TipsUIManager.Instance.Show(problem);
            return;
        }
        waiting = true;
        view.commonWaiting.PlayWaitingIn();
        LoginSystem.Instance.SendCreateUser(name, Sex);
    }

    /// <summary>What is wrong with a player's name; null when it is good.</summary>
    public static string NameProblem(string name)
    {
        int longest = LoginConfig.Instance.pBasicConfigVo.pNameMaxLength;
        return name == "" ? "角色名称不能为空"
            : StrParser.FilterChar(name).Length != name.Length ? "不能有空格、特殊字符"
            : name.Length > longest ? $"角色名称不能超过 {longest} 个字符" : null;
    }
}
