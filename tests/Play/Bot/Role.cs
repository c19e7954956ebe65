using Google.Protobuf;

namespace Yunfan.Tests.Bot;

/// <summary>One kind of thing that a player does. A new feature that the main line names gets a role in the <see cref="Captain"/>'s list.</summary>
abstract class Role(Seat seat)
{
    protected const int SeaCoins = 101, Diamonds = 102, Gold = 103;
    const int BattlesInARow = 4;

    protected Seat Seat => seat;
    protected Player Me => seat.Me;
    protected PlayerState State => seat.Me.State;
    protected long Now => Me.Realm.Clock.Now;
    protected List<HeroState> Team => Me.Team(0);
    protected IEnumerable<int> TeamIds => Team.Select(hero => hero.Id);

    /// <summary>Takes a step towards the main task, if that is this role's business and a step is possible.</summary>
    public virtual void Pursue(Goal task) { }

    /// <summary>Does what the red points ask for. The main task is given so that nothing is spent which it needs.</summary>
    public virtual void Tend(Goal task) { }

    protected void Do(IMessage request, double seconds = Seat.Tap) => seat.Do(request, seconds);
    protected bool IsOpen(TableOpenFuncEnum function) => Me.IsOpen(function);
    protected bool CanPay(IEnumerable<(int Item, long Count)> price) => price.All(part => Me.Count(part.Item) >= part.Count);
    protected bool CanPay(int item, long count) => Me.Count(item) >= count;

    /// <summary>Goes on while it wins, but only for a few battles of one kind in a row.</summary>
    protected static void Repeat(Func<bool> win)
    {
        for (int battles = 0; battles < BattlesInARow && win(); battles++) { }
    }

    protected static List<T> Rows<T>() where T : class => TableDataManager.GetAll<T>();

    /// <summary>Null when there is no such row.</summary>
    protected static T Row<T>(int id) where T : class => TableDataManager.GetById<T>(id, false);
}
