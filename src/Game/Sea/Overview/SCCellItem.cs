using System.Numerics;
using static ProtocPacket.fog_eventType;
using static Yunfan.Game.SCDefines;

namespace Yunfan.Game;

/// <summary>A cell of the chapters' map: open water, a reef, a chapter, or the haunt of a boss, a robber or a box.</summary>
public sealed class SCCellVo : MapCellVo
{
    const int RobberCell = 1, BoxCell = 2;

    public E_MapCellType CellType => (E_MapCellType)pCellType;

    /// <summary>Null for a cell without a row.</summary>
    public TableSCPoint Point => pCellID > 0 ? TableDataManager.GetById<TableSCPoint>(pWorldPos, false) : null;

    /// <summary>Null for anything but a chapter.</summary>
    public SeaIslandChapterConfigVo Chapter => CellType == E_MapCellType.chapter ? SeaConfig.Instance.GetChapterConfigVo(pCellID) : null;

    /// <summary>Also the chapter on which the player stays until he has the level for the next one.</summary>
    public bool IsCleared => Chapter != null && pCellID <= Model.GetFinishChapterCount();

    /// <summary>What waits here; null for nothing.</summary>
    public SeaChapterEventVo FogEvent =>
        Model.pChapterEventDic.Values.LastOrDefault(fog => fog is { is_finish: false, event_data: [_, var cell, ..] } && cell == pCellID
            && Hosts(fog));

    static SeaModel Model => SeaModel.Instance;

    bool Hosts(SeaChapterEventVo fog) => (CellType, pCellSubType) switch
    {
        (E_MapCellType.chapter, _) => fog.event_type == FogEventNpcFight && IsCleared,
        (E_MapCellType.BOSS, _) => fog.event_type == FogEventBoss,
        (E_MapCellType.Event, RobberCell) => fog.event_type == FogEventRober,
        (E_MapCellType.Event, BoxCell) => fog.event_type == FogEventRewardBox,
        var (type, _) => type == E_MapCellType.Event,
    };

    public override bool IsNeedDraw() => CellType switch
    {
        E_MapCellType.chapter => Chapter != null,
        E_MapCellType.Event => Point != null && FogEvent != null,
        _ => Point != null,
    };
}

public sealed class SCCellItem : MapCellItem
{
    public Node _touch, _objUI, _chapterUI, objSelect, _objTitle_lock, _eventUI, _eventUI_card;
    public Label _textName, _textNumber, _textTitle, textProgress;
    public ProgressBar progress;
    public Animator _ani_cleared, _animatorChapterDoneAward;
    public ButtonScaler _btnChapterDoneAward;
    public Image _imgChapterDoneAward;
    public FigureStand _bossUI_img;

    SeaChapterEventVo _chapterEventVo;

    static SeaModel Model => SeaModel.Instance;
    SCCellVo Cell => (SCCellVo)GetData();

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var sheet in Node.GetAllInChildren<Canvas>(inactive: true))
            sheet.SortingOrder += SCConfig.Instance.pBasicConfigVo.pSortCellInfo.pUI;
    }

    protected override void Fill()
    {
        var (point, chapter) = (Cell.Point, Cell.Chapter);
        _chapterEventVo = point == null ? null : Cell.FogEvent;
        ShowBuilding(Cell.IsNeedDraw() ? point?.resId ?? 0 : 0);
        _touch.Active = chapter != null || _chapterEventVo != null;
        (_objUI.Active, _textName.Text) = (_chapterEventVo != null, point?.name);
        _eventUI.Active = _chapterEventVo is { event_type: not FogEventBoss };
        _eventUI_card.Active = _chapterEventVo is { event_type: FogEventNpcFight };
        // A name would stick out of the mist that hides its chapter.
        _chapterUI.Active = chapter != null && _chapterEventVo == null && Model.IsAreaOpened(chapter.pBigChapter);
        objSelect.Active = chapter?.pChapter == Model.pCurChapter && !Cell.IsCleared;
        _bossUI_img.Show(_chapterEventVo is { event_type: FogEventBoss } boss ? SeaChapterMainUI.FigureOf(boss) : 0);
        if (chapter != null) ShowChapter(chapter);
        CheckChapterChestAwardState();
    }

    public override void Clear()
    {
        base.Clear();
        _bossUI_img.Clear();
        Node.KillTweens();
        Node.LocalScale = Vector3.One;
    }

    void ShowChapter(SeaIslandChapterConfigVo chapter)
    {
        int number = chapter.pChapter;
        (_textNumber.Text, _textTitle.Text) = (chapter.pTitle1, chapter.pTitle2);
        (_objTitle_lock.Active, _ani_cleared.Node.Active, progress.Node.Active) = (number > Model.pCurChapter, Cell.IsCleared, objSelect.Active);
        var (beaten, all) = (SeaProgressStrip.BeatenIn(number), chapter.GetChestMaxNum());
        progress.SetPercentage((float)beaten / Math.Max(all, 1));
        textProgress.Text = $"{beaten} / {all}";
        // Its chest may be left.
        if (Cell.IsCleared && Model.GetSeaChapterVo(number) == null) SeaSystem.Instance.SendIslandShowChapterInfo(number, false);
    }

    public void CheckChapterChestAwardState()
    {
        var data = Cell.Chapter is { pChapter: > 1 and var chapter } && chapter <= Model.pCurChapter ? Model.GetSeaChapterVo(chapter) : null;
        _btnChapterDoneAward.Node.Active = data?.GetChapterLastRewardIsGetted() == false;
        if (!_btnChapterDoneAward.Node.Active) return;
        _imgChapterDoneAward.Sprite = SpriteManager.GetItem(data.pConfig.GetChestLastAwardItemID());
        _animatorChapterDoneAward.Play(data.GetRemainCountByEventType(IslandEventType.IslandMainOrder) < 1
            ? "SCCellItem_Box_dz" : "SCCellItem_Box_idle");
        _btnChapterDoneAward.SetBindMapDragCtrl(Map.pMapDragCtrl);
        _btnChapterDoneAward.onClick = () => UIManager.Instance.OpenPage(nameof(SeaChapterPassUI),
            new SeaChapterPassUI.SeaChapterPassUIParam(data.pChapter, false, WordConfig.GetText("SeaChapterPassUIJustPeek")));
    }

    public void SetClearedAniEnable() => _ani_cleared.Play("SCCellItem_EventIcon_Show");

    public void Rise(float delay, float time)
    {
        Node.LocalScale = default;
        Node.ScaleTo(1, time, Ease.OutBack).SetDelay(delay).SetUnscaled();
    }

    protected override void CellClick()
    {
        if (_chapterEventVo is { } fog)
            UIManager.Instance.OpenPage(fog.event_type == FogEventBoss ? nameof(SeaChapterBossUI) : nameof(SeaChapterEventOprUI), fog);
        else if (Cell.Chapter is { pChapter: var chapter } && Model.SwitchChapterCheck(chapter)) SeaChapterMainUI.OpenChapterEntryUI(chapter);
    }
}
