namespace Yunfan.Game;

/// <summary>
/// The battle as the server sees it after the last record that was read. The screen lags behind; each action applies its record here
/// when it is read, and finds what the records before it have left.
/// </summary>
public sealed class MTServerFullDataVo
{
    readonly MTFullStoneDataVo _selfFullStoneVo = new(), _enemyFullStoneVo = new();
    readonly Dictionary<int, MTStatsVo> _entityStatsDic = [];
    readonly MTAllBuffDataVo _allBuffDataVo = new();

    /// <summary>The units that the last record of all values did not list.</summary>
    readonly HashSet<int> leftOut = [];

    public bool pSelfIsOwner { get; private set; }
    public MTTurns pTurns { get; private set; }

    public void SetSelfIsOwner(bool selfIsOwner) => pSelfIsOwner = selfIsOwner;
    public MTFullStoneDataVo GetFullStoneDataVo(bool bSelf) => bSelf ? _selfFullStoneVo : _enemyFullStoneVo;
    public MTAllBuffDataVo GetAllBuffDataVo() => _allBuffDataVo;

    // ---- Units by their server id ----

    public MTStatsVo GetEntityStatsBySMID(int smID) => _entityStatsDic.GetValueOrDefault(smID);
    public int GetMaxRageBySMID(int smID) => StatOf(smID, E_Stats.maxRage);
    public int GetElementIDBySMID(int smID) => StatOf(smID, E_Stats.elementID);
    public bool IsHero(int smID) => StatOf(smID, E_Stats.entityType) == (int)E_EntityType.hero;

    /// <summary>An unknown unit counts as dead.</summary>
    public bool IsDie(int smID) => GetEntityStatsBySMID(smID)?.IsHasStat(E_Stats.spDie) ?? true;

    int StatOf(int smID, E_Stats stat) => GetEntityStatsBySMID(smID)?.GetStatInt(stat) ?? 0;

    public void GetSMIDListByElementID(int elementID, E_EntityType side, List<int> outList)
    {
        foreach (int smID in _entityStatsDic.Keys)
        {
            bool isOfSide = side == E_EntityType.anyType || StatOf(smID, E_Stats.entityType) == (int)side;
            if (isOfSide && GetElementIDBySMID(smID) == elementID) outList?.Add(smID);
        }
    }

    // ---- A new battle ----

    /// <summary>Forgets units, buffs and turns; the boards stay.</summary>
    public void Clear()
    {
        pTurns = default;
        _entityStatsDic.Clear();
        leftOut.Clear();
        _allBuffDataVo.Clear();
    }

    public void FullDataToNewGame(sm_fight_start data)
    {
        Clear();
        var boards = data.Boards();
        _selfFullStoneVo.FullData(boards.Own);
        _enemyFullStoneVo.FullData(boards.Other);
        if (data.StartFight is not { } teams) return;
        var (own, other) = teams.OwnerCharId == UserDataModel.Instance.UID ? (teams.Owners, teams.Enemys) : (teams.Enemys, teams.Owners);
        foreach (var body in own.SelectMany(batch => batch.Fighters)) AddFirst(body, E_EntityType.hero);
        foreach (var body in other.SelectMany(batch => batch.Fighters)) AddFirst(body, E_EntityType.enemy);
    }

    public void FullDataToNewGame(sm_fight_reEnter data)
    {
        Clear();
        bool isOwner = data.OwnerCharId == UserDataModel.Instance.UID;
        AddTeam(isOwner ? data.Owners : data.Enemys, E_EntityType.hero);
        AddTeam(isOwner ? data.Enemys : data.Owners, E_EntityType.enemy);
    }

    void AddTeam(fight_reEnter_fighter_team team, E_EntityType side)
    {
        if (team == null) return;
        GetFullStoneDataVo(side == E_EntityType.hero).FullData(team.StoneResult);
        foreach (var fighter in team.Fighters)
        {
            var stats = AddFirst(fighter.BaseBody, side);
            foreach (var buff in fighter.BuffInfo) stats?.AddOrRefreshBuff(new(buff.BuffId, 0));
        }
    }

    /// <summary>Null when the id is taken.</summary>
    MTStatsVo AddFirst(fight_body body, E_EntityType side)
    {
        if (body == null) return null;
        if (!_entityStatsDic.ContainsKey(body.Id)) return Fill(body, side);
        BattleLog.Error("开始战斗 数据异常，smID 【{0}】重复", body.Id);
        return null;
    }

    /// <summary>The units and boards of another view, without its buffs.</summary>
    public void CopyFrom(MTServerFullDataVo other)
    {
        if (other == null) return;
        Clear();
        pSelfIsOwner = other.pSelfIsOwner;
        _selfFullStoneVo.CopyFrom(other._selfFullStoneVo);
        _enemyFullStoneVo.CopyFrom(other._enemyFullStoneVo);
        foreach (var (smID, stats) in other._entityStatsDic) GetOrAdd(smID).CopyFrom(stats, true);
    }

    // ---- Records ----

    public void AddEntity(fight_body body, E_EntityType side)
    {
        if (body is { Id: > 0 }) Fill(body, side);
    }

    public void EndTurn(E_EntityType side, int turn) => pTurns = pTurns.After(side, turn);
    public void AddDie(int smID) => GetEntityStatsBySMID(smID)?.AddSpStat(E_Stats.spDie);

    /// <summary>Takes the units' values after an operation. Those that the record leaves out are dead, and are put into the list.</summary>
    public void SyncInfo(fight_body_attr_record record, List<int> outDieList)
    {
        outDieList?.Clear();
        if (record is not { FighterAttr.Count: > 0 }) return;
        foreach (var attributes in record.FighterAttr)
        {
            GetOrAdd(attributes.Id).FullData(attributes);
            if (attributes.CurHp >= 1) Revive(attributes.Id);
        }
        foreach (int smID in _entityStatsDic.Keys.Except(record.FighterAttr.Select(attributes => attributes.Id)))
        {
            // A fallen hero may be revived, so his record stays. His death is reported once.
            AddDie(smID);
            if (leftOut.Add(smID)) outDieList?.Add(smID);
        }
    }

    MTStatsVo Fill(fight_body body, E_EntityType side)
    {
        var stats = GetOrAdd(body.Id);
        stats.FullData(body);
        stats.SetStatByInt(E_Stats.entityType, (int)side);
        if (body.CurHp >= 1) Revive(body.Id);
        return stats;
    }

    void Revive(int smID)
    {
        _entityStatsDic[smID].RemoveStat(E_Stats.spDie);
        leftOut.Remove(smID);
    }

    MTStatsVo GetOrAdd(int smID) => _entityStatsDic.TryGetValue(smID, out var stats) ? stats : _entityStatsDic[smID] = new();
}
