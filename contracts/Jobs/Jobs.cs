using Solvane.Share.Logics.Job;
using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Character;

namespace Solvane.Share.Responses.Job;

/// <summary>Everything the player has of jobs.</summary>
[MessagePackObject]
public class JobInfoResponse
{
    /// <summary>One state per job of the player.</summary>
    [Key(0)]
    public JobResponse[] JobResponses { get; set; } = null!;

    /// <summary>The job tree of each role, keyed by role.</summary>
    [Key(1)]
    public Dictionary<RoleType, JobTreeTopResponse> JobTree { get; set; } = null!;
}

[MessagePackObject]
public class JobMasterResponse : IJobMaster
{
    [Key(0)]
    public int JobId { get; set; }

    /// <summary>Display name of the job.</summary>
    [Key(1)]
    public string JobName { get; set; } = null!;

    [Key(2)]
    public string JobDescription { get; set; } = null!;

    /// <summary>Role the job belongs to.</summary>
    [Key(3)]
    public RoleType RoleType { get; set; }

    /// <summary>The default job of its role.</summary>
    [Key(4)]
    public bool IsDefault { get; set; }

    /// <summary>Tier of the job.</summary>
    [Key(5)]
    public int JobRank { get; set; }

    /// <summary>Board layout of the job.</summary>
    [Key(6)]
    public int JobBoardType { get; set; }

    [Key(7)]
    public DateTime? ReleaseDate { get; set; }

    /// <summary>JobParameterRankMasterResponse.RankId of the job's HP parameter.</summary>
    [Key(8)]
    public int HpRank { get; set; }

    /// <summary>Rank id of the attack parameter.</summary>
    [Key(9)]
    public int AttackPowerRank { get; set; }

    /// <summary>Rank id of the healing-power parameter.</summary>
    [Key(10)]
    public int HealPowerRank { get; set; }

    /// <summary>Rank id of the dexterity parameter.</summary>
    [Key(11)]
    public int DexterityRank { get; set; }

    [Key(12)]
    public int TankFlag { get; set; }

    /// <summary>Weapon motion set of the job's avatar figure.</summary>
    [Key(13)]
    public AvatarMotionType MotionType { get; set; }

    /// <summary>Id of the job's mode skill.</summary>
    [Key(14)]
    public int ModeSkillId { get; set; }

    /// <summary>First command skill the job comes with.</summary>
    [Key(15)]
    public ViewableCommandSkillResponse CommandSkill1 { get; set; } = null!;

    /// <summary>Second command skill the job comes with.</summary>
    [Key(16)]
    public ViewableCommandSkillResponse CommandSkill2 { get; set; } = null!;

    /// <summary>Picture of the job's standard avatar.</summary>
    [Key(17)]
    public QuorinAssetSourceResponse MaleStandardAvatar { get; set; } = null!;

    /// <summary>Picture of the job's standard avatar for a female avatar.</summary>
    [Key(18)]
    public QuorinAssetSourceResponse FemaleStandardAvatar { get; set; } = null!;

    [Key(19)]
    public QuorinAssetSourceResponse MaleStandardAvatarMask { get; set; } = null!;

    [Key(20)]
    public QuorinAssetSourceResponse FemaleStandardAvatarMask { get; set; } = null!;
}

/// <summary>A job with its motion set.</summary>
[MessagePackObject]
public class JobMotionTypeResponse
{
    [Key(0)]
    public int JobId { get; set; }

    /// <summary>Motion set of the job's avatar figure.</summary>
    [Key(1)]
    public AvatarMotionType MotionType { get; set; }
}

[MessagePackObject]
public class JobParameterRankMasterResponse
{
    [Key(0)]
    public int RankId { get; set; }

    /// <summary>Display name of the rank.</summary>
    [Key(1)]
    public string RankName { get; set; } = null!;

    [Key(2)]
    public int BonusNum { get; set; }
}

[MessagePackObject]
public class JobRemovablePartMasterResponse
{
    [Key(0)]
    public int JobId { get; set; }

    /// <summary>Whether PartName names a bone or a slot of the figure.</summary>
    [Key(1)]
    public SpinePartType PartType { get; set; }

    /// <summary>Name of the bone or slot.</summary>
    [Key(2)]
    public string PartName { get; set; } = null!;
}

/// <summary>The player's state of one job.</summary>
[MessagePackObject]
public class JobResponse
{
    [Key(0)]
    public int JobId { get; set; }

    /// <summary>The job is open to the player.</summary>
    [Key(1)]
    public bool IsActivated { get; set; }

    [Key(2)]
    public int SpecialJobPoint { get; set; }

    /// <summary>How far the player has mastered the job.</summary>
    [Key(3)]
    public JobMasterLevel MasterLevel { get; set; }

    /// <summary>The job's place in the job tree of its role.</summary>
    [Key(4)]
    public JobTreeResponse JobTreeResponse { get; set; } = null!;

    /// <summary>The job's board with the player's node states.</summary>
    [Key(5)]
    public JobBoardTopResponse JobBoardTopResponse { get; set; } = null!;

    /// <summary>First command skill of the job for this player.</summary>
    [Key(6)]
    public ViewableCommandSkillResponseNullable CommandSkill1 { get; set; }

    /// <summary>Second command skill, same form.</summary>
    [Key(7)]
    public ViewableCommandSkillResponseNullable CommandSkill2 { get; set; }
}

/// <summary>A list of job states.</summary>
[MessagePackObject]
public class JobTopResponse
{
    /// <summary>Job states.</summary>
    [Key(0)]
    public JobResponse[] JobResponses { get; set; } = null!;
}
