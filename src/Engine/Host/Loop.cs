namespace Yunfan.Engine;

/// <summary>
/// One frame of the game, the same in a window and without one: calls from other threads, the pointer, components, routines,
/// tweens, late calls, then the end of what was destroyed. Drawing comes after it and changes nothing.
/// </summary>
public static class Loop
{
    const float FixedStep = .02f;
    static float fixedTime;

    /// <summary>Called in every frame after the pointer and before the components.</summary>
    public static event Action Updating;

    public static void Step(float seconds, float leftOut = 0)
    {
        Clock.Step(seconds, leftOut);
        MainThread.Step();
        Pointer.Step();
        for (fixedTime = MathF.Min(fixedTime + Clock.Delta, FixedStep * 10); fixedTime >= FixedStep; fixedTime -= FixedStep) FrameCalls.Fixed();
        Updating.Raise(null);
        FrameCalls.Frame();
        Routines.Step();
        Tweens.Step();
        FrameCalls.Late();
        Scene.FinishDestroying();
        Keys.Clear();
        Store.BeginSave();
    }

    /// <summary>Forgets everything, so that a test can start a game of its own.</summary>
    public static void Reset()
    {
        MainThread.Reset();
        Scene.Reset();
        Routines.Reset();
        Tweens.Reset();
        Pointer.Reset();
        Tour.Reset();
        Updating = null;
        fixedTime = 0;
        Clock.Reset();
        App.Reset();
        Store.Reset();
    }
}
