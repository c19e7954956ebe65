using System.Numerics;

namespace Yunfan.Game;

/// <summary>A star that flies down in two legs and is gone.</summary>
public sealed class StarMove : Component
{
    const float Rest = .1f;
    const int FirstMaterial = 1220020, Materials = 3;

    public float _firstTime = .7f, _endTime = .3f, _delayTime = .3f;
    public Vector2 _endPos = new(10, -30);

    protected override void OnCreated()
    {
        if (Get<Image>() is { } star)
            star.Material = AssetSystem.Instance.LoadAndInstanceAsset<Material>(FirstMaterial + SharedRandom.Range(0, Materials));
        Box.AnchoredPosition = new(-140, SharedRandom.Range(450, 470));
        Tween.Sequence().Append(Box.SlideTo(new Vector2(SharedRandom.Range(-175, 170), -70), _firstTime)).Wait(_delayTime)
            .Append(Box.SlideTo(_endPos, _endTime)).Wait(Rest).SetOwner(this).OnComplete(Node.Destroy);
    }
}
