namespace Yunfan.Tests.Bot;

/// <summary>Makes a plain mount for each hero of the team.</summary>
sealed class Stableman(Seat seat) : Role(seat)
{
    const int Garage = 206;

    public override void Pursue(Goal task)
    {
        if (task.Fact == Fact.Mounts) Make();
    }

    public override void Tend(Goal task)
    {
        if (State.Mounts.Count < HeroRules.TeamSize) Make();
        int oldEnough = Row<TableOpenFunc>((int)TableOpenFuncEnum.Carbarn).personLevel;
        var walkers = Team.FindAll(hero => hero.Mount == 0 && Me.LevelOf(hero) >= oldEnough);
        var idle = State.Mounts.FindAll(mount => Team.TrueForAll(hero => hero.Mount != mount.Id));
        foreach (var (hero, mount) in walkers.Zip(idle)) Do(new cm_waiter_equip_ride { ObjId = hero.Id, RideId = mount.Id });
    }

    void Make()
    {
        var plain = Rows<TableRide>()[0];
        bool hasGarage = State.City.Buildings.Exists(building => building is { Template: Garage, Done: 0 });
        if (hasGarage && CanPay(ItemList.Parse($"{plain.activeConsume},{plain.activeConsumeCurrency}"))) Do(new cm_ride_create { RideId = plain.id });
    }
}
