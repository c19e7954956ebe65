namespace Yunfan.Game;

/// <summary>The numbers of a unit as the screen shows them, its rage cycle as the server announced it, and what its buffs do to it.</summary>
public class MTEntityVo
{
    readonly MTStatsVo _statsVo = new();
    readonly List<MTBuffVo> _buffs = [];
    long _uuid;
    string _name = "";
    int _modelResID;
    bool _hasAct;

    /// <summary>Odd: its rage will be full. Even, above 0: it will cast. Announcements that pile up count on.</summary>
    E_ServerRageState _serverRageState;

    public long pHP => _statsVo.GetStat(E_Stats.hp);
    public long pMaxHP => _statsVo.GetStat(E_Stats.maxHP);
    public long pAbsorbShield => _statsVo.GetStat(E_Stats.absorbShield);
    public long pAtk => _statsVo.GetStat(E_Stats.atk);
    public int pStar => _statsVo.GetStatInt(E_Stats.star);
    public int pLevel => _statsVo.GetStatInt(E_Stats.level);
    public int pSkillID => _statsVo.GetStatInt(E_Stats.skillID);
    public int pRage => _statsVo.GetStatInt(E_Stats.rage);
    public int pMaxRage => _statsVo.GetStatInt(E_Stats.maxRage);
    public int pElementID => _statsVo.GetStatInt(E_Stats.elementID);
    public int pConfigID => _statsVo.GetStatInt(E_Stats.configID);
    /// <summary>Turns until the unit attacks.</summary>
    public int pCurAct => _statsVo.GetStatInt(E_Stats.waitTurn);
    public E_EntityType pEntityType => (E_EntityType)_statsVo.GetStatInt(E_Stats.entityType);

    // ---- Identity ----

    public int GetSMID() => _statsVo.GetStatInt(E_Stats.smID);
    public long GetUUID() => _uuid;
    public string GetName() => _name;
    public int GetModelResID() => _modelResID;
    public MTStatsVo GetStatsVo() => _statsVo;
    public bool IsHasAct() => _hasAct;

    public void SetUUID(long uuid) => _uuid = uuid;
    public void ClearUUID() => _uuid = 0;
    public void SetData(string name, int modelResID) => (_name, _modelResID) = (name, modelResID);
    public void SetHasAct(bool hasAct) => _hasAct = hasAct;

    /// <summary>Prepares a pooled card's record for another unit.</summary>
    public void ResetUUID()
    {
        _uuid = MTMgr.Instance.GetNewUUID();
        _statsVo.Clear();
    }

    /// <summary>Stats that the record lacks stay: the server's later reports leave out level, element and skill.</summary>
    public void SetStats(MTStatsVo statsVo, bool bInit)
    {
        _statsVo.CopyFrom(statsVo, false);
        if (!bInit) return;
        _hasAct = true;
        _serverRageState = statsVo.IsHasStat(E_Stats.rage) && IsFullRage() ? E_ServerRageState.willFull : E_ServerRageState.none;
    }

    // ---- Life and death ----

    public float GetHPPercentage() => pMaxHP > 0 ? (float)pHP / pMaxHP : 0;
    public long GetTotalDamageByHPMaxHP() => Math.Max(pMaxHP - pHP, 0);

    /// <summary>The server has reported its death, which the screen may not have caught up with.</summary>
    public bool IsWillDead() => MTSystem.Instance.pServerActionFullDataVo.IsDie(GetSMID());
    public bool IsDead() => pHP < 1 && IsWillDead();

    /// <summary>A negative damage heals.</summary>
    public void DoDamage(long damage) => _statsVo.SetStatByLong(E_Stats.hp, Math.Max(Math.Min(pHP - damage, pMaxHP), 0));

    public void DoDead()
    {
        _statsVo.SetStatToZero(E_Stats.hp);
        _statsVo.SetStatToZero(E_Stats.rage);
    }

    // ---- Rage ----

    public float GetRagePercentage() => pMaxRage > 0 ? (float)pRage / pMaxRage : 0;
    public bool IsFullRage() => pRage >= pMaxRage;

    public E_ServerRageState GetServerRageState() => _serverRageState;
    public bool IsRageCool() => _serverRageState > E_ServerRageState.none;
    public bool IsWillFullRage() => (int)_serverRageState % 2 == 1;
    public bool IsWillCastRageSkill() => IsRageCool() && !IsWillFullRage();

    /// <summary>A drain may leave the rage below 0.</summary>
    public void AddRage(int rage) => _statsVo.SetStatByInt(E_Stats.rage, Math.Min(pRage + rage, pMaxRage));

    public void ClearRage()
    {
        _statsVo.SetStatToZero(E_Stats.rage);
        _serverRageState = E_ServerRageState.none;
    }

    public void WillFullRage() => Announce("将要满能量", IsWillFullRage() ? 0 : 1);
    public void WillCastRageSkill() => Announce("将要放技能", IsWillFullRage() ? 1 : IsRageCool() ? 0 : 2);

    void Announce(string what, int steps)
    {
        var old = _serverRageState;
        _serverRageState += steps;
        if (BattleLog.IsOn(E_SystemID.MatchThree_Skill))
            BattleLog.Info($"技能Verbose: smID:{GetSMID()} {what} oldRageState:{old}, rageState:{_serverRageState}");
    }

    public void CastRageSkill()
    {
        _statsVo.SetStatToZero(E_Stats.rage);
        _serverRageState = (E_ServerRageState)Math.Max((int)_serverRageState - 2, 0);
    }

    // ---- What its buffs do. A battle has a handful of buffs, so they are simply looked through. ----

    /// <summary>All its buffs, hidden ones too. The list is filled anew by the next call.</summary>
    public List<MTBuffVo> GetBuffs()
    {
        if (GetSMID() > 0) MTMgr.Instance.pBuffMgr.GetBuffVoListBySMID(GetSMID(), true, _buffs);
        else _buffs.Clear();
        return _buffs;
    }

    public bool IsBuffSpecialEffect(E_BuffSpecialEffect effect) => LastBuffWith(effect) != null;

    /// <summary>Empty while it may cast.</summary>
    public string GetSkillBanningReason() => LastBuffWith(E_BuffSpecialEffect.skillCastBanning)?.GetSkillCastBanningReason() ?? "";

    /// <summary>The card effect of the last buff that has one; 0 without.</summary>
    public int GetHeroMonsterItemEffectID() =>
        GetBuffs().FindLast(static buff => buff.pConfig.pTableData.heroMonsterItemEffectID > 0)?.pConfig.pTableData.heroMonsterItemEffectID ?? 0;

    MTBuffVo LastBuffWith(E_BuffSpecialEffect effect) => GetBuffs().FindLast(buff => buff.IsSpecialEffect(effect));
}

public sealed class MTHeroVo : MTEntityVo;

public sealed class MTMonsterVo : MTEntityVo
{
    MTMonsterConfigVo _config;
    MTMonsterStandPosConfigVo _standPos;

    public MTMonsterConfigVo GetConfig() => _config;
    public MTMonsterStandPosConfigVo GetStandPos() => _standPos;

    public void SetMonsterData(MTMonsterConfigVo config, MTMonsterStandPosConfigVo standPos) => (_config, _standPos) = (config, standPos);
}
