using System.Text.RegularExpressions;

namespace Yunfan.Server;

/// <summary>What looks give: those of city, ship and frame to the heroes, those of the hall to the income.</summary>
static partial class LookBonuses
{
    [Bonus]
    static void AddBonuses(Player player, sm_player_fight_data bonuses)
    {
        foreach (var (kind, looks) in player.State.Looks)
            foreach (int id in looks)
            {
                var (owned, worn) = HeroBonusOf(kind, id);
                owned.AddTo(bonuses.BaseData);
                if (player.Look(kind) == id) worn.AddTo(bonuses.BaseData);
            }
    }

    static (HeroBonus Owned, HeroBonus Worn) HeroBonusOf(E_FASHION kind, int id) => kind switch
    {
        E_FASHION.TypeCity when TableDataManager.GetById<TableRoleCityAppearance>(id, false) is { } r =>
            (new(r.ActAttributeAdd1, r.ActAttributeAdd2), new(0, 0, r.UseAttributeAdd1, r.UseAttributeAdd2)),
        E_FASHION.TypeVehicle when TableDataManager.GetById<TableRoleExpatriate>(id, false) is { } r =>
            (new(r.ActAttributeAdd1, r.ActAttributeAdd2), new(0, 0, r.UseAttributeAdd1, r.UseAttributeAdd2)),
        E_FASHION.TypeNamebox when TableDataManager.GetById<TableRolePlayerHeadFrame>(id, false) is { } r =>
            (Read(r.ActicityAttributeDes), Read(r.UseAttributeDes)),
        _ => default,
    };

    [GeneratedRegex(@"勇士(攻击|生命)\+(\d+)(%?)")]
    private static partial Regex BonusWords();

    /// <summary>The table of frames has its bonuses only as the words that the page shows: "勇士生命+50", "勇士攻击+1%".</summary>
    static HeroBonus Read(string words)
    {
        if (BonusWords().Match(words ?? "") is not { Success: true, Groups: var parts }) return default;
        int amount = int.Parse(parts[2].Value);
        var (attack, life) = parts[1].Value == "攻击" ? (amount, 0) : (0, amount);
        return parts[3].Value == "%" ? new(0, 0, attack, life) : new(attack, life);
    }

    /// <summary>By how many percent the hall's looks raise the income of an item. All that the player owns count.</summary>
    public static int HallLooksPercent(this Player player, int item) => player.State.Looks.GetValueOrDefault(E_FASHION.TypeBuildgov, [])
        .Select(static id => TableDataManager.GetById<TableRoleCityHallAppearance>(id, false))
        .OfType<TableRoleCityHallAppearance>()
        .Sum(look => item switch
        {
            MoneyItems.SeaCoins => look.MakeMoneyAdd,
            ItemIds.Steel => look.GangTieAdd,
            MoneyItems.Gold => look.HaungjinAdd,
            _ => 0,
        });
}
