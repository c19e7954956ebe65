namespace Yunfan.Server;

public partial class PlayerState
{
    /// <summary>The last task of the main line whose reward was taken.</summary>
    public int DoneTask;
}
