using System.Numerics;

namespace Yunfan.Tests;

/// <summary>Small components that layouts may use and none does yet.</summary>
public sealed class SpareComponentsTests : PlayTest
{
    const int Figure = 151001, Star = 1220020, ReadyGlow = 270107;

    static Node Place(string layout)
    {
        var name = "Spare" + Guid.NewGuid().ToString("N");
        AssetSystem.Layouts.Add($"part {name}\n  {layout.Replace("\n", "\n  ")}", name);
        var node = AssetSystem.Layouts.Build(name);
        node.SetParent(UIManager.Instance.mUIRoot);
        return node;
    }

    [Fact]
    public void Things_that_move_by_themselves_do()
    {
        var all = Place("""
            node cloud +RotateCloud
            node trail +DemoTrailMovement
            node effect +UpSucc m_time=.5
            node text size=100,100 +ScrollRect Content=lines +ScrollContent speed=500
              node lines hang=top size=100,300
            node line +ScaleLineCtrl +ScaleLineTestCtrl line=line begin=cloud end=goal
            node goal at=0,250
            node hero size=80,80 +Image
              node +DemoAttackedEffect
            node ghost size=80,80 +Image +DemoDissolveTick
            node lamp size=80,80 turn=60 +Image Color=#FF8000 +UtilLight
            node hand at=0,30 +SimplePosLoopAnimHelper MoveY=130
            """);
        var start = all.Find("trail").Position;
        var hand = all.Find("hand").Box;
        hand.AnchoredPosition = new(200, 30);
        game.Pass(1);
        Assert.Equal(5, all.Find("cloud").LocalRotation, .2f);
        Assert.Equal(start.Y - 3, all.Find("trail").Position.Y, .1f);
        Assert.False(all.Find("effect"));
        Assert.Equal(200, all.Find("text/lines").Box.AnchoredPosition.Y, .1f);
        Assert.Equal(90, all.Find("line").LocalRotation, .1f);
        Assert.Equal(217, all.Find("hero").Get<Image>().Color.G, 3f);
        Assert.Equal(.0f, all.Find("ghost").Get<Image>().Material.Alpha, .05f);
        Assert.Equal(new Color(127, 64, 0), all.Find("lamp").Get<UtilLight>().LightValueOnFloor);
        Assert.Equal(200, hand.AnchoredPosition.X);
        Assert.InRange(hand.AnchoredPosition.Y, 120, 130);
    }

    [Fact]
    public void A_scene_knows_where_its_ground_is()
    {
        var meadow = Place("node meadow size=200,200 at=900,0 +Image").Find("meadow");
        meadow.SetLayer(LayerManager.Ground);
        Vector2 middle = new(meadow.Position.X, meadow.Position.Y);
        Assert.Equal((meadow, true), (BaseScene.GroundAt(middle), BaseScene.IsBlocked(middle + new Vector2(0, 150))));
        for (int i = 0; i < 20; i++) Assert.False(BaseScene.IsBlocked(BaseScene.RandomPlace(middle, 50, 150)));
    }

    [Theory]
    [InlineData(0, "0,0 90,90")]
    [InlineData(1, "0,0 90,90 200,-20")]
    [InlineData(2, "0,0 90,90 200,-20 103,-117")]
    public void An_aiming_line_is_thrown_back_as_often_as_it_may(int times, string points)
    {
        var line = Place($"""
            node +Line
              node muzzle +AttackLineIndicator m_Angle=45 m_MaxDistance=420 m_NumIterations={times} obstacles=above,beside
            node above size=1000,20 at=0,100
            node beside size=20,1000 at=210,0
            """).GetInChildren<Line>();
        game.Pass(.1f);
        Assert.Equal(points, string.Join(' ', line.Points.Select(point => $"{point.X:0},{point.Y:0}")));
    }

    [Fact]
    public void A_figure_turns_with_a_list_that_has_no_end()
    {
        var all = Place("""
            node figure
            node list size=100,100 +ScrollRect Content=way Vertical=no +UIModelRotationCtrl scrollRect=list
              node way size=2000,10
            """);
        game.Step();
        var (figure, way) = (all.Find("figure"), all.Find("list/way").Box);
        all.GetInChildren<UIModelRotationCtrl>().Models = [figure];
        way.AnchoredPosition = new(200, 0);
        game.Step();
        Assert.Equal(-160, way.AnchoredPosition.X);
        game.Step();
        Assert.Equal(MathKvo.Cos(200), figure.Matrix.M11, .001f);
    }

    [Fact]
    public void A_list_of_clips_does_not_begin_the_one_that_plays_again()
    {
        var animator = Place("node +Animator Clips=HeroItem").GetInChildren<Animator>();
        var moves = new LegacyAnimation(animator);
        moves.Play("mtHeroItem_hit");
        game.Pass(.1f);
        float before = animator.NormalizedTime;
        moves.Play("mtHeroItem_hit", speed: 2);
        moves.Play("none");
        Assert.Equal((before, 2, "mtHeroItem_hit"), (animator.NormalizedTime, animator.Speed, moves.GetPlayingAnimName()));
        game.Pass(2);
        moves.Play("mtHeroItem_hit");
        Assert.Equal(0, animator.NormalizedTime);
    }

    [Fact]
    public void A_stage_title_shows_its_ground_before_its_words()
    {
        var title = Place("""
            node +StageInfoUIHelper titleParent=ground title=words
              node ground +Animator Clips=HeroItem StartState=mtHeroItem_attack
                node words +Animator Clips=HeroItem StartState=mtHeroItem_hit
            """).GetInChildren<StageInfoUIHelper>();
        game.Pass(.2f);
        Assert.False(title.titleParent.Node.Active);
        game.Pass(.3f);
        Assert.Equal((true, false), (title.titleParent.Node.Active, title.title.Enabled));
        game.Pass(.4f);
        Assert.Equal((true, "mtHeroItem_hit"), (title.title.Enabled, title.title.State));
    }

    [Fact]
    public void A_panel_of_a_result_hands_on_after_its_longest_time_when_its_clip_does_not_report_the_end()
    {
        var panels = Place("""
            node +MTRetUIBasicCtrl +AnimDescCtrl pBeginAnimName=pageIn pBeginAnimEndEventName=PageOut pBeginAnimMaxTime=1
              node Content +Animator +AnimationDelegate
            node +MTRetUIBasicCtrl +AnimDescCtrl
              node Content +AnimationDelegate
            """).GetAllInChildren<MTRetUIBasicCtrl>();
        panels[1].InitData(new(), true, null);
        panels[0].InitData(new(), true, panels[1]);
        panels[0].PlayBegin();
        game.Pass(.9f);
        Assert.True(panels[1].pVirgin);
        game.Pass(.2f);
        Assert.False(panels[1].pVirgin);
    }

    [Fact]
    public void A_figure_shows_with_its_page_and_wears_what_it_is_given()
    {
        var window = Place("node window size=300,300 +RawImage\nnode switch +UIModelCtrl _index=RoleInfoUI");
        const int Scene = (int)ViewPortManager.SceneIndex.RoleInfoUI;
        ViewPortManager.Instance.InitShow(Scene, window.GetInChildren<RawImage>());
        var figure = ViewPortManager.Instance.CreateCharacter(Scene, Figure, 0, default, Vector3.One, default);
        Assert.Same(figure.Body, figure.GetKetNode(EModelNodeType.Head));
        var head = figure.Body.Add<BodyMask>().HeadMask = new Node("crown", figure.Body);
        Assert.Same(head, figure.GetKetNode(EModelNodeType.Head));

        var first = figure.AddItem(ModelItem.CharacterPart.Prop, "crown", Figure);
        var second = figure.ChangeItem(ModelItem.CharacterPart.Prop, Figure + 1);
        figure.SetMaterial(Star);
        figure.AnimCtrl.CrossFadeAnim("attack");
        game.Pass(2);
        Assert.Equal((false, head, true), ((bool)first, second.Parent, figure.AnimCtrl.IsFinished()));
        Assert.NotNull(second.GetInChildren<Graphic>().Material);

        window.Find("switch").Active = false;
        Assert.False(figure.Body.ActiveInScene);
    }

    [Fact]
    public void Windows_with_scenes_of_their_own_do_not_take_each_others_figure()
    {
        var windows = Place("""
            node one size=300,300 +RawImage +UIModelCtrl _index=Automatic imgModel3D=one
            node other size=300,300 +RawImage +UIModelCtrl _index=Automatic imgModel3D=other
            """).GetAllInChildren<UIModelCtrl>();
        var figures = windows.ConvertAll(window => window.Show(Figure).Body);
        windows[1].Node.Active = false;
        game.Step();
        Assert.Equal([true, false], figures.Select(figure => figure.ActiveInScene));
    }

    [Fact]
    public void A_flip_book_is_worn_while_it_plays_and_leaves_nothing_to_be_seen()
    {
        var node = Place($"node +Image +XAnimation m_type=Flipbook mat_flipbook={Star} total_time=.5 +XAnimator");
        var (animator, image) = (node.GetInChildren<XAnimator>(), node.GetInChildren<Image>());
        (animator.m_List, animator.m_graphics) = ([node.GetInChildren<XAnimation>()], [image]);
        animator.Play(0, false);
        Assert.Same(AssetSystem.Instance.LoadAsset<Material>(Star), image.Material);
        game.Pass(.6f);
        Assert.Equal(0, image.Material.Alpha);
    }

    [Fact]
    public void A_clip_sets_off_the_effects_and_motions_that_a_layout_gives_to_its_events()
    {
        var arrow = Place($"""
            node +Animator Clips=MatchItem StartState=mtItem_rotation +ZOEffectParentCtrl +XAnimator m_related=arrow
              node +ZOEffectCtrl pResID={ReadyGlow} PlayAt=-3 ClearAt=-1
              node arrow +XAnimator m_List=arrow +XAnimation AnimationId=-3 StopAt=-1 m_type=Spin speed_spin=90 bLoop=yes
            """).GetInChildren<XAnimation>().Node;
        game.Pass(.1f);
        Assert.Equal((0, 0), (ZOEffectMgr.Instance.pRunningCount, arrow.LocalRotation));
        game.Pass(.2f);
        Assert.Equal(1, ZOEffectMgr.Instance.pRunningCount);
        game.Pass(.3f);
        Assert.Equal(0, ZOEffectMgr.Instance.pRunningCount);
        Assert.Equal(-18, arrow.LocalRotation, 4f);
    }

    [Fact]
    public void A_patrol_plays_its_clips_in_turn_until_one_that_stays()
    {
        var walker = Place("""
            node +PatrolPath
            node +PatrolAI +Animator Clips=HeroItem
              node +PAnimationClip m_Name=mtHeroItem_idle
              node +PAnimationClip m_Name=mtHeroItem_hit m_time=2
            """).GetInChildren<Animator>();
        game.Pass(.4f);
        Assert.Equal("mtHeroItem_hit", walker.State);
        game.Pass(.3f);
        Assert.Equal("mtHeroItem_idle", walker.State);
        game.Pass(4, frame: .1f);
        Assert.True(walker.NormalizedTime > 1);
    }

    [Fact]
    public void A_loop_spreads_over_its_stretch_of_the_bar_and_a_few_frames()
    {
        var helper = new AsyncProgressHelper(.2f, .7f, loopCount: 10, splitCount: 4);
        Assert.Equal((.2f, .45f, .7f), (helper.GetProgress(0), helper.GetProgress(5), helper.GetProgress(9)));
        Assert.Equal(4, Enumerable.Range(0, 10).Count(_ => helper.TryYield()));
    }
}
