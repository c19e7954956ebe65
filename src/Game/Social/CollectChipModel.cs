namespace Yunfan.Game;

/// <summary>The jigsaw of nine pieces.</summary>
public class CollectChipModel : Singleton_Object<CollectChipModel>
{
    public bool isCanGetReward() => false;
    public int GetNotPutNum() => 9;
}
