namespace Yunfan.Game;

/// <summary>The play mode that the server counts in its usage statistics.</summary>
public enum ESystemStage
{
    Other = 0,
    PrincipalLine = 1001,
    RichMan = 1002,
    TalentTest = 1003,
    RealEstateTycoon = 1004,
    CrossRealmPVP = 1005,
    ClearWaters = 1006,
}
