namespace Yunfan.Game;

/// <summary>
/// A buff or passive skill acts: it changes gems, clears further ones, hits units, lets one step before another, or hurts its carrier.
/// Gems that an active skill changes are played by it too.
/// </summary>
public sealed class MTActionPassiveSkillEffectVo : MTActionStepsVo
{
    readonly bool _bSelfTurn;
    readonly IReadOnlyDictionary<int, int> _stoneConvertEffectDic;
    readonly MTBuffEffectConfigVo _config;
    readonly List<MTStoneDataVo> _conversions = [];
    readonly MTClearedStones _cleared;
    MTDamageGate _gate;

    public stone_buff_effect_damage pServerData { get; }
    public int pMasterID => pServerData.MasterId;
    public int pBuffEffectID => pServerData.BuffEffectId;
    public bool pHasElementConvert => _conversions.Count > 0;

    /// <param name="bSelfTurn">It belongs to the player's side, whether or not he is the battle's owner.</param>
    public MTActionPassiveSkillEffectVo(bool bSelfTurn, stone_buff_effect_damage record, IReadOnlyDictionary<int, int> convertEffects = null)
        : base(record.BaseRecord)
    {
        (_bSelfTurn, pServerData, _stoneConvertEffectDic, _cleared) = (bSelfTurn, record, convertEffects, new(bSelfTurn));
        _config = MTBuffConfig.Instance.GetBuffEffectConfigVo(pBuffEffectID, true);
        foreach (var position in record.LineBomb)
            foreach (var kind in (ReadOnlySpan<E_Stone_Effect>)[E_Stone_Effect.TypeRowBomb, E_Stone_Effect.TypeColBomb])
                Mgr.AppendSpecItemLevelUp((int)pHappenTime, 1, kind, position);
        foreach (var act in record.BuffDamage) AddSubAction(new MTActionBuffDamageVo(act));
    }

    public override string GetTitle() => "被动技能效果";

    /// <summary>In ten-thousandths.</summary>
    public int GetAllStoneDmgUp() => pServerData.AllStoneRate;

    public override bool IsSameAction(MTActionBasicVo other) =>
        other is MTActionPassiveSkillEffectVo { pHasElementConvert: false } next && !pHasElementConvert
        && (next.pMasterID, next.pBuffEffectID) == (pMasterID, pBuffEffectID);

    // ---- Reading ----

    public override void Preprocess(List<MTActionBasicVo> actions, int index, MTServerFullDataVo server)
    {
        base.Preprocess(actions, index, server);
        _gate = new("被动效果-隐藏", "被动技能-Play");
        var board = server.GetFullStoneDataVo(_bSelfTurn);
        foreach (var change in pServerData.InfoList)
            if (MTSystem.ServerStoneRefreshDataToClientStoneDataVo(change, out var stone)) _conversions.Add(stone);
        foreach (var stone in _conversions) board.SetStoneCellInfo(stone.pPos, stone.pCellInfo);
        if (_config?.pTableData.newSpItemFlyEffect == true) HandOverNewSpecialGems(actions.Skip(index + 1));
        foreach (var stone in pServerData.HitStones) _cleared.Add(stone);
        _cleared.EmptyCellsOf(board);
        foreach (var hit in pServerData.EffectFighters) QueueHit(hit, server);
        foreach (var help in pServerData.HelpFighter)
            foreach (var hit in help.EffectFighters) QueueProtection(help, hit, server);
    }

    /// <summary>Special gems that the next new-stone step makes anyway are shown by it, as this effect's.</summary>
    void HandOverNewSpecialGems(IEnumerable<MTActionBasicVo> later)
    {
        foreach (var made in later.TakeWhile(static action => action is not MTActionMatchGravityMoveVo).OfType<MTActionMatchNewStoneVo>())
            _conversions.RemoveAll(stone => made.TryAddSPStoneInfoFromPassiveSkill(stone, pBuffEffectID, pMasterID));
    }

    /// <summary>A magic shows the hit, or else a bullet; a hit that the config gives neither lands bare.</summary>
    void QueueHit(fight_be_damage hit, MTServerFullDataVo server)
    {
        var bundle = new MTDamageBundleVo();
        var damage = bundle.AddHit(hit.Id, hit.DamageList, E_DmgResType.passive, pMasterID, server, "被动伤害");
        int magicID = _config?.GetMagicIDByStatFuncSpecificType(damage.GetFirstStatFuncSpecificType()) ?? 0;
        if (magicID > 0) bundle.ShowByMagic(magicID, pMasterID, _bSelfTurn);
        else if (_config?.pTableData.bulletID > 0) Shoot(bundle, _config.pTableData);
        _gate.Hold(bundle);
    }

    void Shoot(MTDamageBundleVo bundle, TableMTBuffEffect row)
    {
        if (_config.pBoardBuffID > 0) bundle.ShowByBullet(row.bulletID, _bSelfTurn).SetLauncher_BoardBuffMode(_config.pBoardBuffID);
        if (row.bulletBeginType != (int)E_BulletLauncherMode.normal) return;

        // Every unit that acts shoots, and the first bullet carries the numbers.
        var shooters = pServerData.BuffDamage.Select(static act => act.BaseRecord?.Id ?? 0).Where(static smID => smID > 0);
        foreach (var (index, shooter) in shooters.Index())
        {
            var shot = index == 0 ? bundle : new();
            shot.GetFirstDamgeVoBySMID(bundle.GetFirstTargetSMID(), "被动伤害-子弹分目标");
            shot.ShowByBullet(row.bulletID, _bSelfTurn).SetLauncher_NormalMode(shooter);
            if (index > 0) _gate.Hold(shot);
        }
    }

    /// <summary>The protector steps in when the hit on the other one has landed.</summary>
    void QueueProtection(fight_help_record help, fight_be_damage hit, MTServerFullDataVo server)
    {
        var bundle = new MTDamageBundleVo();
        bundle.AddHit(help.HelpId, hit.DamageList, E_DmgResType.passive, 0, server, "被动伤害-援护");
        bundle.SetSkillPerformanceContext(new MTProtectContext(help.HelpId, help.BeHelpId, bundle));
        if (!MTDamageMgr.Instance.AddDelayDmgBundleSpecifcTargetSMID(bundle, help.BeHelpId)) _gate.Hold(bundle);
    }

    // ---- Playing ----

    protected override IEnumerable<Func<bool>> Steps()
    {
        if (_config?.pTableData.waitTargetActive == true)
            yield return () => pServerData.EffectFighters.All(static hit => Mgr.GetEntityBySMID(hit.Id)?.IsCopyEmpty() != false);
        _gate?.Open();

        var board = Mgr.MTMatchGetServerFullStoneDataVo(_bSelfTurn);
        bool isConverting = pHasElementConvert, isClearing = !_cleared.pPass.IsEmpty();
        foreach (var stone in _conversions) board?.SetStoneCellInfo(stone.pPos, stone.pCellInfo);
        if (isConverting) Mgr.MTMatchStoneConvert(_bSelfTurn, new(_conversions, _stoneConvertEffectDic), () => isConverting = false);
        if (isClearing) Mgr.MTMatchDestroyClearAndFly(_bSelfTurn, _cleared, () => isClearing = false);
        _cleared.EmptyCellsOf(board);
        SubActionPlayImpl();
        Mgr.pSpecialShowMgr.TryClearSPShow(new(E_SPShowClearType.passiveSkillTriggered, pMasterID, pBuffEffectID));
        yield return () => _nextSame || (!isConverting && !isClearing && IsSubActionEnd());
    }

    public override void Release()
    {
        _gate?.Open();
        _cleared.Release();
        base.Release();
    }
}
