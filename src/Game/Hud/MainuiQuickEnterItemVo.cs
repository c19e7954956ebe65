using static Yunfan.Game.JumpManager;

namespace Yunfan.Game;

/// <summary>A quick entry: what it says about its feature, whether something waits there, and the way to it.</summary>
public class MainuiQuickEnterItemVo(TableMainUIQuickEnter row)
{
    const string Closed = "0", Over = "已结束";

    /// <summary>What the entry of a function tells, when its point shows, and where it leads.</summary>
    sealed record Rule(Func<string> Info, Func<bool> IsWaiting, Action Go);

    static readonly Dictionary<TableOpenFuncEnum, Rule> rules = new()
    {
        [TableOpenFuncEnum.RichMan] = new(static () => IfOpen(TableOpenFuncEnum.RichMan, UserDataModel.Instance.RichManCoin),
            static () => UserDataModel.Instance.RichManRedPoint, static () => JumpTo(E_JumpType.RichManEnterUI)),
        [TableOpenFuncEnum.PvpArena] = new(static () => IfOpen(TableOpenFuncEnum.PvpArena, PvpArenaConfig.Instance.curFightPos + 1),
            static () => PvpArenaConfig.Instance.RedPoint, static () => JumpTo(E_JumpType.PvpArenaUI)),
        [TableOpenFuncEnum.Carbarn] = new(CityMapModel.Instance.GetRideBuildMakeData,
            static () => IsMountReady || RideConfig.Instance.GetRedPointReward(),
            static () => UIManager.Instance.OpenPage(nameof(RideBuildUI), IsMountReady ? 1 : 0)),
        [TableOpenFuncEnum.PinTu] = new(static () => CollectChipModel.Instance.GetNotPutNum().ToString(),
            static () => CollectChipModel.Instance.isCanGetReward(), static () => JumpTo(E_JumpType.PinTuUI)),
        [TableOpenFuncEnum.LadderPvp] = new(static () => PvpRankConfig.Instance.pBasicConfig.pPvpInfo.pOpenTimeMainUITips,
            static () => PvpRankModel.Instance.pLadderTimeOpen, static () => JumpTo(E_JumpType.LadderPvp)),
        [TableOpenFuncEnum.PersonTalent] = new(static () => RLM_Model.Instance.IsKnown
                ? TimeHelper.Instance.GetRemainDurTimeByTime(RLM_Model.Instance.next_clear_time) : Over,
            static () => RLM_Model.Instance.IsPlaying, static () => RLM_System.Instance.Enter()),
        [TableOpenFuncEnum.TalentCenter] = new(static () => TalentCenterSystem.Instance.GetTalentType(),
            static () => TalentCenterSystem.Instance.RedPoint(), static () => UIManager.Instance.OpenPage(nameof(TalentCenterUI))),
    };

    public TableMainUIQuickEnter table => row;
    public TableOpenFuncEnum Function => (TableOpenFuncEnum)row.funId;

    Rule rule => rules.GetValueOrDefault(Function);

    static bool IsMountReady => RideConfig.Instance.GetRedPointBuild();

    static bool IsFunctionOpen(TableOpenFuncEnum function) => OpenFuncSystem.Instance.GetFuncOpen(function);
    static string IfOpen(TableOpenFuncEnum function, long value) => IsFunctionOpen(function) ? value.ToString() : Closed;
    static void JumpTo(E_JumpType type) => JumpManager.Instance.Jump((int)type);

    /// <summary>The mounts need their garage, everything else its function.</summary>
    public bool IsOpen => Function == TableOpenFuncEnum.Carbarn ? PersonModel.HasGarage : IsFunctionOpen(Function);

    public string GetRemainIngNun() => rule?.Info() ?? "";
    public bool RedPointType() => rule?.IsWaiting() == true && (Function == TableOpenFuncEnum.Carbarn || IsOpen);

    /// <summary>The line below the name.</summary>
    public string Info => Function == TableOpenFuncEnum.Carbarn && IsMountReady ? "可合成车辆"
        : Function == TableOpenFuncEnum.PvpArena && PvpArenaConfig.Instance.curFightPos == ArenaRules.NoRoom ? PvpArenaConfig.Instance.PlaceText
        : StrParser.Unescape(string.Format(row.TextInfo, GetRemainIngNun()));

    /// <summary>What the entry says while it is closed.</summary>
    public string Lock => string.Format(row.luckText ?? "", TableDataManager.GetById<TableOpenFunc>(row.funId, false)?.lv);

    public void Go()
    {
        if (IsOpen) rule?.Go();
        else if (Function == TableOpenFuncEnum.Carbarn) TipsUIManager.Instance.Show("请建造汽车城");
        else OpenFuncSystem.Instance.ShowOpenFunTips(row.funId);
    }
}
