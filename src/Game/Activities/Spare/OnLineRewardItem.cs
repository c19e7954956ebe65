namespace Yunfan.Game;

public sealed class TwoSidedOnlineArea : ActivityArea<ListAreaView>
{
    public override void Show() =>
        view.list.ShowRows<OnLineRewardItem, TableOnLineReward>(OnLineRewardSystem.Stages, (cell, stage) => cell.SetData(stage));
}

/// <summary>A stage of the online reward on a path whose stages lie left and right in turn. It shows the stage's first reward.</summary>
public sealed class OnLineRewardItem : Component
{
    public Node leftObj, rightObj;
    public Label indexText;

    TableOnLineReward stage;
    OnLineRewardSide side;

    static OnLineRewardSystem Online => OnLineRewardSystem.Instance;

    public void SetData(TableOnLineReward row)
    {
        stage = row;
        (leftObj.Active, rightObj.Active) = (stage.id % 2 == 1, stage.id % 2 == 0);
        indexText.Text = $"{stage.id}";
        side = (leftObj.Active ? leftObj : rightObj).View<OnLineRewardSide>();

        var reward = StrParser.ItemsOf(stage.itemStr)[0];
        side.itemBg.Sprite = SpriteManager.GetOnLineRewardBg(stage.iconBgId);
        side.itemIcon.Sprite = SpriteManager.GetItem(reward.id);
        side.itemName.Text = $"{BagConfig.Instance.GetConfig(reward.id).name}x{reward.num}";
        side.itemBtn.OnClickInList(BtnItemClick);
        SetTimeData();
    }

    protected override void OnFrame()
    {
        if (stage != null) SetTimeData();
    }

    void SetTimeData()
    {
        long wait = Online.SecondsUntil(stage);
        bool isNext = stage == Online.NextStage, isLocked = wait > 0 && !isNext;
        side.itemTime.Text = isNext ? $"{TextUtil.timerFormatEn(wait)}后可领取" : "";
        (side.padlock.Active, side.itemName.Node.Active) = (isLocked, !isLocked);
        side.select.Active = Online.GetIsReward(stage);
        side.Shake(Online.GetIsCanReward(stage));
    }

    void BtnItemClick()
    {
        if (Online.SecondsUntil(stage) > 0) TipsUIManager.Instance.Show("领取时间未到");
        else if (Online.GetIsReward(stage)) TipsUIManager.Instance.Show("已领取");
        else Online.SendOnLineGetReward(stage.id);
    }
}

public class OnLineRewardSide : UIViewBase
{
    public Image itemBg, itemIcon;
    public Label itemName, itemTime;
    public ButtonScaler itemBtn;
    public Animator shake;
    public Node select, padlock;

    bool isShaking;

    public void Shake(bool shakes)
    {
        if (shakes == isShaking) return;
        isShaking = shakes;
        shake.Play(shakes ? "wiggle" : "");
        shake.Node.LocalRotation = 0;
    }
}
