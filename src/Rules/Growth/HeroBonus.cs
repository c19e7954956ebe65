namespace Yunfan.Rules;

/// <summary>What something that the player owns gives all his heroes: points, and percents on top.</summary>
public readonly record struct HeroBonus(int Attack = 0, int Life = 0, float AttackPercent = 0, float LifePercent = 0)
{
    const int PerPercent = 100;

    public HeroBonus Times(int copies) => new(Attack * copies, Life * copies, AttackPercent * copies, LifePercent * copies);

    public void AddTo(save_fight_data heroes)
    {
        heroes.Attack += Attack;
        heroes.MaxHp += Life;
        heroes.AttRate += (long)(AttackPercent * PerPercent);
        heroes.HpRate += (long)(LifePercent * PerPercent);
    }
}
