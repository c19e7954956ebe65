namespace Yunfan.Game;

/// <summary>
/// Runs every delayed and repeating call of the game. The time step that all managers get comes from here too, so that the game's
/// own clock can be slowed or stopped.
/// </summary>
public class TimerManager : Manager<TimerManager>, IUpdate
{
    readonly List<Timer> timerList = [];
    bool isPause;

    public float TimeScale { get; set; } = 1;
    public float ScaledDeltaTime => Clock.Delta * TimeScale;

    /// <summary>Stops all timers for good.</summary>
    public void PauseAll() => isPause = true;

    /// <summary>Makes a timer that waits for its <see cref="Timer.Start"/>.</summary>
    public Timer CreateTimer(
        float time, Action<object> callback, object customParam = null, TimerType timeType = TimerType.RealTime, bool isLoop = false)
    {
        var timer = new Timer(this, time, callback, customParam, timeType, isLoop);
        timerList.Add(timer);
        return timer;
    }

    /// <summary>Starts a timer that calls once, after so many seconds of real time.</summary>
    public Timer After(float seconds, Action call) => Started(CreateTimer(seconds, _ => call()));

    /// <summary>Starts a timer that calls every so many seconds of real time, until it is stopped or the game ends.</summary>
    public Timer Every(float seconds, Action call) => Started(CreateTimer(seconds, _ => call(), isLoop: true));

    /// <summary>Starts a timer that calls once, at that moment by the date. If the machine sleeps through it, the call comes when it wakes.</summary>
    public Timer At(DateTime moment, Action call)
    {
        Timer timer = null;
        timer = CreateTimer(0, _ =>
        {
            if (Clock.WallClock() < moment) return;
            timer.Stop();
            call();
        }, timeType: TimerType.EveryFrame);
        return Started(timer);
    }

    static Timer Started(Timer timer)
    {
        timer.Start();
        return timer;
    }

    public void CreateTimer(Timer timer)
    {
        if (!timerList.Contains(timer)) timerList.Add(timer);
    }

    /// <summary>The newest timer comes first; timers that are added meanwhile wait for the next frame.</summary>
    public void OnUpdate(float deltaTime)
    {
        if (isPause) return;
        for (int i = timerList.Count - 1; i >= 0 && i < timerList.Count; i--)
            if (timerList[i].UpdateEx() && i < timerList.Count) timerList.RemoveAt(i);
    }

    public override void OnDestroy() => timerList.Clear();

    public enum TimerType { ScaledTime = 0, RealTime = 1, EveryFrame = 2 }

    public enum TimerStatus { UnStart = 0, Running = 1, Paused = 2, WaitForRemove = 3 }

    /// <summary>One timer. Whoever made it keeps it, to pause, stop or restart it.</summary>
    public class Timer(TimerManager manager, float time, Action<object> callback, object customParam, TimerType timeType, bool isLoop)
    {
        float lastTime;

        public TimerStatus Status { get; private set; }

        public void Start() => Status = TimerStatus.Running;
        public void Pause() => Status = TimerStatus.Paused;
        public void Stop() => Status = TimerStatus.WaitForRemove;

        /// <summary>Starts afresh. This, and not <see cref="Start"/>, brings back a timer that has ended.</summary>
        public void Reset()
        {
            if (Status == TimerStatus.WaitForRemove) manager.CreateTimer(this);
            lastTime = 0;
            Status = TimerStatus.Running;
        }

        /// <summary>How much of the current period has passed, from 0 to 1; 0 while the timer does not run.</summary>
        public float GetTimerProgress() => Status != TimerStatus.Running ? 0 : lastTime < time ? lastTime / time : 1;

        /// <summary>True when the timer is over and leaves the list.</summary>
        internal bool UpdateEx()
        {
            if (Status != TimerStatus.Running) return Status == TimerStatus.WaitForRemove;
            if (timeType != TimerType.EveryFrame)
            {
                lastTime += timeType == TimerType.ScaledTime ? Clock.Delta : Clock.RealDelta;
                if (lastTime < time) return false;
                // A late frame fires once; only the rest of the last period is carried on.
                if (isLoop) lastTime = time > 0 ? lastTime % time : 0;
                else Status = TimerStatus.WaitForRemove;
            }
            try { callback?.Invoke(customParam); }
            catch (Exception e) { Log.Error(e, $"timer {this}"); }
            return Status == TimerStatus.WaitForRemove;
        }

        public override string ToString() =>
            $"{time - lastTime}s loop:{isLoop} : {callback?.Target?.GetType().Name}.{callback?.Method.Name}";
    }
}
