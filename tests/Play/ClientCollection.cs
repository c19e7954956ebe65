namespace Yunfan.Tests;

/// <summary>There is one client in a process: tests that run it stand in this collection.</summary>
[CollectionDefinition(Name, DisableParallelization = true)]
public class ClientCollection
{
    public const string Name = "Client";
}
