namespace Yunfan.Rules;

public static partial class MTDefines
{
    // ---- Board

    /// <summary>How a gem is moved. The values from 1000 on are no swaps.</summary>
    public enum E_DragDirection
    {
        Dead = -2, None = -1, Begin = 0, Up = 0, Down = 1, Left = 2, Right = 3, End = 4,
        SpecDragHorizontal = 1000, SpecDragVertical = 1001, SpecDragUpArrow = 1002, SpecDragDownArrow = 1003,
        SpecDragLeftArrow = 1003, SpecDragRightArrow = 1004,

        /// <summary>A special gem is used where it lies.</summary>
        SpecClick = 1005,
        SpecSkill = 1006,
    }

    /// <summary>Marks the range of the element ids. The colours of 3 to 5 are those of E_Stone_Color: purple, orange, red.</summary>
    public enum E_ElementTypeID { Begin = 1, Green = 1, Blue = 2, Red = 3, Purple = 4, Orange = 5, End = 6 }

    public enum E_GravityType { Up, Down }

    /// <summary>How a crossing lies within one of its two runs.</summary>
    public enum E_CrossPointMode { isolate, middle, side }

    public enum E_PlatePosType { BEGIN = 1, normal = 1, clear = 2, COUNT = 3 }

    public enum E_CellSelectEffectType
    {
        none, selectOutline, switchColor_BEGIN = 2, switchColor_green = 2, switchColor_blue, switchColor_purple, switchColor_orange,
        switchColor_red, switchColor_END,
    }

    // ---- Battle

    public enum E_Action
    {
        nextRound, FIGHTER, SKILL_DAMAGE, ADD_BUFF, REMOVE_BUFF, ADD_BOARD_BUFF, REMOVE_BOARD_BUFF, SCENE_BUFF, BUFF_DAMAGE, DIE,
        ENERGY_FULL, RESULT, BODY_ATTR, MATCH_ONCE_DONE, MATCH_DRAG_STONE, MATCH_DESTROY_STONE, MATCH_NEW_STONE, MATCH_GRAVITY_MOVE,
        SELF_PASSIVE_EFFECT, ENEMY_PASSIVE_EFFECT, REFRESH_ALL, SUMMON_FIGHTER, SWITCH_FIGHTER, CLIENT_ACT, TALENT_RECORD, COUNT,
    }

    public enum E_EntityType { anyType, hero, enemy }

    public enum E_PvpFightTurn { none = -1, self, enemy }

    public enum E_MTResultType { none, victory, fail }

    public enum E_MTParamState { none, ready, run }

    public enum E_ControlState { normal, dragSkilling }

    public enum E_MTUI_ItemType { elementEdge = 1, btnAuto, btnAcc, btnSkip }

    public enum E_MTRetPanelType
    {
        bgVictory, bgFail, panelMvp, panelDmgSum, panelAward, panelPvpRank, panelWill, panelStrongTip, controlVictory, controlFail,
        panelFailTitle, panelExp, panelScoreLv, COUNT,
    }

    // ---- Damage

    /// <summary>What a damage came from.</summary>
    public enum E_DmgResType { weird = -1, anyType, stone, skill, buff, ragePoint, state, passive }

    public enum E_StoneDmgType { dontCare, yes, no }

    /// <summary>Whether the attacker's element is strong or weak against the target's.</summary>
    public enum E_EdgeType { none, edge, antiEdge }

    public enum E_DamageNumberType { none, hurt, heal, zero }

    public enum E_DamageShowSpecialEffect { none, suddenDeath }

    public enum E_ServerRageState { none, willFull, willCast, willFullAgain, willCastAgain }

    // ---- Buffs

    public enum E_BuffType { buff, debuff }

    public enum E_BuffSpecialEffect
    {
        fullRageEffectBanning, skillCastBanning, invincible, hittedByElementAddStack_COLOR_BEGIN = 3, hittedByElementAddStack_1 = 3,
        hittedByElementAddStack_2, hittedByElementAddStack_3, hittedByElementAddStack_4, hittedByElementAddStack_5,
        hittedByElementAddStack_END, COUNT,
    }

    public enum E_BuffDisplayMode { defaultDisplay, showOnPeron, showOnBoard_notCombine, showOnBoard_combine }

    // ---- Skills

    public enum E_SkillCastType { click, drag }

    public enum E_SkillCastTargetType { none = -1, any, hero, monster, stone }

    public enum E_SkillTargetType { Friend, Enemy }

    public enum E_SkillDragControlDir { up, right, down, left }

    /// <summary>Which gems a skill dropped on a cell reaches.</summary>
    public enum E_SkillStoneDragRangeType { RectThree = 1, RectFour, RectFive, Cross, Col, Row }

    public enum E_SkillDamageBulletBeginType { caster, lastCasterEffect, lastBullet, stonePos }

    public enum E_SkillDamageSplitType { DontSplit, BigSplit, TinySplit }

    public enum E_SkillDamageExtendMode { none, copyLastDmg, noDmg }

    public enum E_BulletLauncherMode { normal, selfGrid, enemyGrid, dmgPosMode, dmgTsfMode, boardBuff }

    /// <summary>What an effect follows: nothing, the node of its request, or one of the battle page's anchors.</summary>
    public enum E_EffectBindType { none, self, hero, monster, grid }

    public enum E_SPBindTsfType { basicFightItem }

    public enum E_PassiveSkillTriggerType
    {
        PLATE_BEGIN = 1, normalClear = 1, useSpecItem, newSpecItem, newDropStone, transform, PLATE_END,
        DMG_BEGIN = 101, hitted = 101, DMG_END = 102, useSpecItemLevelUp = 201, staticAtkDmgBonus = 301,
    }

    public enum E_PassiveSkillTargetType
    {
        castStone = 1, castAndVictim, victim, plateElement = 101, plateStone, plateSpecItem, justClearAllElement = 201,
        bornElement = 301, bornStone, bornSpecItem,
    }

    // ---- Units and shows

    public enum E_SPShowTriggerType
    {
        none, hitted = 101, whenAdd, whenRemove, summonAction = 201, refreshAction, changeColorAction, turnAction,
    }

    public enum E_SPShowTriggerTiming { before, after, all }

    public enum E_SPShowClearType { none, passiveSkillTriggered, changeColor }

    public enum E_HeroMonsterItemEffectType { banSelectByDragSkill, bgGray, banFullEnergyEffect }

    public enum E_RoleAnimID { idle = 1, hit, dead, attack, showTime }

    public enum E_FormationRow { none, BEGIN = 1, front = 1, middle, behind, END }

    public enum E_MonsterAttackTargetRule { Default }

    public enum E_MonsterShowTimeType { none, boss }

    // ---- Guides

    public enum E_GuideConditionCheckType { none, maybe, must }

    public enum E_GuideConditionMatchType { specific, greaterThan, greaterEqual, lessThan, lessEqual }
}
