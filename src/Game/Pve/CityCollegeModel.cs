namespace Yunfan.Game;

public class CityCollegeModel : Proxy<CityCollegeModel>
{
    public bool RedPoint => false;

    /// <summary>The heroes that fight here, by place; 0 for an empty one.</summary>
    public readonly List<int> fightPersonList = [];

    public void UpdateRemoveFightPerson(int objId)
    {
        if (fightPersonList.IndexOf(objId) is >= 0 and int place) fightPersonList[place] = 0;
    }
}
