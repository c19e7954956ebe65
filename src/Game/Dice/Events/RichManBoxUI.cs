namespace Yunfan.Game;

public class RichManBoxUIView : UIViewBase
{
    public ButtonScaler bg_return, skip;
    public Animator ani, anim_box, anim_card;
    public AnimationDelegate aniDelegate, anim_box_del;
    public Image box;
    public RichManBoxUI_Card card;
    public Label rewardNum;
    public Node bg_return_text, eff_box, gifts, tapHint;
}

/// <summary>
/// The treasure at the end of a city: each tap draws a card from it, then all are seen together. Opened with a plain list of items, it
/// only shows them.
/// </summary>
public class RichManBoxUI : DiceEventPage<RichManBoxUIView>
{
    const int CardSound = 6004;
    const float CardGap = .2f, Rest = 1;

    List<ItemInfo> m_itemInfoList;
    int m_curRewardIndex;

    public override bool IsCanOpen(object[] args)
    {
        if (args is [RichManEventDataVo or List<ItemInfo>, ..]) return true;
        Log.Error("参数不正确");
        return false;
    }

    public override void OnShow(object[] args)
    {
        base.OnShow(args);
        m_itemInfoList = dataVo?.Items ?? args.Arg<List<ItemInfo>>(0);
        view.rewardNum.Text = m_itemInfoList.Count.ToString();
        view.skip.onClick = ShowResult;
        view.aniDelegate.animationDelegate = _ => AwaitTap();
        view.anim_box_del.animationDelegate = _ => AwaitTap();
        AudioManager.Instance.PlaySound(SoundIds.Fanfare);
    }

    void AwaitTap()
    {
        view.skip.Node.Active = true;
        view.bg_return.onClick = m_curRewardIndex < m_itemInfoList.Count ? DrawCard : ShowResult;
    }

    void DrawCard()
    {
        view.bg_return.onClick = null;
        view.card.SetData(m_itemInfoList[m_curRewardIndex++]);
        view.rewardNum.Text = (m_itemInfoList.Count - m_curRewardIndex).ToString();
        view.box.Sprite = SpriteManager.GetRichManBox("2");
        view.anim_card.Node.Active = true;
        view.anim_card.Play("RichManBoxUI_Card");
        view.anim_box.Play("RichManBoxUI_box");
        view.eff_box.Active = false;
        view.eff_box.Active = true;
        AudioManager.Instance.PlaySound(CardSound);
    }

    void ShowResult()
    {
        (view.bg_return.onClick, view.aniDelegate.animationDelegate, view.anim_box_del.animationDelegate) = (null, null, null);
        view.skip.Node.Active = view.anim_card.Node.Active = view.tapHint.Active = false;
        view.ani.Play("RichManBoxUI2");

        var sums = Rules.ItemList.Sum(m_itemInfoList.Select(static item => (item.id, item.num)));
        var show = Play().Wait(view.ani.LengthOf("RichManBoxUI2"));
        view.gifts.Active = true;
        view.gifts.ShowCopies<Component>(sums.Count, (place, index) =>
        {
            var card = place.Node.GetInChildren<RichManBoxUI_Card>(inactive: true);
            card.SetData(new(sums[index].Item, sums[index].Count));
            card.Node.LocalScale = default;
            show.Append(card.Node.ScaleTo(1, CardGap, Ease.OutBack));
        });
        show.Wait(Math.Max(0, Rest - sums.Count * CardGap)).Then(() => (view.bg_return_text.Active, view.bg_return.onClick) = (true, Finish));
    }

    void Finish()
    {
        Leave();
        if (dataVo == null) return;
        Answer();
        RichManModel.Instance.eventList.RemoveAll(e => e.event_id == dataVo.event_id);
        GameStageManager.ChangeStage(EGameState.EnterRichMan);
        GlobalSystem.Instance.SetStage((int)ESystemStage.Other);
    }
}
