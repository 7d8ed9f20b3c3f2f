using System.Buffers.Binary;
using K4os.Compression.LZ4;

namespace Solvane.Rpc;

/// <summary>A compressed body: an extension that holds the length of the encoding and one LZ4 block.</summary>
internal static class Lz4Block
{
    private const sbyte ExtensionType = 99;
    private const int HeaderLength = 11;

    // One byte of a block stands for at most 255 bytes of the encoding.
    private const int HighestRatio = 255;

    /// <summary>The header always takes its widest form.</summary>
    public static byte[] Compress(ReadOnlySpan<byte> encoding)
    {
        var body = new byte[HeaderLength + LZ4Codec.MaximumOutputSize(encoding.Length)];
        var length = LZ4Codec.Encode(encoding, body.AsSpan(HeaderLength));
        body[0] = MessagePackCode.Ext32;
        BinaryPrimitives.WriteInt32BigEndian(body.AsSpan(1), length + 5);
        body[5] = (byte)ExtensionType;
        body[6] = MessagePackCode.Int32;
        BinaryPrimitives.WriteInt32BigEndian(body.AsSpan(7), encoding.Length);
        return body[..(HeaderLength + length)];
    }

    /// <summary>The block runs to the end of the body, whatever length the extension claims.</summary>
    public static bool IsCompressed(ReadOnlyMemory<byte> body, out int length, out ReadOnlyMemory<byte> block)
    {
        (length, block) = (0, default);
        var start = DataOffset(body.Span);
        if (start == 0 || start > body.Length || (sbyte)body.Span[start - 1] != ExtensionType)
        {
            return false;
        }

        var reader = new MessagePackReader(body[start..]);
        length = reader.ReadInt32();
        block = body[(start + (int)reader.Consumed)..];
        if (length < 0 || length > (long)block.Length * HighestRatio)
        {
            throw Corrupted();
        }

        return true;
    }

    public static void Decompress(ReadOnlySpan<byte> block, Span<byte> encoding)
    {
        if (LZ4Codec.Decode(block, encoding) != encoding.Length)
        {
            throw Corrupted();
        }
    }

    private static int DataOffset(ReadOnlySpan<byte> body) => body.IsEmpty ? 0 : body[0] switch
    {
        >= MessagePackCode.FixExt1 and <= MessagePackCode.FixExt16 => 2,
        MessagePackCode.Ext8 => 3,
        MessagePackCode.Ext16 => 4,
        MessagePackCode.Ext32 => 6,
        _ => 0,
    };

    private static MessagePackSerializationException Corrupted() => new("LZ4 block is corrupted, or invalid length has been given.");
}
