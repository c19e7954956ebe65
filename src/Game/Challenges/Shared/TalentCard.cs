namespace Yunfan.Game;

/// <summary>What a card tells of a talent. The maze and the city's defence each have a table of them.</summary>
public sealed record Talent(string Name, int Quality, int Icon, string Text)
{
    public static Talent OfMaze(int id) =>
        TableDataManager.GetById<TableRogerLikeTalent>(id) is { } row ? new(row.tName, row.tQuality, row.tIcon, row.tDesc) : null;

    public static Talent OfDefence(int id) =>
        TableDataManager.GetById<TableKillsCityTalent>(id) is { } row ? new(row.tName, row.tQuality, row.tIcon, row.tDesc) : null;
}

public sealed class TalentCard : Component
{
    const int FirstQualityWord = 31300018;

    public Image qualityBg, talentIcon;
    public Label quality, talentName, talentDesc;
    public Node objSelect;

    public void SetData(Talent talent)
    {
        if (talent == null) return;
        qualityBg.Sprite = SpriteManager.GetRogerLikeTalentQuality(talent.Quality);
        talentIcon.Sprite = SpriteManager.GetRogerLikeTalent(talent.Icon);
        quality.Text = WordConfig.GetText(FirstQualityWord + talent.Quality - 1);
        (talentName.Text, talentDesc.Text) = (talent.Name, talent.Text);
    }

    public void SetSelect(bool selected) => objSelect.Active = selected;
}
