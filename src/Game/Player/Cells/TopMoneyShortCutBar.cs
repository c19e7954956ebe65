using System.Numerics;

namespace Yunfan.Game;

/// <summary>The moneys at the top of a page, from the right to the left. A page names them, or its layout does.</summary>
public sealed class TopMoneyShortCutBar : Component
{
    /// <summary>The cell that all others are copies of.</summary>
    public TopMoneyShortCutBar_Item temp;
    public float space = 190;
    public MONEY_TYPE[] moneyTypeArr = [];

    readonly List<TopMoneyShortCutBar_Item> itemList = [];
    bool isFilled;

    protected override void OnFirstFrame()
    {
        if (!isFilled) SetData(moneyTypeArr);
    }

    public void SetData(MONEY_TYPE[] types)
    {
        isFilled = true;
        types ??= moneyTypeArr;
        Trace($"设置数据 moneyTypeList.count: {types.Length}, itemList.count: {itemList.Count}");
        temp.Node.Active = false;
        foreach (var old in itemList) old.Node.Destroy();
        itemList.Clear();
        Trace($"设置数据 移除老的, itemList.count: {itemList.Count}");
        for (int i = 0; i < types.Length; i++)
        {
            if (types[i] is < 0 or >= MONEY_TYPE.MaxMoneyType) continue;      // its place stays empty
            var node = temp.Node.Copy(Node);
            node.Active = true;
            node.Box.AnchoredPosition = temp.Box.AnchoredPosition - new Vector2(space * i, 0);
            itemList.Add(node.Get<TopMoneyShortCutBar_Item>());
            itemList[^1].SetType(types[i]);
        }
        Trace($"设置数据 完成, itemList.count: {itemList.Count}");
    }

    /// <summary>Writes a line while a tester has switched the bar's log on.</summary>
    internal static void Trace(string line)
    {
        if (GMVerboseLog.IsVerboseLog(E_SystemID.TopMoneyShortCutBar)) ZOLogger.Log(E_ZOLogType.moneyBar, "Verbose: " + line);
    }
}
