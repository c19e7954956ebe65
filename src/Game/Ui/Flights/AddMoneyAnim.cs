namespace Yunfan.Game;

/// <summary>"+N" that rises and is gone.</summary>
public sealed class AddMoneyAnim : Component
{
    public Label _num;
    public float timer = .7f, MoveY = 1, delay = .5f;

    Tween _sequence;

    public void Init(int amount)
    {
        _num.Text = "+" + amount;
        _sequence?.Kill();
        _sequence = Tween.Sequence().Wait(delay).Then(() => (Node.LocalPosition, Node.Active) = (default, true))
            .Append(Node.MoveTo(new(0, MoveY, 0), timer)).OnComplete(() => Node.Active = false);
    }

    public void Dispose()
    {
        _sequence?.Kill();
        (Node.LocalPosition, Node.Active) = (default, false);
    }

    protected override void OnDisposed() => _sequence?.Kill();
}
