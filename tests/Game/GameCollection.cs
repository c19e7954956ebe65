namespace Yunfan.Game.Tests;

/// <summary>Tests that touch the game's singletons stand in this collection and run one after another.</summary>
[CollectionDefinition(Name, DisableParallelization = true)]
public class GameCollection
{
    public const string Name = "Game";
}
