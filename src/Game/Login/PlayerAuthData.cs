namespace Yunfan.Game;

/// <summary>Who the publisher's SDK says the player is.</summary>
public sealed record PlayerAuthData(string userID, string access_token = "", long token_exp = 0);

/// <summary>The publisher's login result, by the names of its JSON.</summary>
public sealed record MireloLoginJsonInfo(string user_nick, string user_pic, string user_openid, string access_token, long expires_a);

/// <summary>The login result of other channels.</summary>
public sealed record CommonLoginJsonInfo(int code, string msg, LoginAuthData data);

public sealed record LoginAuthData(string user_id);
