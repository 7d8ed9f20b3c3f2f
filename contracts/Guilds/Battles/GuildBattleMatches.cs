using Solvane.Share.Responses.Battle;

namespace Solvane.Share.Responses.GuildBattle;

/// <summary>One guild's side of a match.</summary>
[MessagePackObject]
public class MatchGuildBattleGuildResponse
{
    /// <summary>GP of the guild per field.</summary>
    [Key(0)]
    public long[] FieldGp { get; set; } = null!;

    /// <summary>GP of the guild in the whole match.</summary>
    [Key(1)]
    public long Gp { get; set; }

    [Key(2)]
    public long GuildId { get; set; }

    [Key(3)]
    public string GuildName { get; set; } = null!;

    /// <summary>The guild's recent losses.</summary>
    [Key(4)]
    public int LatestLoseNum { get; set; }

    /// <summary>The guild's recent wins.</summary>
    [Key(5)]
    public int LatestWinNum { get; set; }

    [Key(6)]
    public int MatchId { get; set; }

    /// <summary>The guild's power as used for matching.</summary>
    [Key(7)]
    public long MatchingPower { get; set; }

    /// <summary>The guild's result.</summary>
    [Key(8)]
    public GuildBattleResultType Result { get; set; }

    /// <summary>Number of the pairing of the two guilds.</summary>
    [Key(9)]
    public int RivalId { get; set; }

    /// <summary>Id of the rival guild.</summary>
    [Key(10)]
    public long TargetGuildId { get; set; }

    /// <summary>Total MP of the guild's members.</summary>
    [Key(11)]
    public int TotalUserMp { get; set; }

    [Key(12)]
    public int UseFieldNum { get; set; }

    [Key(13)]
    public int? StatusLimit { get; set; }

    /// <summary>Id of the tournament the match belongs to.</summary>
    [Key(14)]
    public int TournamentId { get; set; }

    /// <summary>Number of the battle within the tournament.</summary>
    [Key(15)]
    public int TournamentBattleNo { get; set; }
}

/// <summary>The match itself.</summary>
[MessagePackObject]
public class MatchGuildBattleMasterResponse
{
    /// <summary>Day of the battle.</summary>
    [Key(0)]
    public DateTime? BattleDate { get; set; }

    [Key(1)]
    public GuildBattleType BattleType { get; set; }

    /// <summary>The battle entry for which the guilds were matched.</summary>
    [Key(2)]
    public int EntryId { get; set; }

    [Key(3)]
    public int MatchId { get; set; }
}

[MessagePackObject]
public class MatchGuildBattleUserResponse
{
    /// <summary>The member's role in the match.</summary>
    [Key(0)]
    public RoleType CurrentRole { get; set; }

    [Key(1)]
    public long Gp { get; set; }

    [Key(2)]
    public long GuildId { get; set; }

    /// <summary>Whether the member is entered in the match.</summary>
    [Key(3)]
    public bool IsEntry { get; set; }

    [Key(4)]
    public int MatchId { get; set; }

    /// <summary>The member's power as used for matching.</summary>
    [Key(5)]
    public int MatchingPower { get; set; }

    /// <summary>The member's position on the field.</summary>
    [Key(6)]
    public PlayerPosition CurrentFieldPosition { get; set; }

    /// <summary>The field the member is on.</summary>
    [Key(7)]
    public GuildBattleFieldType CurrentFieldType { get; set; }

    /// <summary>Attack of the member's synchronised status allocation.</summary>
    [Key(8)]
    public int SyncAllocationAttack { get; set; }

    /// <summary>Dexterity of the synchronised allocation.</summary>
    [Key(9)]
    public int SyncAllocationDexterity { get; set; }

    /// <summary>Maximum HP of the synchronised allocation.</summary>
    [Key(10)]
    public int SyncAllocationMaxHP { get; set; }

    /// <summary>Recovery of the synchronised allocation.</summary>
    [Key(11)]
    public int SyncALlocationRecovery { get; set; }

    /// <summary>The member's user id.</summary>
    [Key(12)]
    public uint Uid { get; set; }

    /// <summary>MP the member used.</summary>
    [Key(13)]
    public int UseMp { get; set; }

    [Key(14)]
    public int KillCount { get; set; }

    [Key(15)]
    public int JobId { get; set; }

    [Key(16)]
    public int TotalPower { get; set; }

    /// <summary>The member's player rank.</summary>
    [Key(17)]
    public int UserRank { get; set; }

    /// <summary>The member's raw GP in the match.</summary>
    [Key(18)]
    public long RawGp { get; set; }

    /// <summary>Job points rewarded to the member.</summary>
    [Key(19)]
    public long RewardJobP { get; set; }

    /// <summary>The member's goisu points.</summary>
    [Key(20)]
    public uint GoisuP { get; set; }

    /// <summary>The member's goisu results, one per feat in the match.</summary>
    [Key(21)]
    public GoisuResultResponse[] GoisuResults { get; set; } = null!;

    /// <summary>Number of the member's feats per kind.</summary>
    [Key(22)]
    public Dictionary<GoisuId, int> GoisuCounter { get; set; } = null!;

    /// <summary>Number of the battle within the tournament.</summary>
    [Key(23)]
    public int TournamentBattleNo { get; set; }
}
