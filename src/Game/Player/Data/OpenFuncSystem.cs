using System.Text;

namespace Yunfan.Game;

/// <summary>Which functions of the game the player has reached. The server decides; until its list comes, all are closed.</summary>
public class OpenFuncSystem : Proxy<OpenFuncSystem>
{
    readonly HashSet<int> openFuncSet = [];

    public override void OnInit()
    {
        Handle<sm_open_func_list>(GAME.G_SMOpenFuncList, OnList, "上线推送功能开启");
        Handle<sm_open_func_new>(GAME.G_SMOpenFuncNew, OnNew, "新获得一个功能开启");
    }

    public override void OnReset() => openFuncSet.Clear();

    void OnList(sm_open_func_list msg)
    {
        openFuncSet.Clear();
        GuideConfig.Instance.willGuideList.Clear();
        foreach (int id in msg.FuncId)
        {
            openFuncSet.Add(id);
            if (RowOf(id) is { guideId: > 0 } row) GuideConfig.Instance.willGuideList.Add(row.guideId);
        }
    }

    void OnNew(sm_open_func_new msg)
    {
        openFuncSet.Add(msg.FuncId);
        LCMgr.Instance.GetMainModule<LCModuleBuildingUI>()?.UpdateAllBuildingUIItem();
        EventManager.TriggerEvent(EventName.EVENT_OPEN_FUNC, msg.FuncId);
        if (RowOf(msg.FuncId) is { guideId: > 0 } row) Teach(row.guideId);
        if (msg.FuncId == (int)TableOpenFuncEnum.TaskActive)
            GuideManager.Instance.TriggerEventTriggerGuide((int)GuideDefines.E_EventTriggerGuideId.MileStone);
    }

    static void Teach(int guideId)
    {
        GuideConfig.Instance.GetGuideHelp(guideId)?.SetGuideStateEnum(GuideConfig.GuideStateEnum.Doing);
        GuideManager.Instance.PlayGuide(guideId);
    }

    static TableOpenFunc RowOf(int id) => TableDataManager.GetById<TableOpenFunc>(id, false);

    public bool GetFuncOpen(int funcType) => openFuncSet.Contains(funcType);

    public bool GetFuncOpen(TableOpenFuncEnum function) => GetFuncOpen((int)function);

    /// <summary>Opens the page of a function. One that is still closed says what opens it.</summary>
    public void OpenPage(TableOpenFuncEnum function, string page, params object[] args)
    {
        if (GetFuncOpen(function)) UIManager.Instance.OpenPage(page, args);
        else ShowOpenFunTips((int)function);
    }

    /// <summary>Says what opens a function that is still closed.</summary>
    public void ShowOpenFunTips(int funcType)
    {
        if (GetFuncOpen(funcType)) return;
        if (FunctionRules.TextOfOpener(funcType) is { } text) TipsUIManager.Instance.Show(text);
        else ZOLogger.LogError(E_ZOLogType.OpenFunc, "TableOpenFunc 未找到 功能开启【{0}】！！！", funcType);
    }

    /// <summary>Whether a hero of this level may use a function of the heroes' pages.</summary>
    public bool GetFuncOpenPersonLevel(int funcType, int level) => level >= GetFuncLimitByPersonLevel(funcType);
    public int GetFuncLimitByPersonLevel(int funcType) => RowOf(funcType)?.personLevel ?? 0;

    /// <summary>Opens what the player's tasks have already passed, without a word about it.</summary>
    public void OpenOpenFunc(int openFuncID) => openFuncSet.Add(openFuncID);

    /// <summary>Lists the open functions for the tester's panel.</summary>
    public void GetDebugInfo(StringBuilder sb)
    {
        if (sb == null) return;
        sb.Clear().Append("已开启的功能列表：</color>\n<color=#00FF00>");
        foreach (int id in openFuncSet.Order())
            sb.Append(id).Append(": ").Append(RowOf(id) is { zhushi: { Length: > 0 } name } ? name : "未找到配置").Append('\n');
    }
}
