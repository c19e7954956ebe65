/*
 * Reads one skill row into lists, sets and lookups once, so that aiming and showing a cast need
 * not parse its text columns again. The constructor fills the aiming data and two parallel shows,
 * one from the hero columns and one from the monster columns; Of picks between them for most of
 * the show's getters. Plain columns are read from the kept row on demand. Groups that are too
 * short are passed over without a message, which leaves the defaults set at the fields.
 */
using System.Numerics;
using static Yunfan.Game.CellLists;
using static Yunfan.Rules.ListText;

namespace Yunfan.Game;

/// <summary>How a skill is aimed and shown. The show has its own columns for a hero and for a monster that casts it.</summary>
public sealed class MTSkillConfigVo
{
    /// <summary>The magics or the bullets that carry a skill's damages, one after another.</summary>
    sealed record Carriers(int SplitType, bool Loop, int ExtendMode, int ExtendNum, List<int> TimeAfter, List<int> IDs)
    {
        /// <summary>
        /// With looping and 3 ids, index 4 gives 4 % 3 = 1, the second id. The checks keep an empty
        /// list from a division by zero and a negative index from a negative remainder.
        /// </summary>
        public int IDAt(int index) => IDs.Clamped(Loop && IDs.Count > 0 && index > 0 ? index % IDs.Count : index);
    }

    sealed record Show(Carriers Magics, Carriers Bullets, List<int> BulletBegins, List<int> SelfEffects, List<List<int>> Suction, List<int> Paint);

    readonly TableMTSkill _tableData;
    readonly Show _heroShow, _monsterShow;
    readonly Vector3 _castCenterOffset;
    /// <summary>
    /// Holds the plain shape first and the widened one second, as picked by GetLevelIndex.
    /// </summary>
    readonly List<int> _castTargetTypes, _castRangeStoneTypeList = [];
    readonly HashSet<int> _castRangeSkillUpgradeBuffIDSet = [], _subSkillIDSet, _genSPItemAsMagicBulletBeginElementSet;
    readonly List<(int Marker, int Bomb, float BombTime)> _castResList = [];
    readonly Dictionary<int, int> _castStoneConvertEffectDic = [];
    /// <summary>
    /// Keyed by colour, counted from 1; both bounds are inclusive.
    /// </summary>
    readonly Dictionary<int, (int Min, int Max)> _castLimitDic = [];

    public MTSkillConfigVo(TableMTSkill row)
    {
        _tableData = row;
        _heroShow = ReadHeroShow(row);
        _monsterShow = ReadMonsterShow(row);
        _castTargetTypes = Ints(row.castTargetType);
        _subSkillIDSet = [.. Ints(row.subSkillList)];
        _genSPItemAsMagicBulletBeginElementSet = [.. Ints(row.genSPItemAsMagicBulletBeginElementIDList)];
        // Takes the first two numbers; with fewer the offset stays zero.
        if (Floats(row.castCenterOffset) is [var x, var y, ..]) _castCenterOffset = new(x, y, 0);
        // Both groups must be there: shapes alone, without the group of buffs, leave the list and
        // the set empty.
        if (IntGroups(row.castStoneRangeType) is [var shapes, var buffs, ..])
            (_castRangeStoneTypeList, _castRangeSkillUpgradeBuffIDSet) = (shapes, [.. buffs]);
        // Ids share a group with a time and so arrive as floats; rounding keeps 101.9999 from
        // becoming 101. The order matters, because the level index picks the entry, and a skipped
        // group moves the later ones forward.
        foreach (var group in FloatGroups(row.castResID))
            if (group is [var marker, var bomb, var time, ..]) _castResList.Add(((int)MathF.Round(marker), (int)MathF.Round(bomb), time));
        // When a colour occurs twice, the later group wins.
        foreach (var group in IntGroups(row.castStoneConvert))
            if (group is [> 0 and var color, > 0 and var effect, ..]) _castStoneConvertEffectDic[color] = effect;
        // Unlike the groups above, this one must have exactly three numbers; with a fourth it is
        // dropped and the colour has no limit.
        foreach (var group in IntGroups(row.castLimit))
            if (group is [> 0 and var color, var min, var max]) _castLimitDic[color] = (min, max);
    }

    /// <summary>
    /// The arguments go by position, and neighbours such as the extend mode and number, or the two
    /// lists, share a type. A swap would compile, so keep this order in step with the records and
    /// with ReadMonsterShow.
    /// </summary>
    static Show ReadHeroShow(TableMTSkill row) => new(
        new(row.damageMagicSplitType, row.damageMagicLoopType, row.damageMagicExtendMode, row.damageMagicExtendNum,
            Ints(row.damageMagicTimeAfter), Ints(row.damageMagicIDList)),
        new(row.damageBulletSplitType, row.damageBulletLoopType, row.damageBulletExtendMode, row.damageBulletExtendNum,
            Ints(row.damageBulletTimeAfter), Ints(row.damageBulletIDList)),
        Ints(row.damageBulletBeginType), Ints(row.selfEffectIDList), IntGroups(row.suckElementList), Ints(row.paint));

    static Show ReadMonsterShow(TableMTSkill row) => new(
        new(row.damageMagicSplitTypeMonster, row.damageMagicLoopTypeMonster, row.damageMagicExtendModeMonster, row.damageMagicExtendNumMonster,
            Ints(row.damageMagicTimeAfterMonster), Ints(row.damageMagicIDListMonster)),
        new(row.damageBulletSplitTypeMonster, row.damageBulletLoopTypeMonster, row.damageBulletExtendModeMonster, row.damageBulletExtendNumMonster,
            Ints(row.damageBulletTimeAfterMonster), Ints(row.damageBulletListMonster)),
        Ints(row.damageBulletBeginTypeMonster), Ints(row.selfEffectIDListMonster), IntGroups(row.suckElementListMonster), Ints(row.paintMonster));

    public int pID => _tableData.id;
    public string pName => _tableData.name;
    public string pDesc => _tableData.desc;
    public int pIconID => _tableData.iconID;
    public bool pIsConsumeRage => _tableData.isConsumeRage;

    // ---- Aiming ----

    public E_SkillCastType GetCastType() => (E_SkillCastType)_tableData.castType;
    public Vector3 GetCastCenterOffset() => _castCenterOffset;

    /// <summary>
    /// The any entry admits every type, even none; an empty list admits nothing.
    /// </summary>
    public bool IsCastTargetTypeValid(E_SkillCastTargetType type) =>
        _castTargetTypes.Contains((int)E_SkillCastTargetType.any) || _castTargetTypes.Contains((int)type);

    /// <summary>1 while the side carries a buff that widens this skill's range, else 0.</summary>
    public int GetLevelIndex(bool isHero) => MTMgr.Instance.pBuffMgr.IsHasBuff(isHero, _castRangeSkillUpgradeBuffIDSet) ? 1 : 0;

    /// <summary>
    /// The buff is asked for at each call, so the shape can change during a battle. RectThree is
    /// the fallback handed over for a row without shapes.
    /// </summary>
    public E_SkillStoneDragRangeType GetCastStoneRangeType(bool isHero) =>
        (E_SkillStoneDragRangeType)_castRangeStoneTypeList.Clamped(GetLevelIndex(isHero), (int)E_SkillStoneDragRangeType.RectThree);

    public int GetCastResID(bool isHero) => _castResList.Clamped(GetLevelIndex(isHero)).Marker;

    public (int ResID, float DurTime) GetCastBombResID(bool isHero)
    {
        // The fallback stands for resource 0 and a duration of 1.
        var (_, bomb, time) = _castResList.Clamped(GetLevelIndex(isHero), (0, 0, 1));
        return (bomb, time);
    }

    public E_CellSelectEffectType GetCellSelectEffectType()
    {
        // A switch colour takes precedence over the outline. Colours count from 1, so colour 1
        // maps to switchColor_BEGIN itself and colour 3 to two places after it.
        if (_tableData.castSwitchColor >= 1) return E_CellSelectEffectType.switchColor_BEGIN + (_tableData.castSwitchColor - 1);
        return _castRangeStoneTypeList.Count > 0 ? E_CellSelectEffectType.selectOutline : E_CellSelectEffectType.none;
    }

    /// <summary>Whether the board holds as many gems of each colour as the skill needs. A colour that is absent counts as 0.</summary>
    public bool IsCanCastByElementLimit(MTFullStoneDataVo board)
    {
        // Without limits, or without a board to count on, the cast is allowed.
        if (_castLimitDic.Count == 0 || board == null) return true;
        List<int> counts = [];
        board.GetStoneColorStatistic(counts);
        foreach (var (color, (min, max)) in _castLimitDic)
        {
            // Colour 3 is read at index 2. With a minimum of 4 and a maximum of 10, a count of 3
            // forbids the cast, while 4 and 10 both allow it.
            int count = counts.ElementAtOrDefault(color - 1);
            if (count < min || count > max) return false;
        }
        return true;
    }

    public string GetCastLimitTipByElement() => _tableData.limitTip;

    // ---- Gems and sub skills ----

    public IReadOnlyDictionary<int, int> GetCastStoneConvertEffectDic() => _castStoneConvertEffectDic;
    public int GetCastDestroyStoneSuckHPBulletID() => _tableData.castDestroyStoneSuckHPBulletID;
    public float GetDestroyStoneSkillTime() => _tableData.destroyStoneSkillTime;
    public bool IsHasSubSkill() => _subSkillIDSet.Count > 0;
    public bool IsSubSkill(int skillID) => _subSkillIDSet.Contains(skillID);
    public IReadOnlySet<int> GetGenSPItemBeginPosElementIDSet() => _genSPItemAsMagicBulletBeginElementSet;
    public bool IsHasGenSPItemBeginPos() => _genSPItemAsMagicBulletBeginElementSet.Count > 0;
    public bool ISGenSPItemBeginPosByElementID(int elementID) => _genSPItemAsMagicBulletBeginElementSet.Contains(elementID);

    // ---- The show. An index counts the magics, or bullets, of the skill that came before. ----

    Show Of(bool bHero) => bHero ? _heroShow : _monsterShow;

    public E_RoleAnimID GetSelfAnimID(bool bHero) => (E_RoleAnimID)(bHero ? _tableData.selfAnimID : _tableData.selfAnimIDMonster);
    /// <summary>
    /// Hands out the stored list itself, not a copy; a caller that changed it would change the show
    /// of later casts too.
    /// </summary>
    public List<int> GetSelfEffectIDList(bool bHero) => Of(bHero).SelfEffects;
    /// <summary>
    /// Each group is used as gem colour, effect id and flight id, in that order.
    /// </summary>
    public List<List<int>> GetSuckElementListList(bool bHero) => Of(bHero).Suction;
    /// <summary>
    /// Used as effect id, then flight id.
    /// </summary>
    public List<int> GetPaint(bool bHero) => Of(bHero).Paint;

    public E_SkillDamageSplitType GetDamageMagicSplitType(bool bHero) => (E_SkillDamageSplitType)Of(bHero).Magics.SplitType;
    public bool GetDamageMagicLoopType(bool bHero) => Of(bHero).Magics.Loop;
    public E_SkillDamageExtendMode GetDamageMagicExtendMode(bool bHero) => (E_SkillDamageExtendMode)Of(bHero).Magics.ExtendMode;
    public int GetDamageMagicExtendNum(bool bHero) => Of(bHero).Magics.ExtendNum;
    /// <summary>
    /// The index is not wrapped, even for a looping skill: with 3 looping ids, index 4 takes the id
    /// at 1 but asks for the flag at 4.
    /// </summary>
    public bool GetDamageMagicTimeAfter(bool bHero, int index) => Of(bHero).Magics.TimeAfter.Clamped(index) > 0;
    public int GetDamageMagicID(bool bHero, int index) => Of(bHero).Magics.IDAt(index);

    public E_SkillDamageSplitType GetDamageBulletSplitType(bool bHero) => (E_SkillDamageSplitType)Of(bHero).Bullets.SplitType;
    public bool GetDamageBulletLoopType(bool bHero) => Of(bHero).Bullets.Loop;
    public E_SkillDamageExtendMode GetDamageBulletExtendMode(bool bHero) => (E_SkillDamageExtendMode)Of(bHero).Bullets.ExtendMode;
    public int GetDamageBulletExtendNum(bool bHero) => Of(bHero).Bullets.ExtendNum;
    public bool GetDamageBulletTimeAfter(bool bHero, int index) => Of(bHero).Bullets.TimeAfter.Clamped(index) > 0;
    public int GetDamageBulletID(bool bHero, int index) => Of(bHero).Bullets.IDAt(index);

    /// <summary>
    /// Like the time flags, this goes by the bullet's plain index and ignores looping.
    /// </summary>
    public E_SkillDamageBulletBeginType GetDamageBulletBeginType(bool bHero, int index) =>
        (E_SkillDamageBulletBeginType)Of(bHero).BulletBegins.Clamped(index);

    /// <summary>
    /// This and the getters below have one id per side and take no index, so they choose the column
    /// directly instead of going through a show.
    /// </summary>
    public int GetAntiMagicID(bool bHero) => bHero ? _tableData.antiMagicID : _tableData.antiMagicIDMonster;
    public int GetHealMagicID(bool bHero) => bHero ? _tableData.healMagicID : _tableData.healMagicIDMonster;
    public int GetSuckHPBulletID(bool bHero) => bHero ? _tableData.suckHPBulletID : _tableData.suckHPBulletIDMonster;
    public int GetSuckRageBulletID(bool bHero) => bHero ? _tableData.suckRageBulletID : _tableData.suckRageBulletIDMonster;
}
