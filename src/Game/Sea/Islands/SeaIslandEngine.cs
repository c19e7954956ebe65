using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// Moves an island over the sea: it speeds up while it is driven, glides to a stop when it is not, and is pushed off whatever it touches.
/// It finds no contacts itself; <see cref="IslandContacts"/> tells it of them.
/// </summary>
public sealed class SeaIslandEngine : Component
{
    public sealed class EngineInfo
    {
        [XmlValue("maxSpeed")] public float pMaxSpeed = 25;
        [XmlValue("maxAcc")] public float pMaxAcc = 40;
        /// <summary>How fast it slows down when nothing drives it; with 0 it keeps its speed.</summary>
        [XmlValue("sliderDrag")] public float pSlideDrag = 40;
        /// <summary>The least push off something that stands still, and off another island.</summary>
        [XmlValue("minCollisionStrength")] public float pMinCollisionStrength = 200;
        [XmlValue("minOtherEngineCollisionStrength")] public float pMinOtherEngineCollisionStrength = 2000;
        [XmlValue("maxAfterCollisionSpeed")] public float pMaxAfterCollisionSpeed = 30;
    }

    public enum E_State { acc, slideDrag, collision }

    /// <summary>The island A has run into B; the normal points from B to A.</summary>
    public readonly record struct CollisionInfo(Node pObjA, Node pObjB, Vector2 pAverageNormalDir);

    /// <summary>An island that is stuck for this long is thrown towards the middle of the sea, so much harder.</summary>
    const float _reCalCollisionTime = .5f, StuckStrength = 100;
    const float LongestStep = .02f;

    readonly HashSet<Node> _contactObjectSet = [];
    readonly SettingStackHelper _moveEnableHelper = new();
    Vector2 _collisionDir;
    float _collisionStrength, _collisionTime;
    bool _isUnderWay;

    public EngineInfo pEngineInfo { get; private set; } = new();
    public bool pCanCollisionMove { get; private set; }
    public Vector2 pAcc { get; private set; }
    public Vector2 pVelocity { get; private set; }
    public float pSpeed => pVelocity.Length();
    public E_State pState { get; private set; }

    /// <summary>Once for each movement: when it is first driven, and when it has come to rest.</summary>
    public event Action onMoveBegin, onMoveEnd;

    /// <summary>Nobody may move until somebody allows it.</summary>
    public void SetData(EngineInfo info, bool bCanCollisionMove)
    {
        (pEngineInfo, pCanCollisionMove, pAcc) = (info, bCanCollisionMove, default);
        _moveEnableHelper.SetDefaultSetting(false);
        _moveEnableHelper.Clear();
        Clear();
    }

    public void SetAcc(Vector2 direction, float strength) => pAcc = direction.Unit() * Math.Clamp(strength, 0, 1) * pEngineInfo.pMaxAcc;

    public void SetMoveEnableSetting(E_SystemID systemID, bool bEnable) => _moveEnableHelper.AppendSetting(systemID, bEnable);
    public void RemoveMoveEnableSetting(E_SystemID systemID) => _moveEnableHelper.RemoveSetting(systemID);

    /// <summary>Stands still at once, and touches nothing.</summary>
    public void Clear()
    {
        (pVelocity, pState, _isUnderWay) = (default, E_State.slideDrag, false);
        _contactObjectSet.Clear();
    }

    // ---- Moving ----

    // By the frame's own time: the camera follows the island, and steps of a fixed length would make the whole sea judder.
    protected override void OnFrame()
    {
        for (float left = Clock.Delta; left > 0; left -= LongestStep) Step(MathF.Min(left, LongestStep));
    }

    public void Step(float dt)
    {
        if (pState != E_State.collision) pState = pAcc != default && _moveEnableHelper.pVal ? E_State.acc : E_State.slideDrag;
        switch (pState)
        {
            case E_State.acc: Drive(dt); break;
            case E_State.slideDrag: Glide(dt); break;
            default: PushOff(dt); break;
        }
        if (pVelocity != default) Node.Position += new Vector3(pVelocity * dt, 0);
    }

    void Drive(float dt)
    {
        SetVelocity(pVelocity + pAcc * dt, pEngineInfo.pMaxSpeed);
        if (_isUnderWay) return;
        _isUnderWay = true;
        onMoveBegin?.Invoke();
    }

    void Glide(float dt)
    {
        SetVelocity(pVelocity, MathF.Max(0, pSpeed - pEngineInfo.pSlideDrag * dt));
        if (pVelocity != default || !_isUnderWay) return;
        _isUnderWay = false;
        onMoveEnd?.Invoke();
    }

    void PushOff(float dt)
    {
        _contactObjectSet.RemoveWhere(static other => !other || !other.ActiveInScene);
        if (_contactObjectSet.Count == 0)
        {
            pState = E_State.slideDrag;
            SetVelocity(pVelocity, pEngineInfo.pMaxAfterCollisionSpeed);
            return;
        }
        SetVelocity(pVelocity + _collisionDir * _collisionStrength * dt, pEngineInfo.pMaxSpeed);
        if ((_collisionTime += dt) < _reCalCollisionTime) return;
        _collisionTime = 0;
        _collisionStrength = pEngineInfo.pMinOtherEngineCollisionStrength * StuckStrength;
        // In the very middle there is no way towards it.
        if (Node.ToWorld(default) is var place && place.Length() > 1) _collisionDir = -place.Unit();
    }

    void SetVelocity(Vector2 velocity, float limit) => pVelocity = velocity.Length() > limit ? velocity.Unit() * limit : velocity;

    // ---- Contacts ----

    /// <summary>The normals point from the other thing to this island, one for each place where they touch.</summary>
    public void BeginContact(Node other, List<Vector2> normals)
    {
        if (!pCanCollisionMove || !_contactObjectSet.Add(other)) return;
        Vector2 normalSum = default, away = default;
        foreach (var normal in normals)
        {
            normalSum += normal;
            away += Vector2.Reflect(pVelocity.Unit(), normal) + normal;
        }
        bool isIsland = other.Get<SeaIslandEngine>(), wasFree = pState != E_State.collision;
        float least = isIsland ? pEngineInfo.pMinOtherEngineCollisionStrength : pEngineInfo.pMinCollisionStrength;
        (pState, _collisionTime, _collisionDir, _collisionStrength) = (E_State.collision, 0, away.Unit(), MathF.Max(least, 2 * pSpeed));
        if (isIsland && wasFree) EventManager.TriggerEvent(EventName.EVENT_SEA_ISLAND_COLLISION, new CollisionInfo(Node, other, normalSum));
    }

    public void EndContact(Node other) => _contactObjectSet.Remove(other);
}
