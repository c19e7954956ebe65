using System.Numerics;
using static ProtocPacket.E_RichManEventType;

namespace Yunfan.Game;

// A turn: the throw, the die's flight, the walk from square to square, and the landing.
public partial class RichManUI
{
    const float StepTime = .3f, ProgressTime = .2f, TestDent = .2f;

    /// <summary>Where amounts rise on the page.</summary>
    static readonly Vector3 gainPlace = new(0, 100, 0);

    /// <summary>The square that the figure stands on or walks onto, and the one on which its walk ends.</summary>
    int _pathIndex, _pathNextIndex;

    /// <summary>The server has answered the throw, and it is being shown.</summary>
    bool isUnderWay;

    /// <summary>What the square brings comes up once no page lies over the board.</summary>
    bool hasLanded;

    void StandOn(int square)
    {
        _pathIndex = _pathNextIndex = Math.Clamp(square, 0, _paths.Count - 1);
        board.RolePiece.Place = _paths[_pathIndex].Pos;
        _camera.Jump();
        ShowProgress(0);
        if (Model.RichManDiceBackVo == null) ShowStanding();
    }

    /// <summary>While a boss bars the way, the question whether to fight him takes the place of the throw.</summary>
    public void Throw(Action send)
    {
        if (!CanThrow) return;
        if (Model.First(EventTypeBoss) is { } boss)
        {
            _camera.Sign();
            UIManager.Instance.OpenPage(nameof(ReloadBattleUI), boss);
            return;
        }
        isThrowing = Model.isThrowAsked = true;
        _camera.SetFollowPlayer(true);
        _richManRole.State = RichManRoleState.THROW;
        send();
    }

    void OnDiceBack()
    {
        if (Model.RichManDiceBackVo is not { } result || isUnderWay) return;
        isThrowing = isUnderWay = true;
        _camera.SetFollowPlayer(true);
        // The money bar holds the coins back, and shows a part of them at each building.
        int buildings = _paths.Skip(result.cur_step + 1).Take(result.walk_step).Count(static square => square.RichManEventType == EventTypeBuyBuild);
        if (buildings > 0) EventManager.TriggerEvent(EventName.EVENT_MONEY_UPDATE_DELAY_COUNT, MONEY_TYPE.Coin, buildings);
        // The last walk: there is no board to come back to, so who left now would never see his treasure.
        if (Model.ChapterId == 0 && result.walk_step > 0) ShowButtons(false);
        if (result.number == 0)
        {
            RichManSystem.AotoDiceIsOn = false;
            DisplayResult();
            return;
        }
        // Towards the middle of the board, with two short hops at the end.
        var (die, from) = (board.Dice, board.RolePiece.Place);
        var way = Vector3.Normalize(-from);
        var landing = from + way * SharedRandom.Range(5f, 7f);
        var hop = landing + way * SharedRandom.Range(-2f, 2f);
        (die.Place, die.OnAnimEndBack) = (from, DisplayResult);
        die.SetResult(result.number);
        AudioManager.Instance.PlaySound(ChapterStage.DiceSound);
        GetSequence().Append(die.MoveTo(landing, 11 / 12f)).Append(die.MoveTo(hop, 1 / 3f))
            .Append(die.MoveTo(hop + way * SharedRandom.Range(-1f, 1f), 1 / 6f));
    }

    void DisplayResult()
    {
        var result = Model.RichManDiceBackVo;
        (Model.RichManDiceBackVo, board.Dice.Node.Active) = (null, false);
        _pathNextIndex = Math.Min(result.cur_step + result.walk_step, _paths.Count - 1);
        // A refused throw must not bring up the square's event again.
        if (result.walk_step == 0) EndTurn();
        else
        {
            ShowProgress(ProgressTime);
            StepOn();
        }
    }

    void StepOn()
    {
        if (_pathIndex >= _pathNextIndex)
        {
            EndTurn();
            hasLanded = true;
            return;
        }
        if (Model.First(EventTypePayGod) == null) _richManRole.SetGods(poor: false, rich: _richManRole.god_rich);
        var square = _paths[++_pathIndex];
        if (square.RichManEventType == EventTypeBuyBuild && Model.First(EventTypeBuyBuild) is { } building)
        {
            Model.eventList.Remove(building);
            int coinItem = MoneyItems.SeaCoins;
            JumpOnto(square, building.Items.Where(item => item.id == coinItem).Sum(static item => item.num)).Then(square.UseUp).Then(StepOn);
            return;
        }
        _richManRole.State = RichManRoleState.RUN;
        GetSequence().Append(MoveTo(square, StepTime)).Then(StepOn);
    }

    Tween MoveTo(GridPathCtrl square, float seconds, Ease ease = Ease.Linear)
    {
        var way = square.Pos - board.RolePiece.Place;
        float across = Vector3.Dot(way, _camera.Lens.Right);
        if (MathF.Abs(across) > way.Length() / 2) _richManRole.Face(across);
        return board.RolePiece.MoveTo(square.Pos, seconds, ease);
    }

    /// <summary>The jump onto a building, which pays its coins. The sequence ends when the figure is up again.</summary>
    Sequence JumpOnto(GridPathCtrl square, long coins)
    {
        _richManRole.State = RichManRoleState.JUMP;
        float flight = _richManRole.GetStateLength(RichManRoleState.JUMP) / 2;
        return GetSequence().Append(MoveTo(square, flight, _richManRole.buyBuildGridEase))
            .Then(() => CashIn(square, coins)).Wait(flight)
            .Then(() => _richManRole.State = RichManRoleState.GETUP).Wait(_richManRole.GetStateLength(RichManRoleState.GETUP));
    }

    void CashIn(GridPathCtrl square, long coins)
    {
        square.SetEff(true);
        _camera.Shake();
        UIItemFlyManager.AddMoney(MONEY_TYPE.Coin, .5f, coins, gainPlace);
        GetSequence().Wait(.5f).Then(() => UIItemFlyManager.FlyMoney(MONEY_TYPE.Coin, 1, 10, board.RolePiece.OnPage))
            .Wait(1).Then(static () => EventManager.TriggerEvent(EventName.EVENT_MONEY_UPDATE_DELAY_END, MONEY_TYPE.Coin))
            .Wait(1).Then(() => square.SetEff(false));
    }

    /// <summary>For testers: onto the next square as onto a building, and back. The square stays dented.</summary>
    public void TestJump()
    {
        if (_paths.ElementAtOrDefault(_pathIndex + 1) is not { } next) return;
        isThrowing = true;
        float flight = _richManRole.GetStateLength(RichManRoleState.JUMP) / 2;
        GetSequence().Wait(flight).Append(next.DOMoveY(-TestDent, flight));
        JumpOnto(next, coins: 10).Then(() =>
        {
            _richManRole.State = RichManRoleState.RUN;
            GetSequence().Append(MoveTo(_paths[_pathIndex], StepTime)).Then(EndTurn);
        });
    }

    void EndTurn()
    {
        _richManRole.State = RichManRoleState.IDLE;
        isThrowing = isUnderWay = false;
        _camera.SetFollowPlayer(false);
        ShowStanding();
    }

    /// <summary>The gods, the price of the next throw, and the markers of the squares that have given what they had.</summary>
    void ShowStanding()
    {
        _richManRole.SetGods(poor: Model.First(EventTypePayGod) != null, rich: Model.First(EventTypeRichGod) != null);
        view.cost.Text = Model.PlayDiseCost.ToString();
        foreach (var (index, square) in _paths.Index())
            if ((Model.info.stop_step >> index & 1) == 1 || (square.RichManEventType == EventTypeBuyBuild && index <= _pathIndex)) square.UseUp();
    }

    /// <summary>By the walk's target: on the last walk the model has left the city already.</summary>
    void ShowProgress(float seconds)
    {
        view.progressState.Text = $"{_pathNextIndex + 1}/{_paths.Count}";
        view.ProgressBar.SetPercentage((_pathNextIndex + 1f) / _paths.Count, seconds);
        view.roleRect.Box.SizeTo(view.ProgressBar.BarSizeDelta, seconds);
    }
}
