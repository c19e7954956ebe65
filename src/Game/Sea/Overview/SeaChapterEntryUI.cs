namespace Yunfan.Game;

public class SeaChapterEntryUIView : UIViewBase
{
    public ButtonScaler bg_return, btnReturn, btnGo, btnWipeDown, btnChapterDoneAward;
    public Image imgBigPic, imgChapterDoneAward;
    public Label textTitle1, textTitle2, textWipDownCount;
    public Node objDiscovery, objBtnWipeDown, mainProgressList;
    public ExpandTipsCircularScrollView fixAward;
}

/// <summary>The card of a chapter whose islands are known. One that is cleared can be swept: a coin buys its boss's rewards again.</summary>
public class SeaChapterEntryUI : UIPageRelateView<SeaChapterEntryUIView>
{
    readonly AssetPoolHelper assetPoolHelper = new();
    readonly List<Node> progressItemList = [];

    static long Coins => UserDataModel.Instance.GetMoneyCountByType(MONEY_TYPE.IslandQuick);

    public override bool IsCanOpen(object[] args) => SeaModel.Instance.GetSeaChapterVo(args.Arg(0, 1))?.pConfig != null;

    public override void OnShow(object[] args)
    {
        var chapterVo = SeaModel.Instance.GetSeaChapterVo(args.Arg(0, 1));
        var config = chapterVo.pConfig;
        CloseBy(view.bg_return, view.btnReturn);
        view.btnGo.onClick = () => SeaChapterMainUI.LeaveForTheSea(this);
        view.btnWipeDown.onClick = () =>
        {
            if (Coins < 1) SeaModel.TryBuyWipeDownCoin();
            else SeaSystem.Instance.SendIslandWipeDown(config.pChapter);
        };
        Listen(EventName.EVENT_MONEY_UPDATE, _ => UpdateWipeDownCoin());
        Listen(EventName.EVENT_SEA_ISLAND_WIPE_DOWN_DONE, _ => UpdateWipeDownCoin());

        view.imgBigPic.Sprite = SpriteManager.GetSeaChapterTitlePicSprite(config.pPicID);
        (view.textTitle1.Text, view.textTitle2.Text) = (config.pTitle1, config.pTitle2);
        MunicipaHallHangUpItem.ShowAll(view.fixAward, UserDataModel.Instance.hangUpItemList);
        PlaceMarkers(config.GetChestMaxNum(), SeaProgressStrip.BeatenIn(config.pChapter));
        int award = config.GetChestLastAwardItemID();
        view.objDiscovery.Active = config.pChapter != 1 && award > 0;
        if (award > 0) view.imgChapterDoneAward.Sprite = SpriteManager.GetItem(award);
        view.btnChapterDoneAward.onClick = () => ItemTipsUIManager.Instance.Show(award);
        UpdateWipeDownCoin();
        view.btnGo.Node.Active = chapterVo.GetRemainCountByEventType(IslandEventType.IslandMainOrder) > 0;
        view.objBtnWipeDown.Active = !view.btnGo.Node.Active;
    }

    void UpdateWipeDownCoin() => view.textWipDownCount.Text = $"次数：{Coins}";

    void PlaceMarkers(int all, int beaten)
    {
        progressItemList.ForEach(assetPoolHelper.SaveObjToPool);
        progressItemList.Clear();
        var bar = view.mainProgressList;
        for (int number = 1; number <= all; number++)
        {
            assetPoolHelper.GetObjFromPool(SCConfig.Instance.pBasicConfigVo.pSeaChapterProgressItemResID, bar, bar, out Node mark);
            progressItemList.Add(mark);
            if (!LineSplitHelper.AverageLinkSplit(bar.Box.Width, mark.Box.Width, all, out float first, out float step))
            {
                ZOLogger.LogError(E_ZOLogType.SeaIsland, "进度计算异常，元素过多");
                return;
            }
            mark.Box.AnchoredPosition = new(first + (number - 1) * step - bar.Box.Width / 2, 0);
            mark.GetInChildren<SeaChapterProgressItem>(inactive: true).SetData(number, number <= beaten, 0);
        }
    }

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) => guideEnum switch
    {
        E_GuideEnum.SeaChapterEntryUIGo when view.btnGo.Node.Active => new(view.btnGo.Node),
        E_GuideEnum.SeaChapterEntryUIReturn => new(view.btnReturn.Node),
        _ => base.GetGuideTargetByGuideName(guideEnum),
    };
}
