namespace Yunfan.Game;

/// <summary>
/// A unit uses a skill. Its hits are queued as a chain when the record is read, and the caster's show lets them go. The record of a sub
/// skill only adds its hits to the chain of its main skill.
/// </summary>
public sealed class MTActionSkillDamageVo : MTActionStepsVo
{
    /// <summary>A skill's clears follow it so closely that no other record comes between.</summary>
    const float ClearGap = .02f;

    readonly fight_skill_damage_record _serverData;
    readonly MTSkillConfigVo _config;
    ParseDataProc _chain;
    MTDamageGate _begin;

    public int pSkillID => _serverData.SkillId;
    public bool pIsSubSkill => _chain != null && !ReferenceEquals(_chain.pRecords[0], _serverData);

    /// <summary>The records of the whole cast; null for a skill without config.</summary>
    public List<fight_skill_damage_record> GetChainRecords() => _chain?.pRecords;

    public MTActionSkillDamageVo(bool bSelfTurn, fight_skill_damage_record record) : base(record.BaseRecord)
    {
        (_serverData, _config) = (record, MTSkillConfig.Instance.GetSkillConfigVoByID(record.SkillId));
        if (record.RefreshStonesRecord.Count == 0) return;
        AddSubAction(new MTActionPassiveSkillEffectVo(bSelfTurn, new() { InfoList = { record.RefreshStonesRecord } }, ConvertEffects));
    }

    IReadOnlyDictionary<int, int> ConvertEffects => _config?.GetCastStoneConvertEffectDic();

    public override string GetTitle() => "技能伤害";
    public override string GetExtendDebugInfo() => $"id: {pID}, skillID: {pSkillID}";
    public override bool IsSkillTime() => true;
    public override bool IsMonsterTurn() => Mgr.GetEntityBySMID(pID) is MTMonsterItem;

    // ---- Reading ----

    /// <summary>Pairs the sub skills of a reply with their main skills, and adds outputs for the gems that its skills clear.</summary>
    /// <param name="actions">In the order of their happen times.</param>
    public static void SubSkillPreParse(List<MTActionBasicVo> actions, List<MTActionOutputInfoData> outputs)
    {
        List<ParseDataProc> chains = [];
        foreach (var skill in actions.OfType<MTActionSkillDamageVo>())
        {
            skill._chain = chains.FindLast(chain => chain.pMainSkillConfigVo.IsSubSkill(skill.pSkillID));
            if (skill._chain == null && skill._config != null) chains.Add(skill._chain = new(skill._config, skill.pID));
            skill._chain?.pRecords.Add(skill._serverData);
            outputs.AddRange(skill.Clears());
        }
    }

    IEnumerable<MTActionOutputInfoData> Clears()
    {
        foreach (var (index, clear) in _serverData.DestroyStonesRecord.Index())
        {
            float time = pHappenTime + (index + 2) * ClearGap;
            var converted = clear.DestroyStones.Select(static stone => stone.DestroyStones)
                .Where(stone => stone?.Info != null && ConvertEffects?.ContainsKey((int)stone.Info.StoneColor) == true).ToList();
            if (converted.Count > 0)
                yield return new(time - ClearGap / 2)
                {
                    pPassiveEffectServerData = new() { InfoList = { converted } }, pStoneConvertEffectDic = ConvertEffects,
                };

            var carried = new MTActionDestroyStoneExtendDataVo();
            bool carries = carried.TryParseSkillDamageSuckHP(_config?.GetCastDestroyStoneSuckHPBulletID() ?? 0, _serverData, clear);
            yield return new(time) { pDestroyServerData = clear, pDestroyStoneExtendDataVo = carries ? carried : null };
        }
    }

    public override void Preprocess(List<MTActionBasicVo> actions, int index, MTServerFullDataVo server)
    {
        base.Preprocess(actions, index, server);
        if (_chain == null) return;
        if (!pIsSubSkill) BeginChain(server);
        _chain.pBeginCell = FindNewSpecialGem(actions, index) ?? _chain.pBeginCell;
        foreach (var section in _serverData.SkillDamage)
        {
            foreach (var hit in section.HitDamage) _chain.AddHit(hit);
            foreach (var change in section.MeDamageList) _chain.AddChangeOfCaster(change);
        }
        bool endsChain = ReferenceEquals(_chain.pRecords[^1], _serverData);
        if (endsChain && _serverData.SkillDamage.LastOrDefault(static s => s.HitDamage.Count > 0) is { } last) _chain.Extend(last.HitDamage);
    }

    void BeginChain(MTServerFullDataVo server)
    {
        if (_config.pIsConsumeRage && Mgr.GetEntityBySMID(pID) is { Alive: true } caster) caster.WillCastRageSkill();
        _chain.Begin(server);
        _begin = new("释放技能", "释放技能(失败)");
        MTDamageMgr.Instance.BindCustomDamageUUIDAndSMID(_begin.pUUID, pID);
    }

    CellPos? FindNewSpecialGem(List<MTActionBasicVo> actions, int index)
    {
        if (!_chain.pMainSkillConfigVo.IsHasGenSPItemBeginPos()) return null;
        var colors = _chain.pMainSkillConfigVo.GetGenSPItemBeginPosElementIDSet();
        foreach (var made in actions.Take(index).Reverse().OfType<MTActionMatchNewStoneVo>())
            if (made.TryGetSPItemByElementIDSetJustOnce(colors) is { } cell) return cell;
        return null;
    }

    // ---- Playing ----

    protected override IEnumerable<Func<bool>> Steps()
    {
        var show = _begin != null ? ShowCast() : null;
        if (show == null)
        {
            OpenGates();
            EventManager.TriggerEvent(EventName.EVENT_MT_HIDE_DRAG_SKILL);
            Mgr.pControlContext.StateToNormal();
        }
        SubActionPlayImpl();
        var isTimeUp = show != null && _config.GetDestroyStoneSkillTime() > 0 ? Seconds(_config.GetDestroyStoneSkillTime()) : static () => false;
        yield return () => (show?.pActive != true && IsSubActionEnd()) || isTimeUp();
    }

    /// <summary>Null without a caster.</summary>
    MTSkillVo ShowCast()
    {
        if (Mgr.GetEntityBySMID(pID) is not { Alive: true } caster)
        {
            if (pID > 0) BattleLog.Error($"技能异常, 未找到对象【{pID}({Mgr.GetUUID_by_SMID(pID)})】");
            return null;
        }
        bool isHero = caster.pEntityType == E_EntityType.hero;
        CellPos? aim = _serverData.LockStoneInfo.Span is [var cell, ..] ? new(cell >> 4, cell & 15) : null;
        int firstTarget = _serverData.SkillDamage.SelectMany(static s => s.HitDamage).FirstOrDefault()?.Id ?? 0;
        caster.RotateTo(Mgr.GetUUID_by_SMID(firstTarget, true));
        var show = Mgr.pSkillMgr.CreateSkill(
            new(pSkillID, pID, isHero, _begin.pUUID, _chain.pStrike.pUUID, _chain.pLastDmgUUID, aim, _chain.pBeginCell));
        if (_config.pIsConsumeRage) caster.CastRageSkill();
        if (_config.pIsConsumeRage && !isHero) Mgr.pBossCastedRageSkill = true;
        if (isHero) Mgr.PushOprInfo(pID, caster.GetUUID(), caster.GetName(), "");
        return show;
    }

    void OpenGates()
    {
        if (_begin == null) return;
        _begin.Open();
        _chain.pStrike.Open();
    }

    public override void Release()
    {
        OpenGates();
        base.Release();
    }
}
