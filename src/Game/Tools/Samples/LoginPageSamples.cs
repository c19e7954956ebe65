namespace Yunfan.Game;

public sealed class LoginPageSamples : PageSamples
{
    public override Dictionary<string, Func<object[]>> Pages => new()
    {
        [nameof(LocalAccountsUI)] = () => [new List<LocalAccount> { new("local-1", "云端旅人 Lv.12"), new("local-2", "陆岚 Lv.3、小舟 Lv.1") }, "local-1"],
    };
}
