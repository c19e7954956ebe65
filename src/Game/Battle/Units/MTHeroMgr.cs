using System.Numerics;

namespace Yunfan.Game;

/// <summary>The heroes of a battle, in the order of their coming. Dead heroes keep their cards.</summary>
public sealed class MTHeroMgr
{
    readonly List<MTHeroItem> _heroList = [];
    readonly Dictionary<int, long> _elementDmgDic = [];
    readonly MTFormationBattleAreaHelper _formationBattleAreaHelper = new();
    MatchThreeUI _mtUI;
    MTHeroAreaCtrl _heroAreaCtrl;
    int _heroCount, _lastTempGetHeroItemIndex = -1;

    static bool UsesFormation => MTFightTypeConfig.Of(MTMgr.Instance.pFightType).isHeroUseMonsterFormation;

    IEnumerable<MTHeroItem> Living => _heroList.Where(static hero => hero.pValid && !hero.IsDead());

    public void GameCreate(MatchThreeUI mtUI, MTHeroAreaCtrl heroAreaCtrl)
    {
        (_mtUI, _heroAreaCtrl) = (mtUI, heroAreaCtrl);
        ClearHeroList();
    }

    public void GameEnd()
    {
        ClearHeroList();
        _mtUI = null;
    }

    public void Tick(float deltaTime, float time)
    {
        for (int i = 0; i < _heroList.Count; i++) _heroList[i].OnTick(deltaTime, time);
    }

    // ---- Cards ----

    public void ClearHeroList()
    {
        foreach (var hero in _heroList) hero.Release();
        _heroList.Clear();
        _formationBattleAreaHelper.Clear();
        _elementDmgDic.Clear();
    }

    /// <summary>The number of slots in the row.</summary>
    public void SetHeroCount(int heroCount) => _heroCount = heroCount;

    /// <summary>Null outside of a battle.</summary>
    public MTHeroItem CreateHero(int index, MTStatsVo statsVo, MTMonsterStandPosConfigVo standPos, bool bUseHeroFormation, bool initToScreenOutside)
    {
        if (_heroAreaCtrl?.GetHeroItemFromPool() is not { } hero) return null;
        if (!UsesFormation) standPos = null;
        hero.SetData(_mtUI, standPos == null ? index : standPos.pHeroIndex - 1, statsVo, standPos);
        MTMgr.Instance.AddSMID_UUID(hero.GetSMID(), hero.GetUUID());
        hero.SetMoveInfoThenPlay(_heroAreaCtrl.GetHeroPos(hero.pIndex, _heroCount, bUseHeroFormation, initToScreenOutside), 0);
        hero.Node.LocalScale = new(_heroAreaCtrl.GetCardScale(_heroCount));
        _heroList.Add(hero);
        MTMgr.Instance.RemoveWillCreateHeroSMID(hero.GetSMID());
        _elementDmgDic.Clear();
        return hero;
    }

    public void CreateHeroListDone() => _formationBattleAreaHelper.RefreshArea(_heroList);

    /// <summary>Makes room for a hero who was summoned.</summary>
    public void HeroItemResetToStandPos(float totalTime)
    {
        foreach (var hero in _heroList)
        {
            hero.SetMoveInfoThenPlay(_heroAreaCtrl.GetHeroPos(hero.pIndex, _heroCount, UsesFormation, false), totalTime);
            hero.Node.LocalScale = new(_heroAreaCtrl.GetCardScale(_heroCount));
        }
    }

    public MTHeroItem CopyHero(MTHeroItem heroItem)
    {
        var copy = _heroAreaCtrl.GetHeroItemFromPool();
        var stats = new MTStatsVo();
        stats.CopyFrom(heroItem.GetData().GetStatsVo(), true);
        // A copy with no HP would die on the spot, and one with full rage would announce the skill again.
        stats.SetStatByLong(E_Stats.hp, Math.Max(heroItem.GetHP(), 1));
        stats.SetStatByInt(E_Stats.rage, Math.Min(heroItem.GetData().pRage, heroItem.GetData().pMaxRage - 1));
        copy.SetData(_mtUI, 0, stats, null);
        return copy;
    }

    public void BattleAreaRemoveEntity(MTHeroItem heroItem)
    {
        _formationBattleAreaHelper.RemoveEntity(heroItem);
        // A hero who comes dead is not in the list yet, and the rest of his team is still to come.
        if (_heroList.Contains(heroItem)) MTMgr.Instance.TryFinish(false);
    }

    /// <summary>Outlines the living hero of this server id; 0 outlines nobody.</summary>
    public void SetHeroSelectOutline(int smID)
    {
        foreach (var hero in Living) hero.SetSelectOutline(hero.GetSMID() == smID);
    }

    // ---- Questions; null or 0 when nobody fits ----

    public IReadOnlyList<MTHeroItem> GetHeroList() => _heroList;
    public List<MTHeroItem> GetHeroListByElementID(int elementID) => [.. Living.Where(hero => hero.GetElementID() == elementID)];
    public int GetMaxIndex() => _heroList.Select(static hero => hero.pIndex).DefaultIfEmpty().Max();

    public MTHeroItem GetHero(long uuid)
    {
        foreach (var hero in _heroList)
            if (hero.GetUUID() == uuid) return hero;
        return null;
    }

    public bool IsGameOver() => !Living.Any();
    public bool IsAllHeroDead() => IsGameOver() && !MTMgr.Instance.IsHasWillCreateHero();

    public MTHeroItem GetFirstHeroFullRage() => Living.FirstOrDefault(static hero => hero.HasFullRage);

    public MTHeroItem GetSpecificPersonIDFullRage(int personID, bool force) =>
        _heroList.Find(hero => hero.pValid && hero.GetPersonOrMonsterID() == personID && (force || hero.HasFullRage));

    public int GetSuggestSMIDTargetByHero(MTHeroItem heroItem) => TargetsOf(heroItem).FirstOrDefault()?.GetSMID() ?? 0;

    public int GetSMIDByUIWorldPos(MTHeroItem exceptHeroItem, Vector3 uiWorldPos) =>
        TargetsOf(exceptHeroItem).FirstOrDefault(hero => hero.Box.Contains(hero.Node.ToLocal(uiWorldPos.AsVector2())))?.GetSMID() ?? 0;

    /// <summary>His friends. The last one standing aims at himself: his skill may raise the others.</summary>
    IEnumerable<MTHeroItem> TargetsOf(MTHeroItem caster) =>
        Living.Where(hero => hero != caster && !hero.IsHeroMonsterItemEffect(E_HeroMonsterItemEffectType.banSelectByDragSkill))
            .DefaultIfEmpty(caster);

    /// <summary>The living heroes in turn, for the testers' mock attacks.</summary>
    public MTHeroItem GetTempTargetHero()
    {
        var hero = Living.FirstOrDefault(hero => _heroList.IndexOf(hero) > _lastTempGetHeroItemIndex) ?? Living.FirstOrDefault();
        _lastTempGetHeroItemIndex = _heroList.IndexOf(hero);
        return hero;
    }

    /// <summary>The summed attack of all heroes of each element, by which the board weighs its hints.</summary>
    public Dictionary<int, long> GetElementDmgDic()
    {
        if (_elementDmgDic.Count > 0) return _elementDmgDic;
        foreach (var hero in _heroList) _elementDmgDic[hero.GetElementID()] = _elementDmgDic.GetValueOrDefault(hero.GetElementID()) + hero.GetAtk();
        return _elementDmgDic;
    }
}
