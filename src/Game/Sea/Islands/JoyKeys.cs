using System.Numerics;

namespace Yunfan.Game;

/// <summary>Lets the arrow keys and W, A, S, D push the joystick on the same node, while the sea's page is the one in front.</summary>
public sealed class JoyKeys : Component
{
    Vector2 pushed;

    protected override void OnActivated() => pushed = default;

    protected override void OnFrame()
    {
        var joy = Get<UIJoy>();
        var way = new Vector2(Push(Key.Right, Key.D) - Push(Key.Left, Key.A), Push(Key.Up, Key.W) - Push(Key.Down, Key.S));
        if (UIManager.Instance.GetCurrentFocusPageName() != MainCityStage.SeaPage) way = default;
        // A finger steers alone. Keys that are still held go on when it is gone.
        if (joy.IsHeld) pushed = way = default;
        if (way == pushed) return;
        pushed = way;
        joy.onTouching?.Invoke(new() { pDirection = way.Unit(), pStrength = 1 });
    }

    protected override void OnDeactivated()
    {
        if (pushed != default) Get<UIJoy>().onTouchEnd?.Invoke(new());
    }

    static int Push(Key arrow, Key letter) => Keys.Held(arrow) || Keys.Held(letter) ? 1 : 0;
}
