/*
 * Holds a host's open room for a friend battle, with its power limit and the chat messages that
 * announce it, and turns it into what chats and lobbies show.
 */
using Solvane.Share.HubResponses.Colosseum;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;

namespace Solvane.Server;

/// <summary>A player waits in it for a friend. Its id is the code that lets one in.</summary>
internal sealed class DuelRoom : IDocument
{
    public long Id { get; init; }

    public uint Host { get; init; }

    public ColosseumPowerLimit Limit { get; init; }

    /// <summary>
    /// Remembered so that FriendDuels.Close can find the posted messages and mark them as closed.
    /// </summary>
    public List<DuelInvitation> Invitations { get; init; } = [];

    public string Code => $"{Id}";

    public FriendBattleInvitationMessageBodyResponse ToInvitation(bool isClosed) => new()
    {
        HostUid = Host,
        InvitationCode = Code,
        IsClosed = isClosed,
        PowerLimitationText = Limit.ToPower() is { } power ? $"戰鬥力上限 {power}" : "戰鬥力不設限",
    };

    /// <summary>
    /// Without a guest the target stays null, which is how a room that still waits is shown.
    /// </summary>
    public ColosseumBattleLobbyRoomResponse ToRecord(uint? guest) =>
        new() { RoomId = Code, HostPlayer = new() { Uid = Host }, TargetPlayer = guest is { } uid ? new() { Uid = uid } : null!, PowerLimit = Limit };
}

internal sealed record DuelInvitation(ChatRoomId Chat, long MessageId);
