namespace Yunfan.Game;

/// <summary>The badge of a member's grade. A tap tells for a moment what the grade is.</summary>
public sealed class CampOfficalIcon : Component
{
    /// <summary>The first rows of the table of offices describe the grades; the two highest share one.</summary>
    const int DescribedGrades = 5;
    const float TipTime = 1.5f;

    public Label tips;

    /// <summary>The ground of the text, which is shown and hidden with it.</summary>
    public Node tipsBubble;
    Tween _seq;

    public static Sprite Badge(int grade) => SpriteManager.GetCommonSprite($"camp_R{Math.Max(1, grade)}");

    /// <summary>Takes a grade, 1 to 6.</summary>
    public void SetData(int offical)
    {
        Get<Image>().Sprite = Badge(offical);
        tips.Text = TableDataManager.GetById<TableCampOffical>(Math.Clamp(offical, 1, DescribedGrades)).desc;
        Get<ButtonScaler>().onClick = ShowTips;
    }

    public void SetOffice(int offcialId) => SetData(AllianceRules.GradeOf(offcialId));

    // A row that has left the list comes back with another member.
    protected override void OnDeactivated() => tipsBubble.Active = false;

    void ShowTips()
    {
        tipsBubble.Active = true;
        _seq?.Kill();
        _seq = Tween.Sequence().Wait(TipTime).OnComplete(() => tipsBubble.Active = false);
    }
}
