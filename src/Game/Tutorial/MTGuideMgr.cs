namespace Yunfan.Game;

/// <summary>Runs the lessons inside battles. The board asks here what the current one forbids.</summary>
public class MTGuideMgr : Proxy<MTGuideMgr>
{
    public MTGuideVo pActiveGuide => null;

    /// <summary>Ends the lesson that runs and begins this one, if it is one.</summary>
    public void ForcePlayGuide(MTGuideVo guide) { }

    public void StopGuide() { }

    /// <summary>The lesson points at something other than a gem.</summary>
    public bool IsGuideTargetButNotElement() => false;

    public bool CheckMTDragValidGuide(CellPos pos, E_DragDirection dir) => true;
}
