namespace Yunfan.Game;

/// <summary>What the city has earned while the player was away, and how many seconds that was.</summary>
public record BuildingOffOnlineRewardVo(long offTotalTime, long offTotalRewardNum);

public class BuildingOfflineRewardUIView : UIViewBase
{
    public ButtonScaler bg_return, btnGet, btnClose;
    public Label textOfflineTime, textOfflineReward;
}

/// <summary>Tells once what the city has earned meanwhile. Only testers open it: the game has <see cref="HangUpOutOnLineUI"/>.</summary>
public class BuildingOfflineRewardUI : UIPageRelateView<BuildingOfflineRewardUIView>
{
    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btnClose, view.btnGet);
        if (CityMapModel.Instance.OffOnlineRewardVo is not { } reward) return;
        view.textOfflineTime.Text = Utils.GetSecondText(reward.offTotalTime, false);
        view.textOfflineReward.Text = NumberUtil.NumberToString(reward.offTotalRewardNum, -1, "f2");
    }

    public override void OnClose() => CityMapModel.Instance.OffOnlineRewardVo = null;
}
