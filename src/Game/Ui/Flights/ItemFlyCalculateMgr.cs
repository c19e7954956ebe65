using System.Numerics;

namespace Yunfan.Game;

/// <summary>Steers icons that the wind blows aside at first and that their target then draws in, ever more strongly.</summary>
public sealed class ItemFlyCalculateMgr
{
    public enum E_FlyState
    {
        init = 0, TICK_BEGIN = 1, playDelaying = 2, playBegin = 3, playing = 4, playEnd = 5, destoryDelaying = 6, TICK_END = 7, destory = 8,
    }

    /// <summary>How strongly wind and target pull. Speeds are units in a sixtieth of a second.</summary>
    public sealed class ItemFlyInfo
    {
        public Curve windCurve = new(new CurveKey(0, 0), new CurveKey(1, 1, 2, 2)), absorbCurve = new(new CurveKey(0, .3f), new CurveKey(1, 1, 2, 2));
        public float windSpeed = 800, absorbSpeed = 2000, maxSpeed = 15, timeFix = 1;
    }

    const float WindSpread = 100;

    readonly ItemFlyInfo _flyInfo = new();
    readonly List<Flight> _runningList = [];
    readonly Stack<Flight> _flyDataPool = new();

    /// <summary>
    /// Starts towards the target, turned aside by chance: at most by half of the open angle, and by no less than half of the blind one.
    /// </summary>
    public void AddItem(Node node, float blindDegree, float maxOpenDegree, Vector3 beginPos, Func<Vector3> target, float delay, float destroyDelay,
        Action<Node, E_FlyState> callback)
    {
        float spread = blindDegree > 0
            ? SharedRandom.Range(blindDegree / 2, maxOpenDegree / 2) * (SharedRandom.Range(0, 2) == 0 ? -1 : 1)
            : SharedRandom.Range(-maxOpenDegree / 2, maxOpenDegree / 2);
        var endPos = target();
        float ahead = MathF.Atan2(endPos.Y - beginPos.Y, endPos.X - beginPos.X) * 180 / MathF.PI;
        Start(node, ahead + spread, beginPos, target, delay, destroyDelay, callback);
    }

    /// <summary>Starts into a direction between two angles, wherever the target is.</summary>
    public void AddItemSpecificWindDegree(Node node, float beginDegree, float endDegree, Vector3 beginPos, Func<Vector3> target, float delay,
        float destroyDelay, Action<Node, E_FlyState> callback) =>
        Start(node, SharedRandom.Range(beginDegree, endDegree), beginPos, target, delay, destroyDelay, callback);

    void Start(Node node, float degree, Vector3 beginPos, Func<Vector3> target, float delay, float destroyDelay, Action<Node, E_FlyState> callback)
    {
        if (!_flyDataPool.TryPop(out var flight)) flight = new(_flyInfo);
        flight.Init(node, degree, beginPos, target, callback);
        flight.Play(delay, destroyDelay);
        _runningList.Add(flight);
    }

    public void OnUpdate(float dt)
    {
        for (int i = _runningList.Count - 1; i >= 0; i--)
        {
            if (_runningList[i].Tick(dt)) continue;
            _flyDataPool.Push(_runningList[i]);
            _runningList.RemoveAt(i);
        }
    }

    sealed class Flight(ItemFlyInfo info)
    {
        Vector3 windDir, beginPos, velocity;
        Func<Vector3> target;
        float windSpeed, maxDis, time, endTime, destroyDelay;
        Node node;
        Action<Node, E_FlyState> callback;
        E_FlyState state;

        public void Init(Node node, float degree, Vector3 beginPos, Func<Vector3> target, Action<Node, E_FlyState> callback)
        {
            (this.node, this.beginPos, this.target, this.callback) = (node, beginPos, target, callback);
            node.Position = beginPos;
            float angle = degree * MathF.PI / 180;
            windDir = new(MathF.Cos(angle), MathF.Sin(angle), 0);
            windSpeed = info.windSpeed + SharedRandom.Range(-WindSpread, WindSpread);
            maxDis = Vector3.Distance(beginPos, target());
            (state, velocity) = (E_FlyState.init, default);
        }

        public void Play(float delay, float destroyDelay)
        {
            (state, time, this.destroyDelay) = (E_FlyState.playDelaying, -MathF.Max(delay, 0), destroyDelay);
        }

        /// <summary>False when the flight is over.</summary>
        public bool Tick(float dt)
        {
            if (!node) return false;
            if (state == E_FlyState.playDelaying && time >= 0)
            {
                Enter(E_FlyState.playBegin);
                state = E_FlyState.playing;
            }
            if (state == E_FlyState.playing && Step(dt * 60)) Arrive();
            if (state == E_FlyState.destoryDelaying && time >= endTime + destroyDelay) Enter(E_FlyState.destory);
            time += dt;
            return state != E_FlyState.destory;
        }

        void Arrive()
        {
            Enter(E_FlyState.playEnd);
            node.Position = target();
            endTime = time;
            state = E_FlyState.destoryDelaying;
        }

        void Enter(E_FlyState next)
        {
            state = next;
            callback?.Invoke(node, next);
        }

        /// <summary>Goes on for so many sixtieths of a second. True when the target is reached, at once when there is no way to go.</summary>
        bool Step(float ticks)
        {
            if (maxDis < 1) return true;
            Vector3 p = node.Position, endPos = target();
            var dir = Unit(endPos - p);
            float absorb = info.absorbCurve.At((maxDis - Vector3.Distance(endPos, p)) / maxDis + time * info.timeFix) * info.absorbSpeed;
            float wind = info.windCurve.At((maxDis - Vector3.Distance(beginPos, p)) / maxDis) * windSpeed;
            velocity += (dir * absorb + windDir * wind + Unit(velocity) * wind) * ticks;
            if (velocity.Length() > info.maxSpeed) velocity = Unit(velocity) * info.maxSpeed;
            node.Position = p + velocity * ticks;
            return Vector3.Dot(dir, endPos - node.Position) < 0;
        }

        static Vector3 Unit(Vector3 v) => v == default ? v : Vector3.Normalize(v);
    }
}
