namespace Yunfan.Server;

public partial class PlayerState
{
    public List<MountState> Mounts = [];
    public int LastMountId;
}

public partial class HeroState
{
    /// <summary>The id of the mount that he rides; 0 for none.</summary>
    public int Mount;
}

public class MountState
{
    public int Id, Template, Level = 1;

    /// <summary>The score of each part. A part's rank follows from it.</summary>
    public int[] Scores = new int[MountRules.Parts];
}
