namespace Yunfan.Game;

/// <summary>The publisher's side of the SDK. It answers through the callbacks of <see cref="AdjustSdk"/>, on the main thread.</summary>
public interface IPublisher
{
    void Init(AdjustSdk callbacks);
    void CheckLogin();
    void Logout();
    void Pay(string order);
}
