using System.Text.Json;

namespace Yunfan.Game;

/// <summary>Takes the callbacks of the publisher's SDK for iOS, each with a JSON text. This program asks nothing of that SDK.</summary>
public class MireloSDK : Singleton_Object<MireloSDK>
{
    sealed record Product(string productId);

    /// <summary>Hears the product of an order that was paid and not delivered, or null when there is none.</summary>
    public Action<string> searchCallback;

    public void CallSDKInitFinish(string json) => Log("CallSDKInitFinish={0}", json);
    public void OnPayChangeState(string json) => Log("订单流程的变更OnPayChangeState={0}", json);
    public void OnRestoreChangeState(string json) => Log("恢复订单流程的变更OnRestoreChangeState={0}", json);

    public void CallLogout(string json)
    {
        LoadingUI.__Close();
        UserDataModel.Instance.JsonData = null;
    }

    public void CallPayResult(string json) => EndPayment("支付成功CallPayResult={0}", json, "支付成功!");
    public void PayFaild(string json) => EndPayment("订单失败PayFaild={0}", json, "支付失败!");

    public void OnRestoreOrder(string json)
    {
        Log("恢复订单成功OnRestoreOrder={0}", json);
        TipsUIManager.Instance.Show("恢复订单成功!");
    }

    public void OnGetUnFinishOrders(string json)
    {
        LoadingUI.__Close();
        string product = null;
        try { product = string.IsNullOrEmpty(json) ? null : JsonHelper.FromJson<Product>(json)?.productId; }
        catch (JsonException) { TipsUIManager.Instance.Show("订单解析出错！"); }
        searchCallback?.Invoke(product == "" ? null : product);
    }

    static void EndPayment(string line, string json, string tip)
    {
        LoadingUI.__Close();
        Log(line, json);
        TipsUIManager.Instance.Show(tip);
    }

    static void Log(string line, string json) => ZOLogger.Log(E_ZOLogType.sdkIOS, line, json);
}
