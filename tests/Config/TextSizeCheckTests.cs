using Yunfan.ContentBuild;

namespace Yunfan.Tests;

public class TextSizeCheckTests
{
    [Theory]
    [InlineData("Note text=细则 +Label ShrinkTo=17", 0)]
    [InlineData("Note text=细则 +Label ShrinkTo=16.5", 1)]
    [InlineData("Caption text=细则 font=9 +Label FontSize=20 ShrinkTo=12", 2)]
    public void Words_that_are_or_may_become_too_small_are_refused(string node, int problems)
    {
        var found = TextSizeCheck.ProblemsOf($"page Small\n  {node}\n", "test").ToList();
        Assert.Equal(problems, found.Count);
        Assert.All(found, problem => Assert.Equal(2, problem.Line));
    }
}
