using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Share.HubResponses.Battle.Quest;

namespace Solvane.Quorin.Areas.Battle.Scripts.Quest;

/// <summary>How an attempt to enter a battle has ended.</summary>
public sealed record QuestBattleJoinResult
{
    public bool IsSuccess { get; init; }

    public bool IsMaintenanceCommingSoon { get; init; }

    public string? QuestRoomId { get; init; }

    /// <summary>In the battle's room already. The field disposes it.</summary>
    public ChatRoomClient? ChatRoomClient { get; init; }

    /// <summary>The join is complete only when the server has asked everybody to show it.</summary>
    public bool RequireJoinSync { get; init; }

    public QuestJoinResponse JoinResponse { get; init; } = null!;
}
