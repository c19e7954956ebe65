using System.Numerics;

namespace Yunfan.Game;

/// <summary>The monsters of a battle. A dead one stays until its death has been shown.</summary>
public sealed class MTBattleMgr
{
    readonly List<MTMonsterItem> _monsterList = [];
    readonly MTFormationBattleAreaHelper _formationBattleAreaHelper = new();
    MTBattleAreaCtrl _battleAreaCtrl;

    IEnumerable<MTMonsterItem> Living => _monsterList.Where(static monster => !monster.IsDead());

    /// <summary>All cards on the field, dying ones too.</summary>
    public IReadOnlyList<MTMonsterItem> pAllMonsters => _monsterList;

    public void GameCreate(MTBattleAreaCtrl battleAreaCtrl) => _battleAreaCtrl = battleAreaCtrl;
    public void GameEnd() => RecycleAllMonster();

    /// <summary>A monster may leave the list in its own tick.</summary>
    public void Tick(float deltaTime, float time)
    {
        for (int i = _monsterList.Count - 1; i >= 0; i--) _monsterList[i].OnTick(deltaTime, time);
    }

    // ---- Cards ----

    /// <summary>Null, with an error in the log, when its config or card is missing. It is hit by columns after <see cref="RefreshArea"/>.</summary>
    /// <param name="specificUUID">The local id of a monster that it replaces, or 0.</param>
    public MTMonsterItem CreateMonster(MTStatsVo statsVo, MTMonsterStandPosConfigVo standPos, long specificUUID = 0)
    {
        var battle = MTMgr.Instance;
        int configID = statsVo.GetStatInt(E_Stats.configID);
        battle.RemoveWillCreateMonsterSMID(statsVo.GetStatInt(E_Stats.smID));
        if (!battle.pRunning || battle.pIsEnding) return null;
        if (MTConfig.Instance.FindMonsterConfig(configID) is { } config && standPos != null
            && CreateCard(statsVo, config, standPos, specificUUID) is { } monster)
        {
            battle.AddSMID_UUID(monster.GetSMID(), monster.GetUUID());
            battle.SetEntityInitPosBySMID(monster.GetSMID(), monster.Node, monster.Node.Position);
            _monsterList.Add(monster);
            // The next form of the monster that the player has chosen is chosen, too.
            monster.SetSelect(battle.GetSelectMonster() == monster);
            if (statsVo.IsStatZero(E_Stats.hp)) monster.DoDead();
            return monster;
        }
        BattleLog.Error($"[三消] 未找到怪物【{configID}】");
        return null;
    }

    public MTMonsterItem CopyMonster(MTMonsterItem monster) =>
        CreateCard(monster.GetData().GetStatsVo(), monster.GetData().GetConfig(), monster.GetStandPos(), 0);

    MTMonsterItem CreateCard(MTStatsVo statsVo, MTMonsterConfigVo config, MTMonsterStandPosConfigVo standPos, long specificUUID)
    {
        var monster = _battleAreaCtrl.CreateMonsterItem(config.pMonsterTypeConfigVo.pMonsterCardResID, standPos, specificUUID);
        monster?.SetData(statsVo, config, standPos);
        return monster;
    }

    public void RefreshArea() => _formationBattleAreaHelper.RefreshArea(_monsterList);

    public void RecycleMonster(MTMonsterItem monster)
    {
        if (monster)
        {
            _monsterList.Remove(monster);
            _formationBattleAreaHelper.RemoveEntity(monster);
            monster.Release();
        }
        MTMgr.Instance.TryFinish(false);
    }

    public void RecycleAllMonster()
    {
        foreach (var monster in _monsterList) monster.Release();
        _monsterList.Clear();
        _formationBattleAreaHelper.Clear();
    }

    public void DoForceAllMonsterDead()
    {
        foreach (var monster in _monsterList.ToArray()) monster.DoDead();
    }

    public void SelectMonster(long uuid)
    {
        foreach (var monster in _monsterList) monster.SetSelect(monster.GetUUID() == uuid && !monster.IsDead());
    }

    public void SetUIScaleEffectScale(Vector3 scale)
    {
        foreach (var monster in _monsterList) monster.SetUIScaleEffectScale(scale);
    }

    // ---- Questions ----

    public MTMonsterItem GetMonsterItem(long uuid)
    {
        foreach (var monster in _monsterList)
            if (monster.GetUUID() == uuid) return monster;
        return null;
    }

    /// <summary>The living monsters.</summary>
    public List<MTMonsterItem> GetMonsterList() => [.. Living];
    public List<MTMonsterItem> GetMonsterListByElementID(int elementID) => [.. Living.Where(monster => monster.GetElementID() == elementID)];
    public MTMonsterItem GetFirstValidMonsterItem() => Living.FirstOrDefault();
    public bool IsAllMonsterDead() => !Living.Any() && !MTMgr.Instance.IsHasWillCreateMonster();

    /// <summary>Whether a living boss is about to use its rage skill.</summary>
    public bool HasSurviveWillSkillBoss(bool bForceEffect)
    {
        var boss = Living.FirstOrDefault(static monster =>
            monster.GetData().GetConfig().pMonsterTypeConfigVo.pShowTimeType == E_MonsterShowTimeType.boss && monster.IsRageCool());
        if (boss && bForceEffect) boss.ForceFullRageEffect();
        return boss;
    }

    /// <summary>For each board column, the HP that its gems would strike first. The board weighs its hints by it.</summary>
    public Dictionary<int, long> GetColHPDic() => Enumerable.Range(0, DEFAULT_MT_MAX_COL)
        .Select(column => (Column: column, HP: _formationBattleAreaHelper.GetEntityListByColumn(column).Sum(static unit => unit.GetHP())))
        .Where(static entry => entry.HP > 0).ToDictionary();

    /// <summary>Whom the cleared gems of a pass would hit, by the client's own reckoning. The server's records decide what is shown.</summary>
    /// <param name="tempBloodDic">Expected HP by local id; it is worn down as the gems strike.</param>
    public Dictionary<CellPos, List<MTMonsterHittedInfo>> TryAttack(MTMatchOnceInfo matchInfo, Dictionary<long, long> tempBloodDic) =>
        matchInfo.pClearDataList.ToDictionary(
            cleared => cleared.pPos, cleared => _formationBattleAreaHelper.GetEntityHittedInfoListByColumn(tempBloodDic, cleared.pPos.y));
}
