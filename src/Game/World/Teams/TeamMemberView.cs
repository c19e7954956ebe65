namespace Yunfan.Game;

/// <summary>What the seats of a boss team and of a mass attack both show.</summary>
public class TeamMemberView : UIViewBase
{
    public Node nullObj, infoObj, leaderFlag;
    public HeadCtrlNew HeadFrame;
    public Label name, power;
    public FleetHeroes heroes;

    public static void LookAt(long charId)
    {
        if (charId == UserDataModel.Instance.UID) TipsUIManager.Instance.ShowWordsById(WordIds.ThatIsYou);
        else OtherPlayerInfoUI.Open(charId);
    }

    /// <summary>Null for an empty seat.</summary>
    public void Show(CampTeamUserDataVo member, bool isLeader)
    {
        (nullObj.Active, infoObj.Active) = (member == null, member != null);
        if (member == null) return;
        leaderFlag.Active = isLeader;
        HeadFrame.SetData(member.headframeid, member.head_id);
        (name.Text, power.Text) = (member.name, $"{member.total_power}");
        heroes.Show(member.att_waiters);
    }
}
