using System.Numerics;

namespace Yunfan.Game;

/// <summary>Draws a trail behind the finger and tells where it is.</summary>
public sealed class TouchSlippery : Component, IPointerDown, IPointerUp, IBeginDrag, IDrag, IEndDrag
{
    public int _slipperyEffectResID = 400018;

    Action<Vector2> _onDown, _onDrag, _onUp;
    UIEffectCtrl _effectSlippery;

    public void Init(int uiOrder)
    {
        if (!_effectSlippery && _slipperyEffectResID > 0 && AssetSystem.Instance.LoadAndInstanceAsset<Node>(_slipperyEffectResID) is { } effect)
        {
            _effectSlippery = effect.GetOrAdd<UIEffectCtrl>();
            effect.SetParent(Node);
            effect.Active = false;
        }
        if (_effectSlippery) _effectSlippery.SetSortingOrder(uiOrder);
    }

    public void SetCallback(Action<Vector2> onDown, Action<Vector2> onDrag, Action<Vector2> onUp) =>
        (_onDown, _onDrag, _onUp) = (onDown, onDrag, onUp);

    public void Clear()
    {
        if (_effectSlippery) _effectSlippery.Node.Destroy();
        _effectSlippery = null;
    }

    public void OnPointerDown(PointerEvent e) => Follow(e, _onDown, true);
    public void OnBeginDrag(PointerEvent e) { }
    public void OnDrag(PointerEvent e) => Follow(e, _onDrag, true);
    public void OnEndDrag(PointerEvent e) { }
    public void OnPointerUp(PointerEvent e) => Follow(e, _onUp, false);

    void Follow(PointerEvent e, Action<Vector2> tell, bool shown)
    {
        var at = e.In(Node);
        tell?.Invoke(at);
        if (!_effectSlippery) return;
        _effectSlippery.Node.Position = new(at, _effectSlippery.Node.Position.Z);
        _effectSlippery.Node.Active = shown;
    }
}
