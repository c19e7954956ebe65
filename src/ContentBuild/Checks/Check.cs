using System.Reflection;

namespace Yunfan.ContentBuild;

/// <summary>Marks a static method that checks the content: it takes the <see cref="Content"/>, or only its <see cref="TableSet"/>.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class RuleAttribute : Attribute;

/// <summary>
/// The rules that content keeps. Each is a small class of its own; whatever one of them finds stops the build, with file and
/// line. They also tell which pictures are wanted, so they run before anything is drawn.
/// </summary>
public static class Check
{
    /// <summary>Runs all rules that take this kind of subject. They add to these problems.</summary>
    public static void Run<T>(T subject, List<Problem> problems)
    {
        var rules =
            from type in typeof(Check).Assembly.GetTypes().OrderBy(t => t.Name, StringComparer.Ordinal)
            from method in type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)
            where method.IsDefined(typeof(RuleAttribute)) && method.GetParameters()[0].ParameterType == typeof(T)
            select method.CreateDelegate<Action<T>>();
        foreach (var rule in rules)
        {
            try { rule(subject); }
            catch (Exception) when (problems.Count > 0) { }      // it has stumbled over a mistake that is told already
        }
    }
}
