using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;

namespace Solvane.Server;

/// <summary>Groups that players make for themselves.</summary>
internal sealed class TalkGroups(TalkRooms rooms, Talk talk, Players players, Ranks ranks, UserCards cards, Outbox outbox, Hooks hooks)
{
    /// <summary>Its founder, and as many as can be chosen at once.</summary>
    public const int MostMembers = 101;

    public const string FullText = "群組的人數已經滿了。";

    /// <summary>That a player has made, so that nobody's own depend on what others put them into.</summary>
    private const int MostGroups = 100;

    /// <summary>That wait for a player's answer.</summary>
    private const int MostInvitations = 100;

    /// <summary>So many are named when they join together.</summary>
    private const int MostNamed = 3;

    /// <summary>Refuses one who has made too many groups already. Of the rooms for battles, the oldest goes instead.</summary>
    public void MakeRoom(Player host, bool isHidden)
    {
        var own = rooms.OwnGroups(host.Uid, isHidden);
        Refusal.Unless(isHidden || own.Length < MostGroups, "你的群組太多了。\n離開一些群組，就能再創建新的。");
        Array.ForEach(own[..Math.Max(0, own.Length - MostGroups + 1)], room => rooms.Close(room.RoomId));
    }

    public void Invite(Player host, ChatRoomId id, uint[] uids)
    {
        var room = TakeAs(host, id);
        Refusal.Unless(uids.Length <= MostMembers, FullText);
        var relations = cards.RelationsOf(host);
        var unwilling = room.Declined.Where(uid => relations(uid) == PlayerRelationshipFlags.None);
        Player[] guests = [.. uids.Except(room.Uids).Except(room.Invited).Except(unwilling).Select(players.Peek).OfType<Player>().Where(guest => !Friends.AreEstranged(host, guest))];
        Refusal.Unless(room.Members.Count + room.Invited.Count + guests.Length <= MostMembers, FullText);
        if (guests.Length == 0)
        {
            Refusal.Unless(!uids.Any(room.Invited.Contains), "已經邀請過了，正在等對方回覆。");
            return;
        }

        talk.Post(id, host, Talk.Naming(ChatMessageType.RoomInvited, guests));
        foreach (var guest in guests.Where(static guest => !guest.IsResident))
        {
            MakeWay(guest);
            outbox.Post(guest.Uid, cards.Of(guest, host), ChatStreams.Invitations);
        }

        room.Invited.AddRange(guests.Select(static guest => guest.Uid));
        hooks.Tell(new GroupInvited(id, guests));
    }

    public void Accept(ChatRoomId id, params Player[] guests)
    {
        Refusal.Unless(rooms.Peek(id) is { } room && Array.TrueForAll(guests, guest => room.Invited.Contains(guest.Uid)), "這個邀請已經失效了。");
        rooms.AddMembers(id, guests.Select(static guest => guest.Uid));
        var names = string.Join('、', guests.Take(MostNamed).Select(static guest => guest.Name));
        talk.Post(id, guests[0], new PlainMessage(guests.Length > MostNamed ? $"{names}等{guests.Length}人加入了群組" : $"{names}加入了群組", ChatMessageType.Information));
    }

    /// <summary>From now on only friends and mates can invite the guest into the group.</summary>
    public void Decline(Player guest, ChatRoomId id)
    {
        if (rooms.Peek(id) is { } found && found.Invited.Contains(guest.Uid))
        {
            var room = rooms.Take(found);
            room.Invited.Remove(guest.Uid);
            room.Declined.Add(guest.Uid);
        }
    }

    /// <summary>A group goes when no person is left in it.</summary>
    public void Leave(Player member, ChatRoomId id)
    {
        var room = TakeAs(member, id);
        talk.Post(id, member, Talk.Naming(ChatMessageType.RoomLeft, member));
        rooms.RemoveMembers(id, member.Uid);
        if (room.Uids.All(uid => players.Peek(uid)!.IsResident))
        {
            rooms.Close(id);
        }
    }

    public void Describe(Player member, ChatRoomId id, string name, int icon)
    {
        var room = TakeAs(member, id);
        if (name != room.Name)
        {
            talk.Post(id, member, new RoomNameChangedMessage(room.Name, name));
        }

        if (icon != room.Icon)
        {
            talk.Post(id, member, new StampMessage(icon, ChatMessageType.RoomIconChanged));
        }

        (room.Name, room.Icon) = (name, icon);
        rooms.Announce(room);
    }

    /// <summary>Strangers can't keep friends out, nor newcomers those who have played. Of equals, the oldest invitation goes.</summary>
    private void MakeWay(Player guest)
    {
        if (rooms.Inviting(guest.Uid).ToArray() is { Length: >= MostInvitations } waiting)
        {
            var relations = cards.RelationsOf(guest);
            var least = waiting.MinBy(room => (room.Uids.Any(uid => relations(uid) != PlayerRelationshipFlags.None), room.Uids.Any(uid => !ranks.IsNewcomer(players.Peek(uid)!))))!;
            rooms.Take(least).Invited.Remove(guest.Uid);
        }
    }

    /// <summary>The members of other rooms follow from a guild, a lobby or a battle.</summary>
    private TalkRoom TakeAs(Player member, ChatRoomId id)
    {
        var room = rooms.PeekAs(member.Uid, id);
        Refusal.Unless(room is { Type: ChatRoomType.Group, IsHidden: false }, "這個聊天室不能這樣做。");
        return rooms.Take(room);
    }
}

internal sealed record GroupInvited(ChatRoomId Room, Player[] Guests);
