using System.Numerics;

namespace Yunfan.Game;

public class MatchThreeElementEdgeUIView : UIViewBase
{
    public ButtonScaler bg_return, btnReturn;
    public Node objReturnGuide;
}

/// <summary>The chart of which element beats which.</summary>
public class MatchThreeElementEdgeUI : UIPageRelateView<MatchThreeElementEdgeUIView>
{
    /// <summary>
    /// In the battle where a lesson tells of this chart a hand points at the close button, once, after the player has had time to read.
    /// </summary>
    const int LessonDungeonID = 1013;
    const float ReadingTime = 2;

    static long _returnGuidePlayedUUID;

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btnReturn);
        var (battle, hand) = (MTMgr.Instance, view.objReturnGuide);
        hand.Active = false;
        if (battle.pDungeonID != LessonDungeonID || battle.pMTUUID == _returnGuidePlayedUUID) return;
        _returnGuidePlayedUUID = battle.pMTUUID;
        Tween.Call(ReadingTime, () => hand.Active = true, unscaled: true).SetOwner(hand);
    }

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) =>
        guideEnum == E_GuideEnum.MatchThreeElementEdgeUI_Close ? new(view.btnReturn.Node) : base.GetGuideTargetByGuideName(guideEnum);
}

/// <summary>The elements in a ring that fills its node, clockwise from the top, each with an arrow to the one that it beats.</summary>
public sealed class MTElementEdgePanelCtrl : Component
{
    public Image[] _imgIconList = [], _imgEdgeList = [];

    protected override void OnCreated()
    {
        var elements = TableDataManager.GetAll<TableMTElement>().DistinctBy(static row => row.id).ToList();
        if (elements.Count != _imgIconList.Length) return;
        int element = elements[0].id;
        for (int slot = 0; slot < elements.Count; slot++)
        {
            var (icon, arrow) = (_imgIconList[slot], _imgEdgeList[slot]);
            (icon.Sprite, arrow.Sprite) = (SpriteManager.GetPersonType(element), SpriteManager.GetMatchThreeIcon($"type_arrow_{element}"));
            icon.Box.AnchoredPosition = OnRing(slot);
            arrow.Box.AnchoredPosition = OnRing(slot + .5f);
            arrow.Node.LocalRotation = -360 * (slot + .5f) / elements.Count;
            element = elements.Find(row => row.id == element)?.edgeToID ?? element;
        }
    }

    Vector2 OnRing(float slot)
    {
        var (sin, cos) = MathF.SinCos(MathF.Tau * slot / _imgIconList.Length);
        return new Vector2(sin, cos) * Box.Size / 2;
    }
}
