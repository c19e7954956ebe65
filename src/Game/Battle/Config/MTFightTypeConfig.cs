namespace Yunfan.Game;

/// <summary>What a kind of battle offers and shows. A kind without a row answers no to every question.</summary>
public sealed class MTFightTypeConfig : Singleton_Object<MTFightTypeConfig>
{
    /// <summary>What the top of the battle page counts.</summary>
    public enum E_UITopScoreMode { mainRound, mainTurn, pvpRemainTime, turnNumber }

    static readonly TableMTFightType blank = new() { failTip = "" };

    E_Fight_Type _pvpRankReEnterType;

    /// <summary>All that is set for a kind of battle.</summary>
    public static TableMTFightType Of(E_Fight_Type fightType) => TableDataManager.GetById<TableMTFightType>((int)fightType, false) ?? blank;

    public void InitTableData()
    {
        var marked = TableDataManager.GetAll<TableMTFightType>().LastOrDefault(row => row.isPvpRankReEnterType);
        _pvpRankReEnterType = (E_Fight_Type)(marked?.id ?? 0);
        if (_pvpRankReEnterType == 0) BattleLog.Error("三消战斗类型表 MTFightType, 未配置 跨服匹配重连模式");
    }

    /// <summary>The kind with which the ladder enters an unfinished battle again.</summary>
    public E_Fight_Type GetPvpRankReEnterType() => _pvpRankReEnterType;

    public bool IsPvpMode(E_Fight_Type fightType) => fightType == E_Fight_Type.FightFightPvp;

    /// <summary>The ladder's standing follows the result, so the result page must wait for it.</summary>
    public bool IsRanked(E_Fight_Type fightType) => Of(fightType).victoryPvpRank || Of(fightType).failPvpRank;

    /// <summary>Whether the result page shows a panel.</summary>
    public bool IsPanelEnable(MatchThreeResultUIParam param, E_MTRetPanelType panelType)
    {
        bool victory = param.pRetType == E_MTResultType.victory;
        var row = Of(param.pFightType);
        return panelType switch
        {
            E_MTRetPanelType.bgVictory or E_MTRetPanelType.controlVictory => victory,
            E_MTRetPanelType.bgFail or E_MTRetPanelType.controlFail or E_MTRetPanelType.panelFailTitle => !victory,
            E_MTRetPanelType.panelMvp => victory && row.victoryMVP,
            E_MTRetPanelType.panelDmgSum => victory && row.victoryDmgSum,
            E_MTRetPanelType.panelAward => victory && row.victoryAwardList,
            E_MTRetPanelType.panelPvpRank => victory ? row.victoryPvpRank : row.failPvpRank,
            E_MTRetPanelType.panelWill => victory && row.victoryWill,
            E_MTRetPanelType.panelStrongTip => !victory && row.failStrongTip,
            E_MTRetPanelType.panelExp => param.pExp > 0,
            E_MTRetPanelType.panelScoreLv => victory && MTMgr.Instance.pScoreLvNeedTurnDic.Count > 0,
            _ => false,
        };
    }
}
