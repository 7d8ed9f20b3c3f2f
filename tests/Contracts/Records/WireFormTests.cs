/*
 * Pins the bytes that records, enums and dates take on the wire, and what is read from bytes that
 * are short, long or unknown. Examples feeds values with their hex form to one theory, which
 * writes, compares, reads and writes again. The other tests hand hand-made MessagePack bytes to
 * Payload for input that a round trip would not produce. Changing an expected byte changes the
 * contract between both ends.
 */
using MessagePack;
using Solvane;
using Solvane.Rpc;
using Solvane.Share.Enums;
using Solvane.Share.Exceptions;
using Solvane.Share.Logics;
using Solvane.Share.Responses;
using Solvane.Share.Responses.Auth;
using Solvane.Share.Responses.Avatar;
using Solvane.Share.Responses.Chat;
using Solvane.Share.Responses.General;
using Solvane.Share.Responses.SolvaneObject;

namespace Contracts.Tests.Records;

public class WireFormTests
{
    /// <summary>
    /// Records are arrays in key order, with unset members written too: `92 01 CD 01 2C` is two
    /// elements, 1 and 300. Enums travel as their number in its shortest form, so 90101 is `CE 00
    /// 01 5F F5` and -1 is `FF`. A UTC date sets bit 62 above its ticks, which turns 5 into `CF 40
    /// … 05`, while an unspecified one stays `05`.
    /// </summary>
    public static TheoryData<object, string> Examples => new()
    {
        { new GeneralBooleanResponse { Value = true }, "91 C3" },
        { new IdNumPairResponse { Id = 1, Num = 300 }, "92 01 CD 01 2C" },
        { new ErrorMessageResponse { Title = "A", Message = "B" }, "92 A1 41 A1 42" },
        { new ReturnToTitleErrorResponse(), "91 C0" },
        { new MaintenanceStatusResponse(), "93 00 00 00" },
        { new RegisiterNewResponse { Uid = 70000 }, "94 C2 CE 00 01 11 70 C0 C0" },
        { new SolvaneObjectResponse { ObjectCategory = ObjectCategory.Character, ObjectId = 5, Num = 2 }, "98 CD 01 91 05 C0 C0 02 C2 C0 00" },
        { new BattleStatusExceptionInfo(BattleStatus.BattleFieldDeleted) { Message = "m" }, "92 01 A1 6D" },
        { new ChatRoomId(1, 2, ChatRoomIdType.Peer), "93 01 02 CD 01 2C" },
        { new SingleNullable(null), "92 CA 00 00 00 00 C2" },
        { new TimeSpanNullable(0, false), "92 00 C2" },
        { new QuorinAssetSourceResponseNullable(null!, false), "92 C0 C2" },
        { ObjectCategory.PaidJewel, "CE 00 01 5F F5" },
        { QuestBattleRewardBoxType.None, "FF" },
        { ColosseumPowerLimit.None, "CE 7F FF FF FF" },
        { GachaPlaces.All, "CF 7F FF FF FF FF FF FF FF" },
        { new DateTime(5, DateTimeKind.Utc), "CF 40 00 00 00 00 00 00 05" },
        { new DateTime(5, DateTimeKind.Unspecified), "05" },
    };

    [Theory]
    [MemberData(nameof(Examples))]
    public void Values_travel_in_their_exact_form(object value, string bytes)
    {
        var body = AnyValue.Serialize(value);
        Assert.Equal(bytes, Convert.ToHexString(body).Chunk(2).Select(pair => new string(pair)).Aggregate((all, next) => $"{all} {next}"));
        // Comparing bytes after a second write also covers types that have no value equality.
        Assert.Equal(body, AnyValue.Serialize(AnyValue.Deserialize(value.GetType(), body)!));
    }

    [Fact]
    public void A_union_names_its_case_and_an_unknown_case_reads_as_none()
    {
        // Serialized as its interface, the record is wrapped in an array of two: the case number
        // 0, then the record itself.
        Assert.Equal([0x92, 0, 0x92, 1, 0xC0], Payload.Serialize<ISolvaneStatusExceptionInfo>(new BattleStatusExceptionInfo(BattleStatus.BattleFieldDeleted)));

        var message = new ChatMessageResponse { MessageBody = new TextMessageBodyResponse { Text = "t" }, SequenceId = 9 };
        var body = Payload.Serialize(message);
        // Searching for the wrapper and the start of the text record finds the case number
        // wherever the message places it.
        var union = body.AsSpan().IndexOf(new byte[] { 0x92, 0, 0x92, 0, 0xA1 });
        Assert.IsType<TextMessageBodyResponse>(Payload.Deserialize<ChatMessageResponse>(body).MessageBody);

        // Nothing is registered for case 7: the body becomes null, and the message around it is
        // still read.
        body[union + 1] = 7;
        var read = Payload.Deserialize<ChatMessageResponse>(body);
        Assert.Equal((null, 9), (read.MessageBody, read.SequenceId));

        // An unknown case is tolerated, a wrapper of the wrong length is not: `93` announces three
        // elements where a union has two.
        var error = Assert.Throws<MessagePackSerializationException>(() => Payload.Deserialize<IChatMessageBodyResponse>(new byte[] { 0x93, 0, 0x92, 0, 0xA1, 0x41, 0 }));
        Assert.StartsWith("Invalid Union data was detected.", error.Message);
    }

    [Fact]
    public void Missing_keys_leave_defaults_and_unknown_ones_are_skipped()
    {
        // The record writes three elements; the one left out here keeps its default.
        var maintenance = Payload.Deserialize<MaintenanceStatusResponse>(new byte[] { 0x92, 0x0A, 0 });
        Assert.Equal((MaintenanceType.Appointed, default), (maintenance.MaintenanceType, maintenance.EnestimatedEndTime));
        // After the one known key come a nested array and a number, and each must be skipped as a
        // whole value.
        Assert.Equal("m", Payload.Deserialize<ReturnToTitleErrorResponse>(new byte[] { 0x93, 0xA1, 0x6D, 0x92, 1, 2, 2 }).Message);

        Assert.Equal(CharacterSex.Unknown, Payload.Deserialize<AvatarInfoResponse>(new byte[] { 0x90 }).AvatarSex);
        // A missing key leaves null here, not an empty collection, so readers have to check.
        Assert.Null(Payload.Deserialize<AvatarInfoResponse>(new byte[] { 0x91, 1 }).AvatarJobInfos);
        // The missing third element gives the same type of room as the two-argument constructor.
        Assert.Equal(new ChatRoomId(1, 2), Payload.Deserialize<ChatRoomId>(new byte[] { 0x92, 1, 2 }));
        Assert.Null(Payload.Deserialize<ServiceStatusResponse?>(new byte[] { 0xC0 }));
    }

    [Fact]
    public void Optional_values_are_never_nil()
    {
        // Without its flag a value counts as absent: 1 is read, yet HasValue is false.
        Assert.Equal((1f, false), Payload.Deserialize<SingleNullable>(new byte[] { 0x91, 0xCA, 0x3F, 0x80, 0, 0 }) is var read ? (read.Value, read.HasValue) : default);
        // An absent value is written as zero and false, so nil is an error for these structs.
        var error = Assert.Throws<MessagePackSerializationException>(() => Payload.Deserialize<TimeSpanNullable>(new byte[] { 0xC0 }));
        Assert.Equal("typecode is null, struct not supported", error.Message);
    }

    [Fact]
    public void Dates_keep_their_kind_and_timestamps_are_read_too()
    {
        DateTime?[] dates = [new DateTime(2020, 1, 2, 3, 4, 5, DateTimeKind.Utc), null];
        var body = Payload.Serialize(dates);
        // Index 1 follows the array header; 0xCF shows a 64-bit number, not a MessagePack
        // timestamp.
        Assert.Equal(0xCF, body[1]);
        // DateTime equality ignores Kind, so it is compared separately.
        Assert.Equal((dates[0], DateTimeKind.Utc), Payload.Deserialize<DateTime?[]>(body) is [{ } first, null] ? (first, first.Kind) : default);
        // A 4-byte timestamp extension holding 1 second, a form that is read though dates are not
        // written so.
        Assert.Equal(DateTime.UnixEpoch.AddSeconds(1), Payload.Deserialize<DateTime>(new byte[] { 0xD6, 0xFF, 0, 0, 0, 1 }));
    }

    [Fact]
    public void A_reply_without_a_value_is_nil_and_nothing_else()
    {
        // Nil is the whole reply; even an empty array, code 144, is refused.
        Assert.Equal([0xC0], Payload.Serialize(System.Reactive.Unit.Default));
        var error = Assert.Throws<MessagePackSerializationException>(() => Payload.Deserialize<System.Reactive.Unit>(new byte[] { 0x90 }));
        Assert.Equal("code is invalid. code:144 format:fixarray", error.Message);
    }
}
