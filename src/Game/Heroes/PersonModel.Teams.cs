namespace Yunfan.Game;

// The teams. A hero stands in one at most, and no team has two of one template.
public partial class PersonModel
{
    const int FirstTeams = 3, NobodyIsFreeWord = 50000107;

    /// <summary>The places of each team; an empty one holds null.</summary>
    public readonly Dictionary<int, List<PersonVo>> PersonFightDic = [];

    /// <summary>Places of a team that can be used.</summary>
    public int unlockPosCount;

    /// <summary>The team that the heroes' pages show.</summary>
    public TeamId teamId;

    /// <summary>The last hero of level 30 or more who was taken out of a team: the tutorial shows his rebirth.</summary>
    public int pLastRemoveFight30PersonObjID;

    IEnumerable<PersonVo> Fighters => PersonFightDic.Values.SelectMany(static places => places).Where(static hero => hero != null);

    void InitTeams()
    {
        PersonFightDic.Clear();
        for (int team = 0; team < FirstTeams; team++) PersonFightDic[team] = [.. new PersonVo[HeroRules.TeamSize]];
        (teamId, unlockPosCount, pLastRemoveFight30PersonObjID) = (TeamId.teamIdOne, 0, 0);
    }

    // ---- What the server says ----

    public void ParseFightList(IEnumerable<Waiter_pre_fight_list> teams)
    {
        unlockPosCount = HeroRules.TeamSize;
        foreach (var team in teams) PersonFightDic[team.Pos] = [.. team.ObjIds.Select(GetPerson)];
        foreach (var hero in personInfoDic.Values) hero.team = (TeamId)TeamOf(hero.id);
    }

    /// <summary>Puts a hero into a place; 0 empties it.</summary>
    public void UpdateFightData(int team, int objId, int pos)
    {
        if (!PersonFightDic.TryGetValue(team, out var places) || pos < 0 || pos >= unlockPosCount) return;
        while (places.Count <= pos) places.Add(null);
        places[pos]?.team = TeamId.none;
        places[pos] = GetPerson(objId);
        places[pos]?.team = (TeamId)team;
    }

    // ---- Who stands where ----

    /// <summary>The team's own list of places; an empty list when there is no such team.</summary>
    public List<PersonVo> GetFightData(int team) => PersonFightDic.GetValueOrDefault(team) ?? [];

    /// <summary>The places of the team that is shown; compressed, its heroes without the gaps.</summary>
    public List<PersonVo> GetCurrentFightList(bool compress = false) =>
        compress ? GetFightData((int)teamId).FindAll(static hero => hero != null) : GetFightData((int)teamId);

    /// <summary>All heroes but those of the team that is shown, the strongest first.</summary>
    public List<PersonVo> GetTempList() => [.. GetPersonList().Except(GetCurrentFightList())];

    int TeamOf(int objId)
    {
        foreach (var (team, places) in PersonFightDic)
            if (PlaceIn(places, objId) >= 0) return team;
        return -1;
    }

    static int PlaceIn(List<PersonVo> places, int objId)
    {
        for (int pos = 0; pos < places.Count; pos++)
            if (places[pos]?.id == objId) return pos;
        return -1;
    }

    public bool isInFightList(int objId) => TeamOf(objId) >= 0;

    /// <summary>The number of his team as the player reads it, from 1; -1 for none.</summary>
    public int IsExistTeamId(int objId) => TeamOf(objId) is >= 0 and int team ? team + 1 : -1;

    /// <summary>His place in whichever team; -1 for none.</summary>
    public int GetExistTeamPos(int objId) => PlaceIn(GetFightData(TeamOf(objId)), objId);

    /// <summary>His place in the team that is shown; -1 for none.</summary>
    public int GetPersonIsInTeam(int objId) => PlaceIn(GetCurrentFightList(), objId);

    public bool GetCanFight() => GetTeamPersonState(0) != E_PersonTeamState.empty;
    public bool isHaveCanFightPos() => GetFightData(0).Contains(null);
    public bool isHaveCanFightPersonByTempList() => personInfoDic.Values.Any(static hero => hero.team == TeamId.none);
    public bool IsHasFightUrPerson() => Fighters.Any(static hero => hero.tabPerson.personAptitude == URAptitude);
    public bool IsHasUnfightURPerson() => personInfoDic.Values.Except(Fighters).Any(static hero => hero.tabPerson.personAptitude == URAptitude);

    public E_PersonTeamState GetTeamPersonState(int team)
    {
        var places = GetFightData(team);
        if (places.TrueForAll(static hero => hero == null)) return E_PersonTeamState.empty;
        return places.Contains(null) ? E_PersonTeamState.unfull : E_PersonTeamState.full;
    }

    // ---- Which teams are open ----

    static PersonBasicConfigVo.TeamDataVo SettingsOf(int team)
    {
        var teams = PersonConfig.Instance.pBasicConfigVo.pTeamListData;
        return team < teams.pMaxTeamCount ? teams.pTeamDataList.ElementAtOrDefault(team) : null;
    }

    public bool IsTeamUnlock(int team) => SettingsOf(team) switch
    {
        null => false,
        { pSepcLock: true } => team != (int)TeamId.teamIdFour || UserDataModel.Instance.serverHighData.OtherCampTeam != 0,
        var settings => UserDataModel.Instance.Level >= settings.pNeedLevel,
    };

    public string GetTeamLockString(int team) => SettingsOf(team) is { } settings ? string.Format(settings.pLockTips, settings.pNeedLevel) : "";

    // ---- Filling them ----

    /// <summary>Asks the server to put a hero into the first free place, or tells the player why not.</summary>
    public void PersonFight(int team, int objId, int templateId)
    {
        if (!PersonFightDic.TryGetValue(team, out var places)) return;
        int free = places.IndexOf(null);
        if (TeamOf(objId) == team) TipsUIManager.Instance.Show("该勇士已经上阵");
        else if (isInFightList(objId)) TipsUIManager.Instance.Show("该勇士在其他队伍中已经存在");
        else if (places.Exists(hero => hero?.personId == templateId)) TipsUIManager.Instance.Show("该队伍已有相同勇士");
        else if (free < 0 || free >= unlockPosCount) TipsUIManager.Instance.Show("队伍上阵已满");
        else PersonSystem.Instance.SendPersonFight(team, objId, free);
    }

    /// <summary>Puts the strongest free hero who fits into the first free place. False when nobody is free, or no place.</summary>
    public bool AutoFightUpByTeamId(int team)
    {
        if (!PersonFightDic.TryGetValue(team, out var places)) return false;
        var candidates = GetPersonList().Except(Fighters).ToList();
        if (candidates.Count == 0 || !places.Contains(null))
        {
            TipsUIManager.Instance.ShowWordsById(candidates.Count == 0 ? NobodyIsFreeWord : WordIds.TeamIsFull);
            return false;
        }
        var fitting = candidates.Find(candidate => !places.Exists(hero => hero?.personId == candidate.personId));
        if (fitting != null) PersonFight(team, fitting.id, fitting.personId);
        return true;
    }
}
