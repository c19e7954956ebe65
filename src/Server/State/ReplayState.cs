namespace Yunfan.Server;

public partial class PlayerState
{
    /// <summary>The last battles, oldest first.</summary>
    public List<ReplayState> Replays = [];
}

public class ReplayState
{
    public long Id;
    public E_Fight_Type Type;

    /// <summary>The battle's messages, deflated.</summary>
    public byte[] Packed = [];
}
