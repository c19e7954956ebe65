namespace Yunfan.Tests;

/// <summary>A grown player in his city, and what the market's tests do with him.</summary>
public abstract class MarketTest : PlayTest
{
    protected const int Diamonds = MoneyItems.Diamonds, Coins = MoneyItems.Gold, Ticket = MarketItemIds.DrawTicket;

    /// <summary>A slide over the whole pack, and one that stops in its middle.</summary>
    protected const string Tear = "drag 110,600 520,0 0.4", HalfTear = "drag 110,600 280,0 0.4";

    protected static MarketProxy Model => MarketProxy.Instance;
    protected static MarketSystem Market => MarketSystem.Instance;

    protected MarketTest()
    {
        game.EnterCity();
        game.Do("wait MainUI 30\nsleep 1");
    }

    protected static bool Shows(string place) => Tour.Find(place) != null;

    protected int Heroes => OnServer(player => player.State.Heroes.Count);

    /// <summary>From now on the player has exactly so many.</summary>
    protected void Own(int item, long count)
    {
        OnServer(player =>
        {
            // Emptied past the tasks, which would count it as spent; the one that comes and goes makes the server tell the client.
            if (MoneyItems.KindOf(item) is { } money) player.State.Money[money] = 0;
            else player.TryTake(item, player.Count(item));
            player.Give(item, count + 1);
            player.TryTake(item, 1);
        });
        game.Until(() => BagConfig.Instance.GetItemNum(item) == count, "the client has heard of it");
    }

    protected void OpenMarket(int tab = 0)
    {
        GameStageManager.ChangeStage(EGameState.DrawCard, tab);
        game.Do("wait MarketUI\nsleep 1.3");
    }

    /// <summary>Taps away the pages of the great heroes that a draw has brought.</summary>
    protected void GreetGreatHeroes()
    {
        game.Pass(.3f);
        while (IsOpen(nameof(PersonNewPersonUI))) game.Do("wait PersonNewPersonUI/tapHint\ndrag 360,1150 0,0 0.05\nsleep 0.6");
        game.Pass(1);      // the ways on rest
    }

    protected void TurnAllCards()
    {
        game.Do("click pBtnFlipAll\nsleep 2.6");
        GreetGreatHeroes();
    }

    protected void LeaveTenCards() => game.Do("sleep 1\ndrag 360,1215 0,0 0.05\ngone MarketTenDrawTwoVersionUI");

    /// <summary>The server's messages of this kind get lost.</summary>
    protected static void Lose<T>(ProtocPacket.GAME command) where T : Google.Protobuf.IMessage<T>, new()
    {
        ProtocolHandler.GetInstance().RemoveCallback(command);
        ProtocolHandler.GetInstance().SetCallback(command, new Deaf(), new Google.Protobuf.MessageParser<T>(() => new()), "lost");
    }

    sealed class Deaf : IMsgCallback
    {
        public void OnRecvMsg(ProtocPacket.GAME cmd_, Google.Protobuf.IMessage data_) { }
    }
}
