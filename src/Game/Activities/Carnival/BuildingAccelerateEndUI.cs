namespace Yunfan.Game;

public class BuildingAccelerateEndUIView : UIViewBase
{
    public ButtonScaler bgReturn, btnConfirm;
    public AnimationDelegate animationDelegate;
    public Image imgAward;
    public Label textAwardName;
    public TextDance numAward;
}

/// <summary>What the carnival was like, and what it has brought. Only testers open it, behind <see cref="BuildingAccelerateUI"/>.</summary>
public class BuildingAccelerateEndUI : UIPageRelateView<BuildingAccelerateEndUIView>
{
    const float CountTime = 2;

    public override void OnShow(object[] args)
    {
        var result = args.Arg(0, new CityEventHappyVo(0, 0));
        var outcomes = TableDataManager.GetAll<TableEventAccelerate>();
        CloseBy(view.bgReturn, view.btnConfirm);
        view.imgAward.Sprite = CarnivalUI.SignOf(result.happyType);
        view.textAwardName.Text = outcomes[Math.Clamp(result.happyType, 0, outcomes.Count - 1)].des;
        view.numAward.Init(0);
        view.animationDelegate.animationDelegateEnum = type =>
        {
            if (type == AnimationDelegate.AnimationType.BuildingAccelerateEventOpenEnd) view.numAward.SetNum(result.totalCoin, CountTime);
        };
    }
}
