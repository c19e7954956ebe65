namespace Yunfan.Tests.Bot;

/// <summary>Is friendly when a task asks: makes a friend, sends hearts, visits, says a word, lays the jigsaw.</summary>
sealed class Neighbour(Seat seat) : Role(seat)
{
    IEnumerable<long> Strangers => Me.Realm.Cast.Members.Select(member => member.State.Id).Where(id => !Me.IsFriendOf(id));

    public override void Pursue(Goal task)
    {
        switch (task.Fact)
        {
            case Fact.Friends:
                Do(new cm_friend_invite_user { CharIds = { Strangers.Take((int)task.Target) } }, 3 * Seat.Tap);
                Seat.WaitUntil(() => task.IsReached(Me), "the invitations are accepted");
                break;
            case Fact.HeartsGiven: Seat.Try(new cm_friend_give_heart { CharIds = { Me.TiesOf().Friends } }); break;
            case Fact.VisitGifts: Do(new cm_visit_give_gift { CharId = Me.TiesOf().Friends.First() }, 6 * Seat.Tap); break;
            case Fact.JigsawPieces: Seat.Try(new cm_puzzle_put_chip()); break;
            case Fact.LinesSaid: Do(new cm_chat_info { ChannelType = CHANNEL.World, Text = "大家好" }, 4 * Seat.Tap); break;
        }
    }
}
