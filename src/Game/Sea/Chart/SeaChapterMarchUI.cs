using System.Numerics;
using static Yunfan.Game.CloudLoadingUI;

namespace Yunfan.Game;

public class SeaChapterMarchUIView : UIViewBase
{
    public Node list;
    public Animator animatorCtrl;
    public AnimationDelegate animationDelegate;
}

/// <summary>
/// An interlude that ends by itself: the last chapter gets its flag, the current one loses its lock, and clouds lead into it. Only testers open
/// it.
/// </summary>
public class SeaChapterMarchUI : UIPageRelateView<SeaChapterMarchUIView>
{
    const int Neighbours = 2;
    const float NearZoom = 1.8f, NearestZoom = 2, ZoomTime = .5f;

    readonly AssetPoolHelper cards = new();
    Tween seq;

    public override void OnShow(object[] args)
    {
        var (config, current) = (SeaConfig.Instance, SeaModel.Instance.pCurChapter);
        (view.list.LocalScale, view.list.LocalPosition) = (Vector3.One, default);
        view.list.DestroyChildren();
        Dictionary<int, SeaChapterMarchItem> items = [];
        for (int step = -Neighbours; step <= Neighbours; step++)
        {
            if (config.GetChapterConfigVo(current + step) is not { } chapter) continue;
            cards.GetObjFromPool(SeaConfig.Basic.pChapterResInfo.pMarchItem, view.list, view.list, out Node card);
            card.Box.AnchoredPosition = new(0, step * (card.Box.Height + chapter.pListItemHeight));
            (items[step] = card.Get<SeaChapterMarchItem>()).SetData(chapter, step);
        }
        view.animationDelegate.animationDelegateEnum = type =>
        {
            if (type != AnimationDelegate.AnimationType.PageIn) return;
            if (items.TryGetValue(-1, out var last)) last.Enter("Finish", Unlock);
            else Unlock();
        };
        view.animatorCtrl.Play("SeaChapterCloudIn");

        void Unlock() => items[0].Enter("UnLock", () =>
        {
            items[0].Enter("Fighting");
            PlayCloud(config.GetChapterConfigVo(current).pListItemCenterOffset.X);
        });
    }

    public override void OnClose() => seq?.Kill();

    void PlayCloud(float x)
    {
        Zoom(NearZoom);
        seq = Tween.Call(ZoomTime, () =>
        {
            Zoom(NearestZoom);
            UIManager.Instance.OpenPage(nameof(CloudLoadingUI), new CloudLoadingUIParam(true, BehindTheCloud));
        });

        void Zoom(float scale)
        {
            view.list.ScaleTo(scale, ZoomTime);
            view.list.MoveToX(-scale * x, ZoomTime);
        }
    }

    void BehindTheCloud()
    {
        if (TaskModel.Instance.GetTaskCityStage().spSeaShowAfterSwitchChapter) LCMgr.Instance.ChangeStage(LCMgr.E_LCStage.seaShowTime);
        UIManager.Instance.OpenPage(nameof(CloudLoadingUI), new CloudLoadingUIParam(false));
        UIManager.Instance.ClosePage(ID);
        LCMgr.Instance.RemoveMainCityMoveEngineEnableSetting(E_SystemID.SeaChapterMarchUI);
    }
}

public sealed class SeaChapterMarchItem : Component
{
    public Node tsfCenter;
    public Image imgItem, imgLine, imgLine_march;
    public Label textTitle1, textTitle2;
    public Animator animator;
    public AnimationDelegate animationDelegate;

    /// <param name="ahead">How many chapters it lies beyond the current one.</param>
    public void SetData(SeaIslandChapterConfigVo chapter, int ahead)
    {
        tsfCenter.Box.AnchoredPosition = chapter.pListItemCenterOffset;
        imgItem.Box.AnchoredPosition = chapter.pListItemPicOffset - chapter.pListItemCenterOffset;
        imgItem.Sprite = SpriteManager.GetSeaChapterItemSprite(chapter.pListItemPicID);
        imgLine.Sprite = imgLine_march.Sprite = SpriteManager.GetSeaChapterLineSprite(chapter.pListItemLineID);
        imgLine.Node.Active = chapter.pChapter < SeaConfig.Instance.pMaxChapter;
        (textTitle1.Text, textTitle2.Text) = (chapter.pTitle1, chapter.pTitle2);
        Enter(ahead >= 0 ? "Lock" : ahead == -1 ? "Fighting" : "Finished");
    }

    public void Enter(string state, Action ended = null)
    {
        animationDelegate.animationDelegate = _ => ended?.Invoke();
        animator.Play(nameof(SeaChapterMarchItem) + state);
    }
}
