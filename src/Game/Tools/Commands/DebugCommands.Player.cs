using System.Collections;

namespace Yunfan.Game;

// The account, its heroes and tasks, and the chat.
public sealed partial class DebugCommands
{
    const int MostAccounts = 999;
    const float ChatPause = .1f;

    Routine gmSendChatRoutine, gmSendFindNewAccountRoutine;

    static UserDataModel User => UserDataModel.Instance;
    static LoginSystem Login => LoginSystem.Instance;

    // ---- The account. The server takes id and rights from its session, whatever the client believes. ----

    [DebugCommand] static string ShowCharID() => $"charID【{User.UID}】userName【{Login.UserName}】";
    [DebugCommand] static void UpToEighteen() => Login.Acc_mode = UserAccMode.Autonym_18;
    [DebugCommand] static void LogSpecificChannel(string channel = "") => Store.Set(GlobalConfig.JUST_ONCE_SPECIFIC_CHANNEL_KEY, channel);

    [DebugCommand(InGame = true)]
    static void AccountLogout() => AccountSystem.Instance.OnLogout(isInGame: true);

    [DebugCommand]
    static void SetCharID(long id)
    {
        RequirePositive(id);
        User.UID = id;
    }

    [DebugCommand]
    static void SetPreferServerID(int serverId)
    {
        RequirePositive(serverId);
        PrefsManager.Instance.SaveInt(PrefsType.PreferServerID, serverId);
    }

    /// <summary>The next start goes to the deployment of this name or number; without one, to the usual.</summary>
    [DebugCommand]
    static void LogSpecificOperation(string operation = "")
    {
        var row = TableDataManager.GetAll<TableUrl>().Find(row => row.name == operation || $"{row.id}" == operation);
        Require(row != null || operation == "", "没有这个运营渠道");
        Store.Set(GlobalConfig.JUST_ONCE_SPECIFIC_OPERATION_KEY, $"{row?.id}");
    }

    [DebugCommand]
    void FindNewAccount(string prefix, int serverId)
    {
        RequirePositive(serverId);
        Require(Login.State == LoginState.AuthServerConnectSucceed && GameStageManager.GameState == EGameState.Login, "请在登录界面查找");
        Restart(ref gmSendFindNewAccountRoutine, GMSendFindNewAccountImpl(prefix, serverId));
    }

    public void StopAccountSearch() => gmSendFindNewAccountRoutine?.Stop();

    /// <summary>Tries prefix1, prefix2 and so on, until one has no role on this server.</summary>
    static IEnumerator GMSendFindNewAccountImpl(string prefix, int serverId)
    {
        var model = LoginModel.Instance;
        for (int i = 1; i <= MostAccounts; i++)
        {
            Login.SendVirifyLogin(prefix + i);
            yield return new Until(static () => Login.pServerVerifyState != LoginSystem.E_ServerVerifyState.waitingVerify);
            if (Login.pServerVerifyState != LoginSystem.E_ServerVerifyState.verifySuccess) yield break;
            if (model.pUserDataServerIDList.Contains(serverId)) continue;
            EventManager.TriggerEvent(EventName.EVENT_LOGIN_NEW_UI_CHANGE_ACC_NAME, prefix + i);
            ZOLogger.Log(E_ZOLogType.gm, "找到空账号【{0}】", prefix + i);
            if (model.GetUrlVo(serverId) is not { } server) yield break;
            (model.pSelectServerID, model.pWillSelectMaxServerID) = (server.ServerID, false);
            EventManager.TriggerEvent(EventName.EVENT_CHANGE_SERVER, server);
            yield break;
        }
    }

    [DebugCommand(InGame = true)]
    static void EarnMoneyChange(long money)
    {
        User.serverHighData.MaxAddWealth = money;
        EventManager.TriggerEvent(EventName.EVENT_USERDATA_FIGHTDATA);
    }

    [DebugCommand(InGame = true)] static void GetAllItems() => BagConfig.Instance.GMTestGetAllItems();

    [DebugCommand]
    static void PlayerOnLineSetPlayTime(long seconds) => Need(Pages.GetUIPage<OnLineRewardUI>(), "请先打开在线奖励界面").SetSliderDataByPlayTime(seconds);

    // ---- Heroes ----

    [DebugCommand]
    static string ShowPersonList() => "perosnList: "
        + string.Concat(PersonModel.Instance.GetPersonList()
            .Select(static hero => $"{hero.id}({NWorldModel.Instance.GetPersonLineState(hero.id)}), "));

    [DebugCommand]
    static void PersonUpToFight(int heroId, int position = 0) =>
        PersonSystem.Instance.SendPersonFight(0, Need(PersonModel.Instance.GetPerson(heroId), "没有这位勇士").id, position);

    /// <summary>Without an id, of the hero whose page has the focus.</summary>
    [DebugCommand]
    static void PersonOpenStatsUI(int heroId = 0)
    {
        var hero = PersonModel.Instance.GetPerson(heroId) ?? (Pages.GetCurrentFocusPage() as PersonFunctionUI2022)?.Hero;
        Pages.OpenPage(nameof(PersonStatsUI), Need(hero, "没有这位勇士"));
    }

    // ---- Tasks and functions ----

    [DebugCommand] static string OpenFuncPrintAll() => Report(OpenFuncSystem.Instance.GetDebugInfo);

    [DebugCommand(InGame = true)]
    static void OpenFuncAll()
    {
        foreach (var function in TableDataManager.GetAll<TableOpenFunc>()) GMTools.SendGMString($"openFunc open {function.id}");
    }

    [DebugCommand]
    static void TaskFinishMainTask()
    {
        var task = TaskModel.Instance.CurrentShowTask;
        Require(task?.config.pTaskType == TaskDefines.E_TaskType.TaskMain, "当前没有主线任务");
        GMTools.SendGMString($"task finishtask {task.taskId}");
    }

    [DebugCommand]
    static string ShowAllTask() => Report(static text =>
    {
        text.Append("当前任务：");
        if (TaskModel.Instance.CurrentShowTask is { } shown) shown.GetSomeInfoToSB(text, true);
        else text.Append('无');
        text.Append(Green).Append("所有任务：\n");
        foreach (var kind in TaskModel.Instance.AllTasks.GroupBy(static task => task.config.pTaskType).OrderBy(static kind => kind.Key))
        {
            text.Append($"--- {kind.Key} ---\n");
            foreach (var task in kind.OrderBy(static task => task.taskId))
            {
                task.GetSomeInfoToSB(text, false);
                text.Append('\n');
            }
        }
    });

    // ---- Chat ----

    [DebugCommand] static string ChatChannel() => "0：世界；1：队伍；2：私人；3：平台；4：滚屏；5：公会；6：系统";

    /// <summary>With a number of times, the lines are numbered.</summary>
    [DebugCommand(InGame = true)]
    void SendChat(int channel, string content, int times = 0)
    {
        Require(Enum.IsDefined((CHANNEL)channel), "没有这个频道");
        var lines = times < 1 ? [content] : Enumerable.Range(1, times).Select(n => $"{content}_{n}");
        Restart(ref gmSendChatRoutine, GMSendChatImpl((CHANNEL)channel, lines));
    }

    static IEnumerator GMSendChatImpl(CHANNEL channel, IEnumerable<string> lines)
    {
        foreach (var line in lines)
        {
            ChatSystem.Instance.SendChatInfoMsg(User.UID, channel, line);
            yield return new Seconds(ChatPause);
        }
    }
}
