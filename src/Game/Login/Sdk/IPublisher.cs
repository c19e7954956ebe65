namespace Yunfan.Game;

/// <summary>The publisher's side of the SDK. It answers through the callbacks of <see cref="AdjustSdk"/>, on the main thread.</summary>
public interface IPublisher
{
    void Init(AdjustSdk callbacks);
    void CheckLogin();
    void Logout();
    void Pay(string order);
    bool VerifyLogin();

    void CallMireloH5Login();
    void CallQQLogin();
    void CallWXLogin();
    void CallGetTelVerify(string tel);
    void CallTelLogin(string tel, string code);

    // Only a publisher that measures the steps of the login needs these.
    void ApmStart(int type) { }
    void ApmEnd(string json) { }
}
