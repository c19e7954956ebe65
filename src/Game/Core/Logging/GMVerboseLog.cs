namespace Yunfan.Game;

/// <summary>
/// Which systems write their detailed log lines. A tester's choice survives restarts. Ask <see cref="IsVerboseLog"/> before building
/// a detailed line.
/// </summary>
public static class GMVerboseLog
{
    const string PREFS_KEY = "gmVerboseLog_";

    /// <summary>The switches that testers are offered, with their labels.</summary>
    public static readonly IReadOnlyList<(E_SystemID Id, string Label)> _dataList =
    [
        (E_SystemID.Guide, "引导"),
        (E_SystemID.NWorld, "海外"),
        (E_SystemID.NWorld_Farm, "海外-家园"),
        (E_SystemID.MatchThree, "三消"),
        (E_SystemID.MatchThree_Fly, "三消-飞行/子弹相关日志"),
        (E_SystemID.MatchThree_Action, "三消-Action相关日志"),
        (E_SystemID.MatchThree_Skill, "三消-技能相关日志"),
        (E_SystemID.MatchThree_AboutCreate, "三消-创建相关日志"),
        (E_SystemID.MatchThree_AboutRelease, "三消-销毁回收相关日志"),
        (E_SystemID.MatchThree_Damage, "三消-伤害相关日志"),
        (E_SystemID.MatchThree_DamageStorage, "三消-伤害存储日志"),
        (E_SystemID.MatchThree_EntityStats, "三消-目标属性变化日志"),
        (E_SystemID.MatchThree_Stone, "三消-棋盘宝石相关日志"),
        (E_SystemID.MatchThree_VerboseObjectPool, "三消-繁杂对象池相关日志"),
        (E_SystemID.MatchThree_BanFullRageActionLog, "三消-禁用满能量Action日志打印"),
        (E_SystemID.Effect, "特效"),
        (E_SystemID.HPChange, "飘字"),
        (E_SystemID.Ladder, "天梯"),
        (E_SystemID.MiscStarsAnim, "星星动画"),
        (E_SystemID.CityDrag, "城市拖拽"),
        (E_SystemID.NWMapDragCtrl, "海外-摄像机相关"),
        (E_SystemID.SCMapDragCtrl, "主线闯关-摄像机相关"),
        (E_SystemID.Task, "任务"),
        (E_SystemID.TopMoneyShortCutBar, "顶部货币栏"),
        (E_SystemID.Sound, "声音"),
        (E_SystemID.ToastTipVerbose, "Tips详细打印"),
        (E_SystemID.NetworkSocket, "网络socket"),
        (E_SystemID.ButtonScaler, "按钮"),
        (E_SystemID.Prefs, "Prefs"),
        (E_SystemID.MapDragCtrl_default, "通用地图拖拽"),
        (E_SystemID.MapDragCtrl_calRatio, "通用地图拖拽-计算比例"),
        (E_SystemID.MapDragCtrl_zoom, "通用地图拖拽-zoom"),
        (E_SystemID.LCStage, "LCStage"),
        (E_SystemID.Loot, "掉落物"),
        (E_SystemID.SeaIslandNPCPos, "海岛-npc位置"),
        (E_SystemID.TableDataCheck, "配置表检查"),
    ];

    static readonly HashSet<E_SystemID> _defaultTrueSystemIDSet = [E_SystemID.TableDataCheck];
    static readonly Dictionary<E_SystemID, bool> _verboseLogDic = [];

    /// <summary>Raised when all switches went back to their defaults.</summary>
    public static event Action Cleared;

    public static bool IsVerboseLog(E_SystemID systemID_) => _verboseLogDic.TryGetValue(systemID_, out bool on) ? on : Stored(systemID_);

    static bool Stored(E_SystemID systemID) =>
        Store.Has(KeyOf(systemID)) ? Store.GetInt(KeyOf(systemID)) > 0 : _defaultTrueSystemIDSet.Contains(systemID);

    public static void ToggleVerboseLogImpl(E_SystemID systemID_)
    {
        bool on = _verboseLogDic[systemID_] = !IsVerboseLog(systemID_);
        Store.Set(KeyOf(systemID_), on ? 1 : 0);
    }

    /// <summary>Reads the switches once, so that asking for one costs next to nothing.</summary>
    public static void InitVerboseSaveData()
    {
        foreach (var id in Enum.GetValues<E_SystemID>()) _verboseLogDic[id] = Stored(id);
    }

    public static void ClearAndCloseAllVerboseSaveData()
    {
        foreach (var (id, _) in _dataList) Store.Delete(KeyOf(id));
        InitVerboseSaveData();
        Cleared?.Invoke();
    }

    static string KeyOf(E_SystemID id) => PREFS_KEY + id;
}
