/*
 * Pins which finishes advance the frontier and that god factors compound, 100 becoming 600.
 */
using Yunfan.Rules;

namespace Yunfan.Tests;

public sealed class DiceRulesTests
{
    /// <summary>
    /// Once 3 is finished, finishing 2 leaves the frontier at 4.
    /// </summary>
    [Theory, InlineData(3, false, 1, 3), InlineData(3, false, 3, 4), InlineData(3, true, 2, 4)]
    public void Only_the_highest_city_opens_the_next(int highest, bool isFinished, int finishes, int frontier) =>
        Assert.Equal(frontier, new DiceProgress(highest, isFinished).Finishing(finishes).Frontier);

    [Fact]
    public void Gods_multiply_one_after_the_other() => Assert.Equal(600, DiceRules.WithGods(100, [1, 2]));
}
