namespace Yunfan.Game;

/// <summary>What waves, summons and replacements share when they bring a unit.</summary>
static class MTEntrances
{
    const float EffectTime = 1.5f;

    public static MTStatsVo ToStats(this fight_body body, int place = 0)
    {
        var stats = new MTStatsVo();
        stats.FullData(body);
        stats.SetStatByInt(E_Stats.posIndex, place);
        return stats;
    }

    /// <summary>Null when the record names no unit.</summary>
    public static fight_body ValidBody(this fighter_full_info info) => info?.OwnerBaseBody is { Id: > 0, TemplaeId: > 0 } body ? body : null;

    /// <summary>Hides a new monster, and plays an effect where it is going to stand.</summary>
    public static void BeginEntrance(this MTMonsterItem monster, int effectResID)
    {
        int order = MTMgr.Instance.pBasicSortingOrder + MTConfig.Instance.pBasicConfig.pSortingOrderInfo.pMonsterCardInternalShowTimeEffect;
        BattleEffects.PlayResourceAt(effectResID, monster.pTsfFeetHaloPoint.Position, order, EffectTime);
        monster.SetEnable(false);
    }

    /// <summary>Shows it, unless it has left the field meanwhile.</summary>
    public static void EndEntrance(this MTMonsterItem monster)
    {
        if (!monster || monster.GetUUID() == 0) return;
        monster.SetEnable(true);
        monster.DoAnim(E_RoleAnimID.showTime);
    }
}
