using Solvane.Shared.Enums;

namespace Solvane.Share.Responses.Colosseum;

/// <summary>One player of a friend-battle room.</summary>
[MessagePackObject]
public class ColosseumLobbyPlayerMemberResponse
{
    /// <summary>The player's user id.</summary>
    [Key(0)]
    public uint Uid { get; set; }

    [Key(1)]
    public int WinCount { get; set; }

    [Key(2)]
    public int Ranking { get; set; }

    [Key(3)]
    public int AverageBp { get; set; }

    [Key(4)]
    public DateTime JoinDate { get; set; }
}

/// <summary>The state of the player's ranking-battle matching.</summary>
[MessagePackObject]
public class ColosseumMatchingNotification
{
    /// <summary>State of the matching entry.</summary>
    [Key(0)]
    public MatchingState MatchingState { get; set; }

    [Key(1)]
    public uint PollingInterval { get; set; }

    /// <summary>User ids of the matched pair.</summary>
    [Key(2)]
    public uint[] Uid { get; set; } = null!;

    /// <summary>Text shown as the body of the failure popup when CreateBattleAsync does not answer Entered.</summary>
    [Key(3)]
    public string ConditionFailedDescription { get; set; } = null!;

    [Key(4)]
    public ColosseumPlayerBattleFieldType[] BattleFieldType { get; set; } = null!;

    /// <summary>Whether the opponent is a shadow player.</summary>
    [Key(5)]
    public bool IsShadowPlayer { get; set; }
}
