using System.Numerics;

namespace Yunfan.Game;

public class TaskTitleUpLevelView : UIViewBase
{
    public ButtonScaler bg_return;
    public CanvasGroup PersonArea, TitleBg, AttributeArea, Bar, RewardArea;
    public Node chengjiu_04, chengjiu_06, diqiu2, Item1, Item2, Item3, Item4, tapHint;
    public Image Bg_Bottom, PeronIcon;
    public ItemsPopUp ItemsPopUp;
    public Label Name, DiamondValueOri, DiamondValue, MoneyValueOri, MoneyValue, AttackValueOri, AttackValue, LifeValueOri, LifeValue;
}

/// <summary>
/// Celebrates a new title: its picture grows in and moves up, then old and new values and the rewards appear. It takes the rewards.
/// </summary>
public class TaskTitleUpLevel : UIPageRelateView<TaskTitleUpLevelView>
{
    const float timeRate = .6f, _BaseDurTime = .1f, _SliderTime = .25f, RowsStart = 720, Rise = 40;
    static readonly Vector2 barPlace = new(0, 37), valuesPlace = new(0, -34), rewardsPlace = new(0, -388);

    Tween show;

    Node[] Rows => [view.Item1, view.Item2, view.Item3, view.Item4];

    public override bool IsCanOpen(object[] args) => TaskModel.Instance.pCurTaskTitleLevel > 0;

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return);
        view.bg_return.Enabled = view.tapHint.Active = false;
        SetData(args.Arg<List<ItemInfo>>(0) ?? []);
        Init();
        show?.Kill();
        show = Tween.Sequence().Append(PlayAnim1()).Append(PlayAnim2());
    }

    public override void OnClose() => show?.Kill();

    void SetData(List<ItemInfo> rewards)
    {
        var now = TaskModel.Instance.Title;
        var before = TableDataManager.GetById<TableTaskTitleLevel>(now.id - 1);
        view.Name.Text = now.LevelName;
        view.PeronIcon.Sprite = SpriteManager.GetLevelTaskIcon($"LevelBigIcon_{now.IconId}");
        (view.DiamondValueOri.Text, view.DiamondValue.Text) = (DailyGift(before, 0), DailyGift(now, 0));
        (view.MoneyValueOri.Text, view.MoneyValue.Text) = (DailyGift(before, 1), DailyGift(now, 1));
        (view.AttackValueOri.Text, view.AttackValue.Text) = ($"{before.PersonAttackAdd}", $"{now.PersonAttackAdd}");
        (view.LifeValueOri.Text, view.LifeValue.Text) = ($"{before.PersonLifeAdd}", $"{now.PersonLifeAdd}");
        view.ItemsPopUp.InitData(rewards);
    }

    static string DailyGift(TableTaskTitleLevel title, int entry) => $"{StrParser.ItemsOf(title.LevelDayReward).ElementAtOrDefault(entry)?.num ?? 0}";

    void Init()
    {
        Hide(view.PersonArea, new(4, -202));
        view.PersonArea.Node.LocalScale = new(.8f);
        Hide(view.Bar, barPlace + new Vector2(0, Rise));
        Hide(view.AttributeArea, valuesPlace + new Vector2(0, Rise));
        Hide(view.RewardArea, rewardsPlace + new Vector2(0, Rise));
        view.TitleBg.Alpha = 0;
        view.Bg_Bottom.Color = view.Bg_Bottom.Color.Alpha(0);
        view.chengjiu_04.Active = view.chengjiu_06.Active = false;
        view.Bg_Bottom.Node.Active = view.diqiu2.Active = true;
        foreach (var row in Rows) row.Box.AnchoredPosition = row.Box.AnchoredPosition with { X = RowsStart };

        static void Hide(CanvasGroup group, Vector2 at) => (group.Alpha, group.Box.AnchoredPosition) = (0, at);
    }

    /// <summary>The new title's picture grows in, in a flash of light.</summary>
    Tween PlayAnim1()
    {
        var picture = view.PersonArea;
        const float Grown = timeRate * .415f, Settled = Grown + timeRate * .5f;
        return Tween.Sequence()
            .Insert(0, picture.FadeTo(1, timeRate * .33f).OnComplete(() => view.chengjiu_04.Active = true))
            .Insert(0, picture.Node.ScaleTo(1.2f, Grown))
            .Insert(0, picture.Box.SlideTo(new(4, -2), timeRate * .66f))
            .Insert(0, view.Bg_Bottom.FadeTo(1, Settled))
            .Insert(0, Tween.Call(.2f, () => view.chengjiu_06.Active = true))
            .Insert(Grown, picture.Node.ScaleTo(1.04f, Settled - Grown))
            .Insert(Settled, view.Bg_Bottom.FadeTo(0, timeRate * .75f));
    }

    /// <summary>It makes room for the name, the values and the rewards. The page can be left once the values stand.</summary>
    Tween PlayAnim2()
    {
        const float Fade = timeRate * .5f, Values = timeRate, Rewards = timeRate * 1.33f;
        var act = Tween.Sequence()
            .Then(() => view.Bg_Bottom.Node.Active = view.diqiu2.Active = false)
            .Insert(0, view.PersonArea.Node.ScaleTo(.8f, timeRate * .83f))
            .Insert(0, view.PersonArea.Box.SlideTo(new(4, 198), timeRate * .83f))
            .Insert(timeRate * .5f, view.TitleBg.FadeTo(1, timeRate * .33f))
            .Insert(0, Tween.Call(Values + Fade, () => view.bg_return.Enabled = view.tapHint.Active = true));
        foreach (var (group, place, at) in new[]
            { (view.Bar, barPlace, Values), (view.AttributeArea, valuesPlace, Values), (view.RewardArea, rewardsPlace, Rewards) })
            act.Insert(at, group.FadeTo(1, Fade)).Insert(at, group.Box.SlideTo(place, Fade));
        foreach (var (index, row) in Rows.Index())
            act.Insert(Values + Fade + index * _BaseDurTime, row.Box.SlideTo(row.Box.AnchoredPosition with { X = 0 }, _SliderTime));
        return act;
    }
}
