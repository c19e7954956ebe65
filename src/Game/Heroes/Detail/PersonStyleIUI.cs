namespace Yunfan.Game;

/// <summary>A chip with the part that a hero plays in a team; a touch explains it.</summary>
public sealed class PersonStyleInfo : Component
{
    public ButtonScaler personStyleBtn;
    public Image personStyleBg;
    public Label personStyleText;

    public void SetData(PersonVo hero)
    {
        personStyleBtn.onClick = () => UIManager.Instance.OpenPage(nameof(PersonStyleIUI), hero);
        personStyleBg.Sprite = SpriteManager.GetPersonStyle(hero.tabPerson.personStyleType);
        personStyleText.Text = string.Join(' ', StylesOf(hero).Select(static style => style.personStyleName));
    }

    /// <summary>A style that the table lacks is logged and left out.</summary>
    public static IEnumerable<TablePersonStyle> StylesOf(PersonVo hero) => StrParser.parseIntListWithToken(hero.tabPerson.personStyleDesc, '|', 0)
        .Select(static id => TableDataManager.GetById<TablePersonStyle>(id)).Where(static style => style != null);
}

public class PersonStyleIUIView : UIViewBase
{
    public ButtonScaler bg_return;
    public Node Grid, Window;
}

public class PersonStyleItem : UIViewBase
{
    public Label title, desc;
}

/// <summary>Explains the parts that a hero plays. The panel is as high as its lines.</summary>
public class PersonStyleIUI : UIPageRelateView<PersonStyleIUIView>
{
    const int PERSONSTYLEREDID = 305070;
    const float Margins = 100;

    public override bool IsCanOpen(object[] args) => args is [PersonVo, ..];

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return);
        view.Grid.DestroyChildren();
        view.Window.Box.Height = Margins;
        foreach (var style in PersonStyleInfo.StylesOf(args.Arg<PersonVo>(0)))
        {
            var line = UILayouts.Build(PERSONSTYLEREDID, "");
            line.SetParent(view.Grid);
            var item = line.View<PersonStyleItem>();
            (item.title.Text, item.desc.Text) = (string.Format(style.nameColor, $"【{style.personStyleName}】"), style.personSTyleDesc);
            view.Window.Box.Height += line.Box.Height;
        }
    }
}
