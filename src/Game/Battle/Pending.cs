using System.Numerics;

namespace Yunfan.Game;

// Empty shells of the units, screens and unit actions that the battle's flow calls. Each goes when its class comes.
#pragma warning disable CS9113

// ---- Damage ----

public static class MTStatsDefines
{
    public enum E_Stats { maxRage, rage, elementID, entityType, spDie }
}

public readonly record struct MTBuffInfo(int pBuffID, int pBuffCount);

public sealed class MTStatsVo
{
    public bool IsHasStat(E_Stats stat) => false;
    public int GetStatInt(E_Stats stat) => 0;
    public void SetStatByInt(E_Stats stat, int value) { }
    public void AddSpStat(E_Stats stat) { }
    public void RemoveStat(E_Stats stat) { }
    public void AddOrRefreshBuff(MTBuffInfo buff) { }
    public void FullData(fight_body body) { }
    public void FullData(fight_body_attr attr) { }
    public void CopyFrom(MTStatsVo other, bool bClear) { }
}

public sealed class MTStatAction
{
    public const int ShowNothing = -1;

    public void SetData(E_Stats stat, long value, E_DmgResType source, DamageType type, int hpChangeID, int effectID) { }
}

public sealed class MTDamageVo
{
    public long pUUID => 0;
    public int pDstSMID => 0;

    public static long GetNewUUID(string debugInfo) => 0;
    public void SetData(int sourceSMID, int sourceElementID) { }
    public MTStatAction AddStatAction() => new();
    public bool SetDataByDamageNumberList(E_DmgResType source, IList<damage_number> numbers) => false;
}

public sealed class MTDamageBundleVo
{
    public IReadOnlyList<MTDamageVo> pDmgList => [];

    public void Release() { }
    public MTDamageVo GetFirstDamgeVoBySMID(int smID, string debugInfo) => new();
    public int GetFirstTargetSMID() => 0;
    public List<MTDamageBundleVo> GetSplitStatsChangeBundle() => [];
    public void SetSkillPerformanceContext(MTBulletContext context) { }
}

public class MTDamageMgr : Manager<MTDamageMgr>, IUpdate
{
    public void OnUpdate(float deltaTime) { }
    public void Clear() { }
    public void RemoveRecordDamageUUID(long uuid, string debugInfo) { }
    public bool AddDelayDmgBundleSpecifcPreDmgUUID(MTDamageBundleVo bundle, long uuid) => false;
    public void DoDamageSkillPerformance(MTDamageBundleVo bundle) { }
    public void AddRecordDmgPos(long uuid, Vector3 worldPos) { }
}

public sealed class MTSyncInfoContext
{
    public void SetData(MTStatsVo statsVo, string debugInfo) { }
    public void SetDataToDie(int smID, string debugInfo) { }
    public void AddToDelayMgr(long hideWaitDmgUUID) { }
}

// ---- Skills and buffs ----

public sealed class MTBulletContext(int bulletID, bool isHeroBullet, MTDamageBundleVo dmgBundle, int sortingOrder)
{
    public MTBulletContext SetLauncher_DmgPosMode(long dmgUUID) => this;
    public MTBulletContext SetLauncher_GridMode(bool selfTurn, CellPos cell) => this;
}

public class MTSkillMgr
{
    public void Tick(float deltaTime) { }
    public void GameEnd() { }
    public void Clear() { }
}

public sealed class MTMagicMgr : MTSkillMgr;

public sealed class MTBulletMgr : MTSkillMgr
{
    public void GameCreate(MTAssetResourceCtrl assetResourceCtrl) { }
}

public class MTSkillConfig : Proxy<MTSkillConfig>
{
    public MTSkillConfigVo GetSkillConfigVoByID(int id) => null;
}

public sealed class MTSkillConfigVo
{
    public bool IsCanCastByElementLimit(MTFullStoneDataVo board) => true;
    public string GetCastLimitTipByElement() => "";
}

public sealed class MTPassiveSkillConfigVo(TableMTPassiveSkill row);
public sealed class MTSpecialShowConfigVo(TableMTBSpecialShow row);

public sealed class MTAllBuffDataVo
{
    public void Clear() { }
    public int GetDestroyStoneDmgUp(bool ownSide) => 0;
}

public sealed class MTBuffVo
{
    public void TryAddStackByElementHitted(int elementID, int count) { }
}

public sealed class MTBuffMgr
{
    public void GameEnd() { }
    public void RemoveAllBuff() { }
    public void OnTurnEnd(E_EntityType side, int heroTurn, int enemyTurn) { }
    public void TryAddStackByElementAttack(bool isHero, int elementID, int count) { }
    public List<int> GetStoneEffectList(bool ownSide, int elementID) => null;
    public long GetBuffStoneEffectVersion() => 0;
}

public readonly record struct MTSpecialShowTriggerContext(E_SPShowTriggerType pTriggerType, E_SPShowTriggerTiming pTiming, bool pNextSame);

public sealed class MTSpecialShowMgr
{
    public void GameCreate() { }
    public void GameEnd() { }
    public void TryTriggerSPShow(MTSpecialShowTriggerContext context) { }
}

// ---- Units ----

public sealed class MTMonsterFormationConfigVo(TableMTMonsterFormation row);

public sealed class MTMonsterTypeConfigVo(TableMTMonsterType row)
{
    public int monsterTypeID => row.id;
}

public sealed class MTMonsterConfigVo(TableMTMonster row)
{
    public MTMonsterTypeConfigVo pMonsterTypeConfigVo { get; } = MTConfig.Instance.GetMonsterTypeConfig(row.monsterType);
}

public class MTEntityVo
{
    public int pSkillID => 0;
    public E_EntityType pEntityType => default;

    public bool IsWillFullRage() => false;
    public bool IsDead() => false;
    public bool IsWillDead() => false;
    public bool IsBuffSpecialEffect(E_BuffSpecialEffect effect) => false;
    public string GetSkillBanningReason() => "";
    public List<MTBuffVo> GetBuffs() => [];
}

public abstract class MTBasicFightItem : Component
{
    public readonly record struct DoDamageParamData(MTDamageVo pDamageVo, int pHitIndex = 0, Vector3? pSpecifcPos = null);

    public E_EntityType pEntityType => default;

    public MTEntityVo GetEntityVo() => null;
    public int GetPersonOrMonsterID() => 0;
    public string GetName() => "";
    public bool IsDead() => false;
    public bool IsBuffSpecialEffect(E_BuffSpecialEffect effect) => false;
    public void UpdateUI() { }
    public void DoAnim(E_RoleAnimID animID) { }
    public void DoDamage(DoDamageParamData param) { }
}

public sealed class MTHeroItem : MTBasicFightItem;

public sealed class MTMonsterItem : MTBasicFightItem
{
    public Node pTsfHittedFlyDisappearPoint => Node;
}

public sealed class MTBattleMgr
{
    public void GameCreate(MTBattleAreaCtrl battleAreaCtrl) { }
    public void GameEnd() { }
    public void Tick(float deltaTime, float time) { }
    public void DoForceAllMonsterDead() { }
    public void SelectMonster(long uuid) { }
    public MTMonsterItem GetMonsterItem(long uuid) => null;
    public List<MTMonsterItem> GetMonsterList() => [];
    public bool IsAllMonsterDead() => false;
    public bool HasSurviveWillSkillBoss(bool bForceEffect) => false;
    public Dictionary<int, long> GetColHPDic() => [];
}

public sealed class MTHeroMgr
{
    public void GameCreate(MatchThreeUI mtUI, MTHeroAreaCtrl heroAreaCtrl) { }
    public void GameEnd() { }
    public void Tick(float deltaTime, float time) { }
    public void SetHeroSelectOutline(int smID) { }
    public IReadOnlyList<MTHeroItem> GetHeroList() => [];
    public MTHeroItem GetHero(long uuid) => null;
    public bool IsAllHeroDead() => false;
    public Dictionary<int, long> GetElementDmgDic() => [];
}

public sealed class MTBattleAreaCtrl
{
    public void Init(int row, int column, Node gridBasic, MTAssetResourceCtrl resourceCtrl) { }
    public void DeInit() { }
    public Vector3 GetEndPosByColumn(int column) => default;
}

public sealed class MTHeroAreaCtrl
{
    public void Init(Node tsfHeroPanel) { }
    public void DeInit() { }
}

public sealed class MTAssetResourceCtrl
{
    public void Init(Node tsfMonsterParent, Node tsfRecycleParent) { }
    public void DeInit() { }
}

// ---- Screens ----

public sealed class MatchThreeUI
{
    public static MatchThreeUICtrl pUICtrl => null;
    public static int pBasicDepth => 0;
}

public sealed class MatchThreeUICtrl : Component
{
    public Node _tsfScreenLeftDown, _tsfMonsterParent, _tsfRecycleParent, _gridMonsterBasic, _tsfHeroPanel, _tsfUIElementEdgePanel;
    public Node _gridMatchBasic, _tsfCellParent, _tsfAtkFlyItemParent, _gridPvpMatchBasic, _tsfPvpCellParent, _tsfPvpAtkFlyItemParent;
    public Node _tsfEffectBindHero, _tsfEffectBindMonster, _tsfEffectBindGrid;

    public MatchThreeUI pMTUI => null;

    public bool IsValid() => false;
}

public sealed class MTUIMiscCtrl
{
    public void GameCreate() { }
    public void GameEnd() { }
    public void SetHintDrag(CellPos pos, E_DragDirection dir) { }
    public void SetNewTurnInfo(bool shown) { }
    public void SetComboInfo(int combo, int bonus) { }
    public void AppendMultiKillInfo(int configID, int count) { }
    public bool IsMultiKillInfoRunning() => false;
    public void SetDebugGridInfoEnable(bool on) { }
    public bool CommonWaittingIsShowing() => false;
    public void CommonWaittingPlayWaittingIn() { }
    public void CommonWaittingPlayWaittingOut() { }
    public void CommonWaittingSetText(string text) { }
}

public sealed class MatchThreeResultUIParam
{
    public E_MTResultType pRetType;
    public E_Fight_Type pFightType;
    public long pExp;
}

public static class MatchThreeResultUI
{
    public static void TryOpenMTRetUI(MatchThreeResultUIParam param) { }
}
