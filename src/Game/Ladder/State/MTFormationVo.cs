namespace Yunfan.Game;

/// <summary>Where the heroes of a team stand in one formation.</summary>
public sealed class MTFormationVo(int teamID, int formationID)
{
    /// <summary>For each place of the formation, the place in the team of the hero who stands on it.</summary>
    readonly int[] waiterPos = LadderRules.PlainOrder();

    public int pTeamID => teamID;
    public int pFormationID => formationID;

    /// <summary>Changed in the editor, and not yet confirmed by the server.</summary>
    public bool pDirty { get; private set; }

    public void FullData(team_formation_data data)
    {
        for (int i = 0; i < waiterPos.Length; i++) waiterPos[i] = data.WaiterPos.ElementAtOrDefault(i);
        pDirty = false;
    }

    public team_formation_data GetData() => new() { TeamId = teamID, Formation = formationID, WaiterPos = { waiterPos } };
    public int GetWaiterPosByIndex(int index) => waiterPos.ElementAtOrDefault(index);
    public bool CheckWaiterPosValid() => LadderRules.IsOrder(waiterPos);
    public void PrintDebugLog(System.Text.StringBuilder text) =>
        text.Append('【').AppendJoin("", waiterPos.Select(static pos => $"{pos}, ")).Append('】');

    public void Swap(int place, int otherPlace)
    {
        (waiterPos[place], waiterPos[otherPlace]) = (waiterPos[otherPlace], waiterPos[place]);
        pDirty = true;
    }
}
