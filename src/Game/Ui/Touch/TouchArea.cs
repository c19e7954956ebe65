using System.Numerics;

namespace Yunfan.Game;

/// <summary>Reports how far a finger has slid through a rectangle that it entered over one chosen edge: cards are torn open so.</summary>
public sealed class TouchArea : Component
{
    public enum E_Direction { left = 1, right = 2, up = 3, down = 4 }

    public TouchSlippery _touchSlippery;
    /// <summary>The edge over which the finger has to come in.</summary>
    public E_Direction _beginDirection = E_Direction.left;
    /// <summary>This part of the way counts as all of it.</summary>
    public float _maxRatio = 1;

    Action<bool> _onTouchBegin;
    Action<float> _onSlippery;
    Vector2 _lastPos;
    bool _bInited, inArea;

    public void Init(int uiOrder)
    {
        if (!_touchSlippery) return;
        _bInited = true;
        _touchSlippery.Init(uiOrder);
        _touchSlippery.SetCallback(Press, Move, Lift);
    }

    /// <summary>The first hears of a finger that comes in (true) and leaves, the second how far it is.</summary>
    public void SetCallback(Action<bool> onTouchBegin, Action<float> onSlippery) => (_onTouchBegin, _onSlippery) = (onTouchBegin, onSlippery);

    public void Clear() => _bInited = false;

    // ---- Places in parts of the way: 0 is the edge of the beginning, 1 the opposite one; the second number runs across. ----

    Vector2 Along(Vector2 world)
    {
        var part = (Node.ToLocal(world) - Box.Min) / Box.Size;
        return _beginDirection switch
        {
            E_Direction.left => part,
            E_Direction.right => part with { X = 1 - part.X },
            E_Direction.up => new(1 - part.Y, part.X),
            _ => new(part.Y, part.X),
        };
    }

    static bool Inside(Vector2 p) => p.X is >= 0 and <= 1 && p.Y is >= 0 and <= 1;

    void Report(float part) => _onSlippery?.Invoke(_maxRatio is > 0 and < 1 ? part / _maxRatio : part);

    void Press(Vector2 world) => (inArea, _lastPos) = (false, world);

    void Move(Vector2 world)
    {
        if (!_bInited) return;
        Vector2 now = Along(world), before = Along(_lastPos);
        _lastPos = world;
        if (inArea)
        {
            if (Inside(now)) Report(now.X);
            else
            {
                if (now.X > 1) _onSlippery?.Invoke(1);
                Leave();
            }
        }
        else if (Inside(now) && before.X < 0)
        {
            inArea = true;
            _onTouchBegin?.Invoke(true);
            Report(now.X);
        }
    }

    /// <summary>The end of a quick swipe comes with the lifting of the finger.</summary>
    void Lift(Vector2 world)
    {
        Move(world);
        Leave();
    }

    void Leave()
    {
        if (!_bInited || !inArea) return;
        inArea = false;
        _onTouchBegin?.Invoke(false);
    }
}
