using System.Numerics;

namespace Yunfan.Game;

/// <summary>A team on the places of one formation. A hero who is dragged over another place changes places with whoever stands there.</summary>
public sealed class PvpRankFormationPage : TabSwipeBase
{
    /// <summary>The buttons of the places, each as wide as the columns that it guards.</summary>
    public ButtonScaler[] tsfFormationBaseList = [];

    /// <summary>By the place that each stands on.</summary>
    public PvpSimpleHeroItem[] heroItemList = [];

    MTFormationVo formationVo;
    MTMonsterFormationConfigVo formationConfigVo;

    /// <summary>Ends a team that swipes away at the field's edge. A hero in the player's hand may leave the field.</summary>
    Mask Edge => Node.GetInParents<Mask>();

    public override void OnShow(int index, object[] args)
    {
        formationVo = PvpRankModel.Instance.GetFormationVoByFormationIndex(args.Arg<int>(0), index);
        formationConfigVo = MTConfig.Instance.GetMonsterFormationConfig(formationVo.pFormationID);
        Edge.Enabled = true;
        var team = PersonModel.Instance.GetFightData(formationVo.pTeamID);
        for (int place = 0; place < heroItemList.Length; place++)
        {
            SetBaseFormation(place);
            SetHero(place, team.ElementAtOrDefault(formationVo.GetWaiterPosByIndex(place)));
        }
    }

    /// <summary>The table sees a formation from the front. Its owner stands behind it, so left and right change sides.</summary>
    void SetBaseFormation(int place)
    {
        if (formationConfigVo?.GetStandPos(place)?.pOccupyPosList is not [var first, ..] cells) return;
        var grid = PvpRankConfig.Instance.pBasicConfig.pFormationBasicInfo;
        float step = grid.pOneCellSize + grid.pOneCellSpace;
        float column = MTDefines.DEFAULT_MT_MAX_COL / 2f - first.y - cells.Count / 2f;
        List<int> usedRows = [.. formationConfigVo.GetStandPosList().Select(static stand => stand.pOccupyPosList[0].x).Distinct().Order()];
        float row = (usedRows.Count - 1) / 2f - usedRows.IndexOf(first.x);

        var box = tsfFormationBaseList[place].Box;
        box.AnchoredPosition = new Vector2(column, row * 2) * step;
        box.SizeDelta = box.SizeDelta with { X = cells.Count * step - grid.pOneCellSpace };
    }

    void SetHero(int place, PersonVo hero)
    {
        var (item, ground) = (heroItemList[place], tsfFormationBaseList[place]);
        var drag = item.Get<UIItemDragCtrl>();
        drag.Reset();
        drag.onBeginDrag = () =>
        {
            Edge.Enabled = false;
            item.Node.SetLast();
        };
        drag.onDrag = () => OnCurItemDrag(item);
        drag.onGoHome = () => Edge.Enabled = !Array.Exists(heroItemList, hero => hero.Get<UIItemDragCtrl>().IsDragging());
        ground.onClick = () => UIManager.Instance.OpenPage(nameof(PersonUI), formationVo.pTeamID);

        item.Node.Active = hero != null;
        item.Node.Position = ground.Node.Position;
        item.SetFormation(formationConfigVo?.GetStandPos(place));
        if (hero != null) item.SetPersonData(hero);
    }

    void OnCurItemDrag(PvpSimpleHeroItem item)
    {
        int from = Array.IndexOf(heroItemList, item);
        int to = Array.FindIndex(tsfFormationBaseList, ground => Covers(ground.Box, item.Box.AnchoredPosition));
        if (to < 0 || to == from) return;

        var other = heroItemList[to];
        (heroItemList[from], heroItemList[to]) = (other, item);
        formationVo.Swap(from, to);
        other.Get<UIItemDragCtrl>().ForceGoHome(tsfFormationBaseList[from].Node.Position);
        other.SetFormation(formationConfigVo?.GetStandPos(from));
        item.Get<UIItemDragCtrl>().SetHomePos(tsfFormationBaseList[to].Node.Position);
        item.SetFormation(formationConfigVo?.GetStandPos(to));
    }

    static bool Covers(Box ground, Vector2 point)
    {
        var distance = Vector2.Abs(point - ground.AnchoredPosition);
        return distance.X <= ground.Width / 2 && distance.Y <= ground.Height / 2;
    }
}
