namespace Yunfan.Game;

/// <summary>A card that shows a hero as he will be, or as he was.</summary>
public class PersonItemNew : BasePersonItem
{
    public void SetNextData(PersonVo hero) => SetOntologyData(hero, hero.star + 1);
    public void SetLastStarData(PersonVo hero) => SetOntologyData(hero, hero.star - 1);

    public void SetOntologyData(PersonVo hero, int star)
    {
        SetData(hero);
        SetStarNum(star);
    }

    public void SetNextLevelData(PersonVo hero)
    {
        SetData(hero);
        SetLevel(hero.GetCurLevel() + 1);
    }

    /// <summary>A pale card stands for one that is still missing.</summary>
    public void SetImgA(bool half) => imgIcon.Color = imgRank.Color = Color.White.Alpha(half ? .5f : 1);
}
