using System.Numerics;

namespace Yunfan.Game;

public class CityHallUpLevel2022View : UIViewBase
{
    public ButtonScaler bg_return;
    public Label OriLevel, CurLevel;
    public Image BuildingIcon;
    // The same lines as on the page that tells what a level allows.
    public CityHallDetailAttribute AddAttribute1, AddAttribute2, AddAttribute3;
    public CityHallDetailAttribute AddAttribute4, AddAttribute5, AddAttribute6, AddAttribute7, AddAttribute8;
    public Animator AnimCtrl;
    public AnimationDelegate AnimDela;
}

/// <summary>
/// Celebrates a new level of the city hall: every limit that it raises slides in, one after the other. Only testers open it: the game has
/// <see cref="MunicipalHallLevelSuccessUI"/>.
/// </summary>
public class CityHallUpLevel2022 : UIPageRelateView<CityHallUpLevel2022View>
{
    const float _BaseDurTime = .1f, _SliderTime = .25f, Away = -720;

    readonly List<Node> raised = [];
    Sequence slides;

    public override bool IsCanOpen(object[] args) => args is [int and > 1, ..];

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return);
        view.AnimDela.animationDelegateEnum = type =>
        {
            if (type == AnimationDelegate.AnimationType.PageIn) SlideIn();
        };
        int curlevel = args.Arg(0, 2);
        view.BuildingIcon.Sprite = MunicipalHallMainUI.HallPicture;
        (view.OriLevel.Text, view.CurLevel.Text) = ((curlevel - 1).ToString(), curlevel.ToString());

        var last = TableDataManager.GetById<TableCityHallLevel>(curlevel - 1);
        var now = TableDataManager.GetById<TableCityHallLevel>(curlevel);
        raised.Clear();
        CityHallDetailAttribute[] levels = [view.AddAttribute1, view.AddAttribute2, view.AddAttribute3];
        foreach (var (line, type) in levels.Zip(CityHallDetailAttribute.LevelLimits))
            Fill(line, last.GetBuildingLevelLimit(type), now.GetBuildingLevelLimit(type));
        CityHallDetailAttribute[] counts = [view.AddAttribute4, view.AddAttribute5, view.AddAttribute6, view.AddAttribute7, view.AddAttribute8];
        foreach (var (line, type) in counts.Zip(CityHallDetailAttribute.CountLimits))
            Fill(line, last.GetBuildingLimit(type), now.GetBuildingLimit(type));
        view.AnimCtrl.Play("BuildingUpLevel");
    }

    /// <summary>A line that rises keeps its place in the column and waits out of sight.</summary>
    void Fill(CityHallDetailAttribute line, int last, int now)
    {
        line.SetData(last, now);
        line.Node.Parent.Active = last != now;
        line.Node.Active = false;
        if (last != now) raised.Add(line.Node);
    }

    void SlideIn()
    {
        slides?.Kill();
        slides = Tween.Sequence();
        for (int i = 0; i < raised.Count; i++)
        {
            var line = raised[i];
            line.Active = true;
            line.Box.AnchoredPosition = new(Away, 0);
            slides.Insert(i * _BaseDurTime, line.Box.SlideTo(Vector2.Zero, _SliderTime));
        }
    }

    public override void OnClose() => slides?.Kill();
}
