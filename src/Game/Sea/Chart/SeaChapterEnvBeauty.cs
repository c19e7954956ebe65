using System.Numerics;

namespace Yunfan.Game;

/// <summary>A cloud that crosses a chart from either side, and comes again as another one.</summary>
public sealed class SeaChapterEnvBeautyVo
{
    const float Side = 720, Depth = 300;

    readonly RandomHelper _random;
    float _startX, _y, _totalTime, _endTime;

    public int pPicID { get; private set; }
    public Vector2 pPos { get; private set; }

    /// <summary>It begins somewhere on its way.</summary>
    public SeaChapterEnvBeautyVo(int seed, float time)
    {
        _random = new(seed);
        Refresh(time, _random.RangeFloat(.2f, .7f));
    }

    void Refresh(float time, float warmProgress)
    {
        var info = SeaConfig.Basic.pChapterEnvCloudInfo;
        pPicID = _random.RangeInt(info.pMinCloudPicID, info.pMaxCloudPicID + 1);
        _totalTime = _random.RangeFloat(info.pTimeRange.X, info.pTimeRange.Y);
        _endTime = time + (1 - warmProgress) * _totalTime;
        (_startX, _y) = (_random.RangeInt(0, 2) == 0 ? Side : -Side, -_random.RangeFloat(0, Depth));
    }

    public void Tick(float time)
    {
        if (time >= _endTime) Refresh(time, 0);
        pPos = new(float.Lerp(-_startX, _startX, (_endTime - time) / _totalTime), _y);
    }
}

/// <summary>Lets the picture on its node drift as such a cloud.</summary>
public sealed class SeaChapterEnvBeautyItem : Component
{
    SeaChapterEnvBeautyVo _cloud;
    int _shownPicID;

    protected override void OnFrame()
    {
        float now = TimeHelper.Instance.GetTime();
        _cloud ??= new(SharedRandom.Range(1, int.MaxValue), now);
        _cloud.Tick(now);
        Box.AnchoredPosition = _cloud.pPos;
        if (_cloud.pPicID != _shownPicID) Get<Image>().Sprite = SpriteManager.GetSeaChapterRandomCloudSprite(_shownPicID = _cloud.pPicID);
    }
}
