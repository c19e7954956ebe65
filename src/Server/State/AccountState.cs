namespace Yunfan.Server;

public partial class RealmState
{
    /// <summary>What is known of an account besides its roles; most have no entry.</summary>
    public Dictionary<string, AccountState> Accounts = [];
}

public class AccountState
{
    /// <summary>Real-name mode: 0 and 1 not verified, 2 to 4 minors by age, 5 adult.</summary>
    public int Mode = 5;

    /// <summary>0 and 1 may play; below, the reason why not.</summary>
    public int CanPlay = 1;
}
