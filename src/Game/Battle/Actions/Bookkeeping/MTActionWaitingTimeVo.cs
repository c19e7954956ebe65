namespace Yunfan.Game;

/// <summary>A pause, in real seconds.</summary>
public sealed class MTActionWaitingTimeVo(float happenTime, float delayTime) : MTActionBasicVo(happenTime)
{
    float _beginTime;

    public override string GetTitle() => "等待时间";
    public override bool IsEnd() => TimeHelper.Instance.GetTime() - _beginTime >= delayTime;

    public override void Play()
    {
        base.Play();
        _beginTime = TimeHelper.Instance.GetTime();
    }
}
