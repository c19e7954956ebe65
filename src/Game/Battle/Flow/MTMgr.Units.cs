using System.Numerics;

namespace Yunfan.Game;

// Finds units by the server's id (SMID) and by the client's (UUID).
public partial class MTMgr
{
    readonly Dictionary<int, long> _SMID_UUID_dic = [];
    readonly Dictionary<long, int> _UUID_SMID_dic = [];
    readonly Dictionary<int, (Node Ground, Vector2 Place)> _entityInitPosCacheDic = [];
    readonly Dictionary<int, int> _skillMultiKillDic = [];
    readonly HashSet<int> _willCreateMonsterSMIDSet = [], _willCreateHeroSMIDSet = [];
    readonly List<MTBasicFightItem> _allEntityList = [];
    long _uuidSeed, _selectMonsterUUID;

    public int pTestMaxSMID { get; private set; }

    void ResetUnits()
    {
        _SMID_UUID_dic.Clear();
        _UUID_SMID_dic.Clear();
        _entityInitPosCacheDic.Clear();
        _skillMultiKillDic.Clear();
        _willCreateMonsterSMIDSet.Clear();
        _willCreateHeroSMIDSet.Clear();
        _selectMonsterUUID = 0;
    }

    // ---- Ids ----

    /// <summary>Never the same twice, not even in two battles.</summary>
    public long GetNewUUID() => ++_uuidSeed;

    public void AddSMID_UUID(int smID, long uuid)
    {
        pTestMaxSMID = Math.Max(pTestMaxSMID, smID);
        _SMID_UUID_dic[smID] = uuid;
        _UUID_SMID_dic[uuid] = smID;
    }

    public long GetUUID_by_SMID(int smID, bool bIgnoreError = false)
    {
        if (!_SMID_UUID_dic.TryGetValue(smID, out long uuid) && !bIgnoreError)
            BattleLog.Warn("服务器对象ID【{0}】未找到对应的本地UUID", smID);
        return uuid;
    }

    public int GetSMID_by_UUID(long uuid)
    {
        if (!_UUID_SMID_dic.TryGetValue(uuid, out int smID)) BattleLog.Warn("UUID【{0}】未找到对应的服务器对象ID", uuid);
        return smID;
    }

    // ---- Units; null, 0 or the given text for one that is not there ----

    public MTBasicFightItem GetEntityByUUID(long uuid) => (MTBasicFightItem)pBattleMgr.GetMonsterItem(uuid) ?? pHeroMgr.GetHero(uuid);
    public MTBasicFightItem GetEntityBySMID(int smID) => GetEntityByUUID(GetUUID_by_SMID(smID, true));
    public int GetEntityMonsterIDByUUID(long uuid) => GetEntityByUUID(uuid)?.GetPersonOrMonsterID() ?? 0;
    public int GetEntityMonsterIDBySMID(int smID) => GetEntityBySMID(smID)?.GetPersonOrMonsterID() ?? 0;
    public string GetEntityNameByUUID(long uuid, string defaultName = "") => GetEntityByUUID(uuid)?.GetName() ?? defaultName;
    public string GetEntityNameBySMID(int smID, string defaultName = "") => GetEntityBySMID(smID)?.GetName() ?? defaultName;

    /// <summary>Where a unit stands or last stood. Its ground may have moved since, with the window's shape.</summary>
    public Vector3 GetEntityInitPosBySMID(int smID) =>
        _entityInitPosCacheDic.GetValueOrDefault(smID) is ({ Alive: true } ground, var place) ? new(ground.ToWorld(place), 0) : default;

    public void SetEntityInitPosBySMID(int smID, Node card, Vector3 position) =>
        _entityInitPosCacheDic[smID] = (card.Parent, card.Parent.ToLocal(position.AsVector2()));

    /// <summary>The monsters, then the heroes. The list is filled anew by the next call.</summary>
    public List<MTBasicFightItem> GetAllEntityList()
    {
        _allEntityList.Clear();
        _allEntityList.AddRange(pBattleMgr.GetMonsterList());
        _allEntityList.AddRange(pHeroMgr.GetHeroList());
        return _allEntityList;
    }

    // ---- Units that are announced and not on screen yet: while there are any, their side has not fallen ----

    public void AddWillCreateMonsterSMID(int smID) => _willCreateMonsterSMIDSet.Add(smID);
    public void RemoveWillCreateMonsterSMID(int smID) => _willCreateMonsterSMIDSet.Remove(smID);
    public bool IsHasWillCreateMonster() => _willCreateMonsterSMIDSet.Count > 0;
    public void AddWillCreateHeroSMID(int smID) => _willCreateHeroSMIDSet.Add(smID);
    public void RemoveWillCreateHeroSMID(int smID) => _willCreateHeroSMIDSet.Remove(smID);
    public bool IsHasWillCreateHero() => _willCreateHeroSMIDSet.Count > 0;

    // ---- Targets and kills ----

    public void SelectMonster(long uuid)
    {
        _selectMonsterUUID = uuid;
        pBattleMgr.SelectMonster(uuid);
    }

    public MTMonsterItem GetSelectMonster() => pBattleMgr.GetMonsterItem(_selectMonsterUUID);

    /// <summary>Counts a hero's kills by skill for the banner, which is not shown over the end of the battle.</summary>
    public void KillMonster(int casterSMID, E_DmgResType source)
    {
        if (source != E_DmgResType.skill) return;
        int kills = _skillMultiKillDic[casterSMID] = _skillMultiKillDic.GetValueOrDefault(casterSMID) + 1;
        if (IsDecided && pBattleMgr.IsAllMonsterDead()) return;
        if (GetEntityBySMID(casterSMID) is { pEntityType: E_EntityType.hero } hero)
            pUIMiscCtrl.AppendMultiKillInfo(hero.GetPersonOrMonsterID(), kills);
    }
}
