using System.Text;

namespace Yunfan.Game;

/// <summary>What moves have cleared and made, by the depth of their chain.</summary>
public sealed class MatchStatistics
{
    readonly List<MTStatisticsInfoVo> steps = [];
    int depth;

    /// <summary>How often the board had no move left.</summary>
    public int DeadTimes { get; set; }

    public int Moves { get; private set; }

    public void BeginMove() => (Moves, depth) = (Moves + 1, 0);

    /// <summary>The next match of the move's chain.</summary>
    public void AddCleared(MTMatchOnceInfo pass)
    {
        if (depth == steps.Count) steps.Add(new());
        steps[depth++].ParseMatchData(pass);
    }

    /// <summary>A battle tells of new special gems apart from the match that made them.</summary>
    public void AddMade(MTMatchOnceInfo pass)
    {
        if (depth == 0) return;
        foreach (var made in pass.pNewSpItemList.Where(static gem => gem.pCellInfo.pSpecialType > 0))
            steps[depth - 1].pNewSpItemDic[made.pCellInfo.pSpecialType]++;
    }

    /// <summary>Plays so many moves on one board, each the first that is found.</summary>
    public static MatchStatistics Simulate(int moves, Random random)
    {
        var (statistics, rules, board, context) =
            (new MatchStatistics(), new MTMatchHelper(random), new MTFullStoneDataVo(), new MTMatchThreeContext());
        Fill();
        for (int i = 0; i < moves; i++)
        {
            if (!MTMatchHelper.CheckNextMove(board, out var pos, out var dir)) statistics.DeadTimes++;
            while (!MTMatchHelper.CheckNextMove(board, out pos, out dir)) Fill();
            context.Clear();
            rules.CheckMatchThree(board, context, bDown: false, MTMatchHelper.AllElements, pos, dir);
            statistics.BeginMove();
            foreach (var pass in context.pMatchList) statistics.AddCleared(pass);
        }
        return statistics;

        void Fill() => rules.InitElementMap(board, DEFAULT_MT_MAX_ROW, DEFAULT_MT_MAX_COL, MTMatchHelper.AllElements, null);
    }

    public string Report()
    {
        var text = new StringBuilder($"----- GM三消模拟统计 ----- {Sum(Moves)} 次, 死局【{Sum(DeadTimes)}】次\n最大连消次数: {steps.Count}\n");
        foreach (var (i, step) in steps.Index())
            text.Append($"连消【{i + 1}】：出现【{Sum(step.pTimes)}】次, 平均【{Mean(step.pTimes)}】次，")
                .Append($"消除【{Sum(step.pTotalClearCount)}】个普通元素，平均每次消除【{Mean(step.pTotalClearCount)}】个\n");
        int cleared = steps.Sum(static step => step.pTotalClearCount);
        text.Append($"--总计消除【{Sum(cleared)}】个，平均每次消除【{Mean(cleared)}】个\n");
        foreach (var kind in steps.SelectMany(static step => step.pNewSpItemDic.Keys).Distinct())
        {
            var (name, made, used) = (GetSpName((int)kind), steps.Sum(s => s.pNewSpItemDic[kind]), steps.Sum(s => s.pClearSpItemDic[kind]));
            text.Append($"生成{name}【{Sum(made)}】个平均生成{name}【{Mean(made)}】个\n使用{name}【{Sum(used)}】个平均使用{name}【{Mean(used)}】个\n");
        }
        var columns = Enumerable.Range(0, DEFAULT_MT_MAX_COL).Select(i => steps.Sum(step => step.pAllClearList.ElementAtOrDefault(i))).ToList();
        return text.Append("---\n列\t第1列\t第2列\t第3列\t第4列\t第5列\t第6列\t第7列\n总计\t").AppendJoin('\t', columns.Select(Sum))
            .Append("\t\n平均\t").AppendJoin('\t', columns.Select(Mean)).Append("\t\n").ToString();
    }

    static string Sum(int count) => $"<color=#FFFB00>{count}</color>";
    string Mean(int count) => $"<color=#FFFB00>{(float)count / Math.Max(Moves, 1)}</color>";
}
