using System.Numerics;

namespace Yunfan.Game;

public class CityStarDetailUIView : UIViewBase
{
    public ButtonScaler bg_return, btnClose;
    public Image cityIcon;
    public Label cityName, cityStar, NextCityName;
    public Node AttributeObj_1, AttributeObj_2, AttributeObj_3, AttributeObj_4;
}

/// <summary>What the city's level allows and gives, and what the next one will. Only testers open it.</summary>
public class CityStarDetailUI : UIPageRelateView<CityStarDetailUIView>
{
    const float timeRate = .15f, Away = -640;
    const int Pictures = 8, LevelsPerPicture = 5;

    Sequence _PlayAnim;

    /// <summary>The city grows in sight every few levels.</summary>
    public static Sprite PictureOf(int level) => SpriteManager.GetCityStarIcon(Math.Clamp((level - 1) / LevelsPerPicture + 1, 1, Pictures));

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btnClose);
        var user = UserDataModel.Instance;
        var now = user.GetExpTab(user.Level);
        var next = TableDataManager.GetById<TableUserLevelNew>(user.Level + 1, false);
        view.cityIcon.Sprite = PictureOf(user.Level);
        view.cityName.Text = user.GetLevelName(user.Level);
        view.cityStar.Text = $"{user.Level}级";
        view.NextCityName.Text = next == null ? "已升至最高级" : $"下一级：{user.GetLevelName(next.id)}";

        next ??= now;
        Node[] rows = [view.AttributeObj_1, view.AttributeObj_2, view.AttributeObj_3, view.AttributeObj_4];
        Set(rows[0], "每日钻石", CityLevelUI.DayGift, 3);
        Set(rows[1], "装饰上限", static r => r.GetBuildingLimit((int)BuildType.BuildDec), 9);
        Set(rows[2], "景观上限", static r => r.GetBuildingLimit((int)BuildType.BuildScen), 16);
        Set(rows[3], "地标上限", static r => r.GetBuildingLimit((int)BuildType.BuildSymb), 2);
        SlideIn(rows);

        void Set(Node row, string label, Func<TableUserLevelNew, int> value, int icon)
        {
            var item = new BuildingLevelConditionItem();
            item.BindView(row.View<BuildingLevelConditionItemView>());
            item.SetCondition(label, value(now), value(next), icon);
        }
    }

    public override void OnClose() => _PlayAnim?.Kill();

    /// <summary>One row after another.</summary>
    void SlideIn(Node[] rows)
    {
        _PlayAnim?.Kill();
        _PlayAnim = Tween.Sequence();
        foreach (var row in rows)
        {
            float y = row.Box.AnchoredPosition.Y;
            row.Box.AnchoredPosition = new(Away, y);
            _PlayAnim.Append(row.Box.SlideTo(new Vector2(0, y), timeRate));
        }
    }
}
