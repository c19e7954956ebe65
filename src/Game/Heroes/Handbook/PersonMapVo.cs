namespace Yunfan.Game;

/// <summary>A hero's entry in the handbook: the highest star that the player has had of him, and how far the entry is activated.</summary>
public class PersonMapVo
{
    public enum E_ActiveStage { None = 0, NoActive = 1, Active = 2, CanNotUpLevel = 3, Max = 4 }

    int _canActiveIndex = -1, _curActiveIndex = -1;

    public TablePerson tabPerson { get; private set; }
    public int personMaxStar { get; private set; }
    public int personMapStar { get; private set; }
    public int personGetMapStar { get; private set; }
    public bool isActive { get; private set; }
    public E_ActiveStage pActiveStage { get; private set; }

    public int personId => tabPerson.id;
    public int pCurActiveIndex => _curActiveIndex;
    public bool canActive => pActiveStage == E_ActiveStage.Active;
    public bool canNextActive => pActiveStage == E_ActiveStage.CanNotUpLevel;
    /// <summary>Whoever was never hired shows the stars that he would come with.</summary>
    public int showStar => Math.Max(personMaxStar, tabPerson.starNum);

    public PersonMapVo(TablePerson row) => FullData(row, 0, 0, 0);

    public void FullData(TablePerson row, int maxStar, int mapStar, int rewardStar)
    {
        (tabPerson, personMaxStar, personMapStar, personGetMapStar) = (row, maxStar, mapStar, rewardStar);
        var steps = row.canActiveStar ?? [];
        isActive = mapStar > 0 && steps.Length > 0;
        _curActiveIndex = isActive ? Array.FindLastIndex(steps, s => s <= mapStar) : -1;
        _canActiveIndex = Array.FindLastIndex(steps, s => s <= maxStar);
        pActiveStage = _curActiveIndex + 1 >= steps.Length ? E_ActiveStage.Max
            : _canActiveIndex < 0 ? E_ActiveStage.NoActive
            : _curActiveIndex < _canActiveIndex ? E_ActiveStage.Active : E_ActiveStage.CanNotUpLevel;
    }

    /// <summary>The star that the next step needs; -1 for heroes without steps.</summary>
    public int GetNextStar() => tabPerson.canActiveStar is not { Length: > 0 } steps ? -1
        : pActiveStage == E_ActiveStage.Max ? steps[^1] : steps[_curActiveIndex + 1];
}
