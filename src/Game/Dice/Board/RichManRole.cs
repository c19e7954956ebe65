namespace Yunfan.Game;

public enum RichManRoleState { IDLE, RUN, THROW, JUMP, GETUP }

/// <summary>The player's figure on the dice board and in the maze. Whoever moves it sets its state, and it plays the clip for that.</summary>
public class RichManRole : Component
{
    const int Resource = 320103, PoorGod = 320105, RichGod = 320106;

    public Animator ani;
    public Ease buyBuildGridEase = Ease.Linear;

    /// <summary>It is mirrored to look left.</summary>
    public Node facing;

    public RichManRoleState State { get; set; }

    /// <summary>Null while that god does not follow.</summary>
    public RichManGod god_poor { get; private set; }
    public RichManGod god_rich { get; private set; }

    public static RichManRole Create(Node parent)
    {
        var node = AssetSystem.Instance.LoadAndInstanceAsset<Node>(Resource);
        node.SetParent(parent);
        return node.Get<RichManRole>();
    }

    static string ClipOf(RichManRoleState state) => state switch
    {
        RichManRoleState.RUN => "run",
        RichManRoleState.THROW => "throw",
        RichManRoleState.JUMP => "jump",
        RichManRoleState.GETUP => "getup",
        _ => "idle",
    };

    public float GetStateLength(RichManRoleState state) => ani.LengthOf(ClipOf(state));

    /// <summary>Looks the way that it goes across the screen. Going straight up or down, it keeps its side.</summary>
    public void Face(float across)
    {
        if (MathF.Abs(across) > .01f) facing.LocalScale = new(MathF.Sign(across), 1, 1);
    }

    /// <summary>The gods who follow from now on; the others leave.</summary>
    public void SetGods(bool poor, bool rich) => (god_poor, god_rich) = (Keep(god_poor, poor, PoorGod), Keep(god_rich, rich, RichGod));

    RichManGod Keep(RichManGod god, bool follows, int resource)
    {
        if (follows && god) return god;
        if (god) god.Exit();
        if (!follows) return null;
        var node = AssetSystem.Instance.LoadAndInstanceAsset<Node>(resource);
        node.SetParent(Node);
        return node.GetInChildren<RichManGod>();
    }

    protected override void OnFrame()
    {
        foreach (var god in (ReadOnlySpan<RichManGod>)[god_poor, god_rich])
            if (god) god.IsRunning = State is RichManRoleState.RUN or RichManRoleState.JUMP;
        if (ani.State != ClipOf(State)) ani.Play(ClipOf(State));
        else if (State is RichManRoleState.THROW or RichManRoleState.GETUP && ani.NormalizedTime >= 1) State = RichManRoleState.IDLE;
    }
}
