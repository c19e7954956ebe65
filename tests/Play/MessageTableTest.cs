using Google.Protobuf;

namespace Yunfan.Tests;

/// <summary>The base of tests that feed the client a table of messages, as bytes.</summary>
public abstract class MessageTableTest : PlayTest
{
    /// <summary>Stands for the event of the red points, whichever system it names.</summary>
    protected const string RedPoints = "points";

    /// <summary>A message, what holds of the model after it, the events that it raises in their order, and whether it shows rewards.</summary>
    protected sealed record Case(GAME Command, IMessage Message, Func<bool> Holds, object[] Events, bool ShowsRewards = false);

    protected void HearAll(Case[] cases)
    {
        List<object> heard = [];
        var listeners = new EventListeners().On(EventName.EVENT_RED_POINT_UPDATE, _ => heard.Add(RedPoints));
        foreach (var id in cases.SelectMany(one => one.Events).OfType<EventId>().Distinct()) listeners.On(id, () => heard.Add(id));
        foreach (var (command, message, holds, events, showsRewards) in cases)
        {
            heard.Clear();
            Hear(command, message);
            Assert.True(holds(), $"{command}");
            Assert.Equal(events, heard);
            Assert.Equal((command, showsRewards), (command, IsOpen(nameof(CommonItemRewardUI))));
            UIManager.Instance.ClosePage(nameof(CommonItemRewardUI));
            game.Pass(.5f);
        }
        listeners.Clear();
    }
}
