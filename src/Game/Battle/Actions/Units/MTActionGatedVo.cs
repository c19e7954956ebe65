namespace Yunfan.Game;

/// <summary>An action that queues its damages when it is read, lets them go when it plays, and ends at once.</summary>
public abstract class MTActionGatedVo(fight_record head, string holdLabel, string openLabel) : MTActionBasicVo(head)
{
    MTDamageGate _gate;

    private protected abstract void Queue(MTDamageGate gate, MTServerFullDataVo server);

    public override void Preprocess(List<MTActionBasicVo> actions, int index, MTServerFullDataVo server) =>
        Queue(_gate = new(holdLabel, openLabel), server);

    public override void Play()
    {
        base.Play();
        _gate?.Open();
    }

    public override void Release()
    {
        _gate?.Open();
        base.Release();
    }
}
