namespace Yunfan.Game;

/// <summary>The hub: welfare, growth and limited time, each with tabs of its own. Arguments: which of the three, and the tab within it.</summary>
public class ActivityListNew : ActivityTabPage<ActivityTabPageView>
{
    public override void OnShow(object[] args)
    {
        if (args is [int top, int tab, ..] && view.tabs.Areas.ElementAtOrDefault(top) is ActivityTabs group) group.Choose(tab);
        base.OnShow(args);
    }
}

/// <summary>Eleven activities in one bar. It is the home of the limited gifts, the one-yuan gift and the weekly rankings.</summary>
public class ActivityListOne : ActivityTabPage<ActivityTabPageView>
{
    public const int LimitedGifts = 1, Cards = 4, OneYuan = 5, Ranking = 8;

    protected override int FirstTab => view.tabs.Areas[0].Refusal == null ? 0 : Cards;
}

/// <summary>Fund, charge totals and ranking in one bar. Only testers open it.</summary>
public class ActivityMarket : ActivityTabPage<ActivityTabPageView>;

/// <summary>The older page of the packs of the day, the week and the month. Only testers open it.</summary>
public class ActivityGiftList : ActivityTabPage<ActivityTabPageView>;
