namespace Yunfan.Game;

/// <summary>The game stage of a battle. <see cref="MTMgr"/> enters it; leaving it for any reason ends the battle.</summary>
public class MatchThreeStage(EGameState state) : FsmStateBase<EGameState>(state)
{
    public override void Enter(object[] args) => UIManager.Instance.ClosePage(nameof(Battle_BOSSWarning_UI));

    public override void Leave(object[] args)
    {
        UIManager.Instance.ClosePage(nameof(PvpRankSearchUI));
        MTSystem.Instance.GiveUpIfUndecided();
        MTMgr.Instance.GameEndByLeaveStage();
    }

    /// <summary>Goes back to the stage before the battle, and to the page of the mode that it belonged to.</summary>
    internal static void Return(MTMgr battle)
    {
        if (GameStageManager.PreGameState == EGameState.MatchThree)
        {
            GameStageManager.ChangeStage(EGameState.MainCity);
            return;
        }
        GameStageManager.ChangeStage(GameStageManager.PreGameState);
        var pages = UIManager.Instance;
        switch (battle.pFightType)
        {
            case E_Fight_Type.FightArenaRank: OpenInHub(nameof(PvpArenaUI)); break;
            case E_Fight_Type.FightFightPvp: OpenInHub(nameof(PvpRankUI)); break;
            case E_Fight_Type.FightWroldBossFight: OpenInHub(nameof(WorldBossUI)); break;
            case E_Fight_Type.FightInstanceSingleFight: OpenKillsCity(1); break;
            case E_Fight_Type.FightInstanceMultipleFight: OpenKillsCity(2); break;
            case E_Fight_Type.FightActivityBossFight: pages.OpenPage(nameof(ActivityListNew), 2, 1); break;
            case E_Fight_Type.FightTowerDungeonFight: pages.OpenPage(nameof(CityCollegeMainUI)); break;
            case E_Fight_Type.FightPersonalBossFight: pages.OpenPage(nameof(PersonalBossUI), battle.pPersonalBossCampId); break;
            case E_Fight_Type.FightTowerChallengeFight:
                pages.OpenPage(nameof(CityClimbTowerMainUI), battle.GetLastResultType() == E_MTResultType.victory);
                break;
            case E_Fight_Type.FightFightCampBoss or E_Fight_Type.FightFightCampFincaFight:
                EventManager.TriggerEvent(EventName.EVENT_CAMP_OPENUI);
                break;
        }
    }

    static void OpenInHub(string page)
    {
        GameStageManager.ChangeStage(EGameState.FuBen);
        UIManager.Instance.OpenPage(page);
    }

    static void OpenKillsCity(int tab)
    {
        UIManager.Instance.ClosePage(nameof(KillsCityTalentUI));
        UIManager.Instance.ClosePage(nameof(KillsCityTalentBagUI));
        UIManager.Instance.OpenPage(nameof(KillsCityMainUI), tab);
    }
}
