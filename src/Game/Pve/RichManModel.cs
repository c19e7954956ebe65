namespace Yunfan.Game;

public class RichManModel : Proxy<RichManModel>
{
    /// <summary>The board that is being played; 0 without one.</summary>
    public int ChapterId => 0;

    /// <summary>An event of the board is being answered; the dice rest meanwhile.</summary>
    public bool EventActivatIng;
}

public class RichManEventDataVo
{
    public int event_id;
    public List<int> datas = [];
}
