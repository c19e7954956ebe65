using System.Reflection;

namespace Yunfan.Server;

/// <summary>
/// Finds the static methods that carry an attribute. This is how features plug into each other: the one that asks declares an
/// attribute, the others mark a method, and nobody edits a shared list.
/// </summary>
static class Marked
{
    const BindingFlags Static = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>In the order of their classes' names, so that a game does not depend on the order of compiling.</summary>
    static readonly MethodInfo[] methods =
    [
        .. typeof(Marked).Assembly.GetTypes().OrderBy(t => t.FullName, StringComparer.Ordinal).SelectMany(t => t.GetMethods(Static)),
    ];

    public static IEnumerable<(TMark Mark, MethodInfo Method)> With<TMark>() where TMark : Attribute =>
        from method in methods
        from mark in method.GetCustomAttributes<TMark>()
        select (mark, method);

    /// <summary>The marked methods as delegates. Keep the result in a static field.</summary>
    public static (TMark Mark, TMethod Method)[] With<TMark, TMethod>() where TMark : Attribute where TMethod : Delegate =>
        [.. With<TMark>().Select(found => (found.Mark, found.Method.CreateDelegate<TMethod>()))];
}
