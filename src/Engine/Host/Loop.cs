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
    /// <summary>Called in every frame after the tweens.</summary>
    public static event Action Updated;

    public static void Step(float seconds, float leftOut = 0)
    {
        Clock.Step(seconds, leftOut);
        MainThread.Step();
        Pointer.Step();
        for (fixedTime = MathF.Min(fixedTime + Clock.Delta, FixedStep * 10); fixedTime >= FixedStep; fixedTime -= FixedStep) FrameCalls.Fixed();
        Call(Updating);
        FrameCalls.Frame();
        Routines.Step();
        Tweens.Step();
        Call(Updated);
        FrameCalls.Late();
        Scene.FinishDestroying();
        Keys.Clear();
        Store.BeginSave();
    }

    static void Call(Action calls)
    {
        if (calls is null) return;
        foreach (var call in Delegate.EnumerateInvocationList(calls)) Guard.Run(null, call);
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
        (Updating, Updated) = (null, null);
        fixedTime = 0;
        Clock.Reset();
        App.Reset();
        Store.Reset();
    }
}
