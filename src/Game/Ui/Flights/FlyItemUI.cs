using System.Numerics;

namespace Yunfan.Game;

public class FlyItemUIView : UIViewBase
{
    public Node parent;
}

/// <summary>The page above all others on which gained items fly. It stays open and takes every later request.</summary>
public class FlyItemUI : UIPageRelateView<FlyItemUIView>
{
    const int LabelledIconResID = 400012, ManyCoins = 999;
    const float HopRange = 100, HopTime = .2f, HopPause = .1f, GlideTime = 1.5f, Lift = 30;

    readonly ItemFlyItemMgr _itemFlyMgr = new();
    Sequence gliding;

    public bool IsGliding => gliding is { Running: true };

    public override void OnShow(object[] args)
    {
        AudioManager.Instance.PlayEvent(SoundIds.Coin);
        _itemFlyMgr.Init(view.parent);
        if (args is [ItemFlyItemMgr.FlyDesc desc]) _itemFlyMgr.Play(desc);
        else if (args is [int item, int count, float time]) FlyCoins(item, count, time);
        else if (args is [Dictionary<int, long> gains, Vector3 from]) Glide(gains, from);
    }

    public override void OnFrame()
    {
        base.OnFrame();
        _itemFlyMgr.OnUpdate(Clock.Delta);
    }

    // ---- A handful of coins ----

    void FlyCoins(int item, int count, float time)
    {
        var config = BagConfig.Instance.GetConfig(item);
        if (FindDisplay(item, config.subType) is not { } target) return;
        int coins = count <= ManyCoins ? Math.Min(count, 5) : Math.Clamp(count / 1000, 5, 10);
        for (int i = 0; i < coins; i++)
        {
            var icon = AssetSystem.Instance.LoadAndInstanceAsset<Node>(ItemFlyItemMgr.IconResID);
            icon.SetParent(view.parent);
            icon.Position = default;
            var fly = icon.Get<FlyItem>();
            fly.SetData(config.GetSprite(), Color.White);
            fly.EffectBegin();
            var hop = new Vector3(SharedRandom.Range(-HopRange, HopRange), SharedRandom.Range(-HopRange, HopRange), 0);
            bool last = i == coins - 1;
            Tween.Sequence().Append(icon.MoveToWorld(hop, HopTime, Ease.Linear)).Wait(HopPause)
                .Append(icon.MoveToWorld(target.Middle, time, Ease.InQuad)).OnComplete(() =>
                {
                    icon.Destroy();
                    if (last) Pulse(target, .2f);
                });
        }
    }

    /// <summary>Null, with a warning, for an item that is no money or whose display is not on the screen.</summary>
    static Node FindDisplay(int item, int subType)
    {
        var display = ItemFlyItemMgr.DisplayOf(subType);
        bool isMoney = GlobalConst.IsMoney(item, out var money);
        if (!display && isMoney) display = MoneyDisplays.Of(money);
        if (!display) ZOLogger.LogWarning(E_ZOLogType.flyItem, isMoney ? "货币飘飞动画异常，资源栏定位失败！！！" : $"货币飘飞动画异常，不支持的货币{item}");
        return display;
    }

    static void Pulse(Node display, float seconds)
    {
        if (display) Tween.Sequence().Append(display.ScaleTo(1.2f, seconds)).Append(display.ScaleTo(1, seconds));
    }

    // ---- One icon for each item, with its amount ----

    void Glide(Dictionary<int, long> gains, Vector3 from)
    {
        var way = Tween.Sequence();
        var icons = new List<Node>();
        Node target = null;
        foreach (var (item, amount) in gains)
        {
            target = Scene.FindByTag(item == EXP_ITEM_ID ? "MainUIHead" : "MainUIBag").FirstOrDefault();
            if (!target) continue;
            var icon = AssetSystem.Instance.LoadAndInstanceAsset<Node>(LabelledIconResID);
            icon.SetParent(sceneNode);
            from.Y += Lift * icons.Count;
            icon.Position = from;
            icon.Get<FlyBuildItem>().SetIcon(SpriteManager.GetItem(item));
            icon.Get<FlyBuildItem>().SetValue(amount);
            var goal = new FlightGoal(target);
            way.Join(icon.MoveAfter(() => goal.Place, GlideTime, Ease.InQuad));
            icons.Add(icon);
        }
        if (icons.Count == 0) return;
        // The topmost icon bobs once, then all go together.
        float height = icons[^1].LocalPosition.Y;
        var flight = gliding = Tween.Sequence().Append(icons[^1].MoveToY(height + Lift, .5f)).Append(icons[^1].MoveToY(height, .5f)).Append(way);

        // The city ends the flight when it is left.
        var city = CityMapModel.Instance;
        city.AppendEffectSequence(flight);
        icons.ForEach(city.AddEffectObj);
        flight.OnComplete(() =>
        {
            city.ClearEffectSequence(flight);
            foreach (var icon in icons) icon.Destroy();
            Pulse(target, .3f);
        });
    }
}
