using Google.Protobuf;
using Google.Protobuf.Reflection;

namespace Yunfan.Tests;

/// <summary>Messages with the values that honest clients never send, mixed with likely ones if there is a source of such.</summary>
sealed class RandomMessages(Random random, Func<long> likely = null)
{
    static readonly long[] numbers = [0, 1, -1, 2, 5, 101, 201, 1001, int.MaxValue, int.MinValue, long.MaxValue, long.MinValue];
    static readonly string[] texts = ["", "anna", "云帆", "0", "-1", "1|2", "%s\0\n", new('x', 5000)];

    public IMessage Make(MessageDescriptor type, int depth = 0)
    {
        var message = type.Parser.ParseFrom(Array.Empty<byte>());
        foreach (var field in type.Fields.InDeclarationOrder())
        {
            if (random.Next(4) == 0) continue;
            if (!field.IsRepeated)
            {
                if (Value(field, depth) is { } value) field.Accessor.SetValue(message, value);
                continue;
            }
            var list = (System.Collections.IList)field.Accessor.GetValue(message);
            for (int n = random.Next(4); n > 0; n--)
                if (Value(field, depth) is { } value) list.Add(value);
        }
        return message;
    }

    object Value(FieldDescriptor field, int depth)
    {
        long number = random.Next(2) == 0 ? random.Next(1, 8) : numbers[random.Next(numbers.Length)];
        if (likely != null && random.Next(3) > 0) number = likely();
        return field.FieldType switch
        {
            FieldType.Int32 or FieldType.SInt32 => (int)number,
            FieldType.UInt32 => (uint)number,
            FieldType.Int64 or FieldType.SInt64 => number,
            FieldType.UInt64 => (ulong)number,
            FieldType.Bool => random.Next(2) == 0,
            FieldType.String => texts[random.Next(texts.Length)],
            FieldType.Bytes => Bytes(random.Next(100)),
            FieldType.Enum => Enum.ToObject(field.EnumType.ClrType, (int)number),
            FieldType.Message when depth < 2 => Make(field.MessageType, depth + 1),
            _ => null,
        };
    }

    public ByteString Bytes(int length)
    {
        var bytes = new byte[length];
        random.NextBytes(bytes);
        return ByteString.CopyFrom(bytes);
    }
}
