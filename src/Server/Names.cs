namespace Yunfan.Server;

/// <summary>Names of players: what is allowed, and inventing new ones.</summary>
public static class Names
{
    static readonly string[] first = ["云", "海", "星", "白", "南", "青", "沐", "江", "苏", "林", "叶", "顾", "秦", "陆", "温", "夏", "千", "乐", "小", "老"];
    static readonly string[] second = ["帆", "潮", "鸥", "屿", "舟", "岚", "汐", "月", "川", "桥", "风", "晴", "澜", "歌", "棠", "堂主", "船长", "掌柜", "不眠", "听雨"];
    static readonly string[] banned = ["管理员", "客服", "官方", "系统", "GM", "admin"];

    public static string Invent(Random random) => random.Pick(first) + random.Pick(second);

    /// <summary>A name that nobody has; a number follows once the plain ones run out.</summary>
    public static string Free(Realm realm)
    {
        for (int tries = 0; ; tries++)
        {
            var name = Invent(realm.Random) + (tries < 20 ? "" : realm.Random.Next(1, 10_000));
            if (!realm.IsNameTaken(name)) return name;
        }
    }

    /// <summary>Chinese characters, Latin letters and digits, as clients show them, and no word that feigns authority.</summary>
    public static bool IsAllowed(string name) =>
        name.Length is > 0 and <= NameRules.MaxLength
        && name.All(c => c is >= '\u4e00' and <= '\u9fa5' || char.IsAsciiLetterOrDigit(c))
        && !banned.Any(word => name.Contains(word, StringComparison.OrdinalIgnoreCase));
}
