using System.Text.Json.Serialization;

namespace Yunfan.Game;

/// <summary>The steps of login and payment whose time and outcome the publisher can measure.</summary>
public enum MLApmType
{
    APM_RECHARGE_ORDER = 110441, APM_PHONE_ONE_KEY_LOGIN = 110442, APM_REAL_NAME_CERTIFICATION = 110444, APM_GAME_SERVICE_LIST = 110445,
    APM_LINK_GAME_AUTH_SERVICE = 110446, APM_MIRELO_LOGIN = 110447, APM_DELIVER_GOODS = 110453,
}

public sealed record ApmExParams(string para = "", string para1 = "", string para2 = "");

/// <summary>How a step has ended, by the names of the publisher's JSON.</summary>
public abstract record ApmInfo(MLApmType type, ApmExParams extParams, int state);

public sealed record ApmSuccessInfo(MLApmType type) : ApmInfo(type, new(), 1);

/// <summary>All failures that the game reports are of one class: an HTTP error ("E3") of unknown cause, in the last phase ("05").</summary>
public sealed record ApmFailInfo : ApmInfo
{
    public ApmFailInfo(MLApmType type, string reason) : base(type, new(reason), 0) { }

    [JsonPropertyOrder(1)] public string kind => "E3";
    [JsonPropertyOrder(2)] public int code => 1;
    [JsonPropertyOrder(3)] public string step => "05";
}
