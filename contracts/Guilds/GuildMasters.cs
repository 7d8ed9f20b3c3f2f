namespace Solvane.Share.Responses.Guild;

/// <summary>One banner of the join prompt.</summary>
[MessagePackObject]
public class GuildPromptBannerResponse
{
    [Key(0)]
    public long BannerId { get; set; }

    /// <summary>Start of the display period.</summary>
    [Key(1)]
    public DateTime FromDate { get; set; }

    /// <summary>End of the display period.</summary>
    [Key(2)]
    public DateTime ToDate { get; set; }

    [Key(3)]
    public int Priority { get; set; }

    /// <summary>What a tap opens.</summary>
    [Key(4)]
    public BannerLinkCategory LinkCategory { get; set; }

    /// <summary>Argument of the link.</summary>
    [Key(5)]
    public string LinkParam { get; set; } = null!;

    /// <summary>The encoded banner image, decoded into a texture when first shown.</summary>
    [Key(6)]
    public byte[] ImageBytes { get; set; } = null!;
}

/// <summary>The display rule of one join prompt.</summary>
[MessagePackObject]
public class GuildPromptMasterResponse
{
    [Key(0)]
    public long GuildPromptId { get; set; }

    /// <summary>Where the prompt is shown.</summary>
    [Key(1)]
    public GuildPromptConditionCategory ConditionCategory { get; set; }

    [Key(2)]
    public int ConditionValue0 { get; set; }

    /// <summary>Days to the next automatic opening after the first display.</summary>
    [Key(3)]
    public int ConditionValue1 { get; set; }

    /// <summary>Days to the next automatic opening after a later display.</summary>
    [Key(4)]
    public int ConditionValue2 { get; set; }
}

/// <summary>The guild battle rank of a guild with what it takes to rise or stay.</summary>
[MessagePackObject]
public class GuildRankMasterResponse
{
    [Key(0)]
    public GuildRank GuildRankId { get; set; }

    /// <summary>Display name of the rank.</summary>
    [Key(1)]
    public string GuildRankName { get; set; } = null!;

    /// <summary>Wins needed to rise to NextRankId.</summary>
    [Key(2)]
    public int RequireRankUpWinNum { get; set; }

    /// <summary>Wins needed to keep the rank.</summary>
    [Key(3)]
    public int RequireStayWinNum { get; set; }

    [Key(4)]
    public GuildRank? BeforeRankId { get; set; }

    /// <summary>The rank after it.</summary>
    [Key(5)]
    public GuildRank? NextRankId { get; set; }
}

/// <summary>A title that a guild can hold.</summary>
[MessagePackObject]
public class GuildTitleMasterResponse
{
    [Key(0)]
    public int TitleId { get; set; }

    [Key(1)]
    public string Name { get; set; } = null!;

    [Key(2)]
    public string Desc { get; set; } = null!;
}
