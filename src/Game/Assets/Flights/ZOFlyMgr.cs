namespace Yunfan.Game;

/// <summary>Moves all flights on, once a frame.</summary>
public class ZOFlyMgr : Manager<ZOFlyMgr>, IUpdate
{
    readonly List<(long UUID, ZOFlySequence Seq)> _flyList = [];
    float _lastTime;

    public override void OnInit()
    {
        _lastTime = TimeHelper.Instance.GetTime();
        ZOFlyConfig.Instance.Init();
    }

    public override void OnReloadConfig() => ZOFlyConfig.Instance.Init();

    public void AddSeq(ZOFlySequence seq) => _flyList.Add((seq.GetUUID(), seq));

    public void OnUpdate(float deltaTime)
    {
        float now = TimeHelper.Instance.GetTime(), unscaled = now - _lastTime;
        _lastTime = now;
        for (int i = _flyList.Count - 1; i >= 0; i--)
        {
            var (uuid, seq) = _flyList[i];
            if (seq.GetUUID() == uuid) seq.OnTick(deltaTime, unscaled);
            if (seq.GetUUID() != uuid) _flyList.RemoveAt(i);
        }
    }

    /// <summary>Starts a flight of the flight table. Null when there is no such flight.</summary>
    public ZOFlySequence FlyByID(int flyID, out long uuid, int sortingOrder, ZOFlyQuickContext context)
    {
        uuid = 0;
        return ZOFlyConfig.Instance.GetFlyConfigVo(flyID)?.Fly(out uuid, sortingOrder, context);
    }
}
