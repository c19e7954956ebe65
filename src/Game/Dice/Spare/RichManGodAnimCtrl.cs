namespace Yunfan.Game;

public enum RichManGodAnimID { APPEAR, APPEAR01, IDLE, RUN, DANCE, EXIT, COUNT }

/// <summary>Animates a god on a page: each of his motions is a material of one image.</summary>
public sealed class RichManGodAnimCtrl
{
    readonly Material[] materials = new Material[(int)RichManGodAnimID.COUNT];
    RawImage image;
    float clock;

    /// <summary>The motions to come, by the seconds since the first update, the earliest first.</summary>
    public List<(float Time, RichManGodAnimID Id)> Schedule { get; } = [];
    public RichManGodAnimID Current { get; private set; } = RichManGodAnimID.IDLE;

    public void Init(RawImage god, int materialResource, bool flip)
    {
        image = god;
        image.UvRect = flip ? new(1, 0, -1, 1) : new(0, 0, 1, 1);
        if (TableDataManager.GetById<TableResource>(materialResource, false) is { } resource)
        {
            Log.Info(resource.path);
            var material = AssetSystem.Instance.LoadAsset<Material>(materialResource);
            for (int i = 0; i < materials.Length; i++) materials[i] = material.Copy();
        }
        Play(RichManGodAnimID.IDLE);
    }

    public void Play(RichManGodAnimID id) => (Current, image.Material) = (id, materials[(int)id]);

    /// <summary>Of several motions that are due, only the last is played.</summary>
    public void OnUpdate(float seconds)
    {
        int due = Schedule.FindLastIndex(entry => entry.Time < clock);
        if (due >= 0) Play(Schedule[due].Id);
        Schedule.RemoveRange(0, due + 1);
        clock += seconds;
    }
}
