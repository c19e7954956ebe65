namespace Yunfan.Game;

public class RideChangeListUIView : UIViewBase
{
    public ButtonScaler btn_return, bg;
    public ExpandTipsCircularScrollView list;
    public Node EquipNone;
}

/// <summary>The mounts that a hero could ride, the free ones first. Opened with the hero.</summary>
public class RideChangeListUI : UIPageRelateView<RideChangeListUIView>
{
    List<RideVo> _rideList = [];

    public override bool IsCanOpen(object[] args) => args is [PersonVo, ..];

    public override void OnShow(object[] args)
    {
        var hero = args.Arg<PersonVo>(0);
        CloseBy(view.btn_return, view.bg);
        Listen(EventName.EVENT_WAITER_EQUIP_RIDE, () => UIManager.Instance.ClosePage(ID));
        _rideList =
        [
            .. from ride in RideConfig.Instance.GetRideList(ride => ride.id != hero.rideId)
               orderby ride.IsHavePerson(), ride.Config.quality descending, ride.Config.alpha descending, ride.level descending
               select ride,
        ];
        view.list.Init((cell, index) => cell.View<RideSimpleTip>().SetData(hero, _rideList[index - 1]));
        view.list.ShowList(_rideList.Count);
        view.EquipNone.Active = _rideList.Count == 0;
        AddScrollRectPreventSlippery(view.list.ScrollRectView);
    }

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum)
    {
        if (guideEnum != E_GuideEnum.PersonFunctionUI_Ride_BtnEquip) return base.GetGuideTargetByGuideName(guideEnum);
        if (_rideList.Count > 0 && view.list.GetCell(0) is { } cell) return new(cell.View<RideSimpleTip>().btnEquip.Node);
        GuideManager.Instance.NextGuide();
        return default;
    }
}

public class RideSimpleTip : UIViewBase
{
    public RideIcon icon;
    public Label name, power, attack, hp, level;
    public ButtonScaler btnEquip, Replacement;
    public PersonSimpleInfo rider;

    public void SetData(PersonVo hero, RideVo ride)
    {
        long riderId = RideConfig.Instance.GetRidePeopleIdByRideId(ride.id);
        icon.Show(ride.Config);
        name.Text = ride.Config.name;
        level.Text = $"Lv.{ride.level}";
        power.Text = NumberUtil.Short(ride.GetPower());
        attack.Text = NumberUtil.Short(ride.GetProp(0));
        hp.Text = NumberUtil.Short(ride.GetProp(1));
        rider.SetData(riderId == 0 ? null : PersonModel.Instance.GetPerson((int)riderId));
        btnEquip.Node.Active = riderId == 0;
        Replacement.Node.Active = riderId != 0;
        btnEquip.onClick = Replacement.onClick = () => PersonSystem.Instance.SendWaiterEquipRide(hero.id, (int)ride.id);
    }
}

/// <summary>A kind of mount on the ground of its quality, with its grade in stars.</summary>
public sealed class RideIcon : Component
{
    public Image bg, img;
    public MiscStars rideStars;

    public void Show(RideConfigVo kind)
    {
        bg.Sprite = SpriteManager.GetIconRideSprite($"bg_{(int)kind.quality}");
        img.Sprite = kind.Picture;
        rideStars.SetPersonStar((int)kind.alpha);
    }
}
