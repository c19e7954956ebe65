/*
 * Answers the battle's rule questions from the loaded configs: which element beats which, whether
 * auto battle, speed-up and skipping are open, how fast the battle runs, which row styles a damage
 * number, and how gems are matched and changed. The element checks feed the choice of the damage
 * row, and the unlock sections feed both the permissions and the speed. The current fight type and
 * switches come from MTMgr, so those answers can change during play. Apart from the parsed source
 * lists, nothing is cached here.
 */
using System.Text;

namespace Yunfan.Game;

// What the configs decide: who beats whom, what the player may switch on, how a number looks.
public partial class MTConfig
{
    /// <summary>Battles run a little faster than the rest of the game.</summary>
    const float BasicTimeScale = 1.3f;

    /// <summary>In a filter or rule for gems: whatever the gem has; a special kind, or a drawn value.</summary>
    const int AnyOrSame = -1, SpecialOrRandom = -2;

    /// <summary>
    /// Indexed by element id. An id outside the list, such as 6 or -1, falls back to entry 0, while
    /// 2 gives 00B2FF.
    /// </summary>
    static readonly string[] debugColors = ["000000", "2FFF00", "00B2FF", "FF00ED", "FFC400", "FF3C00"];

    /// <summary>
    /// Rows fit hit after hit, so the text list of a row is parsed once, on its first use in
    /// FitsSource.
    /// </summary>
    readonly Dictionary<TableMTDamageShow, List<int>> _dmgShowDmgResSetCacheDic = [];

    // ---- Elements ----

    public bool IsEdge(int atkerElementID, int hittedElementID) =>
        hittedElementID != 0 && GetElementConfig(atkerElementID, true)?.pTableData.edgeToID == hittedElementID;

    /// <summary>
    /// Looks at the attacker's own row, as IsEdge does, but at edgeFromID. A target of element 0 is
    /// ruled out first, since a row with 0 in that column would otherwise match it. An unknown
    /// attacker gives false without a warning.
    /// </summary>
    public bool IsAntiEdge(int atkerElementID, int hittedElementID) =>
        hittedElementID != 0 && GetElementConfig(atkerElementID, true)?.pTableData.edgeFromID == hittedElementID;

    // ---- Auto battle, speed-up and skipping ----

    static bool IsPvp => MTFightTypeConfig.Instance.IsPvpMode(MTMgr.Instance.pFightType);
    /// <summary>
    /// Opens auto battle and speed-up past their conditions; skipping looks at pGMDebug alone.
    /// </summary>
    static bool IsTesting => GMTools.Instance.pGMDebug || MTMgr.Instance.pPhony;

    static bool IsUnlocked(MTBasicConfigVo.UnlockInfo info) =>
        SeaModel.Instance.GetFinishChapterCount() >= info.pNeedChapterDone || VipSystem.Instance.vipLevel >= info.pNeedVIP;

    public bool IsCanAutoFight() =>
        IsTesting || IsUnlocked(pBasicConfig.pAutoFightInfo) || (pBasicConfig.pAutoFightInfo.pPvpModeForceUnlock && IsPvp);

    public bool IsCanAcc() => IsTesting || IsUnlocked(pBasicConfig.pAccInfo);

    /// <summary>
    /// Not a pure question: under pGMDebug it may also send a command through OpenSkipForTester.
    /// </summary>
    public bool IsCanSkip()
    {
        if (!GMTools.Instance.pGMDebug) return IsUnlocked(pBasicConfig.pSkipFightInfo);
        OpenSkipForTester();
        return true;
    }

    /// <summary>
    /// Asks for the function by its number, and sends nothing once it is open.
    /// </summary>
    internal static void OpenSkipForTester()
    {
        const TableOpenFuncEnum Skip = TableOpenFuncEnum.mtFightSkip;
        if (!OpenFuncSystem.Instance.GetFuncOpen(Skip)) GMTools.SendGMString($"openFunc open {(int)Skip}");
    }

    /// <summary>How fast the battle runs with what the player has switched on.</summary>
    public float GetAccTimeScale()
    {
        var battle = MTMgr.Instance;
        float scale = BasicTimeScale;
        // In PvP the server's flag decides, elsewhere the local one. The largest scale wins and
        // they are not multiplied: with 1.5 for auto battle and 2 for speed-up, both on give 2,
        // and neither gives 1.3.
        if (IsPvp ? battle.pServerAutoMove : battle.pIsAuto) scale = MathF.Max(scale, ScaleOf(pBasicConfig.pAutoFightInfo));
        if (battle.pIsAcc)
        {
            scale = MathF.Max(scale, ScaleOf(pBasicConfig.pAccInfo));
            ZOLogger.Log(E_ZOLogType.wordConfig, "速度为 {0},{1}", scale, ScaleOf(pBasicConfig.pAccInfo));
        }
        ZOLogger.Log(E_ZOLogType.wordConfig, "最后速度为 {0}", scale);
        return scale;

        static float ScaleOf(MTBasicConfigVo.UnlockInfo info) => IsPvp ? info.pPvpTimeScale : info.pPveTimeScale;
    }

    // ---- Damage numbers ----

    /// <summary>The first row that fits a hit; null when none does.</summary>
    public TableMTDamageShow GetMTDamageShow(DamageType damageType, int atkerElementID, int hittedElementID, E_EntityType hittedType,
        E_DmgResType dmgResType, long damage, bool invincible)
    {
        // Table order is part of the rule: a row for a special case must stand before a general
        // one that would fit the same hit.
        foreach (var row in TableDataManager.GetAll<TableMTDamageShow>())
        {
            // These two must match exactly. In the checks below, an element id under 1 or a hitted
            // type of 0 leaves that column open.
            if (row.damageType != (int)damageType || row.buffInvincible != invincible) continue;
            if (row.atkerElementID >= 1 && row.atkerElementID != atkerElementID) continue;
            if (row.hittedElementID >= 1 && row.hittedElementID != hittedElementID) continue;
            if (row.hittedType != 0 && row.hittedType != (int)hittedType) continue;
            // Other edge types put no condition on the elements, so such a row also fits a hit
            // with an edge if it comes first.
            if (row.edgeType == (int)E_EdgeType.edge && !IsEdge(atkerElementID, hittedElementID)) continue;
            if (row.edgeType == (int)E_EdgeType.antiEdge && !IsAntiEdge(atkerElementID, hittedElementID)) continue;
            if (FitsSource(row, dmgResType) && FitsValue(row, damage)) return row;
        }
        return null;
    }

    /// <summary>
    /// An empty list in the row accepts every source.
    /// </summary>
    bool FitsSource(TableMTDamageShow row, E_DmgResType source)
    {
        if (!_dmgShowDmgResSetCacheDic.TryGetValue(row, out var sources))
            _dmgShowDmgResSetCacheDic[row] = sources = ListText.Ints(row.dmgResTypeList);
        return sources.Count == 0 || sources.Contains((int)source);
    }

    /// <summary>
    /// The sign carries the meaning: 50 hurts, -50 heals, and 0 has its own type. A type not listed
    /// here takes any amount.
    /// </summary>
    static bool FitsValue(TableMTDamageShow row, long damage) => (E_DamageNumberType)row.dmgValueType switch
    {
        E_DamageNumberType.hurt => damage > 0,
        E_DamageNumberType.heal => damage < 0,
        E_DamageNumberType.zero => damage == 0,
        _ => true,
    };

    /// <summary>
    /// Packs five values into one int, with four bits for each of the lower four. Those must lie
    /// within 0 to 15, or they spill into their neighbour and two combinations may share an id. The
    /// values 1, 2, 3, 1, 4 give 0x12314, which is 74516.
    /// </summary>
    public static int GetDMGSourceTypeCombineID(
        DamageType damageType, E_EntityType atker, E_EntityType hitted, E_EdgeType edge, E_StoneDmgType stone) =>
        (int)damageType << 16 | (int)atker << 12 | (int)hitted << 8 | (int)edge << 4 | (int)stone;

    // ---- Gems ----

    /// <summary>-1 takes every kind or element; -2 as the kind takes every special gem.</summary>
    public static bool IsStoneValid((int Kind, int Element) filter, MTCellInfo cell)
    {
        // Kind 0 counts as a plain gem, 1 and above as special. The filter (-2, 3) takes special
        // gems of element 3; as the element, -2 has no such meaning and is compared as it stands.
        int kind = (int)cell.pSpecialType;
        bool kindFits = filter.Kind == AnyOrSame || filter.Kind == kind || (filter.Kind == SpecialOrRandom && kind >= 1);
        return kindFits && (filter.Element == AnyOrSame || filter.Element == cell.pElementID);
    }

    /// <summary>-1 keeps the gem's kind or element, -2 draws one.</summary>
    public static MTCellInfo TransformCellData(MTCellInfo cell, (int Kind, int Element) rule, RandomHelper random)
    {
        // The kind is drawn before the element, from the same random source. Swapping the two
        // would give other gems from the same random sequence.
        var kind = rule.Kind switch
        {
            AnyOrSame => cell.pSpecialType,
            SpecialOrRandom => MTSystem.GetRandomClientSpecStoneType(random),
            _ => (E_Stone_Effect)rule.Kind,
        };
        int element = rule.Element switch
        {
            AnyOrSame => cell.pElementID,
            SpecialOrRandom => MTSystem.GetRandomElementID(random),
            _ => rule.Element,
        };
        return new(element, kind);
    }

    /// <summary>Appends a text in an element's colour, for the log.</summary>
    public static void WrapperElementIDColor(StringBuilder sb, int elementID, string content) =>
        sb.Append($"<color=#{debugColors.ElementAtOrDefault(elementID) ?? debugColors[0]}>{content}</color>");
}
