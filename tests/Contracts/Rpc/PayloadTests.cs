/*
 * Pins down the byte format of Payload and its behaviour on bad input. Small bodies are plain
 * MessagePack, while larger ones are an LZ4 block in an extension of type 99 that states its
 * uncompressed length. The tests build valid bodies with Serialize, then alter bytes at fixed
 * offsets or feed in raw bytes, and expect MessagePackSerializationException as the one kind of
 * failure.
 */
using System.Buffers.Binary;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Responses.General;
using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.Quest;

namespace Contracts.Tests.Rpc;

public class PayloadTests
{
    [Fact]
    public void Bodies_are_compressed_from_64_bytes_on()
    {
        // A byte array this short has a two-byte header, so 61 bytes make 63, just under the
        // limit, and 62 make 64.
        Assert.Equal(63, Payload.Serialize(new byte[61]).Length);

        var body = Payload.Serialize(new byte[62]);
        // C9 and a four-byte length come first, then type 99, then D2 with the uncompressed length
        // as a big-endian integer. The block starts at index 11.
        Assert.Equal([0xC9, 99, 0xD2, 0, 0, 0, 64], [body[0], .. body[5..11]]);
        // The extension length counts the five bytes of the D2 integer along with the block.
        Assert.Equal(body.Length - 11 + 5, BinaryPrimitives.ReadInt32BigEndian(body.AsSpan(1)));
        Assert.Equal(new byte[62], Payload.Deserialize<byte[]>(body));
    }

    [Fact]
    public void Short_headers_are_read_too()
    {
        var body = Payload.Serialize(new string('a', 90));
        // The same block under the compact header: C7 with a one-byte length, and CC with 92,
        // which is 90 letters plus their two-byte header.
        byte[] shorter = [0xC7, (byte)(body.Length - 11 + 2), 99, 0xCC, 92, .. body[11..]];
        Assert.Equal(new string('a', 90), Payload.Deserialize<string>(shorter));
    }

    [Theory]
    [InlineData("longer than its block")]
    [InlineData("shorter")]
    [InlineData("negative")]
    [InlineData("beyond all memory")]
    [InlineData("one byte too many")]
    [InlineData("cut")]
    public void A_block_that_lies_about_itself_is_refused(string lie)
    {
        var body = Payload.Serialize(new string('a', 90));
        // Bytes 7 to 10 hold the uncompressed length, 92. Changing byte 10 shifts it by one, while
        // 0xFF in byte 7 makes it negative and 0x7F claims about two billion.
        switch (lie)
        {
            case "longer than its block": body[10]++; break;
            case "shorter": body[10]--; break;
            case "negative": body[7] = 0xFF; break;
            case "beyond all memory": body[7] = 0x7F; break;
            case "one byte too many": body = [.. body, 0]; break;
            case "cut": body = body[..^1]; break;
        }

        var error = Assert.Throws<MessagePackSerializationException>(() => Payload.Deserialize<string>(body));
        Assert.Equal("LZ4 block is corrupted, or invalid length has been given.", error.Message);
    }

    /// <summary>Whatever comes in either reads as something or fails as the serializer's error, soon and within bounds.</summary>
    [Fact]
    public void Damaged_and_random_bodies_read_or_fail_cleanly()
    {
        // The fixed seed makes a failing round repeatable.
        var random = new Random(1);
        var body = Payload.Serialize(new InitialUserDataResponse { UserBlackListIds = [1, 2, 3], UserGuildPromptResponses = [new()], UserResponse = new() { Name = "n" } });
        // The counter covers the current thread alone, so the loop must stay synchronous.
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 20_000; i++)
        {
            byte[] damaged = [.. body];
            // Even rounds are random throughout; odd ones keep the valid body but for one byte.
            // Both are then cut to a random length, which may be zero.
            if (i % 2 == 0)
            {
                random.NextBytes(damaged);
            }

            damaged[random.Next(damaged.Length)] = (byte)random.Next(256);
            damaged = damaged[..random.Next(damaged.Length + 1)];
            TryRead<InitialUserDataResponse>(damaged);
            TryRead<GuildResponse>(damaged);
            TryRead<Dictionary<string, QuestMasterResponse[]>>(damaged);
        }

        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - allocated, 0, 2_000_000_000);
    }

    [Fact]
    public void Endless_nesting_and_lying_counts_are_refused()
    {
        // 0x91 opens an array of one item, so this is a million arrays inside each other.
        // Unlimited recursion would overflow the stack, which ends the process and can't be
        // caught.
        var nested = Enumerable.Repeat((byte)0x91, 1_000_000).ToArray();
        Assert.Throws<MessagePackSerializationException>(() => Payload.Deserialize<GuildResponse>(nested));
        Assert.Throws<MessagePackSerializationException>(() => Payload.Deserialize<InitialMasterDataResponse>(nested));
        // Each header claims 2,147,483,647 items or bytes with hardly any data behind it, so the
        // count must be checked before memory is reserved for it.
        Assert.Throws<MessagePackSerializationException>(() => Payload.Deserialize<GuildResponse[]>(new byte[] { 0xDD, 0x7F, 0xFF, 0xFF, 0xFF, 0xC0 }));
        Assert.Throws<MessagePackSerializationException>(() => Payload.Deserialize<Dictionary<int, int>>(new byte[] { 0xDF, 0x7F, 0xFF, 0xFF, 0xFF, 1, 1 }));
        Assert.Throws<MessagePackSerializationException>(() => Payload.Deserialize<string>(new byte[] { 0xDB, 0x7F, 0xFF, 0xFF, 0xFF, 0x41 }));
    }

    /// <summary>
    /// Any other exception type escapes from here and fails the test.
    /// </summary>
    private static void TryRead<T>(byte[] body)
    {
        try
        {
            Payload.Deserialize<T>(body);
        }
        catch (MessagePackSerializationException)
        {
        }
    }
}
