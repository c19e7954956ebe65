namespace Yunfan.Game;

/// <summary>So many of one item: the form in which every reward, cost and return travels.</summary>
public class ItemInfo : IPoolRecord
{
    public int id;
    public long num;

    public ItemInfo() { }

    public ItemInfo(int id, long num) => SetData(id, num);

    public void SetData(int id, long num) => (this.id, this.num) = (id, num);

    public static ItemInfo Get() => CommonPoolHelper.Instance.Get<ItemInfo>();
    public void Release() => CommonPoolHelper.Instance.Release(this);
}
