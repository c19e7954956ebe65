using System.Numerics;

namespace Yunfan.Game;

/// <summary>What a building earns: it floats up from the roof again and again.</summary>
public sealed class BuildingMoneyFlyCtrl : Component
{
    const float Rest = 2, timer = 1, MoveY = 50;

    public Label addValue;

    Vector3? home;
    Tween _sequence;

    public void Init(long value)
    {
        addValue.Text = $"+{value}";
        Dispose();
        home ??= Node.LocalPosition;
        Float();
    }

    void Float() => _sequence = Tween.Call(Rest, () =>
    {
        Node.LocalPosition = home.Value;
        Node.Active = true;
        _sequence = Node.MoveToY(home.Value.Y + MoveY, timer).OnComplete(() =>
        {
            Node.Active = false;
            Float();
        });
    });

    public void Dispose()
    {
        _sequence?.Kill();
        Node.Active = false;
    }

    protected override void OnDisposed() => _sequence?.Kill();
}

/// <summary>What a building has cost: it drops once and fades.</summary>
public sealed class BuildingMoneyCostFlyCtrl : Component
{
    const float Drop = 300, DropTime = .8f, FadeTime = .4f;

    public Label costValue;
    public Image moneyIcon;
    public CanvasGroup group;

    Vector3? home;
    Tween _sequence;

    public void Init(TableBuildingLevel buildingLevel, Action onDone)
    {
        var (item, count) = buildingLevel.buildItemId < 1 ? (0, 0) : (buildingLevel.buildItemId, buildingLevel.buildItemNum);
        moneyIcon.Sprite = item == 0 ? null : SpriteManager.GetItem(item);
        costValue.Text = "-" + NumberUtil.NumberToString(count, -1, "f2");

        _sequence?.Kill();
        home ??= Node.LocalPosition;
        Node.LocalPosition = home.Value;
        group.Alpha = 1;
        Node.Active = true;
        _sequence = Tween.Sequence()
            .Append(Node.MoveToY(home.Value.Y - Drop, DropTime))
            .Insert(DropTime - FadeTime, group.FadeTo(0, FadeTime))
            .OnComplete(() =>
            {
                Dispose();
                onDone?.Invoke();
            });
    }

    public void Dispose()
    {
        _sequence?.Kill();
        Node.Active = false;
    }

    protected override void OnDisposed() => _sequence?.Kill();
}
