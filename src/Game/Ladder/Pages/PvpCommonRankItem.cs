namespace Yunfan.Game;

/// <summary>A standing on the ladder: medal, stars, name and points. A layout may leave out any part but the medal.</summary>
public sealed class PvpCommonRankItem : Component
{
    public Image imgRankMedal;
    public MiscStars miscStar;

    /// <summary>Takes the place of the row where there is none, or where the grade has too many stars for it.</summary>
    public Node objStarCount;
    public Label textRankStar, textRankName, textExp;
    public ProgressBar progressExp;

    /// <summary>Seconds in which the bar fills; with 0 it jumps.</summary>
    public float progressAnimTime = 1;

    /// <summary>A grade that does not exist shows nothing.</summary>
    public void SetData(LadderStanding standing)
    {
        Node.Active = standing.Title != null;
        if (standing.Title is not { } title) return;
        imgRankMedal.Sprite = SpriteManager.GetPvpRankIcon($"rank_{title.id}");
        if (textRankName) textRankName.Text = title.rankName;
        ShowStars(standing.Star, title.maxStar);

        int exp = Math.Clamp(standing.Exp, 0, title.perStarScore);
        if (progressExp) progressExp.SetPercentage((float)exp / title.perStarScore, progressAnimTime);
        if (textExp) textExp.Text = $"{exp}/{title.perStarScore}";
    }

    void ShowStars(int stars, int maxStar)
    {
        bool isRow = miscStar && maxStar <= PvpRankConfig.MostStarsInARow;
        objStarCount.Active = !isRow;
        textRankStar.Text = $"x{stars}";
        if (miscStar) miscStar.Node.Active = isRow;
        if (!isRow) return;
        miscStar.SetMaxStar(maxStar);
        miscStar.SetStar(stars);
    }
}
