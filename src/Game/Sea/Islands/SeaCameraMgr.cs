using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// Leads a camera of its own over a sea: it hurries to the middle of some nodes and then stays on them. Its owner ticks it. The home scene
/// has <see cref="MainCityDragCtrl"/> for this.
/// </summary>
public sealed class SeaCameraMgr
{
    public enum E_FollowState { none, moveTo, follow }

    const float FollowAcc = 10;

    readonly List<Node> tsfFollowTargetList = [];
    E_FollowState followState;
    Vector2 followOffset;
    float followSpeed;
    Camera camera;
    Tween seqPos, seqSize;

    public Node pTransform { get; private set; }

    /// <summary>The camera is the node's child "SeaCamera".</summary>
    public void Init(Node tsfCameraMgr) => (pTransform, camera) = (tsfCameraMgr, tsfCameraMgr.Find("SeaCamera")?.Get<Camera>());

    // ---- Following ----

    public E_FollowState GetFollowState() => followState;
    public List<Node> GetFollowTargetList() => tsfFollowTargetList;

    public void SetFollowTransform(IEnumerable<Node> targets, float x, float y, float speed)
    {
        StopPosTween();
        Node[] nodes = [.. targets];
        tsfFollowTargetList.Clear();
        tsfFollowTargetList.AddRange(nodes);
        (followOffset, followSpeed, followState) = (new(x, y), speed, E_FollowState.moveTo);
    }

    public Vector2 CalculateFollowTargetPos()
    {
        var middle = Vector2.Zero;
        foreach (var target in tsfFollowTargetList) middle += target.ToWorld(default) / tsfFollowTargetList.Count;
        return middle + followOffset;
    }

    public void OnTick(float dt)
    {
        if (tsfFollowTargetList.Count == 0) followState = E_FollowState.none;
        if (followState == E_FollowState.follow) pTransform.Position = new(CalculateFollowTargetPos(), 0);
        if (followState != E_FollowState.moveTo) return;
        var way = CalculateFollowTargetPos() - pTransform.ToWorld(default);
        pTransform.Position += new Vector3(way.Unit() * followSpeed * dt, 0);
        if (followSpeed * dt >= way.Length()) followState = E_FollowState.follow;
        followSpeed += FollowAcc * dt;
    }

    // ---- Place and size ----

    public void SetPos(float x, float y)
    {
        StopPosTween();
        pTransform.Position = new(x, y, pTransform.Position.Z);
    }

    public void SetPosTween(float x, float y, float time)
    {
        StopPosTween();
        seqPos = pTransform.MoveToWorld(new(x, y, pTransform.Position.Z), time);
    }

    public void StopPosTween()
    {
        seqPos?.Kill();
        followState = E_FollowState.none;
    }

    public float GetSize() => camera.OrthographicSize;

    public void SetSize(float cameraSize)
    {
        StopSizeTween();
        camera.OrthographicSize = cameraSize;
    }

    public void SetSizeTween(float cameraSize, float time, Action cb = null)
    {
        StopSizeTween();
        seqSize = Tween.To(GetSize, size => camera.OrthographicSize = size, cameraSize, time).SetOwner(camera).OnComplete(cb);
    }

    public void StopSizeTween() => seqSize?.Kill();
}
