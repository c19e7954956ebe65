using System.Numerics;

namespace Yunfan.Game;

/// <summary>Moves things along an arc: spread as a fan, or drawn together into a smaller one while one of them is held.</summary>
public sealed class CircleItemAnimHelper
{
    /// <summary>Where the things gather when they don't fill the arc.</summary>
    public enum E_ExpandType { Bottom = 1, Top = 2, Center = 3 }

    /// <summary>An arc: its ends in degrees, the widest step between two things, and how many fit in with that.</summary>
    sealed record BasicAnimInfo(float BaseDegree, Vector2 BasePos, float Radius, Vector2 Range, E_ExpandType Expand, Vector2 ItemSize)
    {
        public float Open => MathF.Abs(Range.Y - Range.X);
        public float MaxInterval => 2 * MathF.Atan2(ItemSize.X / 2, Radius) * 180 / MathF.PI;
        public int MaxExpandCount => (int)MathF.Ceiling(Open / MaxInterval);

        /// <summary>The angle of each of so many things.</summary>
        public IEnumerable<float> Degrees(int count)
        {
            float way = Range.Y > Range.X ? -1 : 1, step = way * MaxInterval, first;
            if (count > MaxExpandCount) (step, first) = (way * Open / (count - 1), Range.Y);
            else first = Expand switch
            {
                E_ExpandType.Bottom => Range.Y,
                E_ExpandType.Top => Range.X - step * (count - 1),
                _ => (Range.X + Range.Y - step * (count - 1)) / 2,
            };
            for (int i = 0; i < count; i++) yield return first + step * i;
        }
    }

    sealed class ItemProc(Node node)
    {
        public readonly Node Node = node;
        public readonly OneCircleItemHelper Place = new();
        public bool Running;
        public float Time, TotalTime, Begin, End;

        public void Start(float seconds, float wait = 0) => (Running, Time, TotalTime) = (true, -wait, seconds);

        public void Turn(float degree)
        {
            Place.SetAngle(degree);
            Node.Position = new(Place.GetPos(), Node.Position.Z);
            Node.LocalRotation = degree;
        }
    }

    const float NewItemDelayTimeWhenSmall = .3f, NewItemBornDegree = -45, NewItemAnimTime = .7f;
    const float OldItemWaitTime = .4f, OldItemAnimTime = .3f, ModeTime = .5f;

    readonly List<ItemProc> _itemProcList = [];
    BasicAnimInfo _normalInfo, _smallInfo;
    Vector2 _smallScale = Vector2.One, _beginScale = Vector2.One, _endScale = Vector2.One;
    ItemProc _holdingItemProc;
    int _holdingIndex = -1;

    public int Count() => _itemProcList.Count;
    public Node GetHoldingItem() => _holdingItemProc?.Node;

    /// <summary>The fan, by the width that it takes at its foot.</summary>
    public void SetNormalAnimInfo(float width, Vector2 itemSize, float baseDegree, Vector2 basePos, Vector2 degreeRange, E_ExpandType expandType)
    {
        float half = MathF.Abs(degreeRange.Y - degreeRange.X) / 2 * MathF.PI / 180;
        float radius = width / 2 / MathF.Sin(half) - itemSize.X / 2 / MathF.Tan(half) - itemSize.Y;
        _normalInfo = new(baseDegree, basePos, radius, degreeRange, expandType, itemSize);
    }

    public void SetSmallAnimInfo(Vector2 degreeRange, E_ExpandType expandType, Vector2 smallScale)
    {
        _smallScale = smallScale;
        _smallInfo = _normalInfo with { Range = degreeRange, Expand = expandType, ItemSize = _normalInfo.ItemSize * smallScale };
    }

    // ---- Things ----

    /// <summary>Puts a thing in at an index, or at the end below 0. It slides in from beside the fan when it is asked to.</summary>
    public void AddItem(Node node, int index, bool willPlayIn)
    {
        var item = new ItemProc(node);
        _itemProcList.Insert(index < 0 ? _itemProcList.Count : index, item);
        SetArc(item, _normalInfo);
        item.Turn(NewItemBornDegree);
        SortSibling();
        if (!willPlayIn) return;
        bool held = _holdingItemProc != null;
        if (held) (_holdingItemProc, _holdingIndex) = (null, -1);
        PlayNormal(delay: !held);
        item.Start(held ? NewItemDelayTimeWhenSmall + NewItemAnimTime : NewItemAnimTime);
    }

    /// <summary>Takes a thing out of the fan; the others draw together. Null when one is held already.</summary>
    public Node HoldingItem(int index)
    {
        if (_holdingItemProc != null || (uint)index >= _itemProcList.Count) return null;
        (_holdingItemProc, _holdingIndex) = (_itemProcList[index], index);
        _itemProcList.RemoveAt(index);
        PlaySmall();
        return _holdingItemProc.Node;
    }

    /// <summary>Puts the held thing back to its place.</summary>
    public Node CancelHolding()
    {
        if (_holdingItemProc is not { } held) return null;
        _itemProcList.Insert(Math.Min(_holdingIndex, _itemProcList.Count), held);
        RemoveHoldingItem();
        return held.Node;
    }

    public void RemoveHoldingItem()
    {
        (_holdingItemProc, _holdingIndex) = (null, -1);
        PlayNormal();
    }

    public void Clear()
    {
        _itemProcList.Clear();
        (_holdingItemProc, _holdingIndex) = (null, -1);
    }

    /// <summary>The first thing lies on top.</summary>
    public void SortSibling()
    {
        foreach (var item in _itemProcList) item.Node.SetFirst();
    }

    // ---- Motion ----

    public void PlayNormal(bool delay = false) => Play(_normalInfo, Vector2.One, delay);
    public void PlaySmall() => Play(_smallInfo ?? _normalInfo, _smallScale, false);

    static void SetArc(ItemProc item, BasicAnimInfo arc)
    {
        item.Place.SetBaseInfo(arc.BaseDegree, arc.BasePos);
        item.Place.SetRadius(arc.Radius);
    }

    void Play(BasicAnimInfo arc, Vector2 scale, bool delay)
    {
        if (_itemProcList.Count == 0) return;
        var now = _itemProcList[0].Node.LocalScale;
        (_beginScale, _endScale) = (new(now.X, now.Y), scale);
        foreach (var (item, degree) in _itemProcList.Zip(arc.Degrees(_itemProcList.Count)))
        {
            SetArc(item, arc);
            (item.Begin, item.End) = (item.Place.GetAngle(), degree);
            if (!delay) item.Start(ModeTime);
            else if (!item.Running) item.Start(OldItemAnimTime, OldItemWaitTime);
            else (item.TotalTime, item.Time) = (item.TotalTime - item.Time, 0);
        }
    }

    public void Tick(float deltaTime)
    {
        foreach (var item in _itemProcList)
        {
            if (!item.Running) continue;
            if (item.Time >= 0)
            {
                item.Running = item.Time < item.TotalTime;
                float t = item.Running ? MathF.Sin(item.Time / item.TotalTime * MathF.PI / 2) : 1;
                item.Turn(item.Begin + t * (item.End - item.Begin));
                item.Node.LocalScale = new(Vector2.Lerp(_beginScale, _endScale, t), 1);
            }
            item.Time += deltaTime;
        }
    }
}
