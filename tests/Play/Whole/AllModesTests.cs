namespace Yunfan.Tests;

public sealed class AllModesTests : PlayTest
{
    const float Frame = .05f;

    static int Nodes => Scene.Roots.Sum(root => root.Branch(inactive: true).Count());

    /// <summary>
    /// A manager may hold on to its last scene until the next replaces it. What it holds for longer piles up: a listener that was never
    /// removed, or an entry in a dictionary.
    /// </summary>
    [Fact]
    public void Another_round_through_all_modes_leaves_hardly_more_nodes_and_lets_go_of_what_the_last_has_destroyed()
    {
        game.Play("first-login");
        game.MakeVeteran();
        var fromTheStart = PlayRound();
        int afterOne = Nodes;
        var ofSecondRound = PlayRound().Keys.Except(fromTheStart.Keys).ToList();
        Assert.InRange(Nodes, 0, afterOne * 1.05);

        var held = PlayRound();
        var holders = ofSecondRound.Where(held.ContainsKey).Select(id => held[id]).Distinct().ToList();
        Assert.True(holders.Count == 0, "Destroyed long ago, and still held by:\n" + string.Join('\n', holders));
    }

    /// <summary>Returns the ids of the destroyed things that somebody holds afterwards, each with the way to it.</summary>
    Dictionary<long, string> PlayRound()
    {
        game.Play("log-in-again", Frame);
        game.Play("all-modes", Frame);
        var heap = game.Server.Realm.Ask(realm => new Heap(realm)).Objects;
        return heap.Keys.OfType<EngineObject>().Where(thing => !thing).ToDictionary(thing => thing.Id, thing => string.Join(" > ", heap[thing]));
    }
}
