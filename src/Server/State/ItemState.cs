namespace Yunfan.Server;

/// <summary>One stack in the bag. Things that have levels lie singly.</summary>
public partial class ItemState
{
    public long Id;
    public int Template;
    public int Count;
    public long Created;

    /// <summary>Strengthening of gear, keepsakes and briefcases.</summary>
    public int Level, Exp;

    /// <summary>The player keeps it: it can neither be sold nor taken apart.</summary>
    public bool Locked;

    public storage_object ToMessage() => new()
    {
        ObjectId = Id, ObjectTemid = Template, ObjectNum = Count, CreateTime = Created, Bind = Locked,
        ObjectPos = ItemRows.Slot(Template), OtherData = this.Details(),
    };
}
