namespace Yunfan.Game;

/// <summary>A break through a level cap: the star that it needs and its two costs.</summary>
public class PersonSurmountPropsVo(TablePersonSurmountProps row)
{
    public readonly ItemInfo itemInfo = Cost(row.consumeItemIdNum), currentInfo = Cost(row.consumeCurrentcyIDNum);

    public TablePersonSurmountProps tableData => row;
    public int starLimit => row.starLimit;
    public List<ItemInfo> consumeList => [itemInfo, currentInfo];

    /// <summary>The first cost that the player cannot pay; null when he has both.</summary>
    public ItemInfo Lacking => consumeList.Find(static cost => BagConfig.Instance.GetItemNum(cost.id) < cost.num);

    static ItemInfo Cost(string text)
    {
        var (id, num) = StrParser.ParseItemNum(text);
        return new(id, num);
    }
}
