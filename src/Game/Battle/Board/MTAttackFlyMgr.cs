using System.Numerics;

namespace Yunfan.Game;

/// <summary>The cleared gems of one board on their way to the other side. Each carries its damage, which shows when it lands.</summary>
public sealed class MTAttackFlyMgr(MTMatchMgr board)
{
    /// <summary>A gem that has not landed after so many seconds fades, and hits from where it is.</summary>
    const float MAX_FLY_TIME = 5;
    const float BATTLE_AREA_HEIGHT = 500;

    /// <summary>How the enemy's gems line up before they fly: the gap between rows, and how far the lowest cleared row comes down.</summary>
    const float ReadyRowGap = 60, ReadyRowLift = 100;

    /// <summary>The part of its distance from the target's middle that a gem keeps, so that several do not land on one spot.</summary>
    const float Spread = .25f;

    sealed class FlyProc
    {
        public MTAttackFlyItem Item;
        public MTMatchClearDamageContext Damage;
        public int ElementID;
        public long UUID;

        /// <summary>The gem grows on its way from the first place to the second, and then flies to the third.</summary>
        public Vector3 Start, Ready, End;
        public bool HasTarget;
        public float Time;

        /// <summary>Seconds since it began to fade.</summary>
        public float Fading;
    }

    readonly List<FlyProc> _flyingProcList = [];
    MTBattleAreaCtrl _battleAreaCtrl;
    Curve _speedCurve;

    static MTMgr Mgr => MTMgr.Instance;
    static MTBasicConfigVo.TimeInfo Times => MTConfig.Instance.pBasicConfig.pTimeInfo;

    /// <summary>The player's gems fly up, the enemy's down.</summary>
    float Way => board.pPlateSideEnemy ? -1 : 1;

    public bool IsFlying() => _flyingProcList.Count > 0;

    public void GameCreate(MTBattleAreaCtrl battleArea) =>
        (_battleAreaCtrl, _speedCurve) = (battleArea, AnimationCurveConfig.Instance.GetAnimationCurve(FLY_ITEM_FLY_SPEED_CURVE_ID));

    /// <summary>Takes all gems out of the air; they hit nobody.</summary>
    public void ClearFlyingProcDic()
    {
        foreach (var flight in _flyingProcList)
        {
            flight.Damage.Release();
            Recycle(flight.Item);
        }
        _flyingProcList.Clear();
    }

    /// <param name="maxRow">The last row in which the same pass cleared a gem.</param>
    public void CreateAttackFlyItem(CellPos pos, MTCellInfo gem, MTMatchClearDamageContext damage, int maxRow)
    {
        var start = board.pArea.GetWorldPosByCellCoord(pos);
        var target = Mgr.GetEntityBySMID(damage.pFirstDstSMID);
        var ready = board.pPlateSideEnemy ? ReadyPlace(pos, start, maxRow) : start;
        var flight = new FlyProc
        {
            Item = board.pArea.GetAttackFlyItemFromPool(), Damage = damage, ElementID = gem.pElementID, UUID = Mgr.GetNewUUID(),
            Start = start, Ready = ready, HasTarget = target, End = target ? HitPlace(target, ready) : ready with { Y = MissHeight(pos.y) },
        };
        flight.Item.SetData(board, gem.pElementID, Way);
        Grow(flight, 0);
        _flyingProcList.Add(flight);
    }

    /// <summary>The enemy's board is small, so its gems spread out over the heroes before they come down.</summary>
    Vector3 ReadyPlace(CellPos pos, Vector3 start, int maxRow)
    {
        var below = Mgr.MTMatchGetWorldPosByCellCoord(true, pos with { y = board.pMaxColumn - 1 - pos.y });
        return start with { X = below.X, Y = start.Y - ReadyRowGap * (board.pMaxRow - pos.x) + ReadyRowLift * (board.pMaxRow - maxRow) };
    }

    static Vector3 HitPlace(MTBasicFightItem target, Vector3 ready)
    {
        var middle = target is MTMonsterItem monster ? monster.pTsfHittedFlyDisappearPoint.Position : target.Node.Position;
        return ready with { X = float.Lerp(middle.X, ready.X, Spread), Y = middle.Y };
    }

    /// <summary>Where a gem that hits nobody begins to fade.</summary>
    float MissHeight(int column) => board.pPlateSideEnemy
        ? Mgr.GetPosYScreenDown()
        : MathF.Min(_battleAreaCtrl.GetEndPosByColumn(column).Y, GlobalManager.DesignHeight / 2f - BATTLE_AREA_HEIGHT + Times.pFlyItemMissFadeOutDis);

    public void Tick(float deltaTime)
    {
        for (int i = _flyingProcList.Count - 1; i >= 0; i--)
        {
            var flight = _flyingProcList[i];
            if (!Advance(flight, deltaTime)) continue;
            _flyingProcList.RemoveAt(i);
            TriggerFlyItemEnd(flight);
        }
    }

    /// <summary>True when the flight is over.</summary>
    bool Advance(FlyProc flight, float deltaTime)
    {
        float before = flight.Time;
        flight.Time += deltaTime;
        float flown = flight.Time - Times.pFlyItemScaleTime;
        if (before <= Times.pFlyItemScaleTime) Grow(flight, flown < 0 ? flight.Time / Times.pFlyItemScaleTime : 1);
        if (flown < 0) return false;

        float speed = TableConfig.MTFlyItemMaxFlySpeed * (_speedCurve?.At(flown / Times.pFlyItemMaxTime) ?? 1);
        float height = flight.Item.Node.Position.Y + Way * speed * deltaTime;
        bool isThere = (height - flight.End.Y) * Way > 0;
        bool hasLanded = isThere && flight.HasTarget;
        flight.Item.MoveTo(hasLanded ? flight.End : PlaceAt(flight, height));
        if (hasLanded) return true;
        if (!isThere && flown < MAX_FLY_TIME) return false;

        flight.Fading += deltaTime;
        if (flight.Fading >= Times.pFlyItemFadeOutTime) return true;
        flight.Item.SetAlpha(1 - flight.Fading / Times.pFlyItemFadeOutTime);
        return false;
    }

    /// <summary>A gem leaves along its column and bends towards its target as it comes near.</summary>
    static Vector3 PlaceAt(FlyProc flight, float height)
    {
        float part = flight.HasTarget ? (height - flight.Ready.Y) / (flight.End.Y - flight.Ready.Y) : 0;
        return flight.Ready with { X = float.Lerp(flight.Ready.X, flight.End.X, part * part), Y = height };
    }

    /// <summary>From the size that the gem had on its board.</summary>
    void Grow(FlyProc flight, float progress)
    {
        flight.Item.Node.LocalScale = new(float.Lerp(board.EffectScale, 1, progress));
        flight.Item.Node.Position = Vector3.Lerp(flight.Start, flight.Ready, progress);
    }

    void TriggerFlyItemEnd(FlyProc flight)
    {
        Mgr.pBuffMgr.TryAddStackByElementAttack(!board.pPlateSideEnemy, flight.ElementID, 1, flight.UUID);
        flight.Damage.Hit(flight.Item.Node.Position);
        Recycle(flight.Item);
    }

    void Recycle(MTAttackFlyItem item)
    {
        item.Release();
        board.pArea.Save(item);
    }
}
