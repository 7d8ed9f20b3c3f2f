/*
 * Puts each class marked as a MessagePack object in the assembly of Payload through the same
 * checks, so a new record there is covered without a new test. A record starts as an empty array,
 * is written, and is then read from its own body, from nil and from an array that is one element
 * too long.
 */
using System.Buffers.Binary;
using System.Reflection;
using K4os.Compression.LZ4;
using MessagePack;
using Solvane.Rpc;

namespace Contracts.Tests.Records;

public class AllRecordsTests
{
    private static readonly Type[] records =
        [.. typeof(Payload).Assembly.GetTypes().Where(type => type.IsClass && type.GetCustomAttribute<MessagePackObjectAttribute>() is not null)];

    [Fact]
    public void Every_record_is_written_up_to_its_highest_key_and_read_from_any_length()
    {
        Assert.NotEmpty(records);
        Assert.All(records, type =>
        {
            var record = AnyValue.Deserialize(type, [0x90]);
            var body = AnyValue.Serialize(record!);
            // 0xC9 opens an extension that wraps a compressed body; the array header is readable
            // only after unpacking.
            var encoding = body[0] == 0xC9 ? Decompress(body) : body;
            var count = new MessagePackReader(encoding).ReadArrayHeader();
            Assert.Equal(HighestKey(type) + 1, count);
            Assert.Equal(body, AnyValue.Serialize(AnyValue.Deserialize(type, body)!));
            Assert.Null(AnyValue.Deserialize(type, [0xC0]));
            Assert.IsType(type, AnyValue.Deserialize(type, [.. WithOneMore(encoding, count), 0x92, 0x01, 0xA1, 0x41]));
        });
    }

    /// <summary>
    /// Members without a key count as -1, so a record without keys must write 0 elements.
    /// </summary>
    private static int HighestKey(Type type) => type
        .GetMembers(BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance)
        .Max(member => member.GetCustomAttribute<KeyAttribute>()?.IntKey ?? -1);

    /// <summary>
    /// Swaps the header for the 16-bit form: with 2 elements, `92` becomes `DC 00 03`. The old
    /// header takes 1 byte below 16 elements, otherwise 3.
    /// </summary>
    private static byte[] WithOneMore(byte[] encoding, int count) =>
        [0xDC, (byte)((count + 1) >> 8), (byte)(count + 1), .. encoding[(count < 16 ? 1 : 3)..]];

    private static byte[] Decompress(byte[] body)
    {
        // The unpacked length stands at bytes 7 to 10, big-endian, and the LZ4 block follows.
        var encoding = new byte[BinaryPrimitives.ReadInt32BigEndian(body.AsSpan(7))];
        Assert.Equal(encoding.Length, LZ4Codec.Decode(body.AsSpan(11), encoding));
        return encoding;
    }
}
