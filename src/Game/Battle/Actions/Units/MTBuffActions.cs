namespace Yunfan.Game;

/// <summary>A buff comes to a unit or a board, or is renewed. It shows in its turn among the unit's damages.</summary>
public sealed class MTActionAddBuffVo(fight_record head, int buffID, long turns, int stacks, bool isOnBoard) : MTActionStepsVo(head)
{
    MTDamageGate _gate;
    long _addBuffDmgUUID;

    public MTActionAddBuffVo(fight_add_buff_record record) : this(record.BaseRecord, record.BuffId, record.BuffTime, record.BuffCount, false) { }
    public MTActionAddBuffVo(fight_add_board_buff_record record) : this(record.BaseRecord, record.BuffId, record.BuffTime, record.BuffCount, true) { }

    TableMTBuff Row => TableDataManager.GetById<TableMTBuff>(buffID, false);

    public override string GetTitle() => "添加buff";

    public override void Preprocess(List<MTActionBasicVo> actions, int index, MTServerFullDataVo server)
    {
        // A battle that is entered again tells nothing of a fallen team. Only the player has several, and what they laid on the board stays.
        bool isOwn = server.IsHero(pID) || (isOnBoard && server.GetEntityStatsBySMID(pID) == null);
        var side = isOwn ? E_EntityType.hero : E_EntityType.enemy;
        MTBuffContext context = new(buffID, pID, side, stacks, isOnBoard, (int)turns, server.pTurns);
        var bundle = new MTDamageBundleVo();
        _addBuffDmgUUID = bundle.GetFirstDamgeVoBySMID(pID, "添加buff").pUUID;
        bundle.SetSkillPerformanceContext(new MTDmgAddBuffContext(context));
        _gate = new("添加buff-隐藏", "添加buff-Play");
        if (Row?.waitAction == true) _gate.Hold(bundle);
        else _gate.HoldInTurn(bundle);

        if (Row == null) return;
        var store = server.GetAllBuffDataVo();
        var buff = store.GetBuffVo(isOnBoard, pID, buffID) ?? new(store);
        buff.SetData(context);
        store.AddBuff(buff);
    }

    protected override IEnumerable<Func<bool>> Steps()
    {
        _gate?.Open();
        if (Row is not { addBuffDurTime: > 0 } row) yield break;
        yield return () => !MTDamageMgr.Instance.IsDmgActive(_addBuffDmgUUID);
        yield return Seconds(row.addBuffDurTime);
    }

    public override void Release()
    {
        _gate?.Open();
        base.Release();
    }
}

/// <summary>A buff leaves, and may deal damage as it goes.</summary>
public sealed class MTActionRemoveBuffVo(fight_record head, int buffID, int bySkill, IList<fight_be_damage> hits, bool isOnBoard)
    : MTActionGatedVo(head, "移除buff-隐藏", "移除buff-Play")
{
    public MTActionRemoveBuffVo(fight_remove_buff_record record)
        : this(record.BaseRecord, record.BuffId, record.SkillId, record.DamageList, false) { }

    public MTActionRemoveBuffVo(fight_remove_board_buff_record record)
        : this(record.BaseRecord, record.BuffId, record.SkillId, record.DamageList, true) { }

    public override string GetTitle() => "移除buff";

    private protected override void Queue(MTDamageGate gate, MTServerFullDataVo server)
    {
        var removal = new MTDamageBundleVo();
        removal.GetFirstDamgeVoBySMID(pID, "移除buff");
        removal.SetSkillPerformanceContext(new MTDmgRemoveBuffContext(pID, buffID, bySkill, isOnBoard));
        gate.HoldInTurn(removal);

        int magicID = TableDataManager.GetById<TableMTBuff>(buffID, false)?.removeBuffDamageMagicID ?? 0;
        foreach (var hit in hits)
        {
            var bundle = new MTDamageBundleVo();
            bundle.AddHit(hit.Id, hit.DamageList, E_DmgResType.buff, pID, server, "移除buff-产生的伤害");
            bundle.ShowByMagic(magicID, pID, server.IsHero(pID));
            gate.Hold(bundle);
        }
        server.GetAllBuffDataVo().GetBuffVo(isOnBoard, pID, buffID)?.Release();
    }
}

/// <summary>A buff hurts or heals its own carrier. It plays inside a passive effect.</summary>
public sealed class MTActionBuffDamageVo(fight_buff_damage_record record)
    : MTActionGatedVo(record.BaseRecord, "buff伤害-隐藏", "buff伤害-Play")
{
    public int pBuffID => record.BuffId;

    TableMTBuff Row => TableDataManager.GetById<TableMTBuff>(pBuffID, false);

    public override string GetTitle() => "Buff伤害";
    public override bool IsSameAction(MTActionBasicVo other) => other is MTActionBuffDamageVo next && next.pBuffID == pBuffID;

    private protected override void Queue(MTDamageGate gate, MTServerFullDataVo server)
    {
        var bundle = new MTDamageBundleVo();
        bundle.AddHit(pID, record.DamageList, E_DmgResType.buff, pID, server, "buff伤害");
        bundle.ShowByMagic(Row?.triggerMagicID ?? 0, pID, server.IsHero(pID));

        // A healing that overtook the hit before it would be lost at full HP.
        MTDamageMgr.Instance.AddDelayDmgBundleAuto(bundle, gate.pUUID);
    }

    public override void Play()
    {
        base.Play();
        if (Row?.TriggerHidden != true) return;
        var buffs = Mgr.pBuffMgr;
        _ = buffs.RemoveBuff(true, pID, pBuffID) ?? buffs.RemoveBuff(false, pID, pBuffID);
    }
}

/// <summary>For testers: these buffs of units lose a turn.</summary>
public sealed class MTActionMockJustAddBuffVo(float happenTime, IReadOnlyList<(int SMID, int BuffID)> buffs) : MTActionBasicVo(happenTime)
{
    public override void Play()
    {
        base.Play();
        foreach (var (smID, buffID) in buffs) Mgr.pBuffMgr.BuffRemoveDurationOneTurn(false, smID, buffID);
        foreach (var unit in Mgr.GetAllEntityList())
            if (!unit.IsDead()) unit.UpdateUI();
    }
}
