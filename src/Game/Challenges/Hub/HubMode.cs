namespace Yunfan.Game;

public enum WaitanType { None = 0, CityStudy = 1, RLM = 2, RichMan = 3, KillsCity = 4, PersonBoss = 5, PvpArena = 6, WorldBoss = 7 }

/// <summary>A mode as the hub sees it: the function that opens it, the way into it, and whether something waits there.</summary>
sealed record HubMode(TableOpenFuncEnum Function, Action Enter, Func<bool> RedPoint)
{
    /// <summary>A mode looks locked until the server has told of it.</summary>
    public Func<bool> HasData { get; init; } = static () => true;

    public bool IsOpen => OpenFuncSystem.Instance.GetFuncOpen(Function);

    public static HubMode Of(WaitanType type) => modes[type];
    public static bool IsAnyWaiting => modes.Values.Any(static mode => mode.RedPoint());

    static readonly Dictionary<WaitanType, HubMode> modes = new()
    {
        [WaitanType.CityStudy] = new(TableOpenFuncEnum.CityCollege, Page(nameof(CityCollegeMainUI)), static () => CityCollegeModel.Instance.RedPoint),
        [WaitanType.RLM] = new(TableOpenFuncEnum.PersonTalent, static () => RLM_System.Instance.Enter(), static () => RLM_Model.Instance.RedPoint)
        {
            HasData = static () => RLM_Model.Instance.IsKnown,
        },
        [WaitanType.RichMan] = new(TableOpenFuncEnum.RichMan, EnterDiceBoard, static () => UserDataModel.Instance.RichManRedPoint),
        [WaitanType.KillsCity] = new(TableOpenFuncEnum.KillsCity, Page(nameof(KillsCityMainUI)), static () => KillsCityModel.Instance.RedPoint)
        {
            HasData = static () => KillsCityModel.Instance.Multiple_DataVo != null,
        },
        [WaitanType.PersonBoss] = new(TableOpenFuncEnum.SoloBoss, Page(nameof(PersonalBossUI)), static () => PersonalBossModel.Instance.RedPoint),
        [WaitanType.PvpArena] = new(TableOpenFuncEnum.PvpArena, Page(nameof(PvpArenaUI)),
            static () => Of(WaitanType.PvpArena).IsOpen && PvpArenaConfig.Instance.curFightCount > 0 || WaitanPvpUI.IsLadderOpen),
        [WaitanType.WorldBoss] = new(TableOpenFuncEnum.WorldBoss, Page(nameof(WorldBossUI)), static () => WorldBossModel.Instance.RedPoint),
    };

    /// <summary>Goes into the mode. False when it is locked; a tip has said what opens it.</summary>
    public bool TryEnter()
    {
        if (IsOpen) Enter();
        else OpenFuncSystem.Instance.ShowOpenFunTips((int)Function);
        return IsOpen;
    }

    /// <summary>The maze is the one mode that the client has to ask about.</summary>
    public static void AskForMaze()
    {
        if (Of(WaitanType.RLM).IsOpen && !RLM_Model.Instance.IsKnown) RLM_System.Instance.cm_dungeon_info();
    }

    static Action Page(string name) => () => UIManager.Instance.OpenPage(name);

    static void EnterDiceBoard()
    {
        bool isPlaying = RichManModel.Instance.ChapterId > 0;
        GameStageManager.ChangeStage(isPlaying ? EGameState.Chapter : EGameState.EnterRichMan);
        if (isPlaying) TaskSystem.Instance.cm_enter_func_scene(cm_enter_func_scene.Types.FuncType.RichMan);
    }
}
