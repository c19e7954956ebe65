namespace Yunfan.Game;

/// <summary>The kinds of stored settings. Stored files hold their names, so a name stays.</summary>
public enum PrefsType
{
    BgMusic = 0,
    Voice = 1,
    SeaChapterAreaState = 2,
    DayNightMode = 3,
    PreferServerID = 4,
    SaveMTAutoState = 5,
    SaveMTAccState = 6,
    SeaIslandLootPos = 7,
    LastInGameTime = 8,
    GMCmdHistory = 9,
    GMCmdHistoryMarkIndex = 10,
    IsShowedFirstChargeUI = 11,
    StartupCmdList = 12,
    StartupCmdListEnable = 13,
    StartupCmdListCount = 14,
    MTProtocolTtileColor = 15,
    ProtocolRecorderReplayFileName = 16,
    ProtocolRecorderReplayAlways = 17,
    SkippedTaskGuide = 19,
}
