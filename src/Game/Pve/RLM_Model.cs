namespace Yunfan.Game;

public class RLM_Model : Proxy<RLM_Model>
{
    /// <summary>The server has told of the maze.</summary>
    public bool IsKnown;
    public bool is_all_finish;
    /// <summary>When the player entered, 0 when he has not; and when the maze is built anew, by the client's clock.</summary>
    public long creat_time;
    public float next_clear_time;

    public bool IsPlaying => IsKnown && creat_time > 0 && !is_all_finish;
    public bool RedPoint => false;
}
