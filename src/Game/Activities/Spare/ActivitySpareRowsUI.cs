namespace Yunfan.Game;

/// <summary>Rows and cells that no page of the game lists, each kind on a tab with live data. Only testers open it.</summary>
public class ActivitySpareRowsUI : ActivityTabPage<ActivityTabPageView>;

/// <summary>A task of the opening week without its points.</summary>
public sealed class HappyCommonItem : KaifuHappyItemNew;
