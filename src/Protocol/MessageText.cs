using Google.Protobuf;
using Google.Protobuf.Reflection;

namespace ProtocPacket;

/// <summary>The one way from a message to a text that may be logged, kept or shown: what must stay secret is blanked in it.</summary>
public static class MessageText
{
    const string Blank = "***";

    static readonly HashSet<string> secrets =
    [
        "token", "login_key", "password", "card_name", "id_card", "phone", "telephone", "imei",
        "charge_url", "number_info", "serial_number", "androdiId",
    ];

    static readonly Dictionary<MessageDescriptor, FieldDescriptor[]> fields = CmdReflection.Descriptor.MessageTypes
        .Concat(LoginReflection.Descriptor.MessageTypes).Concat(UserReflection.Descriptor.MessageTypes)
        .Select(type => (type, Secret: type.Fields.InDeclarationOrder().Where(IsSecret).ToArray()))
        .Where(entry => entry.Secret.Length > 0)
        .ToDictionary(entry => entry.type, entry => entry.Secret);

    public static bool IsSecret(FieldDescriptor field) => secrets.Contains(field.Name);

    public static string Of(IMessage message)
    {
        if (!fields.TryGetValue(message.Descriptor, out var hidden)) return message.ToString();
        var copy = message.Descriptor.Parser.ParseFrom(message.ToByteString());
        foreach (var field in hidden)
        {
            if (field.FieldType == FieldType.String) field.Accessor.SetValue(copy, Blank);
            else field.Accessor.Clear(copy);
        }
        return copy.ToString();
    }
}
