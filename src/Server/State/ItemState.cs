namespace Yunfan.Server;

/// <summary>One stack in the bag.</summary>
public partial class ItemState
{
    public long Id;
    public int Template;
    public int Count;
    public long Created;

    public storage_object ToMessage() => new() { ObjectId = Id, ObjectTemid = Template, ObjectNum = Count, CreateTime = Created };
}
