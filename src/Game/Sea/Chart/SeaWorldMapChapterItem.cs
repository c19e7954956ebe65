namespace Yunfan.Game;

/// <summary>A chapter on the chart: its island with the boss, and the route to the next one.</summary>
public sealed class SeaWorldMapChapterItem : Component
{
    const string Clip = "SeaWorldMapChapterItem";
    static readonly Color unknown = new(150, 165, 190);

    public Image imgBeauty, imgLine, imgLine_march;
    public ButtonScaler btnCenter;
    public Animator animator;
    public AnimationDelegate animationDelegate;
    public Node objSelect, objChest;
    public FigureStand tsfRoleParentPoint;
    public Label textBossChapterDesc, textName;

    SeaIslandChapterConfigVo configVo;

    static SeaModel Model => SeaModel.Instance;

    /// <summary>The chests that the player has sailed away from.</summary>
    List<int> ChestsLeft => configVo.pChapter < Model.pSelectChapterID ? Model.ChestsLeftIn(configVo.pChapter) : [];

    public void SetData(SeaIslandChapterConfigVo chapter)
    {
        (configVo, Node.Name, btnCenter.onClick) = (chapter, $"chapter{chapter.pChapter}", OnCenterClick);
        imgBeauty.Sprite = SpriteManager.GetSeaChapterItemSprite(chapter.pListItemPicID);
        btnCenter.Box.AnchoredPosition = chapter.pListItemCenterOffset;
        imgBeauty.Box.AnchoredPosition = chapter.pListItemPicOffset - chapter.pListItemCenterOffset;
        imgLine.Node.Active = chapter.pChapter < SeaConfig.Instance.pMaxChapter;
        imgLine.Sprite = imgLine_march.Sprite = SpriteManager.GetSeaChapterLineSprite(chapter.pListItemLineID);
        textName.Text = chapter.pTitle2;
        objChest.Active = ChestsLeft.Count > 0;

        int ahead = chapter.pChapter - Model.pSelectChapterID;
        Light(isSelected: ahead == 0, isKnown: ahead <= 0);
        // From the last sea there is none to sail on to.
        bool isEnd = chapter.pChapter == SeaConfig.Instance.pMaxChapter && Model.GetFinishChapterCount() == chapter.pChapter;
        Play(ahead < 0 || isEnd ? "Finished" : ahead == 0 ? "Fighting" : "Lock");
    }

    void Light(bool isSelected, bool isKnown)
    {
        bool needsLevel = !isKnown && UserDataModel.Instance.Level < configVo.pUnlockLevel;
        textBossChapterDesc.Text = needsLevel ? WordConfig.GetText("SeaChapterLockText", configVo.pUnlockLevel) : configVo.pTitle1;
        objSelect.Active = isSelected;
        imgBeauty.Color = isKnown ? Color.White : unknown;
        var boss = MTConfig.Instance.GetDungeonConfig(configVo.pBossDungeonID, true)?.ShownMonster();
        tsfRoleParentPoint.Show(boss?.pRoleResID ?? 0, moves: isSelected);
        if (tsfRoleParentPoint.Figure) tsfRoleParentPoint.Figure.SetColor(imgBeauty.Color);
    }

    void Play(string state, Action ended = null)
    {
        animationDelegate.animationDelegate = _ => ended?.Invoke();
        animator.Play(Clip + state);
    }

    public void PlayFinishAnim(Action finishCb)
    {
        objSelect.Active = false;
        Play("Finish", finishCb);
    }

    public void PlayUnlockAnim(Action unlockCb)
    {
        Light(isSelected: true, isKnown: true);
        Play("UnLock", () =>
        {
            Play("Fighting");
            unlockCb();
        });
    }

    void OnCenterClick()
    {
        var (chapter, tips) = (configVo.pChapter, TipsUIManager.Instance);
        if (ChestsLeft is { Count: > 0 } chests) SeaSystem.Instance.SendIslandGetChapterReward(chapter, chests);
        else if (chapter < Model.pSelectChapterID) tips.ShowWordsById("SeaChapterLockAlreadyDone");
        else if (chapter == Model.pSelectChapterID) EventManager.TriggerEvent(EventName.EVENT_SEA_WORD_MAP_UI_CLOSE);
        else if (chapter == Model.pCurChapter) EventManager.TriggerEvent(EventName.EVENT_SEA_WORLD_MAP_SWITCH_CHAPTER);
        else if (chapter < Model.pCurChapter) return;
        else if (UserDataModel.Instance.Level < configVo.pUnlockLevel) tips.ShowWordsById("SeaChapterLockTip", configVo.pUnlockLevel);
        else tips.ShowWordsById("SeaChapterLockNeedPrevChapterTip");
    }
}
