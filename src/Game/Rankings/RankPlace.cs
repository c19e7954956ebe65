namespace Yunfan.Game;

/// <summary>A place in a ranking: a medal for the first three, a number for the others. Place 0 is outside the list.</summary>
public sealed class RankPlace : Component
{
    const int Medals = 3;

    public Image imgMedal;
    public Label textRank;

    public void SetData(int rank)
    {
        bool hasMedal = rank is > 0 and <= Medals;
        imgMedal.Node.Active = hasMedal;
        if (hasMedal) imgMedal.Sprite = SpriteManager.GetPvpRankUI($"Rank{rank}");
        textRank.Text = hasMedal ? "" : rank == 0 ? "---" : rank.ToString();
    }
}
