namespace Yunfan.Tests;

public sealed class AllModesTests : PlayTest
{
    static int Nodes => Scene.Roots.Sum(root => root.Branch(inactive: true).Count());

    [Fact]
    public void A_second_round_through_all_modes_leaves_hardly_more_nodes_behind_than_the_first()
    {
        game.EnterAsVeteran();
        game.Play("all-modes");
        int afterOne = Nodes;
        game.Play("all-modes");
        Assert.InRange(Nodes, 0, afterOne * 1.05);
    }
}
