/*
 * Answers the calls that read rooms, send messages, mark them as read and toggle favourites. A
 * room's id arrives as separate numbers and a type, and is put together before anything is looked
 * up. Reading goes through Read, which gives non-members an empty list. Texts and stamps go
 * through Submit, which checks membership, posts and then reports a deed.
 */
using Solvane.ServiceDefinitions.Api;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;

namespace Solvane.Server;

/// <summary>Reading and writing in rooms.</summary>
internal sealed class Conversations(Session session, TalkRooms rooms, Talk talk, TalkRecords records, ChatOverview overview, StampPalette stamps, Deeds deeds, HomeTables home)
    : IAnswers<IChat>
{
    private const int MostStatuses = 100;

    /// <summary>A room opens where the player last read, with so many of the unread messages.</summary>
    private const int MostUnreadAtFirst = 15;

    public ChatInfoResponse GetChatContextAsync() => overview.Of(session.Player);

    public Dictionary<uint, string> GetUserSummaryAsync(uint[] uids) => records.NamesOf(uids);

    /// <summary>
    /// The three arrays are columns of one table: entry n of each makes up one id. Too many entries
    /// or unequal lengths are refused, and the answer keeps the order of the request.
    /// </summary>
    public ChatRoomStatusResponse[] GetRoomStatusesAsync(long[] chatRoomIdXs, long[] chatRoomIdYs, ChatRoomIdType[] chatRoomIdTypes, bool withMembers)
    {
        Refusal.Unless(chatRoomIdXs.Length <= MostStatuses && chatRoomIdXs.Length == chatRoomIdYs.Length && chatRoomIdXs.Length == chatRoomIdTypes.Length);
        return [.. chatRoomIdXs.Select((x, index) => StatusOf(new(x, chatRoomIdYs[index], chatRoomIdTypes[index])))];
    }

    public ChatMessageResponse[] GetLatestMessagesAsync(long chatRoomIdX, long chatRoomIdY, ChatRoomIdType chatRoomIdType, long originId, int count) =>
        Read(new(chatRoomIdX, chatRoomIdY, chatRoomIdType), lines =>
            lines.Take(lines.Count(line => line.Id <= originId) + Math.Min(count, MostUnreadAtFirst)).TakeLast(count));

    /// <summary>
    /// A negative count pages back from the origin, newest first; a positive one goes forward,
    /// oldest first. The limit by Capacity comes before the sign is turned, because negating the
    /// lowest int would overflow.
    /// </summary>
    public ChatMessageResponse[] GetChatMessagesAsync(long chatRoomIdX, long chatRoomIdY, ChatRoomIdType chatRoomIdType, long originId, int count) =>
        Read(new(chatRoomIdX, chatRoomIdY, chatRoomIdType), lines => count < 0
            ? lines.Where(line => line.Id < originId).Reverse().Take(-Math.Max(count, -TalkLog.Capacity))
            : lines.Where(line => line.Id > originId).Take(count));

    public bool UpdateAlreadyReadMessageCountAsync(long chatRoomIdX, long chatRoomIdY, ChatRoomIdType chatRoomIdType, int count)
    {
        if (rooms.Peek(new(chatRoomIdX, chatRoomIdY, chatRoomIdType)) is not { } room || room.MemberOf(session.Uid) is not { } member)
        {
            return false;
        }

        // The count is capped at the room's messages and never moves back. With 50 messages and 30
        // read, a count of 80 stores 50, while 20 changes nothing and still returns true.
        if (Math.Min(count, room.MessageCount) is var read && read > member.ReadCount)
        {
            // The member is looked up again in what rooms.Take returns, so that the write doesn't
            // go to the peeked room.
            rooms.Take(room).MemberOf(session.Uid)!.ReadCount = read;
        }

        return true;
    }

    public ChatMessageSendResponse SubmitTextAsync(long chatRoomIdX, long chatRoomIdY, ChatRoomIdType chatRoomIdType, string text) =>
        SubmitWords(new(chatRoomIdX, chatRoomIdY, chatRoomIdType), ChatMessageType.Text, text);

    public ChatMessageSendResponse SubmitEmphaticTextAsync(long chatRoomIdX, long chatRoomIdY, ChatRoomIdType chatRoomIdType, string text) =>
        SubmitWords(new(chatRoomIdX, chatRoomIdY, chatRoomIdType), ChatMessageType.EmphaticText, text);

    /// <summary>
    /// A stamp that the player doesn't own gives an error in the reply instead of a refusal, and
    /// nothing is posted.
    /// </summary>
    public ChatMessageSendResponse SubmitStampAsync(long chatRoomIdX, long chatRoomIdY, ChatRoomIdType chatRoomIdType, int stampId, bool withShoutIfEnabled) =>
        stamps.Owns(session.Player, stampId)
            ? Submit(new(chatRoomIdX, chatRoomIdY, chatRoomIdType), Deed.SendStamp, room => talk.PostStamp(room, session.Player, stampId, withShoutIfEnabled))
            : new() { ErrorType = SendMessageErrorType.Other };

    public ChatRoomUpdateResponse ShareNewsAsync(ChatRoomId roomId, int newsId)
    {
        // The title comes from the table, so the client chooses the news but not its wording.
        var news = Array.Find(home.News, row => row.NewsId == newsId) ?? throw Refusal.Because("找不到這則公告。");
        talk.Post(roomId, session.Player, new NewsMessage(news.Title, newsId));
        return new() { ChatRoomIdX = roomId.X, ChatRoomIdY = roomId.Y };
    }

    /// <summary>The call names no kind of room. Of a guild's and a union's room with the same number it means the guild's.</summary>
    public bool ToggleFavoriteAsync(long chatRoomIdX, long chatRoomIdY)
    {
        ChatRoomId plain = new(chatRoomIdX, chatRoomIdY), union = new(chatRoomIdX, chatRoomIdY, ChatRoomIdType.GuildUnion);
        // An invitation to the plain id wins and skips PeekAs. Otherwise the plain id is used if
        // the player is in that room, and the union's if not.
        var id = rooms.Inviting(session.Uid).Any(room => room.RoomId == plain) ? plain : rooms.PeekAs(session.Uid, rooms.IsIn(plain, session.Uid) ? plain : union).RoomId;
        var favorites = session.Player.Section<TalkChoices>().Favorites;
        // Remove tells whether the room was a favourite, so the result is the new state: false
        // when taken off, true when added.
        if (favorites.Remove(id))
        {
            return false;
        }

        favorites.Add(id);
        return true;
    }

    /// <summary>
    /// Guests get the status too, though Read gives them no messages. A room that doesn't exist and
    /// one closed to the player get the same answer.
    /// </summary>
    private ChatRoomStatusResponse StatusOf(ChatRoomId id) =>
        rooms.Peek(id) is { } room && (room.Has(session.Uid) || room.Invited.Contains(session.Uid)) ? records.Status(room, session.Uid) : TalkRecords.Unknown(id);

    private ChatMessageResponse[] Read(ChatRoomId id, Func<IReadOnlyList<TalkLine>, IEnumerable<TalkLine>> choose) =>
        rooms.Peek(id) is { } room && room.Has(session.Uid) ? [.. choose(talk.LinesOf(room)).Select(line => records.Message(id, line))] : [];

    /// <summary>
    /// Text that is empty after the cut is turned down before the room is even looked at.
    /// </summary>
    private ChatMessageSendResponse SubmitWords(ChatRoomId id, ChatMessageType type, string text) => PlayerText.Cut(text, TextLimits.ChatMessage, keepsLines: true) is { Length: > 0 } words
        ? Submit(id, Deed.SendMessage, room => talk.Post(room, session.Player, new PlainMessage(words, type)))
        : new() { ErrorType = SendMessageErrorType.Other };

    private ChatMessageSendResponse Submit(ChatRoomId id, Deed deed, Func<ChatRoomId, TalkLine> post)
    {
        if (!rooms.IsIn(id, session.Uid))
        {
            // The type tells a union's room. A guild's is known by comparing the id with the one
            // that Guild builds from its Y.
            return new()
            {
                ErrorType = id.ChatRoomIdType == ChatRoomIdType.GuildUnion ? SendMessageErrorType.NotExistUnion
                    : id == ChatRoomId.Guild(id.Y) ? SendMessageErrorType.NotExistGuild
                    : SendMessageErrorType.FailUpdatingByNotFound,
            };
        }

        // The deed follows the post, so that a post that throws isn't counted.
        var line = post(id);
        deeds.Report(session.Player, deed);
        return new() { MessageId = line.Id, SequenceId = line.Sequence };
    }
}
