using System.Numerics;
using System.Xml.Linq;
using static Yunfan.Rules.MTDefines;

namespace Yunfan.Game.Tests;

public class EffectTests : IDisposable
{
    readonly RootFixture game = new();
    readonly ZOEffectMgr effects = ZOEffectMgr.Instance;

    public void Dispose() => game.Dispose();

    long Create(Action<ZOEffectContext> set)
    {
        var context = ZOEffectContext.Get();
        set(context);
        long uuid = effects.CreateEffect(context);
        context.Release();
        return uuid;
    }

    [Fact]
    public void An_effect_follows_its_node_ends_in_time_and_is_used_again()
    {
        var node = new Node("hero", game.Root) { LocalPosition = new(10, 20, 0) };
        long first = Create(c => c.SetDataByResID(1, node));
        var shown = effects.GetEffectFirstTransform(first);
        Assert.False(shown.Active, "it shows from the next frame on");
        game.Run(.1f);
        node.LocalPosition = new(50, 0, 0);
        game.Run(.1f);
        Assert.Equal((true, new Vector3(50, 0, 0)), (shown.Active, shown.Position));
        game.Run(.5f);
        Assert.Equal((false, false), (effects.IsEffectRunning(first), shown.Active));

        long second = Create(c => c.SetDataByResID(1, initPos: new(7, 0, 0)));
        Assert.Same(shown, effects.GetEffectFirstTransform(second));
        Assert.NotEqual(first, second);
        game.Run(.1f);
        Assert.Equal(new Vector3(7, 0, 0), shown.Position);
    }

    [Fact]
    public void An_endless_effect_ends_with_its_node_or_when_it_is_removed()
    {
        ZOEffectConfig.Instance.pDefaultEffectConfig.pMainInfo = new(0, "", 0, 99999, false);
        var node = new Node("hero", game.Root);
        long bound = Create(c => c.SetDataByResID(2, node)), free = Create(c => c.SetDataByResID(2, node, forceDontBindTsfDestroy: true));
        game.Run(3);
        Assert.True(effects.IsEffectRunning(bound));
        node.Destroy();
        game.Run(.1f);
        Assert.Equal((false, true), (effects.IsEffectRunning(bound), effects.IsEffectRunning(free)));
        effects.RemoveEffect(free, false);
        Assert.False(effects.IsEffectRunning(free));
        Assert.Equal("", game.TakeErrors());
    }

    [Fact]
    public void An_effect_on_a_map_is_drawn_by_the_maps_camera_and_survives_its_end()
    {
        var map = new Node("Map", Scene.Keep);
        new Node("MapCamera", map).Add<Camera>().Root = map;
        long uuid = Create(c => c.SetDataByResID(1, new Node("house", map) { LocalPosition = new(3, 4, 0) }));
        var shown = effects.GetEffectFirstTransform(uuid);
        game.Run(.1f);
        Assert.Same(map, Camera.Of(shown).Shown);
        Assert.Equal((3f, 4f, .01f), (shown.Position.X, shown.Position.Y, shown.WorldScale.X));
        map.Destroy();
        game.Run(1);
        uuid = Create(c => c.SetDataByResID(1));
        game.Run(.1f);
        Assert.True(effects.GetEffectFirstTransform(uuid).Active);
    }

    [Fact]
    public void A_missing_effect_gives_nothing_and_says_so()
    {
        Assert.Equal((0L, 0L), (Create(c => c.SetDataByResID(99)), Create(c => c.SetDataByEffectID(99))));
        var errors = game.TakeErrors();
        Assert.Contains("[特效资源] 资源ID【99】 创建失败", errors);
        Assert.Contains("[特效配置] 快速创建特效 资源ID【99】配置未创建成功", errors);
        effects.RemoveEffect(0);
    }

    [Fact]
    public void An_effect_of_the_config_starts_from_the_default()
    {
        var standard = new ZOEffectConfigVo().FromXml(XElement.Parse(
            """<Default startTime="0" endTime="2"><BindPoint bindType="1" lockPosition="1"/><Sound id="5"/></Default>"""));
        var effect = new ZOEffectConfigVo().CopyFrom(standard).FromXml(XElement.Parse("""
            <Effect id="7" endTime="3"><BindPoint lockScale="true"/><Rot offset="0,0,90"/>
              <Mould resID="1"><BornOffset minX="-1" maxX="1"/><SortingOrder offset="2"/></Mould><Mould resID="2"><Time endTime="1"/></Mould></Effect>
            """));
        Assert.Equal(new(7, "", 0, 3, false), effect.pMainInfo);
        Assert.Equal((E_EffectBindType.self, true, true, 5, 90f), (effect.pBindPointInfo.pBindType, effect.pBindPointInfo.pLockPosition,
            effect.pBindPointInfo.pLockScale, effect.pSoundInfo.pID, effect.pRotInfo.pEulerAngleOffset.Z));
        Assert.Equal([(1, 2, 3f), (2, 0, 1f)], effect.pMouldInfoList.Select(m => (m.pResID, m.pSortingOrderInfo.pOffset, m.pTimeinfo.pEndTime)));
    }

    [Fact]
    public void An_effect_that_is_turned_around_shows_its_mirror_image()
    {
        ZOEffectConfig.Instance.Read(XElement.Parse("""
            <Effects><Default endTime="1"/>
              <Effect id="1"><BindPoint bindType="1" lockRotation="1"/><Rot offset="0,180,0"/><Mould resID="1"/></Effect></Effects>
            """));
        long uuid = Create(c => c.SetDataByEffectID(1, new Node("hero", game.Root)));
        var shown = effects.GetEffectFirstTransform(uuid);
        Vector2 Right() => Vector2.Round(shown.ToWorld(new(10, 2)));
        Assert.Equal(new(-10, 2), Right());
        game.Run(.1f);
        Assert.Equal(new(-10, 2), Right());
    }

    [Fact]
    public void An_effect_lasts_as_long_as_its_longest_part_unless_its_times_are_written_down()
    {
        ZOEffectConfig.Instance.Read(XElement.Parse("""
            <Effects><Default startTime="0" endTime="99999"/>
              <Effect id="1"><Mould resID="1"/></Effect><Effect id="2"><Mould resID="2"/></Effect>
              <Effect id="3" startTime="0" endTime="1"><Mould resID="2"/></Effect>
              <Effect id="3"/><Effect name="no id"/></Effects>
            """));
        Assert.Equal(2, game.TakeErrors().Split('\n').Length);
        long[] all = [.. Enumerable.Range(1, 3).Select(id => Create(c => c.SetDataByEffectID(id)))];
        string Running() => string.Concat(all.Select(u => effects.IsEffectRunning(u) && effects.GetEffectFirstTransform(u).Active ? 'x' : '-'));
        game.Run(.4f);
        Assert.Equal("xxx", Running());
        game.Run(.3f);
        Assert.Equal("-xx", Running());
        game.Run(.5f);
        Assert.Equal("-x-", Running());
    }

    [Fact]
    public void An_effect_that_ran_during_a_reload_of_the_config_plays_anew_as_it_is_written_now()
    {
        static void Write(int seconds) => ZOEffectConfig.Instance.Read(XElement.Parse(
            $"""<Effects><Default/><Effect id="1" startTime="0" endTime="{seconds}"><Mould resID="2"/></Effect></Effects>"""));
        Write(1);
        long before = Create(c => c.SetDataByEffectID(1));
        effects.OnReloadConfig();
        Write(3);
        effects.RemoveEffect(before);
        game.Run(.1f);
        long after = Create(c => c.SetDataByEffectID(1));
        game.Run(2);
        Assert.True(effects.IsEffectRunning(after));
    }
}
