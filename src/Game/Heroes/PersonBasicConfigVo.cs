using System.Xml.Linq;

namespace Yunfan.Game;

/// <summary>The teams that a player can have, and what opens them.</summary>
public class PersonBasicConfigVo : XmlBasicConfigVo
{
    /// <param name="pSepcLock">A rule of its own opens the team, not the level.</param>
    /// <param name="pLockTips">Said while it is closed; {0} is the level.</param>
    public sealed record TeamDataVo(string pName, int pNeedLevel, bool pSepcLock, string pLockTips);

    public sealed record TeamListDataVo(int pMaxTeamCount, List<TeamDataVo> pTeamDataList);

    public TeamListDataVo pTeamListData { get; private set; } = new(0, []);

    public override void FromXml(XElement node_)
    {
        if (node_.Element("TeamList") is not { } list) return;
        pTeamListData = new(list.Read("maxTeamCount", 0), [.. list.Elements("Team").Select(Team)]);

        static TeamDataVo Team(XElement team) =>
            new(team.Read("name", ""), team.Read("needLevel", 0), team.Read("specLock", false), team.Read("lockTips", ""));
    }
}
