using System.Numerics;

namespace Yunfan.Game;

// A clearing: special gems go off first, and every cleared gem leaves when their show reaches it.
public sealed partial class MTGridMgr
{
    /// <summary>A rocket flies this many cells, which takes it off any screen.</summary>
    const int RocketCells = 20;
    const float RocketDistance = 2000;

    /// <summary>A step of a clearing that is still to come. The damage is dropped with it when it never comes.</summary>
    readonly record struct MatchClearProc(float Time, Action Play, MTMatchClearDamageContext Damage);

    readonly List<MatchClearProc> _matchClearProcList = [];
    readonly List<MTMonkeyFlyItem> rockets = [];
    float _localTime;

    public bool IsMatchClearDone() => _matchClearProcList.Count == 0;

    public void Tick(float deltaTime)
    {
        _localTime = IsMatchClearDone() ? 0 : _localTime + deltaTime;
        for (int i = _matchClearProcList.Count - 1; i >= 0; i--)
        {
            var proc = _matchClearProcList[i];
            if (proc.Time > _localTime) continue;
            _matchClearProcList.RemoveAt(i);
            proc.Play();
        }
    }

    public void StopPlayback()
    {
        foreach (var proc in _matchClearProcList) proc.Damage?.Release();
        _matchClearProcList.Clear();
        foreach (var rocket in rockets.ToArray()) Recycle(rocket);
    }

    void After(float delay, Action play, MTMatchClearDamageContext damage = null)
    {
        if (delay > 0) _matchClearProcList.Add(new(_localTime + delay, play, damage));
        else play();
    }

    // ---- Special gems ----

    /// <summary>Starts the show of every special gem that is cleared, and returns how long the longest takes.</summary>
    public float MatchClearSpecialItem(MTMatchOnceInfo pass)
    {
        float longest = 0;
        HashSet<int> sounds = [];
        foreach (var cleared in pass.pClearDataList)
        {
            var (seconds, sound) = cleared.pCellInfo.pSpecialType switch
            {
                E_Stone_Effect.TypeBomb or E_Stone_Effect.TypeVrille => (PlayBomb(cleared), Sounds.pSpBomb),
                E_Stone_Effect.TypeMagnet => (PlayMagnet(cleared, pass), Sounds.pSpMagnet),
                E_Stone_Effect.TypeColBomb or E_Stone_Effect.TypeRowBomb => (PlayRocket(cleared), Sounds.pSpRocket),
                _ => (0, 0),
            };
            if (seconds > 0) GetCellItem(cleared.pPos)?.PlayUseAnim();
            longest = MathF.Max(longest, seconds);
            sounds.Add(sound);
        }
        foreach (int sound in sounds) BattleSounds.Play(sound);
        return longest;
    }

    float PlayBomb(MTMatchClearDataVo bomb)
    {
        GetCellItem(bomb.pPos)?.DoUseEffect();
        return Times.pMatchClearBombBasic;
    }

    /// <summary>The magnet gathers its force, strikes every gem of its colour with lightning, and they burst.</summary>
    float PlayMagnet(MTMatchClearDataVo magnet, MTMatchOnceInfo pass)
    {
        if (MTConfig.Instance.GetElementConfig(magnet.pCellInfo.pElementID) is not { } element) return 0;
        var (from, order) = (magnet.pPos, board.BasicOrder);
        After(Times.pMatchClearMagnetTimelineBegin, () => board.PlayEffect(element.GetMagnetBeginResID(), from, order + Orders.pMagnetBegin));
        foreach (var to in pass.pClearDataList.Where(gem => gem.IsSPTrigger(from)).Select(gem => gem.pPos))
        {
            After(Times.pMatchClearMagnetTimelineThunder,
                () => board.PlayLine(element.GetMagnetThunderResID(), from, to, order + Orders.pMagnetThunder, Times.pMatchClearMagnetDurThunder));
            After(Times.pMatchClearMagnetTimelineEnd, () => board.PlayEffect(element.GetMagnetAfterResID(), to, order + Orders.pMagnetEnd));
        }
        return Times.pMatchClearMagnetTimelineOver;
    }

    /// <summary>Two rockets leave in opposite directions; a stronger gem sends two more along the next line.</summary>
    float PlayRocket(MTMatchClearDataVo rocket)
    {
        bool isRow = rocket.pCellInfo.pSpecialType == E_Stone_Effect.TypeRowBomb;
        var times = isRow ? Times.pMonkeyHor : Times.pMonkeyVer;
        LaunchPair(rocket.pPos);
        if (rocket.pSpecItemLevelUp == 1)
        {
            var beside = GetNeighbourGrid(rocket.pPos, isRow ? E_DragDirection.Down : E_DragDirection.Right)
                ?? GetNeighbourGrid(rocket.pPos, isRow ? E_DragDirection.Up : E_DragDirection.Left);
            LaunchPair(beside.GetPos());
        }
        return times.pTotalTime;

        void LaunchPair(CellPos from) => After(times.pMonkeyDelayTime, () =>
        {
            var way = isRow ? Vector3.UnitX : Vector3.UnitY;
            CreateMonkeyFlyItem(from, rocket.pCellInfo, way, times);
            CreateMonkeyFlyItem(from, rocket.pCellInfo, -way, times);
        });
    }

    void CreateMonkeyFlyItem(CellPos from, MTCellInfo gem, Vector3 way, MTBasicConfigVo.TimeMonkeyInfo times)
    {
        var rocket = board.pArea.GetMonkeyFlyItemFromPool();
        rockets.Add(rocket);
        rocket.Node.Position = board.pArea.GetWorldPosByCellCoord(from);
        rocket.SetData(board, gem, way);
        var end = rocket.Node.LocalPosition + way * RocketDistance * board.EffectScale;
        rocket.Node.MoveTo(end, times.pOneCellTime * RocketCells * times.pFlyItemRatio, Ease.Linear).OnComplete(() => Recycle(rocket));
    }

    void Recycle(MTMonkeyFlyItem rocket)
    {
        rockets.Remove(rocket);
        rocket.Release();
        board.pArea.Save(rocket);
    }

    // ---- All cleared gems ----

    /// <summary>Lets each cleared gem go at its time, and returns the seconds until the clearing is over.</summary>
    /// <param name="spCommonWaitTime">When the gems go that no rocket takes.</param>
    public float MatchClear_AutoDelayClear(float spCommonWaitTime, MTClearedStones cleared)
    {
        var pass = cleared.pPass;
        MTMatchMgr.Trace("开始消除宝石", () => string.Concat(pass.pClearDataList.Select(gem => $"【{gem.pPos}】")));
        float latest = 0;
        int maxRow = pass.pClearDataListMaxRow;
        foreach (var gem in pass.pClearDataList)
        {
            var damage = cleared.TakeDamage(gem.pPos);
            float delay = RocketDelay(gem) ?? spCommonWaitTime;
            After(delay, () => DoClear(gem, damage, maxRow), damage);
            latest = MathF.Max(latest, delay);
        }
        if (!pass.IsEmpty()) After(latest, () => BattleSounds.Play(Sounds.pMatchClear));
        return latest + Times.pMatchClearAfterTime;
    }

    /// <summary>When the rocket that clears this gem passes it; null when none does.</summary>
    static float? RocketDelay(MTMatchClearDataVo gem)
    {
        if (gem.IsContainSpTriggerType(E_Stone_Effect.TypeRowBomb, out var rocket)) return Delay(Times.pMonkeyHor, gem.pPos.y - rocket.pPos.y);
        if (gem.IsContainSpTriggerType(E_Stone_Effect.TypeColBomb, out rocket)) return Delay(Times.pMonkeyVer, gem.pPos.x - rocket.pPos.x);
        return null;

        static float Delay(MTBasicConfigVo.TimeMonkeyInfo times, int cells) =>
            times.pMonkeyDelayTime + times.pClearDelayTime + times.pOneCellTime * Math.Abs(cells);
    }

    void DoClear(MTMatchClearDataVo gem, MTMatchClearDamageContext damage, int maxRow)
    {
        if (gem.pSPGroundInfo != "") ShowGroundInfo(gem);
        damage.PlayEffectDamage();
        board.pAtkFlyMgr.CreateAttackFlyItem(gem.pPos, gem.pCellInfo, damage, maxRow);
        board.pCellMgr.MatchClearItem(gem.pPos, gem.pCellInfo);
    }

    void ShowGroundInfo(MTMatchClearDataVo gem)
    {
        // A rival's board is hardly wider than the words, and stands at the edge of the screen.
        var place = board.pPlateSideEnemy ? gem.pPos with { y = board.pMaxColumn / 2 } : gem.pPos;
        var wish = ZOEffectContext.Get().SetDataByResID(MTConfig.Instance.pBasicConfig.pResInfo.pUIWidgetGroundInfoCtrl, GetGrid(place).Node,
            durTime: Times.pMatchClearGroundInfoTime, sortingOrder: Mgr.pBasicSortingOrder + Orders.pUIGroundInfo);
        // The words are wider than a gem: those of neighbours stand at different heights, and those at the edge farther in.
        float inwards = place.y == 0 ? .3f : place.y == board.pMaxColumn - 1 ? -.3f : 0;
        var size = board.pArea.GetGridSize();
        wish.SetPosOffset(new(size.X * inwards, size.Y * (place.y % 2 - .5f) * .4f, 0));
        if (ZOEffectMgr.Instance.CreateEffect(wish) > 0)
            wish.GetEffectComponent<MTGroundInfoCtrl>().SetData(gem.pCellInfo.pElementID, gem.pSPGroundInfo);
        wish.Release();
    }
}
