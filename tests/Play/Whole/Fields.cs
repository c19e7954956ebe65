using System.Reflection;
using System.Runtime.CompilerServices;

namespace Yunfan.Tests;

/// <summary>For the tests that look into everything that the game holds.</summary>
static class Fields
{
    const BindingFlags Declared = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly Dictionary<Type, FieldInfo[]> known = [];

    /// <summary>Whatever lasts hangs on one of these. Those of generic base classes are among them, as a single instance's is.</summary>
    public static IEnumerable<FieldInfo> Static(Assembly assembly) =>
        from type in assembly.GetTypes().SelectMany(WithBases).Distinct()
        where type.Assembly == assembly && !type.ContainsGenericParameters && !type.IsDefined(typeof(CompilerGeneratedAttribute))
        from field in type.GetFields(Declared | BindingFlags.Static)
        where !field.IsLiteral
        select field;

    /// <summary>All fields of an object of this type, the inherited ones too.</summary>
    public static FieldInfo[] Of(Type type) =>
        known.GetValueOrDefault(type) ?? (known[type] = [.. WithBases(type).SelectMany(own => own.GetFields(Declared | BindingFlags.Instance))]);

    public static string NameOf(FieldInfo field) => $"{field.DeclaringType.Name}.{PlainName(field)}";

    /// <summary>The field behind a property or a parameter is named like it.</summary>
    public static string PlainName(FieldInfo field) => field.Name.TrimStart('<').Split('>')[0];

    static IEnumerable<Type> WithBases(Type type)
    {
        for (; type != null; type = type.BaseType) yield return type;
    }
}
