using static ProtocPacket.E_RichManEventType;

namespace Yunfan.Game;

public class RichManUIView : UIViewBase
{
    public Animator ani;
    public AnimationDelegate animDele;
    public ButtonScaler btnDice, btnBack, btnReturn, btnDeblocking;
    public Label cost, deblockCost, lockTimerTime, progressState, cityname, cityNum;
    public Node lockTimer, roleRect;
    public ProgressBar ProgressBar;
    public RichManTestPanel test;
}

/// <summary>The page over a city's board: it throws the die, walks the figure, and brings up what the squares hold.</summary>
public partial class RichManUI : UIPageRelateView<RichManUIView>
{
    public const int CityNumberWord = 30900009;
    const int GiveUpWord = 30900017, PrisonResource = 320101;
    const float HurriedOpening = 10, PrisonSize = 2.4f;

    readonly List<Sequence> SequenceList = [];
    RichManChapterBase board;
    BoardPiece ScenePrison;

    /// <summary>From the press of the button until the figure has landed.</summary>
    bool isThrowing;

    static RichManModel Model => RichManModel.Instance;
    RichManCamera _camera => board.richManCamera;
    RichManRole _richManRole => board.RichManRole;
    List<GridPathCtrl> _paths => board.GridPaths;

    public bool IsAtRest => !isThrowing && !Model.EventActivatIng;
    public bool CanThrow => IsAtRest && !ScenePrison;

    public override bool IsCanOpen(object[] args) => RichManChapterBase.Instance && Model.ChapterId > 0;

    public override void OnShow(object[] args)
    {
        board = RichManChapterBase.Instance;
        view.btnBack.onClick = OnBack;
        view.btnReturn.onClick = OnClickReturn;
        view.btnDice.onClick = () => Throw(RichManSystem.Instance.SendThrowDice);
        view.btnDeblocking.onClick = OnClickDeblocking;
        view.animDele.animationDelegateEnum = _ => Resume();
        view.test.Build(this);
        Listen(EventName.EVENT_RICHMAN_DICE_BACK, OnDiceBack);
        Listen(EventName.EVENT_RICHMAN_UPDATE_INFO, OnInfo);
        Listen(EventName.EVENT_RICHMAN_NOMOVE, _ => OnNoMoveEvent());
        Listen(EventName.EVENT_RICHMAN_CLOSE, ClearResource);
        Listen(EventName.EVENT_FIGHT_SHOW_DIALOG, _camera.Sign);

        view.cityname.Text = Model.TableRichManCity.name;
        view.cityNum.Text = WordConfig.GetText(CityNumberWord, Model.ChapterId);
        view.lockTimer.Active = false;
        StandOn(Model.RichManDiceBackVo?.cur_step ?? Model.info.cur_rich_man_step);
        isThrowing = Model.isThrowAsked || Model.RichManDiceBackVo != null;
        view.ani.Speed = isThrowing ? HurriedOpening : 1;
        view.ani.Play("RichManUI_Show");
    }

    /// <summary>Goes on with what was under way when the board was left: a throw, or the event of the figure's square.</summary>
    void Resume()
    {
        if (Model.RichManDiceBackVo != null) OnDiceBack();
        else if (isThrowing || Model.First(_paths[_pathIndex].RichManEventType) is not { } waiting) return;
        else if (waiting.IsLock) OnNoMoveEvent();
        else if (waiting.event_type == EventTypeBoss) UIManager.Instance.OpenPage(nameof(ReloadBattleUI), waiting);
        else CheckEvent(waiting);
    }

    /// <summary>After a broken connection the answer to a throw may never come. The server's word on the board ends the wait.</summary>
    void OnInfo()
    {
        if (isUnderWay || hasLanded || Model.EventActivatIng || Model.RichManDiceBackVo != null) return;
        if (Model.ChapterId == 0) GameStageManager.ChangeStage(EGameState.EnterRichMan);
        else
        {
            isThrowing = false;
            StandOn(Model.info.cur_rich_man_step);
        }
    }

    public override void OnFrame()
    {
        // A boss who bars the way is fought for nothing.
        bool hasFare = Model.First(EventTypeBoss) != null || UserDataModel.Instance.GetMoneyCountByType(DiceRules.Fare) >= Model.PlayDiseCost;
        view.btnDice.Available = !isThrowing && !ScenePrison && hasFare;
        if (ScenePrison) ShowLock();
        if (!hasLanded || UIManager.Instance.GetCurrentFocusPage() != this) return;
        hasLanded = false;
        CheckEvent(Model.First(_paths[_pathIndex].RichManEventType));
    }

    /// <summary>A sequence that ends with the board.</summary>
    Sequence GetSequence()
    {
        SequenceList.RemoveAll(static sequence => !sequence.Running);
        SequenceList.Add(Tween.Sequence());
        return SequenceList[^1];
    }

    void ShowButtons(bool shown) => view.btnDice.Node.Active = view.btnBack.Node.Active = view.btnReturn.Node.Active = shown;

    // ---- Events ----

    public void CheckEvent(RichManEventDataVo e)
    {
        switch (e?.event_type)
        {
            case EventTypeBoss:
                _camera.Sign();
                RichManSystem.Instance.SendOprEvent(e.event_id, e.datas[1]);
                break;
            case EventTypeCoin: OnGoldEvent(e); break;
            case EventTypeNoMove: OnNoMoveEvent(); break;
            case not null: ShowPageOf(e); break;
        }
    }

    void ShowPageOf(RichManEventDataVo e)
    {
        // They are paid already, and nobody answers them: no square may bring them up again.
        if (e.event_type == EventTypeGetFixItem) Model.eventList.Remove(e);
        if (e.event_type == EventTypeFinishBox)
        {
            RichManSystem.AotoDiceIsOn = false;
            ShowButtons(false);
        }
        OpenPageOf(e);
    }

    public static void OpenPageOf(RichManEventDataVo e)
    {
        string page = e.event_type switch
        {
            EventTypeSuperOrder => nameof(OrderFormUI),
            EventTypeDiscount => nameof(DiscountUI),
            EventTypeWaiterDispatch => nameof(DispatchUI),
            EventTypeInvest => nameof(SearsayUI),
            EventTypeReward => nameof(RichManCardUI),
            EventTypePayGod or EventTypeRichGod => nameof(RichManGodUI),
            EventTypeFinishBox => nameof(RichManBoxUI),
            EventTypeGetFixItem => nameof(RichManFragmentUI),
            _ => null,
        };
        if (page != null) UIManager.Instance.OpenPage(page, e);
    }

    // ---- The closed road ----

    void OnNoMoveEvent()
    {
        if (Model.Lock == null || ScenePrison || !board) return;
        ShowButtons(false);
        ScenePrison = BoardPiece.Create(board.Node, board.RolePiece.Place, PrisonSize, order: 1);
        ScenePrison.Carry<RichManPrison>(PrisonResource).OnAnimEndBack = () => ShowButtons(true);
    }

    void ShowLock()
    {
        var closed = Model.Lock;
        view.lockTimer.Active = closed != null;
        if (closed != null) (view.lockTimerTime.Text, view.deblockCost.Text) = (closed.TimeLeft, closed.datas[2].ToString());
        else
        {
            ScenePrison.Node.Destroy();
            ShowButtons(true);
        }
    }

    static void OnClickDeblocking()
    {
        if (Model.Lock is not { } closed) Log.Info("没有小黑屋数据");
        else if (UserDataModel.Instance.Gold < closed.datas[2]) AccessUI.Open(MONEY_TYPE.Gold);
        else RichManSystem.Instance.SendOprEvent(closed.event_id, 0);
    }

    // ---- Leaving ----

    /// <summary>The city stays entered.</summary>
    void OnBack()
    {
        _camera.Sign();
        GameStageManager.ChangeStage(EGameState.FuBen);
        GlobalSystem.Instance.SetStage((int)ESystemStage.Other);
    }

    /// <summary>The throw that is under way may end the city.</summary>
    static void OnClickReturn() => MsgBoxUI.Ask(WordConfig.GetText(GiveUpWord), RichManSystem.Instance.SendExitChapter,
        static () => Model.ChapterId > 0 ? null : "这座城市已经走完了");

    public override void OnClose() => ClearResource();

    void ClearResource()
    {
        SequenceList.ForEach(static sequence => sequence.Kill());
        SequenceList.Clear();
        if (board) board.Dice.OnAnimEndBack = null;
        // A rain that is cut short would else stop the die for good.
        Model.EventActivatIng = false;
    }
}
