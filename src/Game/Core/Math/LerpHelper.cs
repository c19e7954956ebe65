using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// Lets nodes glide to their first place in place of jumping there. A node that has arrived once is placed at once from then on.
/// </summary>
public class LerpHelper
{
    const float AnimTime = .2f, MinSpeed = 7;

    readonly Dictionary<Node, (Vector3 Target, float EndTime)> _dataDic = [];
    readonly HashSet<Node> _doneTsfSet = [];
    float _localTime, speed;

    public void Init() => (_localTime, speed) = (0, MinSpeed * GlobalManager.WidthScale);

    public void SetPos(Node node, Vector3 pos)
    {
        if (_doneTsfSet.Contains(node)) node.Position = pos;
        else _dataDic.TryAdd(node, (pos, _localTime + AnimTime));
    }

    public void RemoveTsf(Node node)
    {
        _dataDic.Remove(node);
        _doneTsfSet.Remove(node);
    }

    public void Tick(float deltaTime)
    {
        foreach (var (node, (target, endTime)) in _dataDic)
        {
            var way = target - node.Position;
            float step = speed * deltaTime;
            bool arrives = way.Length() <= step || _localTime >= endTime;
            node.Position = arrives ? target : node.Position + Vector3.Normalize(way) * step;
            if (!arrives) continue;
            _dataDic.Remove(node);
            _doneTsfSet.Add(node);
        }
        _localTime += deltaTime;
    }
}
