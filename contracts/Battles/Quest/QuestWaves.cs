using Solvane.Enums;
using Solvane.Share.HubResponses.Objects;
using Solvane.Share.Responses.Quest;
using Solvane.Share.Responses.User;

namespace Solvane.Share.HubResponses.Battle.Quest;

[MessagePackObject]
public class EnemyBattleMemberParameterResponse
{
    /// <summary>The member parameters common to all battle members.</summary>
    [Key(0)]
    public BattleMemberParameterResponse BattleMemberParameterResponse { get; set; } = null!;

    [Key(1)]
    public Dictionary<int, int> CurrentSkillCounts { get; set; } = null!;

    [Key(2)]
    public int CurrentPartGroup { get; set; }

    /// <summary>What the enemy drops now.</summary>
    [Key(3)]
    public SolvaneObjectSimpleResponse[] DropItems { get; set; } = null!;

    /// <summary>Length of the defeat chain that finished the enemy.</summary>
    [Key(4)]
    public int DeadChainCount { get; set; }

    [Key(5)]
    public Dictionary<int, int> CurrentSkillCategories { get; set; } = null!;

    [Key(6)]
    public Dictionary<int, int> CurrentCommandSkillIds { get; set; } = null!;
}

[MessagePackObject]
public class EnemyPartResponse
{
    [Key(0)]
    public int EnemyId { get; set; }

    [Key(1)]
    public int PartId { get; set; }

    [Key(2)]
    public bool IsSpecial { get; set; }

    [Key(3)]
    public int PartGroupId { get; set; }

    [Key(4)]
    public int[] MemberSkillIds { get; set; } = null!;
}

[MessagePackObject]
public class EnemyResponse : IBattleMemberResponse
{
    /// <summary>The enemy's battle member id in this field.</summary>
    [Key(0)]
    public int Id { get; set; }

    [Key(1)]
    public string Name { get; set; } = null!;

    /// <summary>The enemy's slot in its wave's position pattern.</summary>
    [Key(2)]
    public int Position { get; set; }

    /// <summary>The enemy's current parameters.</summary>
    [Key(3)]
    public EnemyBattleMemberParameterResponse Parameter { get; set; } = null!;

    [Key(4)]
    public BattleMemberType Type { get; set; }

    /// <summary>The enemy's command skills.</summary>
    [Key(5)]
    public CommandSkillResponse[] CommandSkills { get; set; } = null!;

    /// <summary>The enemy's support skills.</summary>
    [Key(6)]
    public SupportSkillResponse[] SupportSkills { get; set; } = null!;

    /// <summary>Enemy master id.</summary>
    [Key(7)]
    public int EnemyId { get; set; }

    [Key(8)]
    public EnemyPartResponse[] Parts { get; set; } = null!;

    /// <summary>The enemy's element.</summary>
    [Key(9)]
    public Elements Element { get; set; }

    /// <summary>Normal 1 or Boss 2.</summary>
    [Key(10)]
    public EnemyType EnemyType { get; set; }

    /// <summary>How its defeat is shown.</summary>
    [Key(11)]
    public EnemyDestructionType EnemyDestructionType { get; set; }

    /// <summary>What the enemy drops.</summary>
    [Key(12)]
    public SolvaneObjectSimpleResponse[] DropItems { get; set; } = null!;

    /// <summary>The enemy has already been defeated once.</summary>
    [Key(13)]
    public bool IsEverOnceDead { get; set; }

    /// <summary>S 1, M 2, L 3.</summary>
    [Key(14)]
    public EnemySize Size { get; set; }

    [Key(15)]
    public int? MessageConditionId { get; set; }

    /// <summary>Normal 1, Summon 2, or OtherSelf 3.</summary>
    [Key(16)]
    public EnemyCreateType CreateType { get; set; }

    [Key(17)]
    public EnemyEntranceType EnemyEntranceType { get; set; }

    /// <summary>None 0, Regular 1, Deluxe 2, SuperDeluxe 3.</summary>
    [Key(18)]
    public EnemyGrade Grade { get; set; }

    /// <summary>Resistance per element.</summary>
    [Key(19)]
    public ElementValueResponse ElementResist { get; set; } = null!;

    /// <summary>Resistance per status effect.</summary>
    [Key(20)]
    public StatusEffectResistResponse StatusEffectResist { get; set; } = null!;

    BattleMemberParameterResponse? IBattleMemberResponse.Parameter => Parameter!.BattleMemberParameterResponse;

    ModeSkillResponse? IBattleMemberResponse.ModeSkill => null;
}

[MessagePackObject]
public class EnemySkillPreparedResponse
{
    /// <summary>The enemy skill that became ready.</summary>
    [Key(0)]
    public ExecutableSkillStatusResponse ExecutableSkillStatusResponse { get; set; } = null!;

    [Key(1)]
    public Dictionary<int, int> CurrentSkillCounts { get; set; } = null!;

    [Key(2)]
    public Dictionary<int, int> CurrentSkillCategories { get; set; } = null!;
}

[MessagePackObject]
public class QuestBattleFrameResponse : IBattleFrameResponse
{
    /// <summary>The common battle frame.</summary>
    [Key(0)]
    public BattleFrameResponse BattleFrameResponse { get; set; } = null!;

    /// <summary>Parameters of the enemies that changed in this frame.</summary>
    [Key(1)]
    public EnemyBattleMemberParameterResponse[] Enemies { get; set; } = null!;

    /// <summary>Seconds on the field's interactive time counter when the frame arrived; set by the receiver.</summary>
    [IgnoreMember]
    public float ReceivedElapsed { get; set; }
}

[MessagePackObject]
public class QuestWaveResponse
{
    [Key(0)]
    public int WaveId { get; set; }

    [Key(1)]
    public QuestWaveBattleType QuestWaveBattleType { get; set; }

    /// <summary>The position pattern by which the wave's enemies are laid out.</summary>
    [Key(2)]
    public int PositionPatternId { get; set; }

    /// <summary>The wave's enemies.</summary>
    [Key(3)]
    public EnemyResponse[] Enemies { get; set; } = null!;

    [Key(4)]
    public QuestWaveVictoryConditionType QuestWaveVictoryConditionType { get; set; }

    /// <summary>The wave's number in the quest.</summary>
    [Key(5)]
    public int WaveNo { get; set; }

    /// <summary>The quest's last wave.</summary>
    [Key(6)]
    public bool IsLastWave { get; set; }

    [Key(7)]
    public BattleEpisodeResponse BeforeEpisode { get; set; } = null!;

    [Key(8)]
    public BattleEpisodeResponse AfterEpisode { get; set; } = null!;

    [Key(9)]
    public bool IsFirstBossWave { get; set; }

    /// <summary>The battle speed may be changed in this wave.</summary>
    [Key(10)]
    public bool AllowSpeedUp { get; set; }
}

[MessagePackObject]
public class WaveResultResponse
{
    /// <summary>Battle tick of the result.</summary>
    [Key(0)]
    public long Tick { get; set; }

    /// <summary>The player members' parameters after the wave.</summary>
    [Key(1)]
    public PlayerBattleMemberParameterResponse[] Players { get; set; } = null!;
}
