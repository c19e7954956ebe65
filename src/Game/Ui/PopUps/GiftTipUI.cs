namespace Yunfan.Game;

public class GiftTipUIView : UIViewBase
{
    public CanvasGroup bgCanvasGroup;
    public Label textTitle, textDesc;
}

/// <summary>Names and describes a gift for a moment, then fades. It takes the gift's item id. Only testers open it.</summary>
public class GiftTipUI : UIPageRelateView<GiftTipUIView>
{
    const float StayTime = 2.5f, FadeTime = .4f;

    Tween fade;

    static TableItems GiftOf(object[] args) => TableDataManager.GetById<TableItems>(args.Arg<int>(0), false);

    public override bool IsCanOpen(object[] args) => GiftOf(args) != null;

    public override void OnShow(object[] args)
    {
        var (gift, plate) = (GiftOf(args), view.bgCanvasGroup);
        (view.textTitle.Text, view.textDesc.Text, plate.Alpha) = (gift.itemName, gift.desc, 1);
        fade?.Kill();
        fade = Tween.Sequence().Wait(StayTime).Append(Tween.To(() => plate.Alpha, alpha => plate.Alpha = alpha, 0, FadeTime))
            .OnComplete(() => UIManager.Instance.ClosePage(ID)).SetOwner(plate);
    }
}
