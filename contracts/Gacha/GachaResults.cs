using Solvane.Share.Responses.Avatar;
using Solvane.Share.Responses.SolvaneObject;
using Solvane.Share.Responses.User;

namespace Solvane.Share.Responses.Gacha;

/// <summary>A character obtained outside the gacha.</summary>
[MessagePackObject]
public class CharacterGetResultResponse : ICharacterGetResult
{
    /// <summary>The character obtained.</summary>
    [Key(0)]
    public SolvaneObjectResponse SolvaneObject { get; set; } = null!;

    /// <summary>Number obtained.</summary>
    [Key(1)]
    public int Num { get; set; }

    /// <summary>The player did not own the character before.</summary>
    [Key(2)]
    public bool IsFirstGet { get; set; }

    /// <summary>The character's skill level is at its maximum after this result.</summary>
    [Key(3)]
    public bool IsSkillLevelMax { get; set; }

    [Key(4)]
    public int BeforeLevel { get; set; }

    [Key(5)]
    public int AfterLevel { get; set; }

    [Key(6)]
    public long BeforeExp { get; set; }

    [Key(7)]
    public long AfterExp { get; set; }

    /// <summary>Skill level before, times 10000.</summary>
    [Key(8)]
    public int BeforeRawSkillLevel { get; set; }

    /// <summary>Skill level after, times 10000.</summary>
    [Key(9)]
    public int AfterRawSkillLevel { get; set; }
}

/// <summary>One object drawn.</summary>
[MessagePackObject]
public class GachaDrawResultResponse : ICharacterGetResult
{
    /// <summary>Position of the result within the draw.</summary>
    [Key(0)]
    public int No { get; set; }

    /// <summary>The object drawn.</summary>
    [Key(1)]
    public SolvaneObjectResponse SolvaneObject { get; set; } = null!;

    /// <summary>Rank of the object on the character rank scale.</summary>
    [Key(2)]
    public int Rank { get; set; }

    /// <summary>Number obtained.</summary>
    [Key(3)]
    public int Num { get; set; }

    /// <summary>The player did not own the character before.</summary>
    [Key(4)]
    public bool IsFirstGet { get; set; }

    /// <summary>The character's skill level is at its maximum after this result.</summary>
    [Key(5)]
    public bool IsSkillLevelMax { get; set; }

    /// <summary>Character level before the draw.</summary>
    [Key(6)]
    public int BeforeLevel { get; set; }

    /// <summary>Character level after the draw.</summary>
    [Key(7)]
    public int AfterLevel { get; set; }

    /// <summary>Character experience before the draw.</summary>
    [Key(8)]
    public long BeforeExp { get; set; }

    /// <summary>Character experience after the draw.</summary>
    [Key(9)]
    public long AfterExp { get; set; }

    /// <summary>Skill level before the draw, times 10000.</summary>
    [Key(10)]
    public int BeforeRawSkillLevel { get; set; }

    /// <summary>Skill level after the draw, times 10000.</summary>
    [Key(11)]
    public int AfterRawSkillLevel { get; set; }

    /// <summary>Bonus objects given with this result.</summary>
    [Key(12)]
    public GachaOmakeResponse[] Omake { get; set; } = null!;
}

/// <summary>One page of the player's gacha history.</summary>
[MessagePackObject]
public class GachaHistoryListResponse
{
    /// <summary>Page number, counted from 0.</summary>
    [Key(0)]
    public int PageNo { get; set; }

    /// <summary>The entries of the page.</summary>
    [Key(1)]
    public GachaHistoryResponse[] Histories { get; set; } = null!;

    /// <summary>Total number of history entries.</summary>
    [Key(2)]
    public long Length { get; set; }
}

/// <summary>One history entry.</summary>
[MessagePackObject]
public class GachaHistoryResponse
{
    /// <summary>The gacha drawn.</summary>
    [Key(0)]
    public int GachaId { get; set; }

    [Key(1)]
    public string GachaName { get; set; } = null!;

    /// <summary>When the draw was made.</summary>
    [Key(2)]
    public DateTime DrawDateTime { get; set; }

    /// <summary>What was drawn.</summary>
    [Key(3)]
    public GachaDrawResultResponse DrawResult { get; set; } = null!;
}

/// <summary>A bonus object given with a draw result.</summary>
[MessagePackObject]
public class GachaOmakeResponse
{
    /// <summary>Position of the bonus.</summary>
    [Key(0)]
    public int Seq { get; set; }

    /// <summary>Category of the bonus object.</summary>
    [Key(1)]
    public ObjectCategory ObjectCategory { get; set; }

    /// <summary>Id of the object within its category.</summary>
    [Key(2)]
    public int ObjectId { get; set; }

    /// <summary>Number given.</summary>
    [Key(3)]
    public int Num { get; set; }
}

/// <summary>The outcome of one draw request.</summary>
[MessagePackObject]
public class GachaResultResponse
{
    /// <summary>Outcome of the request.</summary>
    [Key(0)]
    public GachaResultStatus Status { get; set; }

    /// <summary>The gacha drawn.</summary>
    [Key(1)]
    public int GachaId { get; set; }

    /// <summary>What was paid with.</summary>
    [Key(2)]
    public ShopPaymentType PaymentType { get; set; }

    /// <summary>Amount paid.</summary>
    [Key(3)]
    public int Cost { get; set; }

    /// <summary>One entry per object drawn.</summary>
    [Key(4)]
    public GachaDrawResultResponse[] Results { get; set; } = null!;

    [Key(5)]
    public SolvaneUserDataResponse ReplaceUserData { get; set; } = null!;

    /// <summary>The draw effect to play.</summary>
    [Key(6)]
    public GachaEffectResponse GachaEffect { get; set; } = null!;

    /// <summary>Rewards given for character levels beyond the maximum.</summary>
    [Key(7)]
    public SolvaneObjectResponse[] LevelExcessRewards { get; set; } = null!;

    /// <summary>Rewards given for skill levels beyond the maximum.</summary>
    [Key(8)]
    public SolvaneObjectResponse[] SkillLevelExcessRewards { get; set; } = null!;

    /// <summary>The player's draw counts after this draw, by gacha id.</summary>
    [Key(9)]
    public Dictionary<int, int> DrawCountByGachaId { get; set; } = null!;

    /// <summary>A bonus lottery this draw unlocked.</summary>
    [Key(10)]
    public GachaUnreadLotteryOmakeResponse UnreadLotteryOmake { get; set; } = null!;
}

/// <summary>A report that a player drew a rare character.</summary>
[MessagePackObject]
public class RareCharacterPromptReportResponse
{
    /// <summary>Tab of the gacha drawn from.</summary>
    [Key(0)]
    public GachaPlace GachaPlace { get; set; }

    /// <summary>User id of the player who drew.</summary>
    [Key(1)]
    public uint Uid { get; set; }

    /// <summary>That player's displayed job, for the avatar icon.</summary>
    [Key(2)]
    public int DisplayJobId { get; set; }

    [Key(3)]
    public string UserName { get; set; } = null!;

    /// <summary>That player's avatar appearance.</summary>
    [Key(4)]
    public AvatarInfoResponse AvatarInfoResponse { get; set; } = null!;

    /// <summary>When the character was drawn.</summary>
    [Key(5)]
    public DateTime GetDate { get; set; }

    /// <summary>Gacha group drawn from.</summary>
    [Key(6)]
    public int GachaGroupId { get; set; }

    /// <summary>Panel drawn from.</summary>
    [Key(7)]
    public int SelectId { get; set; }

    /// <summary>Gacha drawn from.</summary>
    [Key(8)]
    public int GachaId { get; set; }

    /// <summary>The character drawn.</summary>
    [Key(9)]
    public int CharacterId { get; set; }

    [Key(10)]
    public int CharacterGroupId { get; set; }

    /// <summary>Evolution count of the character drawn.</summary>
    [Key(11)]
    public int EvolutionCount { get; set; }

    /// <summary>The gacha can give the character's evolved form.</summary>
    [Key(12)]
    public bool CanDrawAfterEvolutionCharacter { get; set; }
}
