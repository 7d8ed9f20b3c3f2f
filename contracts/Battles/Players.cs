using Solvane.Share.Responses.Avatar;
using Solvane.Share.Responses.User;

namespace Solvane.Share.HubResponses.Battle;

[MessagePackObject]
public class ModeSkillExecutionResponse
{
    [Key(0)]
    public int ExecutionId { get; set; }

    /// <summary>Battle member id of the member whose mode skill was executed.</summary>
    [Key(1)]
    public int ExecutorId { get; set; }

    /// <summary>Whether the execution succeeded.</summary>
    [Key(2)]
    public bool IsSuccess { get; set; }

    /// <summary>What the execution did to members.</summary>
    [Key(3)]
    public MemberActivityResponse[] MemberActivities { get; set; } = null!;
}

[MessagePackObject]
public class ModeSkillResponse
{
    /// <summary>The skill's id within the member's skills.</summary>
    [Key(0)]
    public int MemberSkillId { get; set; }

    /// <summary>Id of the mode skill in the mode skill master table.</summary>
    [Key(1)]
    public int ModeSkillId { get; set; }

    /// <summary>TP the skill costs.</summary>
    [Key(2)]
    public int ModeSkillCost { get; set; }

    /// <summary>Charge time in seconds at battle start.</summary>
    [Key(3)]
    public int ModeSkillInitialChargeTime { get; set; }

    /// <summary>Recast time in seconds.</summary>
    [Key(4)]
    public int ModeSkillRecastTime { get; set; }

    [Key(5)]
    public float CurrentChargeTimeSeconds { get; set; }
}

[MessagePackObject]
public class PlayerResponse : IBattleMemberResponse
{
    /// <summary>Battle member id of the player member.</summary>
    [Key(0)]
    public int Id { get; set; }

    /// <summary>Name shown for the member.</summary>
    [Key(1)]
    public string Name { get; set; } = null!;

    /// <summary>Party position of the player.</summary>
    [Key(2)]
    public int Position { get; set; }

    /// <summary>Initial parameters.</summary>
    [Key(3)]
    public PlayerBattleMemberParameterResponse Parameter { get; set; } = null!;

    [Key(4)]
    public BattleMemberType Type { get; set; }

    /// <summary>The member's command skills, keyed by their member skill id.</summary>
    [Key(5)]
    public CommandSkillResponse[] CommandSkills { get; set; } = null!;

    /// <summary>The member's support skills, keyed by their support skill type id.</summary>
    [Key(6)]
    public SupportSkillResponse[] SupportSkills { get; set; } = null!;

    [Key(7)]
    public ModeSkillResponse ModeSkill { get; set; } = null!;

    /// <summary>The player is computer-controlled.</summary>
    [Key(8)]
    public bool IsCpuPlayer { get; set; }

    /// <summary>User id of the player.</summary>
    [Key(9)]
    public uint Uid { get; set; }

    /// <summary>Id of the player's job in the job master table.</summary>
    [Key(10)]
    public int? JobId { get; set; }

    /// <summary>Battle role of the player.</summary>
    [Key(11)]
    public RoleType RoleType { get; set; }

    /// <summary>Appearance of the player's avatar, kept on the member for building its figure.</summary>
    [Key(12)]
    public AvatarInfoResponse AvatarInfo { get; set; } = null!;

    /// <summary>Lines the member says by itself, by occasion.</summary>
    [Key(13)]
    public Dictionary<AutoSerifType, string> AutoSerifTable { get; set; } = null!;

    /// <summary>Strategy of the member's automatic operation.</summary>
    [Key(14)]
    public AutoOperationStrategyType AutoOperationStrategyType { get; set; }

    [Key(15)]
    public bool IsConnected { get; set; }

    /// <summary>Optional face icon asset of the member.</summary>
    [Key(16)]
    public QuorinAssetSourceResponseNullable FaceIcon { get; set; }

    /// <summary>Element resistances.</summary>
    [Key(17)]
    public ElementValueResponse ElementResist { get; set; } = null!;

    /// <summary>Status effect resistances.</summary>
    [Key(18)]
    public StatusEffectResistResponse StatusEffectResist { get; set; } = null!;

    [Key(19)]
    public bool IsAuto { get; set; }

    [Key(20)]
    public bool IsFriendMemberResurrect { get; set; }

    /// <summary>Acclaim points the player has gained so far in the battle.</summary>
    [Key(21)]
    public int GoisuP { get; set; }

    [Key(22)]
    public string JobName { get; set; } = null!;

    BattleMemberParameterResponse? IBattleMemberResponse.Parameter => Parameter?.BattleMemberParameterResponse;
}
