namespace Yunfan.Game;

public class MatchThreeUIView : UIViewBase
{
    public MatchThreeUICtrl uiCtrl;
    public ButtonScaler btnReturn, btnTalentBag, btnElementEdgePanel, btnBoardBuffList;
    public ButtonScalerSwitch btnAuto, btnAcc, btnSkip;
    public Node canvasTopPanel, canvasPanelCell, canvasPvpGroundArea, canvasHeroUpInfoArea;
    public Node objMainTurnInfo, objPvpTurnInfo, objScoreLv, objScoreFall, tsfBgParent, boardBuffGround, giftsArea, giftsTamp, bag;
    public Label textRoundTitle, textTurnSide, textCountDown, scoreTuen;
    public Image imgBg, scoreLeft, scoreRight;
    public MatchThreeUI_MyTeamTabList teamTabList;
    public MTDragSkillCtrl dragSkillCtrl;
    public MTStoneSkillAreaCtrl stoneSkillAreaCtrl;
}

/// <summary>The places on the battle page where the battle puts its boards, units and effects.</summary>
public sealed class MatchThreeUICtrl : Component
{
    public Node _tsfScreenLeftDown, _tsfGroundEffectParent, _tsfMonsterParent, _tsfRecycleParent, _gridMonsterBasic, _tsfHeroPanel;
    public Node _gridMatchBasic, _tsfCellParent, _tsfAtkFlyItemParent;
    public Node _gridPvpMatchBasic, _tsfPvpCellParent, _tsfPvpAtkFlyItemParent;
    public Node _tsfEffectBindHero, _tsfEffectBindMonster, _tsfEffectBindGrid, _tsfUIElementEdgePanel;

    public MatchThreeUI pMTUI { get; private set; }

    public void SetMTUI(MatchThreeUI page) => pMTUI = page;

    public bool IsValid() => _tsfGroundEffectParent && _tsfMonsterParent && _tsfRecycleParent && _gridMonsterBasic && _gridMatchBasic;
}

/// <summary>Shows which of the player's teams is fighting.</summary>
public sealed class MatchThreeUI_MyTeamTabList : Component
{
    public List<TabHelper> tabList = [];

    public void SetCurTeam(int teamID)
    {
        foreach (var (team, tab) in tabList.Index())
        {
            tab.Node.Active = PersonModel.Instance.IsTeamUnlock(team);
            tab.SetSelect(team == teamID);
        }
    }
}
