namespace Yunfan.Game;

/// <summary>The funnel: marks each step from the program's start to the city, so that a publisher can see where players give up.</summary>
public partial class DebugPointMgr : Singleton_Object<DebugPointMgr>
{
    public enum E_Point
    {
        // The older steps. They have no label.
        none = 100, childAnnouncement, triggerHotUpdate, beginGetVersionInfo, getVersionInfoSuccess, beginCopyGameData, copyGameDataSuccess,
        beginInitProgram, programInitSuccess, getAccountInfo, registerAccountSuccess, openIdentificationUI, IdentificationUISuccess,
        getGameAnnouncement, closeGameAnnouncement, checkUserAgreement, selectServerList, loginSuccess, loginAnim2, loginAnim3, setNameUI,
        createRoleDone, entryCity,

        OpenApp = 101001, ShowLogo = 102001, LoadFristSceneStart = 103001, LoadFristSceneEnd = 104001, ShowSDKLogin = 105001,
        SDKLoginSucc = 106001, ShowIdentification = 107001, IdentificationVerifySucc = 108001, GameAccountLoginSucc = 109001,
        GetServerList = 110001, EnterGameServer = 111001, PlayAnimation = 112001, CreateRoleSucc = 113001, EnterGameCity = 114001,
    }

    static readonly Dictionary<E_Point, string> _debugPointLogDic = new()
    {
        [E_Point.OpenApp] = "打APP", [E_Point.ShowLogo] = "健康忠告", [E_Point.LoadFristSceneStart] = "开始加载",
        [E_Point.LoadFristSceneEnd] = "结束加载", [E_Point.ShowSDKLogin] = "拉起SDK", [E_Point.SDKLoginSucc] = "DK登录成功",
        [E_Point.ShowIdentification] = "防沉迷弹出", [E_Point.IdentificationVerifySucc] = "防沉迷验证成功",
        [E_Point.GameAccountLoginSucc] = "游戏账号登录成功", [E_Point.GetServerList] = "获取服务器列表", [E_Point.EnterGameServer] = "进入服务器",
        [E_Point.PlayAnimation] = "播放片头动画", [E_Point.CreateRoleSucc] = "创建角色成功", [E_Point.EnterGameCity] = "进入游戏成功",
    };

    /// <summary>Nothing is sent: a build that wants the report starts <see cref="DOSendPointMsg"/> here.</summary>
    public void Point(E_Point point)
    {
        if (!_debugPointLogDic.ContainsKey(point)) ZOLogger.LogWarning(E_ZOLogType.debugPoint, "【{0}】未添加对应的描述", point);
    }
}
