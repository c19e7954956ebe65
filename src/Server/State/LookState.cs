namespace Yunfan.Server;

public partial class PlayerState
{
    /// <summary>Heads, frames, city looks and vehicles: what is owned of each kind, and what is worn.</summary>
    public Dictionary<E_FASHION, List<int>> Looks = Enum.GetValues<E_FASHION>().ToDictionary(kind => kind, _ => new List<int> { 1 });
    public Dictionary<E_FASHION, int> Worn = Enum.GetValues<E_FASHION>().ToDictionary(kind => kind, _ => 1);

    /// <summary>What the client keeps with the server under numbers of its own, such as the state of its guides.</summary>
    public Dictionary<long, string> Settings = new() { [1] = "0,0" };
}
