namespace Yunfan.Game;

/// <summary>
/// The hits of one cast, its sub skills included, as a chain of magics and bullets. Each link either starts together with the one before
/// or waits until that has landed, as the skill's config says; the first waits for the caster's show.
/// </summary>
sealed class ParseDataProc(MTSkillConfigVo config, int caster)
{
    /// <summary>The magics or the bullets: the bundle that is being filled, and which of the skill's list shows it.</summary>
    sealed class Carrier
    {
        public MTDamageBundleVo Bundle;
        public int Index = -1;

        /// <summary>Moves on to a new bundle where the skill splits its hits. False when the skill has no such carrier.</summary>
        public bool Advance(int firstID, E_SkillDamageSplitType split)
        {
            if (firstID < 1) return false;
            if (Bundle == null || split == E_SkillDamageSplitType.TinySplit) (Bundle, Index) = (new(), Index + 1);
            return true;
        }

        /// <summary>The first hit of a bundle starts its magic or bullet.</summary>
        public bool IsNew => Bundle.GetDmgCount() == 0;
    }

    readonly Carrier _magics = new(), _bullets = new();
    MTServerFullDataVo _server;
    bool _isHero;

    /// <summary>What the last link waited for, so that another can start together with it, and the last link itself.</summary>
    long _lastDmgBeginUUID, _lastDmgEndUUID;
    long _lastBulletDmgUUID;

    public MTSkillConfigVo pMainSkillConfigVo => config;

    /// <summary>The records of the cast, the main skill's first.</summary>
    public List<fight_skill_damage_record> pRecords { get; } = [];

    /// <summary>Opens when the caster's show has come to its strike.</summary>
    public MTDamageGate pStrike { get; private set; }
    public long pLastDmgUUID { get; private set; }

    /// <summary>The cell of a special gem at which magics and bullets start; null for none.</summary>
    public CellPos? pBeginCell { get; set; }

    public void Begin(MTServerFullDataVo server)
    {
        (_server, _isHero, pStrike) = (server, server.IsHero(caster), new("技能伤害-隐藏", "技能伤害-Play(失败)"));
        _lastDmgBeginUUID = _lastDmgEndUUID = pStrike.pUUID;
    }

    public void AddHit(fight_be_damage hit)
    {
        bool byMagic = AdvanceMagics(), byBullet = AdvanceBullets();
        if (byMagic) AddMagic(hit.Id, byBullet ? null : hit.DamageList, leads: !byBullet);
        if (byBullet) AddBullet(hit.Id, hit.DamageList);
        if (!byMagic && !byBullet) BattleLog.Error($"技能【{config.pID}】配置异常，没有处理伤害的结构");
    }

    /// <summary>Repeats the last hits until the skill has shown as many magics and bullets as its config asks for.</summary>
    public void Extend(IList<fight_be_damage> hits)
    {
        var (magicMode, bulletMode) = (config.GetDamageMagicExtendMode(_isHero), config.GetDamageBulletExtendMode(_isHero));
        int magics = magicMode == E_SkillDamageExtendMode.none ? 0 : config.GetDamageMagicExtendNum(_isHero) - 1 - _magics.Index;
        int bullets = bulletMode == E_SkillDamageExtendMode.none ? 0 : config.GetDamageBulletExtendNum(_isHero) - 1 - _bullets.Index;
        for (int i = 0; i < Math.Max(magics, bullets); i++)
        {
            var hit = hits[i % hits.Count];
            bool byMagic = i < magics && AdvanceMagics(), byBullet = i < bullets && AdvanceBullets();
            if (byMagic) AddMagic(hit.Id, magicMode == E_SkillDamageExtendMode.copyLastDmg ? hit.DamageList : null, leads: !byBullet);
            if (byBullet) AddBullet(hit.Id, bulletMode == E_SkillDamageExtendMode.copyLastDmg ? hit.DamageList : null);
        }
    }

    bool AdvanceMagics() => _magics.Advance(config.GetDamageMagicID(_isHero, 0), config.GetDamageMagicSplitType(_isHero));
    bool AdvanceBullets() => _bullets.Advance(config.GetDamageBulletID(_isHero, 0), config.GetDamageBulletSplitType(_isHero));

    /// <param name="leads">The next link counts from this magic; beside a bullet it counts from that.</param>
    void AddMagic(int target, IList<damage_number> numbers, bool leads)
    {
        bool isNew = _magics.IsNew, waits = config.GetDamageMagicTimeAfter(_isHero, _magics.Index);
        pLastDmgUUID = _magics.Bundle.AddHit(target, numbers, E_DmgResType.skill, caster, _server, "技能伤害-魔法").pUUID;
        if (!isNew) return;
        _magics.Bundle.ShowByMagic(config.GetDamageMagicID(_isHero, _magics.Index), caster, _isHero, pBeginCell);
        Link(_magics.Bundle, waits, leads);
    }

    void AddBullet(int target, IList<damage_number> numbers)
    {
        bool isNew = _bullets.IsNew;
        pLastDmgUUID = _bullets.Bundle.AddHit(target, numbers, E_DmgResType.skill, caster, _server, "技能伤害-子弹").pUUID;
        if (isNew)
        {
            var (mode, launcher) = Launcher(config.GetDamageBulletBeginType(_isHero, _bullets.Index));
            if (config.GetDamageBulletID(_isHero, _bullets.Index) is > 0 and var bulletID)
                _bullets.Bundle.ShowByBullet(bulletID, _isHero).SetLauncher_AnyMode(mode, launcher, pBeginCell);
            Link(_bullets.Bundle, config.GetDamageBulletTimeAfter(_isHero, _bullets.Index), leads: true);
        }
        _lastBulletDmgUUID = pLastDmgUUID;
    }

    (E_BulletLauncherMode, long) Launcher(E_SkillDamageBulletBeginType begin) => begin switch
    {
        E_SkillDamageBulletBeginType.lastCasterEffect => (E_BulletLauncherMode.dmgTsfMode, pStrike.pUUID),
        E_SkillDamageBulletBeginType.lastBullet => (E_BulletLauncherMode.dmgPosMode, _lastBulletDmgUUID > 0 ? _lastBulletDmgUUID : pStrike.pUUID),
        E_SkillDamageBulletBeginType.stonePos => (_isHero ? E_BulletLauncherMode.selfGrid : E_BulletLauncherMode.enemyGrid, caster),
        _ => (E_BulletLauncherMode.normal, caster),
    };

    void Link(MTDamageBundleVo bundle, bool waitsForLast, bool leads)
    {
        MTDamageGate.HoldBehind(waitsForLast ? _lastDmgEndUUID : _lastDmgBeginUUID, bundle);
        if (leads && (waitsForLast || _lastDmgBeginUUID == _lastDmgEndUUID)) (_lastDmgBeginUUID, _lastDmgEndUUID) = (_lastDmgEndUUID, pLastDmgUUID);
    }

    /// <summary>What the cast does to its own caster. From another unit it comes flying, after the hits on that unit.</summary>
    public void AddChangeOfCaster(fight_me_damage change)
    {
        var bundle = new MTDamageBundleVo();
        var damage = bundle.AddHit(caster, change.DamageList, E_DmgResType.skill, change.Id, _server, "技能伤害-自身");
        if (change.Id < 1) bundle.ShowByMagic(MagicFor(damage.GetFirstStatVal()), caster, _isHero);
        else if (BulletFor(damage.GetFirstStatType()) is > 0 and var bulletID)
            bundle.ShowByBullet(bulletID, _isHero).SetLauncher_NormalMode(change.Id);
        MTDamageMgr.Instance.AddDelayDmgBundleAuto(bundle, pLastDmgUUID > 0 ? pLastDmgUUID : pStrike.pUUID);
    }

    int MagicFor(long change) => change > 0 ? config.GetHealMagicID(_isHero) : change < 0 ? config.GetAntiMagicID(_isHero) : 0;

    int BulletFor(E_Stats stat) => stat switch
    {
        E_Stats.rage => config.GetSuckRageBulletID(_isHero),
        E_Stats.hp => config.GetSuckHPBulletID(_isHero) is > 0 and var bulletID ? bulletID : DEFAULT_SUCK_HP_BULLET_ID,
        _ => 0,
    };
}
