namespace Yunfan.Game;

/// <summary>
/// The id of an event without arguments. Its generic kin carry their argument lists, so that the compiler holds a trigger against
/// the listeners. All convert to their text, by which guides and stories name events.
/// </summary>
public readonly record struct EventId(string Text)
{
    public static implicit operator string(EventId id) => id.Text;
    public override string ToString() => Text;
}

public readonly record struct EventId<A>(string Text)
{
    public static implicit operator string(EventId<A> id) => id.Text;
    public override string ToString() => Text;
}

public readonly record struct EventId<A, B>(string Text)
{
    public static implicit operator string(EventId<A, B> id) => id.Text;
    public override string ToString() => Text;
}

public readonly record struct EventId<A, B, C>(string Text)
{
    public static implicit operator string(EventId<A, B, C> id) => id.Text;
    public override string ToString() => Text;
}

public readonly record struct EventId<A, B, C, D>(string Text)
{
    public static implicit operator string(EventId<A, B, C, D> id) => id.Text;
    public override string ToString() => Text;
}
