using System.Numerics;
using static ProtocPacket.DUNGEON_EVENT;
using static Yunfan.Game.RLM_CellItemStage;

namespace Yunfan.Game;

public enum RLM_CellItemStage
{
    /// <summary>Further ahead: it can only be looked at.</summary>
    Nomal,
    /// <summary>Chosen on its floor.</summary>
    Lock,
    /// <summary>Out of reach, or another one was chosen.</summary>
    Lock_Other,
    Finish,
    /// <summary>Another one of its floor is done: it sinks away.</summary>
    Finish_Other,
    /// <summary>The party can go there now.</summary>
    Finish_Next,
}

/// <summary>One plot on the maze's map: its look, and what a tap on it does.</summary>
public sealed class RLM_CellItem : Component, IPointerDown, IPointerUp, IPointerClick
{
    public const float ChangeTime = .5f;
    const float Abyss = 50, PressTime = .2f, PressedScale = .9f;

    sealed record Kind(int Resource, int NameWord = 0, string Page = null);

    static readonly Dictionary<DUNGEON_EVENT, Kind> kinds = new()
    {
        [DungeonRndMonster] = new(340101),
        [DungeonWaiterInvite] = new(340102, 31300014, nameof(RLM_TavernUI)),
        [DungeonDoctor] = new(340103, 31300015, nameof(RLM_HotSpringUI)),
        [DungeonRelife] = new(340104, 31300016, nameof(RLM_ReliveUI)),
        [DungeonBusniss] = new(340105, 31300017, nameof(RLM_ShopUI)),
        [DungeonBox] = new(340107),
        [DungeonNextChapter] = new(340108),
    };

    public Animator _animator;
    public Canvas _canvas;
    public Image _floor_gray, _floor, _mask, _touch;
    public Node _eventParent, _UI, _eventInfo, _monsterInfo, _unknown, _glow, _arrow;
    public Label _eventName, _monsterPower;

    Node _cellEventObj;
    RLM_CellItem_Box box;
    Tween _seqState, _seqClick;
    int _layer;

    public DungeonPlotVo pData { get; private set; }
    public Vector3 pIntialPos { get; private set; }
    public RLM_CellItemStage pStage { get; private set; }

    /// <summary>It bobs in the water; the party's figure stands on it.</summary>
    public Node AnimTransf => _animator.Node;

    bool HasFloor => !pData.IsBox && !pData.IsDoor;

    /// <param name="layer">Minus the floor: lower floors cover higher ones.</param>
    public void SetData(DungeonPlotVo plot, int layer)
    {
        (pData, _layer, pIntialPos) = (plot, layer, Node.LocalPosition);
        _canvas.SortingOrder = layer;
        _floor.Node.Active = _floor_gray.Node.Active = _mask.Node.Active = HasFloor;
        _touch.RaycastTarget = !plot.IsDoor;

        var kind = kinds.GetValueOrDefault(plot.event_type);
        if (kind != null) CreateEvent(kind.Resource);
        _monsterInfo.Active = plot.IsFight;
        _eventInfo.Active = kind is { NameWord: > 0 };
        if (plot.IsFight) ShowFoes(plot.team_monsters.FirstOrDefault());
        if (_eventInfo.Active) _eventName.Text = WordConfig.GetText(kind.NameWord);
        SetEventActive(false);

        // Each at its own time, so that the plots do not bob in step.
        Tween.Call(-layer * .2f + plot.plot_id % 2 * .5f, () => _animator.Play("bob")).SetOwner(this);
    }

    void CreateEvent(int resource)
    {
        _cellEventObj = AssetSystem.Instance.LoadAndInstanceAsset<Node>(resource);
        _cellEventObj.SetParent(_eventParent);
        box = _cellEventObj.Get<RLM_CellItem_Box>();
        foreach (var (index, door) in _cellEventObj.GetAllInChildren<RLM_CellItem_Door>(inactive: true).Index()) door.SetData(pData, index);
    }

    void ShowFoes(DungeonMonsterTeamVo team)
    {
        int icon = team?.pPlotIcon ?? SharedRandom.Range(2, 5);
        if (_cellEventObj) _cellEventObj.GetInChildren<Image>(inactive: true).Sprite = SpriteManager.GetRLMCellMonsterIcon(icon);
        _monsterPower.Text = MazeRules.FoePower(icon, team?.pTotleFightNum ?? 0).ToString();
    }

    void SetEventActive(bool active)
    {
        if (_cellEventObj) _cellEventObj.Active = active;
        _UI.Active = active;
    }

    /// <summary>Rises from the deep, the later the higher its floor.</summary>
    public void ShowStartAnim(float layerGap)
    {
        Node.LocalPosition = pIntialPos - new Vector3(0, Abyss, 0);
        _seqState = Node.MoveToY(pIntialPos.Y, ChangeTime, Ease.OutQuint).SetDelay(-_layer * layerGap);
    }

    public void Beckon(bool on) => _arrow.Active = _glow.Active = on;

    // ---- Stages ----

    /// <param name="isForce">At once.</param>
    public void SetStage(RLM_CellItemStage stage, bool isForce = false)
    {
        _seqState?.Kill();
        pStage = stage;
        bool isOpen = stage is RLM_CellItemStage.Lock or Finish_Next;
        // An opened door stays for the camera to fly through, and the last box as the sign that the run is over.
        bool stays = stage == Finish && (RLM_Model.Instance.is_all_finish ? pData.IsBox : pData.IsDoor);
        bool isSeenFromAfar = stage == Nomal && !pData.IsDoor && !pData.IsFight;
        SetEventActive(stays || isSeenFromAfar || (isOpen && !pData.OpensByItself));
        _mask.Node.Active = stage == Nomal && HasFloor;
        _unknown.Active = stage == Nomal && pData.IsFight;
        _glow.Active = isOpen && HasFloor;
        if (box) box.SetState(stage);

        float alpha = stage is Lock_Other or Finish_Other ? 0 : 1, y = pIntialPos.Y - (stage == Finish_Other ? Abyss : 0);
        var change = Tween.Sequence().Append(_floor.FadeTo(alpha, ChangeTime));
        if (stage == Finish_Other) change.Append(Node.MoveToY(y, 1, Ease.InQuad));
        else change.Join(Node.MoveToY(y, ChangeTime));
        _seqState = change.SetOwner(this);
        if (isForce) change.Complete();
    }

    // ---- Touches ----

    static bool TakesTouches => !RLM_Mgr.Instance.pIsStartAnim;

    public void OnPointerDown(PointerEvent e) => Press(TakesTouches ? PressedScale : 1);
    public void OnPointerUp(PointerEvent e) => Press(1);

    public void OnPointerClick(PointerEvent e)
    {
        if (TakesTouches) CellClick();
    }

    void Press(float scale)
    {
        _seqClick?.Kill();
        _seqClick = Node.ScaleTo(scale, PressTime).SetUnscaled();
    }

    public void CellClick()
    {
        // The party's own plot is done with, as are those behind it.
        if (-_layer <= RLM_Mgr.Instance.GetLayerByPlotId(RLM_Model.Instance.Header.plot_id) || pData.IsDoor) return;
        // Who taps on need not wait until the party's figure has landed.
        if (pStage == Nomal) RLM_Mgr.Instance.OpenFloorAfter(RLM_Model.Instance.Header.plot_id);
        bool isOpen = pStage is RLM_CellItemStage.Lock or Finish_Next;
        if (pData.IsBox)
        {
            if (isOpen) RLM_System.Instance.cm_dungeon_lock_next_plot(pData.plot_id);
        }
        else if (pStage == Finish) RLM_System.Instance.GoOnFrom(pData);
        else if (pData.IsFight)
        {
            if (isOpen) UIManager.Instance.OpenPage(nameof(RLM_BossUI), pData);
        }
        else if ((isOpen || pStage == Nomal) && kinds.GetValueOrDefault(pData.event_type) is { } kind)
            UIManager.Instance.OpenPage(kind.Page, pData, isOpen);
    }
}
