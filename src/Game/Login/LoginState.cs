namespace Yunfan.Game;

/// <summary>How far the connection of the login is.</summary>
public enum LoginState
{
    Default = 0, Waiting = 1, AuthServerConnect = 2, AuthServerConnectSucceed = 3, GameServerConnect = 4, GameServerConnectSucceed = 5,
    LoadRes = 6, Error = 7,
}

/// <summary>What is known of the player's identity; minors may play for a limited time only.</summary>
public enum UserAccMode { Nomal = 0, Tourist = 1, Autonym_8 = 2, Autonym_15 = 3, Autonym_17 = 4, Autonym_18 = 5 }
