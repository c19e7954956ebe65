using Google.Protobuf;

namespace Yunfan.Server;

/// <summary>
/// A player of this realm, here or away, with what every command needs: answers and pushes, purse and bag, facts and timers.
/// Changes of purse and bag are collected and pushed before the next message goes out, since pages compare what they show.
/// </summary>
public sealed class Player(Realm realm, PlayerState state)
{
    const int MaxPieces = 1000;
    readonly HashSet<MONEY_TYPE> changedMoney = [];
    readonly List<ItemState> changedItems = [];
    int gainedExperience;
    readonly HashSet<Fact> reported = [];

    public readonly Realm Realm = realm;
    public readonly PlayerState State = state;

    /// <summary>The player's connection, or null while away.</summary>
    public Session Session;

    /// <summary>The last request that has come from his client, and its day; 0 when the server was restarted since.</summary>
    internal (long Number, int Day) LastRequest;

    /// <summary>The battle that the player is in, the one that was announced to him, and his last one; null for none.</summary>
    internal RunningFight Battle;
    internal Fight OfferedFight;
    internal BattleSession LastBattle;

    public bool IsInvented => Cast.Includes(State.Id);

    /// <summary>Facts reported since the last <see cref="Moment.Progress"/>.</summary>
    public IReadOnlySet<Fact> Reported => reported;

    /// <summary>What he was sent lately, heard or not.</summary>
    internal readonly Outbox Outbox = new();

    /// <summary>Sends a message. What an absent player or a broken connection misses comes on the next one.</summary>
    public void Push(GAME command, IMessage message)
    {
        PushChanges();
        Deliver(command, message);
    }

    void Deliver(GAME command, IMessage message)
    {
        if (IsInvented) return;
        var envelope = new msg_rsp { Cmd = (int)command, Data = message.ToByteString(), Number = Realm.NextNumber() };
        Outbox.Add(envelope, Realm.Clock.Now);
        Session?.Connection.Send(envelope);
    }

    /// <summary>A short text on the player's screen, for instance why a request was refused.</summary>
    public void Notify(string text) => Push(GAME.G_SMNotifyText, new sm_send_notify_text { NotifyText = text });

    /// <summary>Tells the player why his request is refused: <c>throw player.Refuse("钻石不足")</c>.</summary>
    public Refusal Refuse(string why)
    {
        Notify(why);
        return new(why);
    }

    // Purse and bag

    public long Money(MONEY_TYPE type) => State.Money.GetValueOrDefault(type);

    /// <summary>How many the player has of an item, be it a currency's item or one in the bag.</summary>
    public long Count(int item) =>
        MoneyItems.KindOf(item) is { } type ? Money(type) : State.Items.Where(i => i.Template == item).Sum(i => (long)i.Count);

    public void Give(MONEY_TYPE type, long count)
    {
        if (count < 0) throw new ArgumentOutOfRangeException(nameof(count));
        if (count == 0) return;
        State.Money[type] = long.CreateSaturating((Int128)Money(type) + count);
        changedMoney.Add(type);
    }

    public void Give(int item, long count)
    {
        if (count < 0) throw new ArgumentOutOfRangeException(nameof(count));
        if (count == 0) return;
        if (MoneyItems.KindOf(item) is { } type) Give(type, count);
        else if (item == ItemIds.Experience) GiveExperience(int.CreateSaturating(count));
        else if (item == ItemIds.FloorPiece) this.Grow((int)Math.Min(count, CityPlan.Home.Count));
        else if (ItemRows.Find(item) is { } row && Handlers.Grants.TryGetValue(row.itemType, out var grant)) grant(this, row, count);
        else if (ItemRows.IsSingle(item)) GivePieces(item, count);
        else Add(State.Items.Find(i => i.Template == item) ?? NewStack(item), count);
    }

    /// <summary>Puts new things into the bag that lie there singly, and gives them for whatever else a new one needs.</summary>
    public List<ItemState> GivePieces(int item, long count)
    {
        List<ItemState> pieces = [];
        while (pieces.Count < Math.Min(count, MaxPieces)) pieces.Add(NewStack(item));
        foreach (var piece in pieces) Add(piece, 1);
        return pieces;
    }

    /// <summary>Returns a piece to the bag that was taken out of it to be worn.</summary>
    public void PutBack(ItemState piece)
    {
        State.Items.Add(piece);
        Add(piece, 1);
    }

    ItemState NewStack(int item)
    {
        var stack = new ItemState { Id = ++State.LastItemId, Template = item, Created = Realm.Clock.Now };
        State.Items.Add(stack);
        return stack;
    }

    void Add(ItemState stack, long count)
    {
        stack.Count = int.CreateSaturating(stack.Count + count);
        Changed(stack);
    }

    /// <summary>Experience of the city. The next level does not come by itself: the player asks for it.</summary>
    public void GiveExperience(int count)
    {
        State.Exp = int.CreateSaturating((long)State.Exp + count);
        gainedExperience += count;
    }

    /// <summary>Gives a reward as <see cref="ItemList"/> reads it from a table.</summary>
    public void Give(IEnumerable<(int Item, long Count)> reward)
    {
        foreach (var (item, count) in reward) Give(item, count);
    }

    /// <summary>Pays a price, or nothing at all when there is too little of it. Counts below 1 are refused.</summary>
    public bool TryTake(MONEY_TYPE type, long count)
    {
        if (count < 1 || Money(type) < count) return false;
        State.Money[type] -= count;
        changedMoney.Add(type);
        if (type == MONEY_TYPE.Gold) Report(Fact.DiamondsSpent, 0, count);
        return true;
    }

    public bool TryTake(int item, long count)
    {
        if (MoneyItems.KindOf(item) is { } type) return TryTake(type, count);
        if (count < 1 || Count(item) < count) return false;
        foreach (var stack in State.Items.Where(i => i.Template == item).ToList())
        {
            int part = (int)Math.Min(count, stack.Count);
            if (part > 0) Take(stack, part);
            count -= part;
        }
        return true;
    }

    /// <summary>Takes from one stack, which must hold that many.</summary>
    public void Take(ItemState stack, int count)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(count, 1);
        ArgumentOutOfRangeException.ThrowIfGreaterThan(count, stack.Count);
        stack.Count -= count;
        if (stack.Count == 0) State.Items.Remove(stack);
        Changed(stack);
    }

    /// <summary>Takes all of a list of items and counts, or nothing.</summary>
    public bool TryTake(IEnumerable<(int Item, long Count)> price)
    {
        var sums = price.GroupBy(p => p.Item).Select(g => (Item: g.Key, Count: g.Sum(p => p.Count))).ToList();
        if (price.Any(p => p.Count < 1) || sums.Any(p => Count(p.Item) < p.Count)) return false;
        foreach (var (item, count) in sums) TryTake(item, count);
        return true;
    }

    /// <summary>Takes a price, or refuses the request and names what is short. Entries of no items cost nothing.</summary>
    public void Pay(IEnumerable<(int Item, long Count)> price)
    {
        var due = price.Where(p => p.Count != 0).ToList();
        if (TryTake(due)) return;
        int missing = due.Find(p => Count(p.Item) < p.Count).Item;
        throw Refuse($"{ItemRows.Find(missing)?.itemName ?? "道具"}不足");
    }

    public void Pay(int item, long count) => Pay([(item, count)]);

    /// <summary>Marks a stack whose record the client must get anew; a count of 0 removes it there.</summary>
    public void Changed(ItemState stack)
    {
        if (!changedItems.Contains(stack)) changedItems.Add(stack);
    }

    internal void PushChanges()
    {
        if (changedMoney.Contains(MONEY_TYPE.ClientHongXin))      // the client keeps its hearts with the friends
            Deliver(GAME.G_SMFriendupdateHeart, new sm_friend_update_heart { HeartValue = int.CreateSaturating(Money(MONEY_TYPE.ClientHongXin)) });
        foreach (var type in changedMoney)
            Deliver(GAME.G_SMPlayerUpdataMoney, new sm_player_update_money { MoneyInfo = new() { MoneyType = type, Count = Money(type) } });
        changedMoney.Clear();
        if (gainedExperience > 0)
            Deliver(GAME.G_SMPlayerUpdataExp, new sm_player_update_exp { Level = State.Level, Exp = State.Exp, ChangeValue = gainedExperience });
        gainedExperience = 0;
        if (changedItems.Count == 0) return;
        Deliver(GAME.G_SMStorageUpdateItemList, new sm_storage_updata_object_list { Items = { changedItems.Select(i => i.ToMessage()) } });
        changedItems.Clear();
    }

    // Facts and timers

    /// <summary>Tells the tasks that something has happened, n times.</summary>
    public void Report(Fact fact, int argument = 0, long n = 1)
    {
        State.Facts[Facts.Key(fact)] = Facts.Count(this, fact) + n;
        if (argument > 0) State.Facts[Facts.Key(fact, argument)] = Facts.Count(this, fact, argument) + n;
        reported.Add(fact);
    }

    /// <summary>Tells the tasks that something has come so far: what counts is the highest value, not how often it was reached.</summary>
    public void Reach(Fact fact, int argument, long value)
    {
        foreach (int key in new[] { 0, argument })
            if (Facts.Count(this, fact, key) < value) State.Facts[Facts.Key(fact, key)] = value;
        reported.Add(fact);
    }

    /// <summary>Tells the tasks of a place in a ranking: what counts is the best one so far.</summary>
    public void ReachPlace(Fact fact, int place)
    {
        long best = Facts.Count(this, fact);
        State.Facts[Facts.Key(fact)] = best == 0 ? place : Math.Min(best, place);
        reported.Add(fact);
    }

    /// <summary>Calls a method marked <c>[Timer]</c> later, whether the player is here then or not.</summary>
    public void After(TimeSpan time, Action<Player, long> method, long argument = 0) => Realm.Timers.Add(this, time, method, argument);

    public void CancelTimer(Action<Player, long> method, long argument = 0) => Realm.Timers.Cancel(this, method, argument);

    /// <summary>Ends a request or timer: what it changed goes out, and the tasks look at what it reported.</summary>
    internal void Settle()
    {
        PushChanges();
        if (reported.Count == 0) return;
        Handlers.Run(Moment.Progress, this);
        reported.Clear();
        PushChanges();
    }

    // Coming and going

    /// <summary>Makes a session the player's only one; an earlier one is told that the account is in use elsewhere.</summary>
    internal void Attach(Session session, bool tellEarlier)
    {
        if (Session != null && Session != session)
        {
            if (tellEarlier) Session.Abort(ABORT_REASON.RepeatOnline);
            else Session.Connection.Abort();
            Session.Player = null;
        }
        if (session.Player != this) Realm.Leave(session);
        Session = session;
        session.Player = this;
        State.LastSeen = Realm.Clock.Now;
    }

    /// <summary>Throws the player out; the client has to log in again to come back.</summary>
    public void Kick(ABORT_REASON reason)
    {
        State.TokenHash = [];
        if (Session is not { } session) return;
        session.Abort(reason);
        Realm.Leave(session);      // whatever it still sends until its connection ends is not played any more
    }

    internal void BeginDay()
    {
        int today = Realm.Clock.Today;
        if (today <= State.LastDay) return;
        bool isNewWeek = ServerClock.WeekOf(today) > ServerClock.WeekOf(State.LastDay);
        State.LastDay = today;
        State.LoginDays++;
        if (isNewWeek) Handlers.Run(Moment.NewWeek, this);
        Handlers.Run(Moment.NewDay, this);
        Report(Fact.LoginDay);      // after them: the new day's tasks count it
        Settle();
    }
}
