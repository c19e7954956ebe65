using Google.Protobuf;
using Google.Protobuf.Reflection;
using ProtocPacket;

namespace Yunfan.Tests;

public class ProtocolTests
{
    [Fact]
    public void The_schema_is_the_one_that_servers_speak()
    {
        // Who adds a message puts the new numbers here. A number or a type that changes in an old one would break saved battles and servers.
        Assert.Equal((126_749, 1_186), (UserReflection.Descriptor.SerializedData.Length, UserReflection.Descriptor.MessageTypes.Count));
        Assert.Equal(893, Enum.GetValues<GAME>().Length);
        Assert.Equal(2002, (int)GAME.G_SMSyncServerTime);
    }

    public static readonly TheoryData<string, IMessage, string> Examples = new()
    {
        { "first request, empty payload", new msg_req { MsgId = 1, Cmd = 1001 }, "08 01 10 E9 07" },
        { "request with a payload", new msg_req { MsgId = 128, Cmd = 1011, Data = ByteString.CopyFrom(7) }, "08 80 01 10 F3 07 1A 01 07" },
        { "reply: other field numbers", new msg_rsp { Cmd = 1012, Data = ByteString.CopyFrom(7, 8) }, "08 F4 07 12 02 07 08" },
        { "nothing but defaults", new msg_rsp(), "" },
        { "negative number", new msg_req { Cmd = -1 }, "10 FF FF FF FF FF FF FF FF FF 01" },
        { "packed list", new sm_player_fight_power { FightPowers = { 1, 300, -1 } }, "0A 0D 01 AC 02 FF FF FF FF FF FF FF FF FF 01" },
    };

    [Theory, MemberData(nameof(Examples))]
    public void Messages_have_the_agreed_bytes(string what, IMessage message, string bytes)
    {
        var wire = Convert.FromHexString(bytes.Replace(" ", ""));
        Assert.True(wire.AsSpan().SequenceEqual(message.ToByteArray()), $"{what}: {Convert.ToHexString(message.ToByteArray())}");
        Assert.Equal(message, message.Descriptor.Parser.ParseFrom(wire));
    }

    [Fact]
    public void Fields_from_a_newer_server_are_kept()
    {
        byte[] wire = [0x08, 0x01, 0x12, 0x01, 0x05, 0x18, 0x09];      // field 3 is unknown here
        Assert.Equal(wire, msg_rsp.Parser.ParseFrom(wire).ToByteArray());
        var odd = msg_rsp.Parser.ParseFrom([0x0A, 0x01, 0x05]);          // the command as text
        Assert.Equal((0, 3), (odd.Cmd, odd.CalculateSize()));
    }

    [Fact]
    public void A_logged_login_keeps_its_secrets()
    {
        var login = new cm_virify_login { Puid = "anna", Token = "s3cret", LoginKey = 20210620 };
        var text = MessageText.Of(login);
        Assert.Contains("anna", text);
        Assert.DoesNotContain("s3cret", text);
        Assert.DoesNotContain("20210620", text);
        Assert.Equal("s3cret", login.Token);
        Assert.DoesNotContain("王", MessageText.Of(new cm_virify_auth_acc { CardName = "王小明", IdCard = "11010519491231002X" }));
    }

    [Fact]
    public void No_secret_hides_inside_another_message()
    {
        // Only the outermost fields of a message are blanked.
        static IEnumerable<MessageDescriptor> All(IEnumerable<MessageDescriptor> types) => types.SelectMany(t => All(t.NestedTypes).Prepend(t));
        var inner = All(LoginReflection.Descriptor.MessageTypes.Concat(UserReflection.Descriptor.MessageTypes))
            .SelectMany(t => t.Fields.InDeclarationOrder()).Where(f => f.FieldType == FieldType.Message).Select(f => f.MessageType);
        Assert.DoesNotContain(inner, type => type.Fields.InDeclarationOrder().Any(MessageText.IsSecret));
    }
}
