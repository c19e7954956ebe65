namespace Yunfan.Server;

/// <summary>Ends a request that the player may not make, without a reply. <see cref="Player.Refuse"/> makes it and tells him why.</summary>
public sealed class Refusal(string why) : Exception(why);
