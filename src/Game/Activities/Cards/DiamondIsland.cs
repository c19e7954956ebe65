namespace Yunfan.Game;

public class DiamondIslandView : UIViewBase
{
    public Label level, charge, efficiency, diamonds, time, weekBonus, monthBonus;
    public ProgressBar bar;
    public ButtonScaler btnCollect;
}

/// <summary>The island that grows with the player's payments and yields diamonds by the hour.</summary>
public sealed class DiamondIsland : PageWidget<DiamondIslandView>
{
    const long LongestPile = 8 * TimeSpan.SecondsPerHour;

    DiamondIsLandVo island;

    public void SetData(DiamondIsLandVo record)
    {
        island = record;
        view.level.Text = $"LV{island.level}";
        view.efficiency.Text = $"*{island.hour_reward / 10f}/小时";
        view.diamonds.Text = $"{island.Diamonds}";
        ShowBonus(view.weekBonus, $"超值月卡加成{TableActivityPrice.WeekCardAddRate}%", ActivityModel.Instance._WeekCard);
        ShowBonus(view.monthBonus, $"至尊月卡加成{TableActivityPrice.MonthCardAddRate}%", ActivityModel.Instance._MonthCard);
        view.btnCollect.Available = island.Diamonds > 0;
        view.btnCollect.onClick = OnClickGet;
        ShowWayToNextLevel();
    }

    static void ShowBonus(Label label, string text, MonthCardVo card) =>
        label.Text = $"<color={(card is { isBuy: true } ? "gainLight" : "softLight")}>{text}</color>";

    void ShowWayToNextLevel()
    {
        var levels = TableDataManager.GetAll<TableActivityDiamondIsland>();
        if (island.level >= levels[^1].level)
        {
            view.bar.SetPercentage(1);
            view.charge.Text = "已满级";
            return;
        }
        int from = island.level > 0 ? levels[island.level - 1].MaxChargeNum : 0, to = levels[island.level].MaxChargeNum;
        view.bar.SetPercentage((float)(island.total_charge - from) / (to - from));
        view.charge.Text = $"任意充值{to - island.total_charge}元升级";
    }

    protected override void OnFrame()
    {
        long seconds = island is { level: > 0 } ? Math.Clamp(island.reward_time, 0, LongestPile) : 0;
        view.time.Text = TextUtil.TotalHours(seconds);
    }

    void OnClickGet()
    {
        if (island.level == 0) TipsUIManager.Instance.Show("等级至少达到1级才可领取奖励");
        else if (island.Diamonds == 0) TipsUIManager.Instance.Show("没有可领取的钻石");
        else
        {
            ActivityModel.Instance._DiamondIslandPaioqianInitPos = view.btnCollect.Node.Middle;
            ActivitySystem.Instance.GetDiamondIslandReward();
        }
    }
}
