using Solvane.Share.HubResponses.Colosseum;
using Solvane.Share.Logics;

namespace Solvane.Server;

/// <summary>A player waits in it for a friend. Its id is the code that lets one in.</summary>
internal sealed class DuelRoom : IDocument
{
    public long Id { get; init; }

    public uint Host { get; init; }

    public ColosseumPowerLimit Limit { get; init; }

    public List<DuelInvitation> Invitations { get; init; } = [];

    public string Code => $"{Id}";

    /// <summary>What an invitation says.</summary>
    public string Body(bool isClosed) => $"{Host},{Code},{(isClosed ? 1 : 0)},{(Limit.ToPower() is { } power ? $"戰鬥力上限 {power}" : "戰鬥力不設限")}";

    public ColosseumBattleLobbyRoomResponse ToRecord(uint? guest) =>
        new() { RoomId = Code, HostPlayer = new() { Uid = Host }, TargetPlayer = guest is { } uid ? new() { Uid = uid } : null!, PowerLimit = Limit };
}

internal sealed record DuelInvitation(ChatRoomId Chat, long MessageId);
