namespace Yunfan.Game;

/// <summary>After a win at sea: how far it is to the chapter's chest and to the next great reward.</summary>
public sealed class MTRetUIWillCtrl : MTRetUIBasicCtrl
{
    public MTRetUIWillTip _tip1, _tip2;

    int IslandsLeft => pResult.pRemainFloor > 0 ? pResult.pRemainFloor : SeaModel.Instance.GetCurrentChapterRemainMainIslandCount();
    int ChaptersDone => pResult.pFinishChapter > 0 ? pResult.pFinishChapter : SeaModel.Instance.GetFinishChapterCount();

    protected override void OnPrepare()
    {
        var chest = IslandsLeft > 0 ? SeaConfig.Instance.GetChapterConfigVo(ChaptersDone + 1)?.GetChestLastAward() : null;
        _tip1.Show(chest, "MatchThreeResultUIWillChapterAward", IslandsLeft);
        var goal = TableDataManager.GetAll<TableSCTarget>().FirstOrDefault(row => row.targetNed > ChaptersDone);
        _tip2.Show(StrParser.ItemsOf(goal?.targetAward).FirstOrDefault(), "MatchThreeResultUIWillBigAward", (goal?.targetNed ?? 0) - ChaptersDone);
        Box.Height = new[] { _tip1, _tip2 }.Where(static tip => tip.Node.Active).Sum(static tip => tip.Box.Height);
    }
}

/// <summary>One reward that lies ahead. A tap explains the item.</summary>
public sealed class MTRetUIWillTip : Component
{
    public Label _textTip, _textItem, _textNum;
    public Image _imgItem;
    public ButtonScaler _btnItem;

    /// <summary>Without a reward it hides.</summary>
    public void Show(ItemInfo reward, string wordID, int stepsLeft)
    {
        var item = reward == null ? null : BagConfig.Instance.GetConfig(reward.id);
        Node.Active = item != null;
        if (item == null) return;
        (_textTip.Text, _textItem.Text, _textNum.Text) = (WordConfig.GetText(wordID, stepsLeft), item.name, $"x{reward.num}");
        _imgItem.Sprite = SpriteManager.GetItem(reward.id);
        _btnItem.onClick = () => ItemTipsUIManager.Instance.Show(reward.id);
    }
}
