using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// A prototype for testers: islands with weight push each other about, seen in perspective. The nodes' x and y are the water's plane.
/// </summary>
public sealed class Sea3DMgr : Component
{
    public const string SceneName = "Sea3D";
    const float LeastLoadTime = .2f;

    public Sea3DCamera sea3DCameraMgr;
    public Node tsfIslandRoot;

    readonly HashSet<(Sea3DIslandCtrl, Sea3DIslandCtrl)> contacts = [];

    public static Sea3DMgr Instance => Scene.RootOf(SceneName)?.GetInChildren<Sea3DMgr>();

    /// <summary>The player's is the first.</summary>
    public List<Sea3DIslandCtrl> Islands { get; } = [];
    public Sea3DIslandCtrl playerIsland => Islands[0];

    public static void EntrySea3DTest()
    {
        Sea3DModel.Instance.PrepareTestData();
        GameStageUtils.LoadSceneAsync(SceneName, true, LeastLoadTime, null, static () =>
        {
            AudioManager.Instance.StopBGMusic(false);
            GameNode.m_CityRoot.Active = false;
            UIManager.Instance.OpenPage(nameof(Sea3DUI));
            UIManager.Instance.ClosePage(nameof(MainUI));
        });
    }

    protected override void OnCreated()
    {
        var model = Sea3DModel.Instance;
        CreateIsland(model.playerIslandVo, "PlayerIsland");
        foreach (var island in model.npcIslandList) CreateIsland(island, $"NPC_{island.id}");
        sea3DCameraMgr.SetTargetTransform(playerIsland.Node);
        sea3DCameraMgr.ZoomToTarget(model.playerIslandVo.Info.pZoomRange.X, 0);
    }

    void CreateIsland(Sea3DIslandVo data, string name)
    {
        var node = AssetSystem.Instance.LoadAndInstanceAsset<Node>(data.Info.pIslandResID);
        node.Name = name;
        node.SetParent(tsfIslandRoot);
        Islands.Add(node.Get<Sea3DIslandCtrl>());
        Islands[^1].SetData(data);
    }

    protected override void OnLateFrame()
    {
        for (int i = 0; i < Islands.Count; i++)
            for (int k = i + 1; k < Islands.Count; k++) Collide(Islands[i], Islands[k]);
    }

    /// <summary>Two that overlap part along the shortest way, the lighter one more, and go on together where they meet.</summary>
    void Collide(Sea3DIslandCtrl a, Sea3DIslandCtrl b)
    {
        float depth = a.Overlap(b, out var normal);
        if (depth < -Sea3DIslandCtrl.Skin) contacts.Remove((a, b));
        if (depth <= 0 || !a.IsPhysEnable || !b.IsPhysEnable) return;

        var place = a.MeetingPlace(b);
        float closing = MathF.Max(0, Vector2.Dot(a.VelocityAt(place) - b.VelocityAt(place), normal));
        var impulse = normal * closing / (a.YieldAt(place, normal) + b.YieldAt(place, normal));
        a.Strike(place, -impulse);
        b.Strike(place, impulse);
        float shareOfA = b.Mass / (a.Mass + b.Mass);
        a.Move(-normal * depth * shareOfA);
        b.Move(normal * depth * (1 - shareOfA));
        if (!contacts.Add((a, b))) return;
        a.OnContact(b);
        b.OnContact(a);
    }
}

public class Sea3DUIView : UIViewBase
{
    public ButtonScaler btnReturn;
    public UIJoy UIJoy;
}

public class Sea3DUI : UIPageRelateView<Sea3DUIView>
{
    public override void OnShow(object[] args)
    {
        CloseBy(view.btnReturn);
        Sea3DMgr.Instance?.playerIsland.Get<Sea3DEngine>().BindUIJoy(view.UIJoy);
    }

    /// <summary>The main page comes back by itself.</summary>
    public override void OnClose()
    {
        if (!Scene.IsLoaded(Sea3DMgr.SceneName)) return;
        GameStageUtils.LeaveSceneAsync(Sea3DMgr.SceneName);
        if (!GameStageManager.CheckStage(EGameState.MainCity)) return;
        GameNode.m_CityRoot.Active = true;
        AudioManager.Instance.PlayBGMusic();
    }
}
