namespace Yunfan.Game;

/// <summary>A cast to be shown, with the damage uuids that its show has to end or wait for.</summary>
/// <param name="pBeginSkillDmgUUID">Ends when the show begins.</param>
/// <param name="pHideWaitDmgUUID">Ends when the show has come to the point where the skill's damages may start.</param>
/// <param name="pLastDmgUUID">The show lasts until this damage has landed.</param>
public readonly record struct MTSkillContext(int pSkillID, int pSelfSMID, bool pHero, long pBeginSkillDmgUUID, long pHideWaitDmgUUID,
    long pLastDmgUUID, CellPos? pCenterPos = null, CellPos? pLastSPItemBeginPos = null);

/// <summary>The casts that are being shown.</summary>
public sealed class MTSkillMgr
{
    readonly List<MTSkillVo> _skillList = [];

    public int pActiveCount => _skillList.Count;

    /// <summary>Starts the show; null for a skill without config.</summary>
    public MTSkillVo CreateSkill(MTSkillContext skillCtx)
    {
        if (MTSkillConfig.Instance.GetSkillConfigVoByID(skillCtx.pSkillID) is not { } config) return null;
        if (BattleLog.IsOn(E_SystemID.MatchThree_AboutCreate))
        {
            string caster = MTMgr.Instance.GetEntityNameBySMID(skillCtx.pSelfSMID, "");
            BattleEffects.TraceCreated("FF412F", "创建技能", $"技能ID：{config.pID} ( {config.pName} ), 施法者smID: {skillCtx.pSelfSMID} ( {caster} )");
        }
        var skill = new MTSkillVo(config, skillCtx);
        _skillList.Add(skill);
        skill.Play();
        return skill;
    }

    public void Tick(float deltaTime)
    {
        for (int i = 0, count = _skillList.Count; i < count && i < _skillList.Count; i++) _skillList[i].Tick();
        _skillList.RemoveAll(static skill => !skill.pActive);
    }

    public void GameEnd() => Clear();

    public void Clear()
    {
        foreach (var skill in _skillList) skill.Stop();
        _skillList.Clear();
    }
}
