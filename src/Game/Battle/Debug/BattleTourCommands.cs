using System.Collections;
using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// What tours can do in a battle. All moves go through the pointer, as a player's do; cells are row,column from the upper left.
/// <code>
/// free                           waits until the player may move
/// swap 2,3 Right                 drags a gem
/// tap 2,3                        taps a gem
/// move                           makes the move that the hint would show
/// fight                          moves, and taps the heroes who are ready, until the result is known or a talent is offered
/// fight 2                        the same until this wave has come
/// play                           the same until a lesson shows
/// gem 2,3 5 1                    a tester puts a gem of this colour and special kind on the board
/// </code>
/// </summary>
public static class BattleTourCommands
{
    const float Patience = 40, SwipeLength = .7f;
    const int SwipeFrames = 5;

    static MTMgr Mgr => MTMgr.Instance;
    static bool IsDecided => Mgr.GetWillResultType() != E_MTResultType.none;

    public static void Add()
    {
        Tour.Commands["free"] = _ => WaitUntilFree();
        Tour.Commands["swap"] = words => Touch(Cell(words), Enum.Parse<E_DragDirection>(words.Split(' ')[1]));
        Tour.Commands["tap"] = words => Touch(Cell(words), E_DragDirection.SpecClick);
        Tour.Commands["move"] = _ => Move();
        Tour.Commands["fight"] = wave => Fight(() => wave != "" && Mgr.pRunning && Mgr.pRound + 1 >= int.Parse(wave));
        Tour.Commands["play"] = _ => Fight(() => MTGuideMgr.Instance.pActiveGuide != null || Mgr.pAlreadyPlayResult);
        Tour.Commands["gem"] = PutGem;
    }

    static CellPos Cell(string words)
    {
        var numbers = words.Split(' ', ',');
        return new(int.Parse(numbers[0]), int.Parse(numbers[1]));
    }

    static IEnumerator PutGem(string words)
    {
        var parts = words.Split(' ');
        Mgr.GetBoard(true).GMSetStone(Cell(words), new(int.Parse(parts[1]), (E_Stone_Effect)int.Parse(parts[2])));
        yield return null;
    }

    /// <summary>Also ends when the battle is decided, or when what is waited for has happened.</summary>
    static IEnumerator WaitUntilFree(Func<bool> isOver = null)
    {
        // The reply to a tap takes a frame or two, and nothing waits for it meanwhile.
        double start = Clock.RealNow;
        while (Clock.RealNow < start + .1 || !(IsDecided || MayMove() || isOver?.Invoke() == true))
        {
            if (Clock.RealNow > start + Patience)
                throw new InvalidOperationException(
                    $"the player never may: he would touch {OverTheBoard?.Node.Path}; {Mgr.GetActionListDebugInfo()}");
            yield return null;
        }
    }

    static Graphic OverTheBoard => Mgr.pRunning ? Pointer.Picture.At(Camera.PixelOf(Mgr.GetGrid(3, 3).Node)).FirstOrDefault() : null;

    static bool MayMove() => Mgr.pRunning && Mgr.IsFree() && OverTheBoard?.Get<MTCellItem>();

    static IEnumerator Move()
    {
        // A tour steps these itself, so that it hears of a failure.
        for (var wait = WaitUntilFree(); wait.MoveNext();) yield return null;
        if (!IsDecided) yield return MakeHintedMove();
    }

    static IEnumerator Fight(Func<bool> isDone)
    {
        bool IsOver() => isDone() || UIManager.Instance.isOpenPage(nameof(KillsCityTalentUI));
        for (bool hasCast = false; ;)
        {
            for (var wait = WaitUntilFree(IsOver); wait.MoveNext();) yield return null;
            if (IsDecided || IsOver()) yield break;
            // Casts and moves take turns: a hero whose skill a tap does not cast must not hold the battle up.
            var ready = hasCast ? null : Mgr.pHeroMgr.GetHeroList().FirstOrDefault(hero => Mgr.IsCanCastSkill(false, hero.GetEntityVo()));
            hasCast = ready;
            // The tap is as short as can be: in a slow window a few frames would make it a long press.
            yield return hasCast ? Swipe(Camera.PixelOf(ready.Node), default, frames: 0) : MakeHintedMove();
        }
    }

    static IEnumerator MakeHintedMove() =>
        Mgr.CheckNextMoveWithGridData(out var pos, out var dir) ? Touch(pos, dir) : throw new InvalidOperationException("the board has no move");

    static IEnumerator Touch(CellPos pos, E_DragDirection dir)
    {
        var tile = Mgr.GetGrid(pos).Node;
        var step = MTHelper.Step(default, dir);
        var way = new Vector2(step.y, -step.x) * tile.Box.Size * SwipeLength * Screen.Width / GlobalManager.DesignWidth;
        return Swipe(Camera.PixelOf(tile), way);
    }

    public static IEnumerator Swipe(Vector2 from, Vector2 way, int frames = SwipeFrames)
    {
        Pointer.Press(from);
        for (int frame = 1; frame <= frames; frame++)
        {
            yield return null;
            Pointer.Move(from + way * frame / frames);
        }
        yield return null;
        Pointer.Release(from + way);
        yield return null;
    }
}
