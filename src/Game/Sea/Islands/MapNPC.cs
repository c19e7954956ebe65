using System.Numerics;

namespace Yunfan.Game;

/// <summary>Walks round and round a path, with a rest at each of its places.</summary>
public sealed class MapNPC : Component
{
    MapGridPath _path;
    int _index;
    Tween _move;

    public void SetIndex(int index) => _index = index;
    public void SetMapPath(MapGridPath path) => _path = path;

    public void Run()
    {
        _move?.Kill();
        SetPace(1);
        _move = Tween.Sequence()
            .Append(Node.MoveToWorld(_path.GetPathPosByIndex(_index).AsVector3(), SharedRandom.Range(2f, 4f)))
            .Then(() => SetPace(0))
            .Wait(SharedRandom.Range(.1f, 1f))
            .SetOwner(this)
            .OnComplete(() =>
            {
                _index = (_index + 1) % Math.Max(1, _path.pPathCount);
                Run();
            });
    }

    void SetPace(float speed)
    {
        if (Get<Animator>() is { } animator) animator.Speed = speed;
    }
}
