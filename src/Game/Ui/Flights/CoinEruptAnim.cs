using System.Numerics;

namespace Yunfan.Game;

/// <summary>Throws a fan of coins up and lets them fall.</summary>
public sealed class CoinEruptAnim : Component
{
    const int CoinResID = 270005;
    const float CoinScale = .0072f, FadeTime = .3f;

    public int CoinNum = 8;
    public float pFlyingTotalTime = 1, _Scale = 1, _factorX = .5f, _factorY = .15f;
    /// <summary>How far a coin's way bends beyond the usual.</summary>
    public List<float> _MidXOffset = [], _MidYOffset = [];

    readonly List<Node> _ObjLis = [];
    readonly AssetPoolHelper _assetHelper = new();
    float pLocalTime;
    bool _isPlaying;

    public void PlayAnim()
    {
        if (_isPlaying) _ObjLis.ForEach(_assetHelper.SaveObjToPool);      // nobody else would take them out of the air
        _ObjLis.Clear();
        for (int i = 0; i < CoinNum; i++)
        {
            _assetHelper.GetObjFromPool<Image>(CoinResID, Node, Node, out var coin);
            if (!coin) break;
            (coin.Node.LocalPosition, coin.Node.LocalRotation, coin.Node.LocalScale) = (default, 0, new(CoinScale));
            coin.Color = coin.Color.Alpha(1);
            _ObjLis.Add(coin.Node);
        }
        (pLocalTime, _isPlaying) = (0, true);
    }

    protected override void OnFrame()
    {
        if (!_isPlaying) return;
        pLocalTime += Clock.Delta;
        float t = pLocalTime / pFlyingTotalTime, ticks = Clock.Delta * 60;
        for (int i = 0; i < _ObjLis.Count; i++)
        {
            var up = new Vector3(2 - _factorX * i - _MidXOffset.ElementAtOrDefault(i), _factorY * i + 15 + _MidYOffset.ElementAtOrDefault(i), 0);
            var down = new Vector3(4 - _factorX * 2 * i, -15 - 2 * _factorY * i, 0);
            _ObjLis[i].LocalPosition += (2 * (1 - t) * t * up + t * t * down) * _Scale * ticks;
        }
        if (t < 1) return;
        _isPlaying = false;
        foreach (var coin in _ObjLis) coin.Get<Image>().FadeTo(0, FadeTime).OnComplete(() => _assetHelper.SaveObjToPool(coin));
    }
}
