namespace Yunfan.Rules;

public static class NameRules
{
    /// <summary>The most characters of a player's name. Login.xml names the same for the client's fields.</summary>
    public const int MaxLength = 8;
}
