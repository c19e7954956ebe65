using System.Numerics;
using static Yunfan.Game.RLM_CellItemStage;

namespace Yunfan.Game;

/// <summary>Builds the maze's map from the run, opens the plots that the party can reach, and lets its figure jump from one to the next.</summary>
public sealed class RLM_Mgr : PageWidget
{
    public const float CellShowTime = 1.5f, LayerGap = 1.4f, CellGap = 2.2f;
    const int CellResource = 340100, NoRunWord = 31300006;

    /// <summary>The camera follows once the party is above this floor.</summary>
    const int FloorsBelowCamera = 3;
    const float LandingDip = .2f, ChapterFlight = 1, RoleScale = .82f;

    static readonly Vector3 standing = new(0, -.1f, 0);

    public Node _cellItemsParent;
    public Image _backdrop;

    /// <summary>One for each chapter.</summary>
    public Sprite[] _backdrops;

    /// <summary>The run that is shown. The model has the next chapter's while this one is still on the screen.</summary>
    DungeonAllDataVo shown;
    Sequence sequence;
    int? nextMove;

    public static RLM_Mgr Instance { get; private set; }

    /// <summary>The map is coming or going, and takes no touches.</summary>
    public bool pIsStartAnim { get; private set; }
    public List<List<RLM_CellItem>> pCellItems { get; } = [];
    public RLM_DragCtrl pMapDragCtrl => Get<RLM_DragCtrl>();
    public RichManRole pRole { get; private set; }

    static RLM_Model Model => RLM_Model.Instance;
    List<DungeonFloorPlotVo> Floors => shown?.dungeon_data.floor_plots ?? [];

    protected override void OnCreated()
    {
        Instance = this;
        listeners.On(EventName.EVENT_RLM_UPDATE_ALLDATA, OnUpdateAllDataBack)
            .On(EventName.EVENT_RLM_LOCK_NEXT_PLOT, LockPlot)
            .On(EventName.EVENT_RLM_GOTO_NEXT_PLOT, RoleMoveTo)
            .On(EventName.EVENT_RLM_UPDATE_PLOT, UpdatePlot);
    }

    public int GetLayerByPlotId(int plotId) => Math.Max(0, Floors.FindIndex(floor => floor.plots.Exists(plot => plot.plot_id == plotId)));

    public RLM_CellItem GetPlotItemById(int plotId) =>
        pCellItems.SelectMany(static floor => floor).FirstOrDefault(cell => cell.pData.plot_id == plotId);

    /// <summary>The map does one thing at a time: a new sequence ends the one before.</summary>
    Sequence GetSequence()
    {
        sequence?.Kill();
        sequence = Tween.Sequence();
        sequence.SetOwner(this);
        return sequence;
    }

    // ---- Building ----

    void OnUpdateAllDataBack(bool isNextChapter)
    {
        // The map outlives its stage by a few frames, in which the hub may ask for the run.
        if (!GameStageManager.CheckStage(EGameState.RogerLikeMap)) return;
        if (!isNextChapter || pCellItems.Count == 0)
        {
            UpdateAllData();
            return;
        }
        pIsStartAnim = true;
        UIManager.Instance.ClosePage(nameof(RLM_MainUI));
        GetSequence().Append(pMapDragCtrl.FlyInto(pCellItems[^1][^1].Node.Position, ChapterFlight)).Then(UpdateAllData);
    }

    public void UpdateAllData()
    {
        sequence?.Kill();
        _cellItemsParent.DestroyChildren();
        pCellItems.Clear();
        pMapDragCtrl.Rewind();
        (shown, nextMove, pIsStartAnim) = (Model.DungeonAllDataVo, null, false);
        if (!Model.HasFloors)
        {
            MsgBoxUI.ShowTooltip(WordConfig.GetText(WordIds.QuestionTitle), WordConfig.GetText(NoRunWord), WordConfig.GetText(WordIds.Understood),
                static () => GameStageManager.ChangeStage(EGameState.MainCity));
            return;
        }
        if (!UIManager.Instance.isOpenPage(nameof(RLM_MainUI))) UIManager.Instance.OpenPage(nameof(RLM_MainUI));
        _backdrop.Sprite = _backdrops[shown.dungeon_base.chapter_id % _backdrops.Length];
        foreach (var (layer, floor) in Floors.Index()) pCellItems.Add([.. floor.plots.Select((_, place) => NewCell(floor, layer, place))]);
        pRole = RichManRole.Create(_cellItemsParent);
        pRole.Node.LocalScale = new(RoleScale);

        if (Model.Run.GetPlotVo(Model.FinishedNextPlotId) is not { } won) ShowStartAnim();
        else
        {
            ShowAsItStands();
            RLM_System.Instance.GoOnFrom(won);
        }
    }

    RLM_CellItem NewCell(DungeonFloorPlotVo floor, int layer, int place)
    {
        var node = AssetSystem.Instance.LoadAndInstanceAsset<Node>(CellResource);
        node.SetParent(_cellItemsParent);
        node.Name = $"Plot{floor.plots[place].plot_id}";
        node.LocalPosition = new(CellGap * (place - (floor.plots.Count - 1) / 2f), LayerGap * layer, 0);
        var cell = node.Get<RLM_CellItem>();
        cell.SetData(floor.plots[place], -layer);
        return cell;
    }

    void ShowStartAnim()
    {
        pIsStartAnim = true;
        pRole.Node.Active = false;
        foreach (var cell in pCellItems.SelectMany(static floor => floor)) cell.ShowStartAnim(CellShowTime / Floors.Count);
        GetSequence().Wait(CellShowTime + RLM_CellItem.ChangeTime).Then(() =>
        {
            pIsStartAnim = false;
            ShowAsItStands();
            RoleMoveTo(shown.dungeon_base.plot_id);
        });
    }

    /// <summary>Gives every cell its look, and puts figure and camera where the party is. The figure waits before box and door.</summary>
    void ShowAsItStands()
    {
        foreach (var floor in Floors)
            foreach (var plot in floor.Chosen is { } chosen ? [chosen] : floor.plots) UpdatePlot(plot, isForce: true);
        int plotId = shown.dungeon_base.plot_id;
        while (GetPlotItemById(plotId) is { pData: { IsBox: true } or { IsDoor: true } }) plotId--;
        pRole.Node.Active = true;
        if (GetPlotItemById(plotId) is { } cell) StandOn(cell);
        pMapDragCtrl.Height = CameraHeight(plotId);
    }

    void StandOn(RLM_CellItem cell)
    {
        pRole.Node.SetParent(cell.AnimTransf);
        pRole.Node.LocalPosition = standing;
    }

    float CameraHeight(int plotId) => pMapDragCtrl._minY + (GetLayerByPlotId(plotId) - FloorsBelowCamera) * LayerGap;

    // ---- The looks of plots ----

    void UpdatePlot(DungeonPlotVo plot, bool isForce)
    {
        if (GetPlotItemById(plot.plot_id) is not { } cell) return;
        cell.SetStage(Nomal);
        if (plot.is_lock) LockPlot(plot.plot_id, isForce);
        if (plot.is_finish) Choose(plot.plot_id, Finish, Finish_Other, isForce);
    }

    void LockPlot(int plotId, bool isForce) => Choose(plotId, RLM_CellItemStage.Lock, Lock_Other, isForce);

    void Choose(int plotId, RLM_CellItemStage chosen, RLM_CellItemStage others, bool isForce)
    {
        if (GetPlotItemById(plotId) is not { } own) return;
        foreach (var cell in pCellItems[GetLayerByPlotId(plotId)]) cell.SetStage(cell == own ? chosen : others, isForce);
    }

    // ---- Walking ----

    public void RoleMoveTo(int plotId)
    {
        // The start ends with a move to wherever the party is by then.
        if (pIsStartAnim || GetPlotItemById(plotId) is not { } cell) return;
        if (pRole.State is RichManRoleState.JUMP or RichManRoleState.GETUP && sequence.Running)
        {
            nextMove = plotId;
            return;
        }
        cell.Beckon(false);
        if (cell.pData.IsBox || cell.pData.IsDoor)
        {
            RoleMoveEnd(plotId);
            return;
        }
        pRole.State = RichManRoleState.JUMP;
        pRole.Face(cell.Node.Position.X - pRole.Node.Position.X);
        pRole.Node.SetParent(_cellItemsParent, keepWorld: true);
        float flight = pRole.GetStateLength(RichManRoleState.JUMP) / 2, ground = cell.pIntialPos.Y;
        GetSequence().Append(pRole.Node.MoveTo(cell.pIntialPos + standing, flight, pRole.buyBuildGridEase))
            .Join(pMapDragCtrl.RiseTo(CameraHeight(plotId), flight))
            .Then(() => StandOn(cell))
            .Append(cell.Node.MoveToY(ground - LandingDip, flight / 2, Ease.Linear))
            .Append(cell.Node.MoveToY(ground, flight / 2, Ease.Linear))
            .Then(() => pRole.State = RichManRoleState.GETUP)
            .Wait(pRole.GetStateLength(RichManRoleState.GETUP))
            .Then(() => RoleMoveEnd(plotId));
    }

    void RoleMoveEnd(int plotId)
    {
        pRole.State = RichManRoleState.IDLE;
        if (GMTools.Instance.pGMDebug) RLM_DebugUI.pCurPlotId = plotId;
        OpenFloorAfter(plotId);
        if (nextMove is not { } waiting) return;
        nextMove = null;
        RoleMoveTo(waiting);
    }

    public void OpenFloorAfter(int plotId)
    {
        int layer = GetLayerByPlotId(plotId);
        if (layer + 1 == pCellItems.Count) return;
        if (Floors[layer + 1].Chosen is { } chosen)
        {
            UpdatePlot(chosen, isForce: false);
            // The game was ended before the party could go there. The plot is empty by now, and has to ask for its tap.
            if (chosen is { is_finish: true, IsBox: false, IsDoor: false }) GetPlotItemById(chosen.plot_id).Beckon(true);
            return;
        }
        var (here, next) = (pCellItems[layer], pCellItems[layer + 1]);
        foreach (var cell in next) cell.SetStage(MazeRules.Connects(plotId, here.Count, cell.pData.plot_id, next.Count) ? Finish_Next : Lock_Other);
    }
}
