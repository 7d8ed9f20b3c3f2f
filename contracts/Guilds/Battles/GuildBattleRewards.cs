using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Share.Responses.GuildBattle;

/// <summary>The personal rewards for winning a field of one type.</summary>
[MessagePackObject]
public class GuildBattleFieldTypeWinPersonalRewardMasterResponse
{
    /// <summary>The field type won.</summary>
    [Key(0)]
    public GuildBattleFieldType FieldType { get; set; }

    [Key(1)]
    public GuildBattleRewardResponse[] Rewards { get; set; } = null!;
}

/// <summary>The personal rewards for a number of fields won.</summary>
[MessagePackObject]
public class GuildBattleFieldWinPersonalRewardMasterResponse
{
    /// <summary>Number of fields won.</summary>
    [Key(0)]
    public int FieldWinNum { get; set; }

    [Key(1)]
    public GuildBattleRewardResponse[] Rewards { get; set; } = null!;
}

/// <summary>The login stamp card.</summary>
[MessagePackObject]
public class GuildBattleLoginStampMasterResponse
{
    /// <summary>Number of stamps on the card.</summary>
    [Key(0)]
    public int StampNum { get; set; }
}

/// <summary>The player's login stamp card with what is stamped.</summary>
[MessagePackObject]
public class GuildBattleLoginStampResponse
{
    /// <summary>The card.</summary>
    [Key(0)]
    public GuildBattleLoginStampMasterResponse Master { get; set; } = null!;

    /// <summary>The rewards on the card.</summary>
    [Key(1)]
    public GuildBattleLoginStampRewardMasterResponse[] Rewards { get; set; } = null!;

    /// <summary>Number of stamps the player has collected.</summary>
    [Key(2)]
    public int StampNum { get; set; }
}

/// <summary>A reward placed on one stamp of the card.</summary>
[MessagePackObject]
public class GuildBattleLoginStampRewardMasterResponse
{
    /// <summary>Number of the stamp that carries the reward.</summary>
    [Key(0)]
    public int StampNum { get; set; }

    [Key(1)]
    public SolvaneObjectResponse Object { get; set; } = null!;
}

/// <summary>The global parameters of guild battles.</summary>
[MessagePackObject]
public class GuildBattleParameterMasterResponse
{
    [Key(0)]
    public bool DisabledSecondEntry { get; set; }

    /// <summary>Waiting time before a battle restarts, in seconds.</summary>
    [Key(1)]
    public int WaitingRestartSeconds { get; set; }

    /// <summary>Waiting time before a battle starts, in seconds.</summary>
    [Key(2)]
    public int WaitingStartSeconds { get; set; }

    /// <summary>Waiting time between two moves between fields, in seconds.</summary>
    [Key(3)]
    public int WaitingMoveIntervalSeconds { get; set; }
}

/// <summary>One row of a reward table.</summary>
[MessagePackObject]
public class GuildBattleRewardResponse
{
    /// <summary>The guild rank to which the row applies.</summary>
    [Key(0)]
    public GuildRank GuildRank { get; set; }

    /// <summary>The lowest entry-member segment to which the row applies.</summary>
    [Key(1)]
    public EntryNumRewardSegment RequireMemberNum { get; set; }

    /// <summary>Display order within the table.</summary>
    [Key(2)]
    public int Seq { get; set; }

    /// <summary>The rewarded object with its category, id and count.</summary>
    [Key(3)]
    public SolvaneObjectResponse SolvaneObject { get; set; } = null!;
}

[MessagePackObject]
public class GuildBattleStampResultResponse
{
    /// <summary>Whether the stamp card is complete.</summary>
    [Key(0)]
    public bool IsCompleted { get; set; }

    /// <summary>Whether the reward of this stamp was received.</summary>
    [Key(1)]
    public bool IsReceive { get; set; }

    /// <summary>Id of the stamp that comes next.</summary>
    [Key(2)]
    public int NextStampId { get; set; }

    /// <summary>Id of the stamp put now.</summary>
    [Key(3)]
    public int StampId { get; set; }

    /// <summary>Number of stamps on the card, the one put now included.</summary>
    [Key(4)]
    public int StampNum { get; set; }

    /// <summary>The stamp card.</summary>
    [Key(5)]
    public GuildBattleLoginStampResponse StampResponse { get; set; } = null!;
}
