using System.Numerics;
using System.Xml.Linq;

namespace Yunfan.Game;

/// <summary>A lesson inside a battle, as BattleGuides.xml defines it. What a lesson does not say it has from the defaults.</summary>
public sealed record MTGuideConfigVo
{
    public readonly record struct BasicInfo(int pID, int pPriority, bool pJustOnce);
    public readonly record struct StoryInfo(bool pEnable, int pID);
    public readonly record struct HeadPopInfo(bool pEnable, int pHeadId, float pPosY, string pText);
    /// <summary>Without a direction the move is the one that the lesson's condition has found. A forced move is the only one allowed.</summary>
    public readonly record struct TargetElementInfo(bool pEnable, Vector2Int pPos, E_DragDirection pDir, bool pForce);
    public readonly record struct TargetUIInfo(bool pEnable, string pName, bool pSearchUIByName);
    public readonly record struct TargetHeroInfo(bool pEnable, int pSpecificPersonID, bool pForce);
    public readonly record struct HighLightInfo(bool pEnable, int pSortingOrder, float pBlackAlpha, float pAlphaTime, float pScaleTime);
    public readonly record struct CutoffInfo(bool pEnable, int pSortingOrder);
    public readonly record struct TextInfo(bool pEnable, Vector4 pOffset, string pContent, bool pClickTurnOff);
    public readonly record struct ArrowInfo(bool pEnable, GuideHandJob.E_HandMode pHandMode, Vector2 pOffset);

    public BasicInfo pBasicInfo { get; init; }
    public StoryInfo pStoryInfo { get; init; }
    public HeadPopInfo pHeadPopInfo { get; init; }
    public TargetElementInfo pTargetElementInfo { get; init; }
    public TargetUIInfo pTargetUIInfo { get; init; }
    public bool TargetsMonster { get; init; }
    public TargetHeroInfo pTargetHeroInfo { get; init; }
    public HighLightInfo pHandleHighLightInfo { get; init; }
    public CutoffInfo pHandleCutoffInfo { get; init; }
    public TextInfo pHandleTextInfo { get; init; }
    public ArrowInfo pHandleArrowInfo { get; init; }
    public (bool pEnable, int pID) pSpecialGuideInfo { get; init; }
    public IReadOnlyList<MTGuideBasicConditionVo> pConditionList { get; init; } = [];

    /// <summary>The dungeon in which it is taught; 0 for any.</summary>
    public int pExpectDungeonID { get; init; }

    public bool IsHasTargetButElement() => !pTargetElementInfo.pEnable && (pTargetUIInfo.pEnable || TargetsMonster || pTargetHeroInfo.pEnable);

    /// <summary>The lesson that an element describes, with this one as its defaults. Story, head and conditions are always its own.</summary>
    public MTGuideConfigVo FromXml(XElement guide)
    {
        XElement Target(string name) => guide?.Element("Target")?.Element(name);
        XElement Handle(string name) => guide?.Element("Handle")?.Element(name);
        var (story, head, element, ui, hero) = (guide?.Element("Story"), Handle("HeadPop"), Target("Element"), Target("UI"), Target("Hero"));
        var (light, cutoff, text, arrow, special) = (Handle("HighLight"), Handle("Cutoff"), Handle("Text"), Handle("Arrow"), Handle("Special"));
        var conditions = guide?.Element("Condition");
        return new()
        {
            pBasicInfo = new(guide.Read("id", pBasicInfo.pID), guide.Read("priority", pBasicInfo.pPriority),
                guide.Read("justOnce", pBasicInfo.pJustOnce)),
            pStoryInfo = new(story.Read("enable", false), story.Read("id", 0)),
            pHeadPopInfo = new(head.Read("enable", false), head.Read("headId", 0), head.Read("posY", 0f), head?.Value ?? ""),
            pTargetElementInfo = new(element.Read("enable", pTargetElementInfo.pEnable), element.Read("pos", pTargetElementInfo.pPos),
                (E_DragDirection)element.Read("dir", (int)E_DragDirection.None), element.Read("force", pTargetElementInfo.pForce)),
            pTargetUIInfo = new(ui.Read("enable", pTargetUIInfo.pEnable), ui.Read("name", pTargetUIInfo.pName),
                ui.Read("searchUIByName", pTargetUIInfo.pSearchUIByName)),
            TargetsMonster = Target("Monster").Read("enable", TargetsMonster),
            pTargetHeroInfo = new(hero.Read("enable", pTargetHeroInfo.pEnable), hero.Read("specificPersonID", pTargetHeroInfo.pSpecificPersonID),
                hero.Read("force", pTargetHeroInfo.pForce)),
            pHandleHighLightInfo = new(light.Read("enable", pHandleHighLightInfo.pEnable),
                light.Read("sortingOrder", pHandleHighLightInfo.pSortingOrder),
                light.Read("blackAlpha", pHandleHighLightInfo.pBlackAlpha), light.Read("alphaTime", pHandleHighLightInfo.pAlphaTime),
                light.Read("scaleTime", pHandleHighLightInfo.pScaleTime)),
            pHandleCutoffInfo = new(cutoff.Read("enable", pHandleCutoffInfo.pEnable), cutoff.Read("sortingOrder", pHandleCutoffInfo.pSortingOrder)),
            pHandleTextInfo = new(text.Read("enable", pHandleTextInfo.pEnable), text.Read("offset", pHandleTextInfo.pOffset),
                text.Read("content", pHandleTextInfo.pContent), text.Read("clickTurnOff", pHandleTextInfo.pClickTurnOff)),
            pHandleArrowInfo = new(arrow.Read("enable", pHandleArrowInfo.pEnable), (GuideHandJob.E_HandMode)arrow.Read("handMode", 0),
                arrow.Read("offset", pHandleArrowInfo.pOffset)),
            pSpecialGuideInfo = (special.Read("enable", pSpecialGuideInfo.pEnable), special.Read("id", pSpecialGuideInfo.pID)),
            pConditionList = [.. conditions?.Elements().Select(condition => new MTGuideBasicConditionVo(condition)) ?? []],
            pExpectDungeonID = (conditions?.Elements("Dungeon").LastOrDefault()).Read("id", pExpectDungeonID),
        };
    }
}

/// <summary>Something that must hold for a lesson, or is one of several that may.</summary>
public sealed class MTGuideBasicConditionVo(XElement node)
{
    const int BossHasRaged = 1;

    public readonly E_GuideConditionCheckType pCheckType = (E_GuideConditionCheckType)node.Read("check", 0);

    static MTMgr Battle => MTMgr.Instance;

    public bool CheckCondition(MTGuideGameCtx context) => node.Name.LocalName switch
    {
        "Dungeon" => Matches(Battle.pDungeonID, "id"),
        "Round" => Matches(Battle.pRound + 1, "round"),
        "Turn" => IsTurn(Battle.pHeroTurn + 1),
        "Rage" => node.Read("canSkill", false) && MTGuideVo.RagingHero(node.Read("specificPersonID", 0), force: false),
        "Element" => FindMove(context),
        "SpecialCondition" => node.Read("id", 0) == BossHasRaged && Battle.pBossCastedRageSkill,
        _ => false,
    };

    bool IsTurn(int turn)
    {
        MTGuideMgr.Note($"三消引导 检测回合条件 checkTurn={node.Read("turn", 0)} curTurn={turn}");
        return Matches(turn, "turn");
    }

    bool Matches(int value, string attribute) => (E_GuideConditionMatchType)node.Read("matchType", 0) switch
    {
        E_GuideConditionMatchType.specific => value == node.Read(attribute, 0),
        E_GuideConditionMatchType.greaterThan => value > node.Read(attribute, 0),
        E_GuideConditionMatchType.greaterEqual => value >= node.Read(attribute, 0),
        E_GuideConditionMatchType.lessThan => value < node.Read(attribute, 0),
        E_GuideConditionMatchType.lessEqual => value <= node.Read(attribute, 0),
        _ => false,
    };

    /// <summary>Any move, or the tap on a special gem of a kind and, unless that is negative, of a colour.</summary>
    bool FindMove(MTGuideGameCtx context)
    {
        var (kind, colour) = (node.Read("elementType", 0), node.Read("elementID", 0));
        if (kind < 1) return Battle.CheckNextMoveWithGridData(out var from, out var direction) && context.SetElementCheckPos(from, direction);
        var cells =
            from row in Enumerable.Range(0, Battle.GetMaxRow())
            from column in Enumerable.Range(0, Battle.GetMaxColumn())
            let gem = Battle.GetGrid(row, column)?.GetHasCellItem()
            where gem && (int)gem.GetSpecialType() == kind && (colour < 0 || gem.GetElementID() == colour)
            select new CellPos(row, column);
        return cells.Take(1).Any(cell => context.SetElementCheckPos(cell, E_DragDirection.SpecClick));
    }
}
