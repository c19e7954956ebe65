namespace Yunfan.Game;

public class CityClimbTowerModel : Proxy<CityClimbTowerModel>
{
    /// <summary>The floor of the lighthouse that comes next.</summary>
    public int layerId { get; internal set; } = 1;

    /// <summary>The heroes that fight here, by place; 0 for an empty one.</summary>
    public readonly List<int> fightPersonList = [];

    public void UpdateRemoveFightPerson(int objId)
    {
        if (fightPersonList.IndexOf(objId) is >= 0 and int place) fightPersonList[place] = 0;
    }
}
