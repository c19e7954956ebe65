using System.Numerics;

namespace Yunfan.Game;

/// <summary>Starts the effects of a battle at their place in the order of drawing. Ids below 1 start nothing and answer 0.</summary>
static class BattleEffects
{
    /// <summary>The puff in which a beaten monster vanishes.</summary>
    public const int MonsterDown = 50;

    /// <summary>Above the board and all units.</summary>
    public static int SkillOrder => MTMgr.Instance.pBasicSortingOrder + MTConfig.Instance.pBasicConfig.pSortingOrderInfo.pBasicSkillEffect;

    /// <summary>An effect of the effect config that follows a node.</summary>
    public static long PlayOn(int effectID, Node node, int? order = null) =>
        effectID < 1 ? 0 : Create(ZOEffectContext.Get().SetDataByEffectID(effectID, node, sortingOrder: order ?? SkillOrder));

    /// <summary>An effect of the effect config that stays where it began.</summary>
    public static long PlayAt(int effectID, Vector3 worldPos) =>
        effectID < 1 ? 0 : Create(ZOEffectContext.Get().SetDataByEffectID(effectID, initPos: worldPos, sortingOrder: SkillOrder));

    /// <summary>A single template that follows a node.</summary>
    public static long PlayResource(int resID, Node node, int order, Vector3? scale = null, float durTime = 0) =>
        resID < 1 ? 0 : Create(ZOEffectContext.Get().SetDataByResID(resID, node, durTime: durTime, initScaleV3: scale, sortingOrder: order));

    /// <summary>A single template that stays where it began.</summary>
    public static long PlayResourceAt(int resID, Vector3 worldPos, int order, float durTime) =>
        resID < 1 ? 0 : Create(ZOEffectContext.Get().SetDataByResID(resID, initPos: worldPos, durTime: durTime, sortingOrder: order));

    /// <summary>Keeps one template running in a place, and starts it anew only when it or its order changes.</summary>
    public static void Keep(ref ZOEffectInfo place, int resID, Node node, int order, Vector3? scale = null)
    {
        if (place.TryRemoveEffect(resID, order))
            place = new() { pID = resID, pSortingOrder = order, pUUID = PlayResource(resID, node, order, scale) };
    }

    public static void Stop(ref ZOEffectInfo place)
    {
        Stop(ref place.pUUID);
        place.Clear();
    }

    public static void Stop(ref long uuid)
    {
        ZOEffectMgr.Instance.RemoveEffect(uuid);
        uuid = 0;
    }

    public static void Stop(List<long> uuids)
    {
        ZOEffectMgr.Instance.RemoveEffect(uuids);
        uuids.Clear();
    }

    /// <summary>Logs the start of a skill, magic or bullet when that is switched on.</summary>
    public static void TraceCreated(string color, string what, string text) =>
        ZOLogger.Log(E_ZOLogType.effect, $"创建相关Verbose, <color=#{color}>{what}：</color>{text}");

    /// <summary>Starts the effect and lets go of the wish for it.</summary>
    public static long Create(ZOEffectContext context)
    {
        long uuid = ZOEffectMgr.Instance.CreateEffect(context);
        context.Release();
        return uuid;
    }
}
