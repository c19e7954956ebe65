namespace Yunfan.Game;

/// <summary>How far a chapter has come: a bar with a mark for each island, and the chests below the marks that open them.</summary>
public sealed class SeaProgressStrip : Component
{
    const float BarTime = .5f;

    public ProgressBar barMainProgress;
    /// <summary>Parents of marks and chests; they are as wide as the bar.</summary>
    public Node mainProgressList, chestList;
    public SeaChapterProgressItem dstProgressItem;
    public SeaUIMainProgressChest chestTemp;

    readonly AssetPoolHelper assetPoolHelper = new();
    readonly List<Node> progressItemList = [];

    public static int BeatenIn(int chapter) =>
        SeaModel.Instance.GetSeaChapterVo(chapter)?.GetFinishCountByEventType(IslandEventType.IslandMainOrder) ?? 0;

    public void SetData(SeaIslandChapterConfigVo chapter)
    {
        var (beaten, all) = (BeatenIn(chapter.pChapter), Math.Max(1, chapter.GetChestMaxNum()));
        void Place(Node node, int islands) => node.Box.AnchoredPosition = new(mainProgressList.Box.Width * ((float)islands / all - .5f), 0);

        barMainProgress.SetPercentage((float)beaten / all, BarTime);
        progressItemList.ForEach(assetPoolHelper.SaveObjToPool);
        progressItemList.Clear();
        for (int number = 1; number < all; number++)
        {
            assetPoolHelper.GetObjFromPool(SCConfig.Instance.pBasicConfigVo.pSeaUIProgressItemResID,
                mainProgressList, mainProgressList, out Node mark);
            mark.GetInChildren<SeaChapterProgressItem>(inactive: true).SetData(number, number <= beaten, 0);
            Place(mark, number);
            progressItemList.Add(mark);
        }
        dstProgressItem.SetData(all, beaten >= all, chapter.pChapter == 1 ? 0 : chapter.GetChestLastAwardItemID());

        chestList.DestroyChildren();
        for (int box = 0; box < chapter.GetChestAwardCount(); box++)
        {
            var chest = chestTemp.Node.Copy(chestList);
            (chest.Name, chest.Active) = ($"chest{box + 1}", true);
            chest.Get<SeaUIMainProgressChest>().SetData(chapter.pChapter, box);
            Place(chest, chapter.GetChestAwardCondition(box));
        }
    }

    public void UpdateState()
    {
        foreach (var chest in chestList.Children) chest.Get<SeaUIMainProgressChest>().UpdateState();
    }
}

/// <summary>The mark of one island: its number, or the prize that it stands for.</summary>
public sealed class SeaChapterProgressItem : Component
{
    const int EarlyIslands = 2;

    public Image objUnDone, imgAwardItem;
    public Node objDone;
    public ButtonScaler btnAwardItem;
    public Label textProgress;

    public void SetData(int number, bool isDone, int awardItemID)
    {
        bool isAward = awardItemID > 0;
        objUnDone.Sprite = SpriteManager.GetSeaUINewSprite(isAward ? "Icon_3" : number <= EarlyIslands ? "Icon_1" : "Icon_2");
        (objDone.Active, btnAwardItem.Node.Active, textProgress.Node.Active) = (isDone, isAward, !isAward);
        textProgress.Text = number.ToString();
        if (!isAward) return;
        imgAwardItem.Sprite = SpriteManager.GetItem(awardItemID);
        btnAwardItem.onClick = () =>
        {
            if (SeaMainUI.IsCanClickButton()) ItemTipsUIManager.Instance.Show(awardItemID);
        };
    }
}

/// <summary>A chapter's chest. A tap shows what it holds, or takes that when enough islands are beaten.</summary>
public sealed class SeaUIMainProgressChest : Component
{
    public enum E_State { Lock = 1, UnLock, Looted }

    const int AlreadyTakenWord = 10500003, MoreIslandsWord = 10600001;

    public ButtonScaler btnChest;
    public Node objChestClose, objChestOpen, objReady;
    public Animator chestAnimator;

    int chapterID, boxIndex;

    public E_State state { get; private set; } = E_State.Lock;

    SeaIslandChapterConfigVo Chapter => SeaConfig.Instance.GetChapterConfigVo(chapterID);

    public void SetData(int chapter, int box)
    {
        (chapterID, boxIndex, btnChest.onClick) = (chapter, box, OnClick);
        UpdateState();
    }

    public void UpdateState()
    {
        state = SeaModel.Instance.GetChapterRewardIsGetted(chapterID, boxIndex) ? E_State.Looted
            : SeaProgressStrip.BeatenIn(chapterID) < Chapter.GetChestAwardCondition(boxIndex) ? E_State.Lock : E_State.UnLock;
        (objChestOpen.Active, objChestClose.Active) = (state == E_State.Looted, state != E_State.Looted);
        chestAnimator.Enabled = objReady.Active = state == E_State.UnLock;
    }

    void OnClick()
    {
        if (!SeaMainUI.IsCanClickButton()) return;
        if (state == E_State.Looted) TipsUIManager.Instance.ShowWordsById(AlreadyTakenWord);
        else if (state == E_State.UnLock) SeaSystem.Instance.SendIslandGetChapterReward(chapterID, boxIndex);
        else if (Chapter.GetChestAwardList(boxIndex) is { Count: > 0 } items) UIManager.Instance.OpenPage(nameof(CommonItemListUI), "宝箱奖励", items);
        else TipsUIManager.Instance.ShowWordsById(MoreIslandsWord);
    }
}
