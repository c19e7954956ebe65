namespace Yunfan.Server;

// How other features have their say about a hero. Each marks a static method that takes the player and the hero first.

/// <summary>Marks a method (Player, HeroState) that answers why the hero can neither be used up nor dismissed now; null when he can.</summary>
[AttributeUsage(AttributeTargets.Method)]
public class HeroBusyAttribute : Attribute;

/// <summary>Marks a method (Player, HeroState, HeroProps) that adds to a hero's attributes. Whoever changes them calls PushPower.</summary>
[AttributeUsage(AttributeTargets.Method)]
public class HeroBonusAttribute : Attribute;

/// <summary>Marks a method (Player, HeroState) that answers the level which the hero has in place of his own; null for none.</summary>
[AttributeUsage(AttributeTargets.Method)]
public class HeroLevelAttribute : Attribute;

/// <summary>Marks a method (Player, HeroState, WaiterData) that fills its part of the record which the client gets.</summary>
[AttributeUsage(AttributeTargets.Method)]
public class HeroRecordAttribute : Attribute;

/// <summary>Marks a method (Player, HeroState, arena_waiter_data) that adds what the hero takes into battle besides attributes.</summary>
[AttributeUsage(AttributeTargets.Method)]
public class HeroFighterAttribute : Attribute;

/// <summary>Marks a method (Player, HeroState) that gives back what a hero wears, before he is reborn or leaves.</summary>
[AttributeUsage(AttributeTargets.Method)]
public class HeroUndressAttribute : Attribute;

/// <summary>Marks a method (Player, HeroState) that runs before a hero leaves for good: it takes the rest back, or forgets him.</summary>
[AttributeUsage(AttributeTargets.Method)]
public class HeroLeavesAttribute : Attribute;

static class HeroHooks
{
    public static readonly Func<Player, HeroState, string>[] Busy = Methods<HeroBusyAttribute, Func<Player, HeroState, string>>();
    public static readonly Action<Player, HeroState, HeroProps>[] Bonus = Methods<HeroBonusAttribute, Action<Player, HeroState, HeroProps>>();
    public static readonly Func<Player, HeroState, int?>[] Level = Methods<HeroLevelAttribute, Func<Player, HeroState, int?>>();
    public static readonly Action<Player, HeroState, WaiterData>[] Record = Methods<HeroRecordAttribute, Action<Player, HeroState, WaiterData>>();
    public static readonly Action<Player, HeroState, arena_waiter_data>[] Fighter =
        Methods<HeroFighterAttribute, Action<Player, HeroState, arena_waiter_data>>();
    public static readonly Action<Player, HeroState>[] Undress = Methods<HeroUndressAttribute, Action<Player, HeroState>>();
    public static readonly Action<Player, HeroState>[] Leaves = Methods<HeroLeavesAttribute, Action<Player, HeroState>>();

    static TMethod[] Methods<TMark, TMethod>() where TMark : Attribute where TMethod : Delegate =>
        Array.ConvertAll(Marked.With<TMark, TMethod>(), static found => found.Method);
}
