using static Yunfan.Game.GuideConfig;

namespace Yunfan.Game;

public class GMToolTaskJumpGuideView : UIViewBase
{
    public TextInput inputCode_task, inputCode_jump, inputCode_guide;
    public ButtonScaler btnSend_task, btnSend_jump, btnSend_guide, btnGuideSwitch;
    public Label textGuideSwitch;
    public TabSelection tabSelection;
    public Node pageList;
}

/// <summary>Follows a task's jump, and plays any guide whatever the player has learnt. Its other tabs hold the test entries and widgets.</summary>
public sealed class GMToolTaskJumpGuide : GMToolPanelBase
{
    /// <summary>The guides as they were before the last play; null when they have been given back.</summary>
    OrderedDictionary<int, GuideHelpVo> _guideHelpDic;

    GMToolTaskJumpGuideView view => field ??= Node.View<GMToolTaskJumpGuideView>();

    public static string GuideSwitchText => GuideManager.Instance.IsGuiding() ? "禁用引导" : "无引导";

    /// <summary>Stops the running guide, and keeps it from beginning again in this run.</summary>
    public static void BanRunningGuide()
    {
        var guides = GuideManager.Instance;
        if (!guides.IsGuiding()) return;
        guides.BanGuide(guides.GetDoingGuideID());
        guides.StopGuide();
        ScreenCutoffHelper.Instance.TurnOff(E_SystemID.Guide);
        ScreenHighlightHelper.Instance.TurnOff(E_SystemID.Guide, 0, 0);
    }

    protected override void OnCreated()
    {
        Sends(view.btnSend_task, view.inputCode_task, FollowTask);
        Sends(view.btnSend_jump, view.inputCode_jump, Jump);
        Sends(view.btnSend_guide, view.inputCode_guide, PlayGuide);
        view.btnGuideSwitch.onClick = BanRunningGuide;
        view.tabSelection.clickDelegate = tab => view.tabSelection.ShowTab(view.pageList, tab);
    }

    static void Sends(ButtonScaler button, TextInput input, Action<int> send) => button.onClick = GMTools.InGameOnly(() =>
    {
        if (input.Number() is { } number) send(number);
        else Refuse("请输入数字");
    });

    static void Refuse(string why)
    {
        Log.Info("GMToolTaskJumpGuide " + why);
        TipsUIManager.Instance.Show(why);
    }

    protected override void OnFrame() => view.textGuideSwitch.Text = GuideSwitchText;

    public override bool SetPanelShow(bool bShow)
    {
        if (!base.SetPanelShow(bShow)) return false;
        if (bShow) view.tabSelection.ShowTab(view.pageList, 0);
        else Restore();
        return true;
    }

    void FollowTask(int taskId)
    {
        if (TableDataManager.GetById<TableTaskMain>(taskId, false) is not { } task) Refuse($"没有任务：{taskId}");
        else if (task.guideID < 1) Jump(task.jumpType);
        else PlayGuide(task.guideID);
    }

    static void Jump(int jumpType)
    {
        if (!JumpManager.Exists(jumpType)) Refuse($"没有跳转：{jumpType}");
        else JumpManager.Instance.Jump(jumpType);
    }

    /// <summary>All other guides count as done meanwhile, so that none gets in its way.</summary>
    void PlayGuide(int guideId)
    {
        var config = GuideConfig.Instance;
        if (config.GetGuideHelp(guideId) == null)
        {
            Refuse($"没有引导：{guideId}");
            return;
        }
        Restore();
        var guides = config.GetAllGuideHelpVoDic();
        _guideHelpDic = new(guides.Select(static guide => KeyValuePair.Create(guide.Key, guide.Value.Clone())));
        foreach (var guide in guides.Values) guide.guideStateEnum = GuideStateEnum.Done;
        guides[guideId].SetGuideStateEnum(GuideStateEnum.Doing);
        GuideManager.Instance.PlayGuide(guideId, bForce: true);
    }

    /// <summary>The server is told as well, or the next login would find all guides done.</summary>
    void Restore()
    {
        if (_guideHelpDic == null) return;
        GuideConfig.Instance.ReplaceAllGuideHelpVoDic(_guideHelpDic);
        _guideHelpDic = null;
        SettingProxy.Instance.UpdateGuideSetting();
    }
}
