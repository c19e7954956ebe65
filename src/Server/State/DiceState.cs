namespace Yunfan.Server;

public partial class PlayerState
{
    public DiceState Dice = new();
}

public class DiceState
{
    /// <summary>The city whose board he is on, 0 for none; and his square there.</summary>
    public int Chapter, Step;

    /// <summary>Bit i says that he has stopped on square i.</summary>
    public long Visited;

    public int MaxChapter = 1;
    public bool MaxIsFinished;

    /// <summary>What waits for his answer, and the gods who follow him.</summary>
    public List<DiceEvent> Events = [];
    public int LastEventId;
}

public class DiceEvent
{
    public int Id;
    public E_RichManEventType Kind;

    /// <summary>As the client gets them.</summary>
    public List<int> Datas = [];

    /// <summary>Its row of RuleDiceOffer, and when it lapses; 0 for none and never.</summary>
    public int Offer;
    public long End;
}
