namespace Yunfan.Game;

public class MunicipalHallLevelItem : UIViewBase
{
    public Node bg;
    public Image itemIcon, itemNextIcon;
    public Label curBouns, nextBouns;
}

/// <summary>What a minute brings of an item, now and at the hall's next level. Money and steel come from other buildings.</summary>
public record HallGain(int Item, double Now, double Next)
{
    /// <summary>Outputs below a whole piece are left out.</summary>
    public static List<HallGain> Between(MunicipalHallLevelVo now, MunicipalHallLevelVo next) =>
    [
        .. from item in now.itemOutput
        select new HallGain(item.id, MunicipalHallModel.OutputOf(item.id, now), MunicipalHallModel.OutputOf(item.id, next)) into gain
        where gain.Now >= 1
        select gain,
    ];

    /// <summary>Lists gains on a page; they slide in one after another.</summary>
    public static void Show(UIPage page, ExpandTipsCircularScrollView list, List<HallGain> gains, bool striped)
    {
        list.Init((cell, index) =>
        {
            var (view, gain) = (cell.View<MunicipalHallLevelItem>(), gains[index - 1]);
            view.bg.Active = !striped || index % 2 == 1;
            view.itemIcon.Sprite = view.itemNextIcon.Sprite = SpriteManager.GetItem(gain.Item);
            (view.curBouns.Text, view.nextBouns.Text) = ($"{gain.Now:0.##}", $"{gain.Next:0.##}");
        });
        list.ShowList(gains.Count);
        page.AddScrollRectPreventSlippery(list.ScrollRectView);
        page.SlideIn(list);
    }
}
