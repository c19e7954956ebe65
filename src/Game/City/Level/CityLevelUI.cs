using System.Numerics;

namespace Yunfan.Game;

public class CityLevelUIView : UIViewBase
{
    public ButtonScaler bg_return;
    public CanvasGroup Bg_Bottom, PersonArea, TitleBg, Bar, AttributeArea, RewardArea;
    public Image cityIcon;
    public Node chengjiu_04, chengjiu_06, DiamondLimit;
    public Label Level, Name, DiamondValueOri, DiamondValue;
    public Node Tip;
    public ExpandTipsCircularScrollView scrollRewardList;
}

/// <summary>The city has a new rank: its picture comes forward, then its name, what each day brings from now on, and the gifts.</summary>
public class CityLevelUI : UIPageRelateView<CityLevelUIView>
{
    const float _durTimer = 1.5f, _SliderTime = .25f, Away = -720;
    /// <summary>Seconds after the picture has appeared until it makes room for the texts.</summary>
    const float Rise = 1;

    Sequence show;

    public override void OnShow(object[] args)
    {
        view.bg_return.onClick = null;
        Fill(UserDataModel.Instance.Level);
        Prepare();
        Play();
    }

    public override void OnClose() => show?.Kill();

    void Fill(int level)
    {
        var now = UserDataModel.Instance.GetExpTab(level);
        var last = level > 1 ? UserDataModel.Instance.GetExpTab(level - 1) : now;
        view.Level.Text = $"{level}级";
        view.Name.Text = UserDataModel.Instance.GetLevelName(level);
        view.cityIcon.Sprite = CityStarDetailUI.PictureOf(level);

        int before = DayGift(last), today = DayGift(now);
        view.DiamondLimit.Active = before != today;
        (view.DiamondValueOri.Text, view.DiamondValue.Text) = (before.ToString(), today.ToString());

        var gifts = level > 1 ? Rules.ItemList.Parse(last.UpLevelReward).ToList() : [];
        view.RewardArea.Node.Active = gifts.Count > 0;
        view.scrollRewardList.Init((cell, index) => cell.Get<PropItem>().SetData(gifts[index - 1].Item, gifts[index - 1].Count));
        view.scrollRewardList.ShowList(gifts.Count);
    }

    /// <summary>How many diamonds a day of this level brings.</summary>
    public static int DayGift(TableUserLevelNew row) =>
        (int)Rules.ItemList.Parse(row.LevelDayReward).Select(static i => i.Count).FirstOrDefault();

    void Prepare()
    {
        CanvasGroup[] parts = [view.Bg_Bottom, view.PersonArea, view.TitleBg, view.Bar, view.AttributeArea, view.RewardArea];
        foreach (var part in parts) part.Alpha = 0;
        view.chengjiu_04.Active = view.chengjiu_06.Active = view.Tip.Active = false;
        view.PersonArea.Node.LocalScale = new(.8f);
        view.PersonArea.Node.Box.AnchoredPosition = new(4, -202);
        view.Bar.Node.Box.AnchoredPosition = new(0, 77);
        view.AttributeArea.Node.Box.AnchoredPosition = new(-217, 6);
        view.RewardArea.Node.Box.AnchoredPosition = new(0, RewardPlace - 40);
        view.DiamondLimit.Box.AnchoredPosition = new(Away, 0);
    }

    /// <summary>The gifts stand below the line that tells of a change, if there is one.</summary>
    float RewardPlace => view.DiamondLimit.Active ? -163 : -88;

    void Play()
    {
        Node person = view.PersonArea.Node;
        const float texts = _durTimer + Rise;
        show?.Kill();
        show = Tween.Sequence();
        show.SetUnscaled();
        show.Insert(.2f, view.Bg_Bottom.FadeTo(1, 1.2f))
            .Insert(_durTimer, view.PersonArea.FadeTo(1, .198f).OnComplete(() => view.chengjiu_04.Active = true))
            .Insert(_durTimer, person.Box.SlideTo(new(4, -2), .396f))
            .Insert(_durTimer, person.ScaleTo(1.2f, .249f))
            .Insert(_durTimer + .2f, Tween.Call(0, () => view.chengjiu_06.Active = true))
            .Insert(_durTimer + .249f, person.ScaleTo(1.04f, .3f))
            .Insert(_durTimer + .549f, view.Bg_Bottom.FadeTo(0, .45f))
            .Insert(texts, person.ScaleTo(.8f, .498f))
            .Insert(texts, person.Box.SlideTo(new(4, 198), .498f))
            .Insert(texts + .3f, view.TitleBg.FadeTo(1, .198f));
        Appear(view.Bar, new(0, 37), texts + .6f);
        Appear(view.AttributeArea, new(-217, -34), texts + .6f);
        Appear(view.RewardArea, new(0, RewardPlace), texts + .798f);
        show.Insert(texts + .9f, view.DiamondLimit.Box.SlideTo(Vector2.Zero, _SliderTime))
            .Insert(texts + .9f, Tween.Call(0, LetClose));
    }

    void LetClose()
    {
        CloseBy(view.bg_return);
        view.Tip.Active = true;
    }

    void Appear(CanvasGroup part, Vector2 place, float at) =>
        show.Insert(at, part.FadeTo(1, .3f)).Insert(at, part.Node.Box.SlideTo(place, .3f));
}
