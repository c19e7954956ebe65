/*
 * Plays two demonstrations of the flight library with three coloured squares laid on the focused
 * page; without such a page both return at once. The first hands the squares to the flight manager
 * under a ready-made flight ID. The second queues its steps on one sequence through local
 * functions that share the page, the squares and the sequence, and a last callback starts that
 * sequence again.
 */
using System.Numerics;

namespace Yunfan.Game;

/// <summary>Three squares show on the page in focus what flights can do.</summary>
static class FlightDemos
{
    const int Effect = 1, Reach = 100;

    static Vector3 At(float x, float y) => new(x * Reach, y * Reach, 0);

    static Node[] Squares(UIPage page, float scale) => Array.ConvertAll(["#3FA7F0", "#FFC94D", "#F4625C"], color =>
    {
        var square = new Node("Square", page.sceneNode) { LocalScale = new(scale) };
        square.AddBox().Size = new(77, 77);
        // With RaycastTarget off the square takes no clicks from the page under it.
        var image = square.Add<Image>();
        (image.Sprite, image.Color, image.RaycastTarget) = (Sprite.Find("Common/white"), Color.Parse(color), false);
        square.SortAt(page.maxDepth);
        return square;
    });

    public static void PlayQuickFlights()
    {
        if (UIManager.Instance.GetCurrentFocusPage() is not { } page) return;
        // One context carries the data of all three flights in turn, so its release has to stay
        // behind the loop.
        var context = ZOFlyQuickContext.Get();
        foreach (var (square, end) in Squares(page, scale: 2).Zip([At(1, 0), At(-1, 0), At(0, 1)]))
            ZOFlyMgr.Instance.FlyByID(1, out _, page.depth + 1, context.SetData(square, end));
        context.Release();
    }

    /// <summary>It repeats until the page is closed.</summary>
    public static void PlaySequence()
    {
        if (UIManager.Instance.GetCurrentFocusPage() is not { } page) return;
        var all = Squares(page, scale: 0);
        var (blue, yellow, red) = (all[0], all[1], all[2]);
        // Without auto-kill the finished sequence survives for the last callback to replay, which
        // makes that callback responsible for releasing it.
        var flight = ZOFlySequence.Get(out _).SetAutoKill(false);

        ScaleAll(1, seconds: 1);
        SwingApart(1);
        SwingApart(0);
        ScaleAll(0, seconds: 2);
        // The squares have just shrunk to nothing, so this jump to new places is not seen.
        flight.AddCallback(() => (blue.Position, yellow.Position, red.Position) = (At(0, 1), At(0, -1), At(0, 0)));
        foreach (var square in all) Sparkle(flight.AddToScale(false, Vector3.One, 0, tsfTarget: square));
        flight.AddInterval(1);
        foreach (var (y, bend) in new[] { (0, -Reach), (1, Reach), (0, 0) }) Both((square, side) => Move(square, At(0, y * side), 1, bend));
        // The two angles of a pair lie 180 degrees apart, as 45 and -135 do, which keeps blue and
        // yellow opposite each other.
        foreach (var (first, second) in new[] { (45, -135), (-45, 135), (180, 360), (360, 180) })
            Both((square, side) => flight.AddToAngle(square != blue, side > 0 ? first : second, Reach, 1, tsfTarget: square));
        flight.AddCallback(() =>
        {
            flight.Stop();
            // Blue hangs below the page's scene node, so it stands for the page: once it is gone
            // or inactive, the sequence is released instead of replayed.
            if (blue && blue.ActiveInScene) flight.Play();
            else flight.Release();
        });

        // The yellow one goes along with the blue one, on the other side and at an even pace.
        void Both(Action<Node, int> step)
        {
            step(blue, 1);
            step(yellow, -1);
            flight.SetEaseTimeType((int)ZOFlyProc.E_TimeType.linear);
        }

        void SwingApart(int apart)
        {
            // With apart 1 blue goes to (100, 0) and yellow to (-100, 0); with 0 both return to
            // the centre, bent the other way.
            Both((square, side) => Sparkle(Move(square, At(side * apart, 0), 2, apart > 0 ? Reach : -Reach)));
            Sparkle(Move(red, At(0, apart > 0 ? 1 : -1), .5f, Reach)).SetEaseMoveDoneEffectID(Effect, page.depth + 1);
            flight.AddToScale(true, new Vector3(apart > 0 ? .5f : 1), .5f, tsfTarget: red);
        }

        void ScaleAll(float scale, float seconds)
        {
            foreach (var square in all) flight.AddToScale(square != blue, new Vector3(scale), seconds, tsfTarget: square);
        }

        ZOFlySequence Move(Node square, Vector3 to, float seconds, float bend) =>
            flight.AddToPos(square != blue, to, seconds, tsfTarget: square, lineRatio: .5f, ctrlDis: bend);

        ZOFlySequence Sparkle(ZOFlySequence step) => step.SetEaseMoveBeginEffectID(Effect, page.depth + 1);
    }
}
