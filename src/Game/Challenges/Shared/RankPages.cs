namespace Yunfan.Game;

public class ChallengeRankView : UIViewBase
{
    public ButtonScaler btn_Close, bg_return;
    public RankBoard board;
}

/// <summary>The ranking of one challenge.</summary>
public abstract class ChallengeRankPage : UIPageRelateView<ChallengeRankView>
{
    bool isAnswered;

    protected abstract SORT_TYPE Ranking { get; }

    /// <summary>What the player's row shows while he is not listed.</summary>
    protected abstract long OwnValue { get; }

    protected virtual void FillMore(Node row, int place) { }

    public override void OnShow(object[] args)
    {
        CloseBy(view.btn_Close, view.bg_return);
        view.board.Open(Ranking, OwnValue, FillMore);
        Listen(EventName.EVENT_RANKLIST_UPDATE, OnRankListUpdate);
        isAnswered = false;
        SlideIn(view.board.view.rows);
    }

    /// <summary>The first answer lays the rows out anew. Later ones are for the page behind, which may ask every ten seconds.</summary>
    void OnRankListUpdate()
    {
        if (isAnswered || RankListModel.Instance.CurSortType != Ranking) return;
        isAnswered = true;
        SlideIn(view.board.view.rows);
    }
}

public class CityClimbTowerRankUI : ChallengeRankPage
{
    protected override SORT_TYPE Ranking => SORT_TYPE.Towerchallenge;
    protected override long OwnValue => CityClimbTowerModel.Instance.Cleared;
}

public class CityCollegeRankUI : ChallengeRankPage
{
    protected override SORT_TYPE Ranking => SORT_TYPE.Towerdungeon;
    protected override long OwnValue => CityCollegeConfig.Instance.GetAllStar();
}

public class KillsCityRankUI : ChallengeRankPage
{
    static KillsCityModel Model => KillsCityModel.Instance;

    protected override SORT_TYPE Ranking => DefenceRules.RankingOf(Model.CurrentType);
    protected override long OwnValue => Model.CurrentStage is { } held ? DefenceRules.RankingValue(held.id, held.stage) : 0;
}

public class WorldBossRankUI_Item : UIViewBase
{
    public ItemCellRow _items;
}

/// <summary>Each row also shows what its place earns.</summary>
public class WorldBossRankUI : ChallengeRankPage
{
    const float AboveRewards = 37;

    protected override SORT_TYPE Ranking => SORT_TYPE.Worldboss;
    protected override long OwnValue => WorldBossModel.Instance.pWorldBossDataVo?.damage ?? 0;

    protected override void FillMore(Node row, int place)
    {
        var damage = row.View<RankingItem>().value.Node.Parent.Box;
        damage.AnchoredPosition = damage.AnchoredPosition with { Y = AboveRewards };
        row.View<WorldBossRankUI_Item>()._items.Show(StrParser.ItemsOf(BossRules.RewardOfPlace(place)), view.board.view.rows.ScrollRectView);
    }
}
