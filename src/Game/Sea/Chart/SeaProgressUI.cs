namespace Yunfan.Game;

public class SeaProgressUIView : UIViewBase
{
    public ButtonScaler btnReturn, btnNext;
    public Node objUnfinish, objMaxChapter;
    public Label textChapter;
    public Image imgChapter;
}

/// <summary>Whether the current chapter is cleared. Opened with true, its button leads out to sea. Only testers open it.</summary>
public class SeaProgressUI : UIPageRelateView<SeaProgressUIView>
{
    public override void OnShow(object[] args)
    {
        bool bWillUnlockNewChapter = args.Arg<bool>(0);
        CloseBy(view.btnReturn);
        view.btnNext.onClick = () =>
        {
            if (bWillUnlockNewChapter) JumpManager.Instance.Jump((int)JumpManager.E_JumpType.SeaUI, 0);
            UIManager.Instance.ClosePage(ID);
        };
        if (SeaModel.Instance.GetSeaChapterVo(SeaModel.Instance.pCurChapter) is not { pConfig: { } config } chapterVo) return;
        view.textChapter.Text = $"{config.pTitle1} {config.pTitle2}";
        view.imgChapter.Sprite = SpriteManager.GetSeaChapterItemSprite(config.pListItemPicID);
        view.objUnfinish.Active = !chapterVo.IsFinish();
        view.objMaxChapter.Active = config.pChapter == SeaConfig.Instance.pMaxChapter;
        view.btnNext.Node.Active = !view.objMaxChapter.Active;
    }
}
