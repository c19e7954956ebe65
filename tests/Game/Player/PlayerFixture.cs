using System.Xml.Linq;
using Google.Protobuf;
using ProtocPacket;
using Table;

namespace Yunfan.Game.Tests;

/// <summary>The player's models and systems over a handful of items, without pages or a server. It notes which events come.</summary>
public sealed class PlayerFixture : IDisposable
{
    public const int Sword = 10, Wood = 20, Gold = 30, Dice = 31, Ticket = 40, Hat = 50;

    readonly List<string> events = [];

    public PlayerFixture()
    {
        Loop.Reset();
        GameMain.Reset();
        QuietTables.Set<TableItems>(r => r.id,
            new() { id = 1, itemName = "?", itemType = 4 },
            new() { id = Sword, itemType = 1, subType = 2, rank = 5, bagTabTypeList = [7] },
            new() { id = Wood, itemType = 2, rank = 1, bagTabTypeList = [3, 7], sellGetItem = "30|5", resolveGetItem = "40|1" },
            new() { id = Gold, itemType = 7, subType = 7000 },
            new() { id = Dice, itemType = 7, subType = 7016 },
            new() { id = Ticket, itemType = 3, subType = 3001, rank = 3, bagTabTypeList = [3], redPointType = "1|2" },
            new() { id = Hat, itemType = 23, subType = 23000, rank = 4, bagTabTypeList = [9] });
        QuietTables.Set<TableItemUse>(r => r.id, new TableItemUse { id = 5, itemId = Ticket, useUpNum = 2, strTitle = "使用", willGetItem = "20|3" });
        QuietTables.Set<TableUserLevelNew>(r => r.id,
            [.. Enumerable.Range(1, 10).Select(i => new TableUserLevelNew { id = i, CurLevelMaxExp = i * 100 })]);
        QuietTables.Set<TableOpenFunc>(r => r.id, new TableOpenFunc { id = 6, zhushi = "背包", tips = "还没有" });
        QuietTables.Set<TableResource>(r => r.id);
        QuietTables.Set<TableEquipUpStarProps>(r => r.rank);
        QuietTables.Set<TableMunicipalHallLevel>(r => r.level, new TableMunicipalHallLevel { level = 1, items = "101|1" });
        BagConfig.Instance.OnInit();
        BagConfig.Instance.pBasicConfigVo.FromXml(XElement.Parse(
            $"<Bag><ClientMoneyTypeList><ClientFakeMoney moneyType=\"23\" itemID=\"{Ticket}\"/></ClientMoneyTypeList></Bag>"));
        BagSystem.Instance.OnInit();
        UserSystem.Instance.OnInit();
        OpenFuncSystem.Instance.OnInit();
        HeadSystem.Instance.OnInit();
        VipSystem.Instance.OnInit();
        EventManager.AddEventListener<string>(EventName.EVENT_EVENT_TRIGGER, events.Add);
    }

    /// <summary>Takes a message as if the server had sent it. Gives the events that it raised, without their common beginning.</summary>
    public string Receive(GAME cmd, IMessage message)
    {
        events.Clear();
        ProtocolHandler.GetInstance().MockRecvMsg(cmd, message);
        return string.Join(' ', events.Where(e => !e.StartsWith("EVENT_UIPAGE")).Select(e => e["EVENT_".Length..]));
    }

    public static storage_object Stack(long id, int template, int num, int level = 0) =>
        new() { ObjectId = id, ObjectTemid = template, ObjectNum = num, OtherData = new() { Level = level } };

    public void Dispose()
    {
        Loop.Reset();
        GameMain.Reset();
    }
}
