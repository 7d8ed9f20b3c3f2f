using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;

namespace Solvane.Server;

/// <summary>Says things in rooms, and keeps what was said.</summary>
internal sealed class Talk(Store store, TalkRooms rooms, TalkRecords records, Players players, Outbox outbox, Hooks hooks, GameTables tables, TimeProvider time)
{
    public static PlayersMessage Naming(ChatMessageType type, params Player[] players) => new(type, Array.ConvertAll(players, static player => new NamedPlayer(player.Uid, player.Name)));

    /// <summary>A room in which a player may write. The call is refused unless the player is in it, and if one of two doesn't want to talk with the other.</summary>
    public TalkRoom OpenTo(Player sender, ChatRoomId id)
    {
        var room = rooms.PeekAs(sender.Uid, id);
        Refusal.Unless(room.Type != ChatRoomType.Peer || room.Uids.Where(uid => uid != sender.Uid).All(uid => MayTalk(sender, players.Peek(uid)!)), "目前無法傳送訊息給這位玩家。");
        return room;
    }

    public TalkLine Post(ChatRoomId id, Player sender, IChatMessageContent content) => Append(OpenTo(sender, id), sender.Uid, sender.Name, content);

    /// <summary>The game's own helper speaks. It is no player, and in no room.</summary>
    public void PostAsBot(ChatRoomId id, string text) =>
        Append(rooms.Peek(id)!, 0, "", new BotMessageBodyResponse { BotId = tables.Master.ChatBotMasterResponses[0].Id, Text = text });

    /// <summary>A stamp that has a shout is followed by it, where that is wanted.</summary>
    public TalkLine PostStamp(ChatRoomId id, Player sender, int stampId, bool shouts = false)
    {
        var line = Post(id, sender, new StampMessage(stampId));
        if (shouts && Array.Find(tables.Master.StampMasterResponses, stamp => stamp.StampId == stampId) is { ShoutEnabled: true } loud)
        {
            Post(id, sender, new PlainMessage(loud.ShoutMessage, ChatMessageType.EmphaticText));
        }

        return line;
    }

    /// <summary>Sends a message again with another content, as when an invitation has closed. One that is gone stays gone.</summary>
    public void Amend(ChatRoomId id, long messageId, IChatMessageContent content)
    {
        if (rooms.Peek(id) is not { } room || store.Find<TalkLog>(room.Id)?.Lines is not { } lines || lines.FindIndex(line => line.Id == messageId) is not (>= 0 and var index))
        {
            return;
        }

        lines[index] = lines[index] with { Body = content.ToBody(), Modified = time.GetUtcNow() };
        store.Take(room).Last = lines[^1];
        Push(room, lines[index]);
    }

    /// <summary>Sends the message again that told of a note, with the words that it has now. Open boards hear by it also of likes, of comments and of its end.</summary>
    public void Renew(TalkNote note)
    {
        if (rooms.Peek(note.RoomId) is { } room && LinesOf(room).LastOrDefault(line => line.Type == ChatMessageType.Note && NoteMessage.Read(line.Body)?.TopicId == note.Id) is { } line)
        {
            Amend(note.RoomId, line.Id, note.Post.ToMessage());
        }
    }

    /// <summary>The oldest first.</summary>
    public IReadOnlyList<TalkLine> LinesOf(TalkRoom room) => store.Peek<TalkLog>(room.Id)?.Lines ?? [];

    /// <summary>Writes into a new room what was said there some time ago. Nobody is told, and nobody answers.</summary>
    public void Recall(ChatRoomId id, Player sender, IChatMessageContent content, TimeSpan ago) =>
        Write(rooms.Take(rooms.PeekAs(sender.Uid, id)), sender.Uid, sender.Name, content, time.GetUtcNow() - ago);

    /// <summary>Some players talk only with friends.</summary>
    private bool MayTalk(Player one, Player other) => !Friends.AreEstranged(one, other)
        && (!(one.Settings.AcceptTalkOnlyFriend || other.Settings.AcceptTalkOnlyFriend) || one.Circle.Friends.Contains(other.Uid));

    private TalkLine Append(TalkRoom found, uint uid, string name, IChatMessageContent content)
    {
        var room = rooms.Take(found);
        var line = Write(room, uid, name, content, time.GetUtcNow());
        Push(room, line);
        hooks.Tell(new MessagePosted(room.RoomId, line));
        return line;
    }

    private TalkLine Write(TalkRoom room, uint uid, string name, IChatMessageContent content, DateTimeOffset when)
    {
        if (room.MemberOf(uid) is { } sender)
        {
            // One's own words are never news, whatever else is still unread.
            sender.ReadCount++;
        }

        if (room.Type == ChatRoomType.Peer)
        {
            room.Members.ForEach(static member => member.IsDone = false);
        }

        var line = new TalkLine(store.NextId<TalkLine>(), room.MessageCount + 1, uid, name, content.MessageType, content.ToBody(), when, when);
        var lines = (store.Find<TalkLog>(room.Id) ?? store.Add(new TalkLog { Id = room.Id })).Lines;
        lines.Add(line);
        lines.RemoveRange(0, Math.Max(0, lines.Count - TalkLog.Capacity));
        (room.Last, room.LastActive) = (line, when);
        return line;
    }

    private void Push(TalkRoom room, TalkLine line)
    {
        var message = records.Message(room.RoomId, line);
        foreach (var hearing in line.Type == ChatMessageType.EmphaticText && room.Type == ChatRoomType.GuildBattle ? FieldsAround(room.RoomId) : [room])
        {
            foreach (var uid in hearing.Uids)
            {
                outbox.Post(uid, message, TalkRooms.TopicOf(hearing.RoomId));
            }
        }
    }

    /// <summary>All fields of a guild's battle hear a shout.</summary>
    private IEnumerable<TalkRoom> FieldsAround(ChatRoomId field) =>
        store.All<TalkRoom>().Where(room => room.Type == ChatRoomType.GuildBattle && (room.RoomId.X, room.RoomId.Y) == (field.X, field.Y));
}
