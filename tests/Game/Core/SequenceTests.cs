namespace Yunfan.Game.Tests;

public class SequenceTests
{
    readonly List<string> heard = [];

    SeqParallelHelper Runner()
    {
        var runner = SeqParallelHelper.Get();
        runner.onTick = i => heard.Add($"{i.pSeqID} {i.pSeqState} {i.pRunningTime:0.##} {i.pDeltaTime:0.##} {i.pStateProgress:0.##}");
        return runner;
    }

    List<string> Tick(SeqParallelHelper runner, float seconds, int times = 1)
    {
        heard.Clear();
        for (int i = 0; i < times; i++) runner.Tick(seconds);
        return heard;
    }

    [Fact]
    public void A_sequence_waits_runs_and_ends_with_a_second_call()
    {
        var runner = Runner();
        runner.AddSeq(null, 0, 1, 1, 2);
        runner.Play();
        Assert.Equal(
            ["1 delay -0.5 0.5 0", "1 running 0 0.5 0", "1 running 0.5 0.5 0.25", "1 running 1 0.5 0.5", "1 running 1.5 0.5 0.75",
                "1 end 2 0.5 1", "1 end 2 0 1"],
            Tick(runner, .5f, 8));
        runner.Stop();
        runner.Play();
        Assert.Equal("1 delay -0.5 0.5 0", Assert.Single(Tick(runner, .5f)));
    }

    [Fact]
    public void Children_start_at_their_parents_end_or_so_long_before()
    {
        var runner = Runner();
        runner.AddSeq(null, 0, 1, 0, 2);
        runner.AddSeq(null, 1, 2, 0, 2);
        runner.AddSeq(null, 1, 3, -.5f, 2);
        runner.AddSeq(null, 1, 4, -1.5f, 2);
        runner.Play();
        Assert.DoesNotContain(Tick(runner, .5f), l => l[0] == '4');
        Assert.Contains("4 running 0.25 0.25 0.13", Tick(runner, .25f));
        Assert.DoesNotContain(Tick(runner, .75f), l => l[0] == '3');
        Assert.Contains(Tick(runner, .25f), l => l[0] == '3');
        Assert.Equal("2 running 0.25 0.25 0.13", Tick(runner, .25f)[^1]);
    }

    [Fact]
    public void Ending_lets_the_next_start_and_killing_does_not()
    {
        foreach (bool kill in (bool[])[false, true])
        {
            var runner = Runner();
            runner.AddSeq(null, 0, 1, 0, 5);
            runner.AddSeq(null, 1, 2, 0, 5);
            runner.Play();
            runner.Tick(1);
            if (kill) runner.KillSeq(1);
            else runner.FastEndSeq(1);
            Assert.Equal(!kill, Tick(runner, 1).Exists(l => l[0] == '2'));
        }
    }

    [Fact]
    public void A_sequence_that_its_own_step_kills_starts_nothing_more()
    {
        var runner = SeqParallelHelper.Get();
        var heard = new List<int>();
        runner.onTick = info =>
        {
            heard.Add(info.pSeqID);
            if (heard.Count == 1) runner.KillSeq(1);
        };
        runner.AddSeq(null, 0, 1, 0, 5);
        runner.AddSeq(null, 1, 2, 0, 5);
        runner.Play();
        runner.Tick(1);
        runner.Tick(1);
        Assert.Equal([1, 1], heard);
    }

    [Fact]
    public void A_last_phase_may_release_its_runner_to_the_next_flight()
    {
        var runner = SeqParallelHelper.Get();
        SeqParallelHelper next = null;
        runner.onTick = info =>
        {
            if (info.pSeqState != E_SeqState.end) return;
            runner.Release();
            next = Runner();
            next.AddSeq(null, 0, 1, 0, 1);
            next.Play();
        };
        runner.AddSeq(null, 0, 1, 0, 1);
        runner.AddSeq(null, 0, 2, 0, 1);
        runner.Play();
        runner.Tick(1);
        Assert.Same(runner, next);
        Assert.Empty(heard);
        Assert.Single(Tick(next, .5f));
    }

    [Theory]
    [InlineData(-1, 2, 0, "[序列并行辅助] 父序列ID【-1】应该 大于等于 0")]
    [InlineData(9, 2, 0, "[序列并行辅助] 父序列ID【9】未找到")]
    [InlineData(0, 0, 0, "[序列并行辅助] 序列ID【0】应该大于 0")]
    [InlineData(0, 1, 0, "[序列并行辅助] 序列ID【1】已存在")]
    [InlineData(0, 2, -1, "[序列并行辅助] 持续时间【-1】应该大于等于 0")]
    public void Impossible_sequences_are_refused(int parent, int id, float duration, string message)
    {
        var runner = Runner();
        runner.AddSeq(null, 0, 1, 0, 1);
        Assert.Equal(message, Assert.Throws<ArgumentException>(() => runner.AddSeq(null, parent, id, 0, duration)).Message);
    }

    [Fact]
    public void The_strongest_and_latest_entry_is_active()
    {
        var scheduler = new SeqPriorityHelper();
        Action<bool> Tell(string name) => active => heard.Add((active ? "+" : "-") + name);
        string Next(float seconds = .5f)
        {
            heard.Clear();
            scheduler.OnTick(seconds);
            return string.Join(" ", heard);
        }

        scheduler.AddSeq(0, 0, -1, Tell("idle"));
        Assert.Equal("+idle", Next());
        scheduler.AddSeq(0, 0, 1, Tell("attack"));
        Assert.Equal("+attack -idle", Next());
        Assert.Equal("", Next());
        Assert.Equal("+idle -attack", Next());
        scheduler.AddSeq(1, 0, 1, Tell("death"));
        scheduler.AddSeq(0, 0, .5f, Tell("late"));
        Assert.Equal("+death -idle", Next());
        Assert.Equal("", Next());
        Assert.Equal("+idle -death", Next());
        scheduler.AddSeq(0, .1f, .1f, Tell("missed"));
        Assert.Equal("", Next() + Next());
        scheduler.Clear();
        Assert.Equal("", Next());
    }

    [Fact]
    public void The_latest_override_in_force_wins()
    {
        var setting = new SettingStackHelper();
        setting.SetDefaultSetting(true);
        setting.AppendSetting(E_SystemID.Guide, false);
        setting.AppendSetting(E_SystemID.MainUI, true);
        Assert.True(setting.pVal);
        setting.AppendSetting(E_SystemID.Guide, false);
        Assert.False(setting.pVal);
        setting.RemoveSetting(E_SystemID.MainUI);
        Assert.False(setting.pVal);
        setting.RemoveSetting(E_SystemID.Guide);
        Assert.True(setting.pVal);
    }

    [Theory]
    [InlineData(5, 0)]
    [InlineData(14, 0)]
    [InlineData(15, 0)]
    [InlineData(16, 1)]
    [InlineData(20, 1)]
    [InlineData(25, 2)]
    [InlineData(35, 2)]
    public void The_nearest_number(float number, int index)
    {
        var numbers = new NumberSequence();
        foreach (int n in (int[])[10, 20, 20, 30]) numbers.FastAdd(n, 1);
        Assert.Equal(index, numbers.FindNearestNumberToIndex(number));
    }
}
