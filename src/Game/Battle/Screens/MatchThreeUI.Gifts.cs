using System.Numerics;

namespace Yunfan.Game;

// A boss with many HP bars drops a gift box for each one. The boxes gather on the ground and fly into a bag.
public partial class MatchThreeUI
{
    const int MostGiftsOnGround = 10;
    const float GiftFlightTime = .55f, BounceTime = .1f;

    readonly List<Node> _giftsObjList = [];

    void OnUpdateCampBossHP(Box boss)
    {
        var gift = view.giftsTamp.Copy(view.giftsArea);
        gift.Position = boss?.Node.Position ?? new(0, 150, 0);
        gift.Active = true;
        gift.Get<ButtonScaler>().onClick = () => FlyToBag(gift, () => gift.Active = false);
        SetGiftAwake(gift, false);
        _giftsObjList.Add(gift);
        if (_giftsObjList.Count > MostGiftsOnGround) CollectGifts(MostGiftsOnGround);
        Toss(gift);
    }

    static void Toss(Node gift)
    {
        float side = SharedRandom.Range(-150, 150), ground = SharedRandom.Range(0, 20), time = 2 * Math.Abs(side) / 1000;
        Tween.Sequence()
            .Append(gift.MoveTo(new(1.2f * side, .6f * Math.Abs(side) + gift.LocalPosition.Y, 0), time, Ease.OutSine))
            .Append(gift.MoveTo(new(1.8f * side, ground, 0), time + BounceTime, Ease.InSine))
            .Append(gift.MoveTo(new(1.9f * side, ground + 10, 0), BounceTime))
            .Append(gift.MoveTo(new(2 * side, ground, 0), BounceTime))
            .Then(() => SetGiftAwake(gift, true))
            .SetOwner(gift);
    }

    static void SetGiftAwake(Node gift, bool isAwake) => gift.Get<ButtonScaler>().Enabled = gift.GetInChildren<Animator>(true).Enabled = isAwake;

    void CollectGifts(int count)
    {
        foreach (var gift in _giftsObjList.Take(count)) FlyToBag(gift, gift.Destroy);
        _giftsObjList.RemoveRange(0, count);
    }

    void RemoveGifts()
    {
        foreach (var gift in _giftsObjList) gift.Destroy();
        _giftsObjList.Clear();
    }

    void FlyToBag(Node gift, Action onArrival)
    {
        view.bag.Active = true;
        SetGiftAwake(gift, false);
        gift.KillTweens();
        gift.MoveToWorld(view.bag.Middle, GiftFlightTime).OnComplete(() =>
        {
            onArrival();
            BagShack();
        });
    }

    void BagShack()
    {
        var bag = view.bag;
        bag.KillTweens();
        (bag.Active, bag.LocalScale) = (true, Vector3.One);
        Tween.Sequence().Append(bag.ScaleTo(1.1f, BounceTime)).Append(bag.ScaleTo(1, BounceTime)).Then(() => bag.Active = false).SetOwner(bag);
    }
}
