namespace Yunfan.Game;

/// <summary>What letting a hero go gives.</summary>
public class PersonResolveVo
{
    public List<(int Id, long Num)> rewardList = [];

    public void FullData(TablePersonResolve row) => rewardList = StrParser.ParseItemNumList(row.rewardList);
}
