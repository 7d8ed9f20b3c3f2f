using Solvane.Share.HubResponses.Battle;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Avatar;
using Solvane.Share.Responses.Character;

namespace Solvane.Share.Responses.Quest;

/// <summary>One line of an episode.</summary>
[MessagePackObject]
public class BattleEpisodeMessageResponse
{
    /// <summary>The line's sequence number.</summary>
    [Key(0)]
    public int Seq { get; set; }

    /// <summary>Speaker's name.</summary>
    [Key(1)]
    public string CharacterName { get; set; } = null!;

    /// <summary>Speaker's face picture.</summary>
    [Key(2)]
    public QuorinAssetSourceResponse IconAssetSource { get; set; } = null!;

    /// <summary>Style of the speech frame.</summary>
    [Key(3)]
    public BattleEpisodeMessageFrameType FrameType { get; set; }

    /// <summary>Side of the screen the speaker stands on.</summary>
    [Key(4)]
    public BattleEpisodeCharacterPositionType PositionType { get; set; }

    [Key(5)]
    public string Message { get; set; } = null!;

    /// <summary>Seconds after which the episode moves on to the next line by itself.</summary>
    [Key(6)]
    public int TimeoutSeconds { get; set; }
}

[MessagePackObject]
public class BattleEpisodeResponse
{
    [Key(0)]
    public int EpisodeId { get; set; }

    /// <summary>Name of the music for the episode.</summary>
    [Key(1)]
    public string BgmName { get; set; } = null!;

    /// <summary>Position of the enemy that the wave transition brings forward for the episode.</summary>
    [Key(2)]
    public int? MainEnemyPosition { get; set; }

    /// <summary>The lines.</summary>
    [Key(3)]
    public BattleEpisodeMessageResponse[] Messages { get; set; } = null!;
}

/// <summary>Where the player and the CPU players stand in the party.</summary>
[MessagePackObject]
public class BattleQuestPositionsResponse
{
    /// <summary>The player's own slot.</summary>
    [Key(0)]
    public PlayerPosition PlayerPosition { get; set; }

    [Key(1)]
    public QuestCpuPlayerResponse[] CpuPlayerPositions { get; set; } = null!;
}

/// <summary>A computer-controlled player.</summary>
[MessagePackObject]
public class CpuPlayerResponse : IPower
{
    [Key(0)]
    public int CpuPlayerId { get; set; }

    [Key(1)]
    public int Level { get; set; }

    /// <summary>Variant of the CPU player's appearance.</summary>
    [Key(2)]
    public int? AppearanceDetailId { get; set; }

    [Key(3)]
    public string Name { get; set; } = null!;

    [Key(4)]
    public RoleType RoleType { get; set; }

    [Key(5)]
    public int JobId { get; set; }

    [Key(6)]
    public string JobName { get; set; } = null!;

    [Key(7)]
    public int MaxHp { get; set; }

    [Key(8)]
    public int Attack { get; set; }

    [Key(9)]
    public int Dexterity { get; set; }

    [Key(10)]
    public int Recovery { get; set; }

    /// <summary>Profile comment.</summary>
    [Key(11)]
    public string Comment { get; set; } = null!;

    /// <summary>Command skills by skill slot number.</summary>
    [Key(12)]
    public Dictionary<int, ViewableCommandSkillResponse> CommandSkills { get; set; } = null!;

    [Key(13)]
    public SupportSkillResponse[] SupportSkills { get; set; } = null!;

    /// <summary>Avatar look.</summary>
    [Key(14)]
    public AvatarInfoResponse AvatarInfo { get; set; } = null!;

    /// <summary>Optional face icon.</summary>
    [Key(15)]
    public QuorinAssetSourceResponseNullable FaceIcon { get; set; }
}

/// <summary>A condition under which an enemy shows a battle message.</summary>
[MessagePackObject]
public class EnemyMessageConditionMasterResponse
{
    /// <summary>Condition id that enemies refer to.</summary>
    [Key(0)]
    public int MessageConditionId { get; set; }

    /// <summary>Which rate is watched.</summary>
    [Key(1)]
    public MessageConditionType MessageConditionType { get; set; }

    /// <summary>Threshold in units of 1/10000.</summary>
    [Key(2)]
    public int MessageConditionValue { get; set; }

    /// <summary>Battle message to show.</summary>
    [Key(3)]
    public int MessageId { get; set; }
}
