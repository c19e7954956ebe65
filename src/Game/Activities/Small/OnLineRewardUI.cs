namespace Yunfan.Game;

public class OnLineRewardUIView : UIViewBase
{
    public ButtonScaler bg_return, BtnClose;
    public ExpandTipsCircularScrollView ScrollListNew;
}

/// <summary>The stages of the online reward, strung on a line that fills with the minutes.</summary>
public class OnLineRewardUI : UIPageRelateView<OnLineRewardUIView>
{
    const float ScrollTime = .2f;

    /// <summary>Null while the page is closed.</summary>
    public static OnLineRewardUI Instance => UIManager.Instance.GetUIPage<OnLineRewardUI>();

    public override void OnShow(object[] args)
    {
        var stages = OnLineRewardSystem.Stages;
        CloseBy(view.bg_return, view.BtnClose);
        Listen(EventName.EVENT_ONLINE_UPDATEDATA_CALLBACK, view.ScrollListNew.UpdateList);
        view.ScrollListNew.ShowRows<OnLineRewardItemNew, TableOnLineReward>(stages, (cell, stage) => cell.SetData(stage));
        view.ScrollListNew.JumpToIndex(Math.Max(0, stages.FindIndex(stage => !OnLineRewardSystem.Instance.GetIsReward(stage))), ScrollTime);
    }

    /// <summary>For testers: fills the line as after so many seconds, until the next second passes.</summary>
    public void SetSliderDataByPlayTime(long playTimeSec_)
    {
        foreach (var cell in view.ScrollListNew.Node.GetAllInChildren<OnLineRewardItemNew>()) cell.ShowLine(playTimeSec_);
    }

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) => guideEnum switch
    {
        E_GuideEnum.OnLineRewardUI_BtnReturn => new(view.BtnClose.Node),
        E_GuideEnum.OnLineRewardUI_FirstReward when view.ScrollListNew.GetCell(0) is { Alive: true } cell =>
            new(cell.Get<OnLineRewardItemNew>().claim.btnGet.Node),
        _ => base.GetGuideTargetByGuideName(guideEnum),
    };
}

/// <summary>A stage, with the piece of the line that leads to it.</summary>
public sealed class OnLineRewardItemNew : Component
{
    public Label minutes, rewardTime;
    public Image mark;
    public Node line, filling;
    public ItemCellRow items;
    public ClaimBox claim;

    TableOnLineReward stage;
    long shownSecond;

    static OnLineRewardSystem Online => OnLineRewardSystem.Instance;

    public void SetData(TableOnLineReward row)
    {
        stage = row;
        minutes.Text = $"{stage.time}";
        mark.Sprite = SpriteManager.GetOnLineRewardBg(stage.iconBgId);
        items.Show(stage.itemStr);
        SetTimeData();
    }

    protected override void OnFrame()
    {
        if (stage != null && shownSecond != Online.Seconds) SetTimeData();
    }

    /// <summary>Only the next stage counts down; the later ones are locked.</summary>
    void SetTimeData()
    {
        bool isNext = stage == Online.NextStage;
        shownSecond = Online.Seconds;
        claim.Show(Online.GetIsCanReward(stage), Online.GetIsReward(stage), () => Online.SendOnLineGetReward(stage.id));
        claim.Node.Active = !isNext;
        rewardTime.Text = isNext ? TextUtil.timerFormatNoZero(Online.SecondsUntil(stage)) : "";
        ShowLine(shownSecond);
    }

    public void ShowLine(long seconds)
    {
        long from = OnLineRewardSystem.Stages.FindLast(earlier => earlier.id < stage.id)?.time ?? 0;
        line.Active = from > 0;
        filling.LocalScale = new(1, Math.Clamp((seconds / 60f - from) / (stage.time - from), 0, 1), 1);
    }
}
