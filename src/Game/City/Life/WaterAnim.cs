using System.Numerics;

namespace Yunfan.Game;

/// <summary>Whenever it is shown it falls into the water, splashes and hides again.</summary>
public sealed class WaterAnim : Component
{
    public Vector3 _InitPos, _OverPos;
    public float _InitRotate, _OverRotate, _timer = 1, _EffectTime = 1.2f;
    public Node effect;

    Tween _SeqAnim;

    protected override void OnActivated()
    {
        (Node.LocalPosition, Node.LocalRotation, effect.Active) = (_InitPos, _InitRotate, false);
        _SeqAnim = Tween.Sequence().Append(Node.MoveTo(_OverPos, _timer)).Join(Node.TurnTo(_OverRotate, _timer))
            .Then(() => effect.Active = true).Wait(_EffectTime)
            .Then(() => Node.Active = effect.Active = false).SetOwner(this);
    }

    protected override void OnDeactivated() => _SeqAnim?.Kill();
}
