namespace Yunfan.Server;

/// <summary>The recruiting centre: an invitation is paid, and after a while a hero waits to be fetched.</summary>
static class RecruitCommands
{
    /// <summary>The client counts whole seconds and may be this many milliseconds ahead.</summary>
    const long Early = 1500;

    /// <summary>How often the better kind of hero comes.</summary>
    const double Luck = .15;

    static long TimeLeft(Player player, int place) => Math.Max(0, player.State.Invitations.GetValueOrDefault(place) - player.Realm.Clock.Now);

    static TableTalentCenter InvitingPlace(Player player, int id) =>
        player.State.Invitations.ContainsKey(id) ? TableDataManager.GetById<TableTalentCenter>(id) : throw player.Refuse("还没有发出招募");

    [On(Moment.Enter, Phase.Heroes), On(Moment.Return)]
    static void PushPlaces(Player player) => player.Push(GAME.G_SMWaiterCenterList, new sm_waiter_center_list_data
    {
        CenterList =
        {
            from place in TableDataManager.GetAll<TableTalentCenter>()
            let left = TimeLeft(player, place.id)
            let hasCome = player.State.Invitations.ContainsKey(place.id) && left <= Early
            select new waiter_center_data { HireId = place.id, OverTime = left, IsGet = hasCome },
        },
    });

    [Command(GAME.G_CMWaiterCenterHireStart, Needs = TableOpenFuncEnum.TalentCenter)]
    static sm_waiter_center_hire_start Invite(Player player, cm_waiter_center_hire_start request)
    {
        var place = TableDataManager.GetById<TableTalentCenter>(request.HireId, false);
        if (place == null || player.State.Level < place.needLevel) throw player.Refuse("该招募位尚未解锁");
        if (player.State.Invitations.ContainsKey(place.id)) throw player.Refuse("招募中");
        player.Pay(place.consumeId, place.consumeNum);
        player.State.Invitations[place.id] = player.Realm.Clock.Now + place.recruitTime * 1000;
        player.Report(Fact.HeroesInvited);
        return new() { HireId = place.id, OverTime = place.recruitTime * 1000 };
    }

    [Command(GAME.G_CMWaiterCenterQuickTime)]
    static sm_waiter_center_quick_time Hurry(Player player, cm_waiter_center_quick_time request)
    {
        var place = InvitingPlace(player, request.HireId);
        player.Pay(MoneyItems.Diamonds, RecruitRules.SkipPrice(TimeLeft(player, place.id) / 1000));
        player.State.Invitations[place.id] = player.Realm.Clock.Now;
        return new() { HireId = place.id };
    }

    [Command(GAME.G_CMWaiterCenterGetReward)]
    static sm_waiter_center_get_reward Fetch(Player player, cm_waiter_center_get_reward request)
    {
        var place = InvitingPlace(player, request.HireId);
        if (TimeLeft(player, place.id) > Early) throw player.Refuse("勇士还在路上");
        player.State.Invitations.Remove(place.id);
        var random = player.Realm.Random;
        var (least, most) = RecruitRules.Stars(place);
        int star = random.NextDouble() < Luck ? most : least;
        var candidates = TableDataManager.GetAll<TablePerson>().FindAll(row => row.starNum == star);
        var hero = player.GiveHero(random.Pick(candidates).id);
        return new() { HireId = place.id, WaiterObjId = hero.Id, WaiterId = hero.Template };
    }
}
