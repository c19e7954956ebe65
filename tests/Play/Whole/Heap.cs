using System.Reflection;

namespace Yunfan.Tests;

/// <summary>Every object that the static fields of client and server, and the realm, lead to.</summary>
sealed class Heap
{
    const int StepsNamed = 4;

    static readonly Type[] projects = [typeof(GameMain), typeof(Node), typeof(Realm), typeof(Yunfan.Rules.ActivityId)];

    readonly Queue<object> unread = [];

    /// <summary>Each with the first fields on the shortest way to it.</summary>
    public Dictionary<object, string[]> Objects { get; } = new(ReferenceEqualityComparer.Instance);

    public Heap(Realm realm)
    {
        foreach (var field in projects.SelectMany(type => Fields.Static(type.Assembly))) Reach(field.GetValue(null), [Fields.NameOf(field)]);
        Reach(realm, [nameof(Realm)]);
        while (unread.TryDequeue(out var holder)) Read(holder, Objects[holder]);
    }

    void Reach(object value, string[] way)
    {
        // Other threads change these, or they lead to the test and to the runtime.
        if (value is null or MemberInfo or Task or Timer or HttpClient or IConnection or GameSocket or GameRun or System.Reflection.Pointer) return;
        if (value is ValueType) Read(value, way);
        else if (Objects.TryAdd(value, way)) unread.Enqueue(value);
    }

    void Read(object holder, string[] way)
    {
        var type = holder.GetType();
        if (holder is Delegate calls)
            foreach (var call in calls.GetInvocationList()) Reach(call.Target, way);
        else if (holder is Array array && MayLeadOn(type.GetElementType()))
            foreach (var entry in array) Reach(entry, way);
        else if (!type.IsPrimitive)
            foreach (var field in Fields.Of(type).Where(field => MayLeadOn(field.FieldType)))
                Reach(field.GetValue(holder), way.Length < StepsNamed && IsOurs(type) ? [.. way, Fields.NameOf(field)] : way);
    }

    static bool IsOurs(Type type) => type.Namespace?.StartsWith("Yunfan") == true;

    static bool MayLeadOn(Type type) => !type.IsValueType || !type.IsPrimitive && Fields.Of(type).Any(field => MayLeadOn(field.FieldType));
}
