namespace Yunfan.Game;

/// <summary>How a walker looks and steps: pictures going up right and down left, which mirrored give the other two ways.</summary>
public class CityNPCConfigVo(TableCityNpc row)
{
    readonly List<Sprite> topRightSpriteList = [], downLeftSpriteList = [];

    public int pID => row.id;
    public int pFlipbookCount => row.flipbookCount;
    /// <summary>How far one step carries.</summary>
    public float pNextFlipPerDis => row.nextFlipPerDis;
    public float pRefugeeOnTheBoardScale => row.refugeeOnBoardScale;
    public float pRefugeeMoveToHomeScale => row.refugeeMoveToHomeScale;

    /// <summary>The picture of a step, standing on its feet; null for a way that is no diagonal.</summary>
    public Sprite GetSpriteByDir(E_Dir dir, int index, out bool bXFlip)
    {
        if (topRightSpriteList.Count != pFlipbookCount) InitSprite();
        bXFlip = dir is E_Dir.downRight or E_Dir.upLeft;
        var frames = dir switch
        {
            E_Dir.upRight or E_Dir.upLeft => topRightSpriteList,
            E_Dir.downLeft or E_Dir.downRight => downLeftSpriteList,
            _ => null,
        };
        return frames != null && (uint)index < frames.Count ? frames[index] : null;
    }

    void InitSprite()
    {
        topRightSpriteList.Clear();
        downLeftSpriteList.Clear();
        for (int i = 1; i <= pFlipbookCount; i++)
        {
            topRightSpriteList.Add(Frame(1, i));
            downLeftSpriteList.Add(Frame(2, i));
        }
    }

    Sprite Frame(int way, int step) => SpriteManager.GetCityMapNPC($"{pID}-{way}-{step}").pLightSprite?.WithPivot(new(.5f, 0));
}
