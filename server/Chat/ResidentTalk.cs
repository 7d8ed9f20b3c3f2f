/*
 * Makes residents answer messages, like notes, join groups and accept friends. The Hear methods
 * decide who reacts and put an errand on the agenda; the Run methods carry it out later and check
 * again, because the room, note or invitation may have changed meanwhile. Words are chosen by
 * Choose and posted by Run for a SayLine, which Say calls without delay. Messages by residents are
 * dropped in Hear, so that one answer can't set off another.
 */
using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;

namespace Solvane.Server;

/// <param name="Heard">What the resident answers to.</param>
internal sealed record SayLine(ChatRoomId Room, uint Resident, LineOccasion Occasion, string Heard = "") : IErrand;

internal sealed record LikeNote(long TopicId, uint Resident) : IErrand;

/// <summary>All residents who are invited come in together.</summary>
internal sealed record JoinTalkGroup(ChatRoomId Room) : IErrand;

/// <summary>
/// From is the player who asked and Resident the one who accepts. Both are uint, so their order
/// matters.
/// </summary>
internal sealed record AcceptFriend(uint From, uint Resident) : IErrand;

/// <summary>Residents take part in the chat after a moment's thought. They answer people, never each other, and keep out where people talk among themselves.</summary>
internal sealed class ResidentTalk(
    ChatTables tables, TalkRooms rooms, Talk talk, TalkGroups groups, Friends friends, Players players, Residents residents, Store store, Agenda agenda, Random random)
    : IHears<MessagePosted>, IHears<GroupInvited>, IHears<FriendRequested>, IRuns<SayLine>, IRuns<LikeNote>, IRuns<JoinTalkGroup>, IRuns<AcceptFriend>
{
    private const int MostLikers = 3;

    /// <summary>Who has spoken so lately is still there, and answers for themselves.</summary>
    private static readonly TimeSpan conversation = 10.Minutes();

    /// <summary>
    /// Drawn anew at each use, from 2 up to 4 seconds, so that several likers of one note don't act
    /// at the same instant.
    /// </summary>
    private TimeSpan Moment => TimeSpan.FromSeconds(2 + (2 * random.NextDouble()));

    /// <summary>A resident says at once what suits an occasion, if still in the room.</summary>
    public void Say(ChatRoomId room, uint resident, LineOccasion occasion) => Run(new SayLine(room, resident, occasion));

    /// <summary>One of the residents in a room, if there are any, says what suits an occasion.</summary>
    public void Remark(ChatRoomId room, LineOccasion occasion)
    {
        // The pattern fails on null and on an empty array, so a missing room and one without
        // residents both end here.
        if (rooms.Peek(room)?.Uids.Intersect(residents.Uids).ToArray() is [_, ..] present)
        {
            agenda.In(Moment, new SayLine(room, random.Pick(present), occasion));
        }
    }

    public void Hear(MessagePosted happening)
    {
        var (room, line) = happening;
        // Goes on only for a speaker who is a known player and no resident, and only with
        // residents whom the speaker hasn't blocked.
        if (players.Peek(line.Uid) is not { IsResident: false } speaker
            || rooms.Peek(room)!.Uids.Intersect(residents.Uids).Except(speaker.Circle.Blocked).ToArray() is not [_, ..] present)
        {
            return;
        }

        switch (line.Type)
        {
            // If people are talking or no resident is awake, no case fits and the message stays
            // unanswered. Thanks and likes below don't depend on either.
            case ChatMessageType.Text or ChatMessageType.ShareNews or ChatMessageType.Stamp when !AreTalking()
                && Array.FindAll(present, uid => !players.Peek(uid)!.IsAway) is [_, ..] awake:
                Answer(random.Pick(awake), line.Type == ChatMessageType.Stamp ? LineOccasion.AnswerStamp : LineOccasion.Answer);
                break;
            case ChatMessageType.Present when PlayersMessage.Read(line.Body) is [var receiver] && present.Contains(receiver.Uid):
                Answer(receiver.Uid, LineOccasion.Thanks);
                break;
            case ChatMessageType.Note when NoteMessage.Read(line.Body) is { } note:
                Array.ForEach(random.Some(present, MostLikers), uid => agenda.In(Moment, new LikeNote(note.TopicId, uid)));
                break;
        }

        // Looks for a line by another person less than 10 minutes before this one. After 9 minutes
        // the residents keep quiet; after exactly 10 they may answer.
        bool AreTalking() => talk.LinesOf(rooms.Peek(room)!).Any(earlier =>
            earlier.Uid != speaker.Uid && players.Peek(earlier.Uid) is { IsResident: false } && line.Created - earlier.Created < conversation);

        // The body goes along as what was heard, so that Choose can look for cues in it.
        void Answer(uint resident, LineOccasion occasion) => agenda.In(Moment, new SayLine(room, resident, occasion, line.Body));
    }

    public void Hear(GroupInvited happening)
    {
        // One errand is enough for several residents, because Run gathers those who are invited by
        // then.
        if (Array.Exists(happening.Guests, static guest => guest.IsResident))
        {
            agenda.In(Moment, new JoinTalkGroup(happening.Room));
        }
    }

    public void Hear(FriendRequested happening)
    {
        if (happening.To.IsResident)
        {
            agenda.In(Moment, new AcceptFriend(happening.From.Uid, happening.To.Uid));
        }
    }

    public void Run(SayLine errand)
    {
        // The resident may have left, or the room gone, since the errand was made.
        if (rooms.Peek(errand.Room) is { } room && room.Has(errand.Resident))
        {
            var content = Choose(errand.Occasion, errand.Heard, talk.LinesOf(room));
            var resident = players.Get(errand.Resident);
            players.Show(resident.Uid);
            talk.Post(errand.Room, resident, content);
        }
    }

    public void Run(LikeNote errand)
    {
        // The note may have been deleted in the meantime; then nothing happens.
        if (store.Find<TalkNote>(errand.TopicId) is { } note)
        {
            note.Like(errand.Resident);
            talk.Renew(note);
        }
    }

    public void Run(JoinTalkGroup errand)
    {
        if (rooms.Peek(errand.Room)?.Invited.Intersect(residents.Uids).ToArray() is [_, ..] guests)
        {
            // They join before one of them speaks, because Run for a SayLine says nothing for a
            // resident who isn't in the room.
            groups.Accept(errand.Room, Array.ConvertAll(guests, uid => players.Peek(uid)!));
            Say(errand.Room, random.Pick(guests), LineOccasion.Hello);
        }
    }

    public void Run(AcceptFriend errand)
    {
        // The greeting depends on the result, so a request that no longer leads to a friendship
        // brings none.
        if (friends.Approve(players.Get(errand.Resident), errand.From) == FriendRequestResultType.Befriended)
        {
            Say(ChatRoomId.Peer(errand.From, errand.Resident), errand.Resident, LineOccasion.Hello);
        }
    }

    /// <summary>
    /// An empty text marks a line as a stamp. ChatSetUp uses this too, for the gossip.
    /// </summary>
    public static IChatMessageContent ContentOf(ResidentLineRow line) => line.Text.Length == 0
        ? new StampMessage(line.StampId)
        : new PlainMessage(line.Text, line.Occasion == LineOccasion.BattleCheer ? ChatMessageType.EmphaticText : ChatMessageType.Text);

    /// <summary>What wasn't said in the room yet, or else what was said longest ago.</summary>
    private IChatMessageContent Choose(LineOccasion occasion, string heard, IReadOnlyList<TalkLine> said)
    {
        var lines = Array.FindAll(tables.ResidentLine, line => line.Occasion == occasion);
        // A cue fits anywhere in the message, even inside a word and in any case: "tea" fits
        // "Steam".
        var cued = Array.FindAll(lines, line => line.Cues.Split(' ', StringSplitOptions.RemoveEmptyEntries).Any(cue => heard.Contains(cue, StringComparison.OrdinalIgnoreCase)));
        // Lines with a fitting cue push out the general ones; without one, only lines that have no
        // cues remain. Each occasion in use needs such a line, because MinBy gives null for an
        // empty array.
        var fitting = Array.ConvertAll(cued.Length > 0 ? cued : Array.FindAll(lines, static line => line.Cues.Length == 0), ContentOf);
        // MinBy keeps the first of equals, so without the shuffle unsaid lines would come in the
        // table's order.
        random.Shuffle(fitting);
        // A line not found in the log counts as 0. If one was last said at id 40, another at 12
        // and a third not at all, the third wins; without it, the one at 12 does.
        return fitting.MinBy(line => said.LastOrDefault(earlier => (earlier.Type, earlier.Body) == (line.MessageType, line.ToBody()))?.Id ?? 0)!;
    }
}
