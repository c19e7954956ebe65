using System.Xml.Linq;

namespace Yunfan.Game;

/// <summary>A lesson inside a battle, as BattleGuides.xml defines it.</summary>
public sealed class MTGuideConfigVo : XmlBasicConfigVo
{
    /// <summary>The dungeon in which it is taught; 0 for any.</summary>
    public int pExpectDungeonID { get; private set; }

    public void CopyFrom(MTGuideConfigVo other) => pExpectDungeonID = other.pExpectDungeonID;
    public override void FromXml(XElement node_) =>
        pExpectDungeonID = node_.Elements("Condition").Elements("Dungeon").LastOrDefault().Read("id", pExpectDungeonID);
}

public sealed class MTGuideVo(MTGuideConfigVo config)
{
    public MTGuideConfigVo pConfigVo => config;

    public bool IsCanGuide() => false;
}

/// <summary>What the lessons know of the battle that runs.</summary>
public sealed class MTGuideGameCtx
{
    public int pChapter { get; private set; }
    public int pFloor { get; private set; }

    public void SetChapter(int chapter, int floor) => (pChapter, pFloor) = (chapter, floor);
}
