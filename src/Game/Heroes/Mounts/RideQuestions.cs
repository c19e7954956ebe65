namespace Yunfan.Game;

public class RideCarTipsUIView : UIViewBase
{
    public ButtonScaler btn_return, bg;
    public Label carName, power, attack, hp, desc;
    public MiscStars rideStars;
    public Image carIcon;
}

/// <summary>Explains the item of a mount. Opened with the item.</summary>
public class RideCarTipsUI : UIPageRelateView<RideCarTipsUIView>
{
    static RideConfigVo KindOf(object[] args) =>
        RideConfig.Instance.GetRideConfigVoByTempId(ShownItem.Of(args.Arg<object>(0)).Config?.itemUseVo?.tableData.rideId ?? 0);

    public override bool IsCanOpen(object[] args) => KindOf(args) != null;

    public override void OnShow(object[] args)
    {
        var kind = KindOf(args);
        CloseBy(view.btn_return, view.bg);
        view.carName.Text = kind.name;
        view.desc.Text = kind.des;
        view.attack.Text = kind.tableData.attack.ToString();
        view.hp.Text = kind.tableData.hp.ToString();
        view.power.Text = RideConfig.Instance.GetPower(kind.tableData.id).ToString();
        view.rideStars.SetPersonStar((int)kind.alpha);
        view.carIcon.Sprite = kind.Picture;
    }
}

public class RideMegerTipsUIView : UIViewBase
{
    public Label TipsName;
    public ButtonScaler btnOk, btnCancel, BtnClose, bg_return;
}

/// <summary>Warns that a merge would use up a refitted mount. Opened with the kind to make, that mount, and all that are to be used.</summary>
public class RideMegerTipsUI : UIPageRelateView<RideMegerTipsUIView>
{
    public override bool IsCanOpen(object[] args) => args is [long, RideVo, List<RideVo>];

    public override void OnShow(object[] args)
    {
        CloseBy(view.btnCancel, view.BtnClose, view.bg_return);
        Listen(EventName.EVENT_RIDE_ACTIVE, () => UIManager.Instance.ClosePage(ID));
        view.TipsName.Text = $"{args.Arg<RideVo>(1).Config.name}座驾已改装，合成后改装效果将会被重置，是否继续?";
        view.btnOk.onClick = () => RideSystem.Instance.SendRideCreate(args.Arg(0, 0L), args.Arg<List<RideVo>>(2));
    }
}

public class RideRebirthUIView : UIViewBase
{
    public ButtonScaler BtnClose, btnCancle, btnOk, bg_return;
    public ExpandTipsCircularScrollView scrollRewardList;
    public RideIcon icon;
    public Image consumeIcon;
    public Label consumeNum;
}

/// <summary>Takes a mount back to level 1, and lists what that returns. Opened with the mount.</summary>
public class RideRebirthUI : UIPageRelateView<RideRebirthUIView>
{
    RideVo _rideVo;

    public override bool IsCanOpen(object[] args) => args is [RideVo, ..];

    public override void OnShow(object[] args)
    {
        _rideVo = args.Arg<RideVo>(0);
        CloseBy(view.BtnClose, view.btnCancle, view.bg_return);
        Listen(EventName.EVENT_RIDE_RESET, () => UIManager.Instance.ClosePage(ID));
        Listen(EventName.EVENT_RIDE_DELETE, () =>
        {
            if (RideConfig.Instance.GetRideVoById(_rideVo.id) == null) UIManager.Instance.ClosePage(ID);
        });
        view.btnOk.onClick = OnBtnOkClick;
        view.icon.Show(_rideVo.Config);
        view.consumeIcon.Sprite = SpriteManager.GetItem(MountRules.RebirthPrice.Item);
        view.consumeNum.Text = MountRules.RebirthPrice.Count.ToString();
        view.btnOk.AvailableAtPrice(_rideVo.level > 1, MountRules.RebirthPrice);
        view.scrollRewardList.Init(Fill);
        view.scrollRewardList.ShowList(RideConfig.Instance.tableRideRebirthReward.Count);
        AddScrollRectPreventSlippery(view.scrollRewardList.ScrollRectView);
    }

    void Fill(Node cell, int index)
    {
        int item = RideConfig.Instance.tableRideRebirthReward[index - 1].awardId;
        long count = MountRules.SpentOnLevels(_rideVo.Config.tableData.id, _rideVo.level).Find(spent => spent.Item == item).Count;
        var reward = cell.Get<PropItem>();
        reward.SetData(item, count);
        reward.SetNumText(NumberUtil.Short(count));
    }

    void OnBtnOkClick()
    {
        if (!OwnedPrice.CanPayOrShowSource(MountRules.RebirthPrice)) TipsUIManager.Instance.ShowWordsById(WordIds.TooFewDiamonds);
        else if (_rideVo.level <= 1) TipsUIManager.Instance.Show("该车辆无法重生");
        else RideSystem.Instance.SendRideReset(_rideVo.id);
    }
}
