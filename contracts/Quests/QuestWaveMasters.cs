namespace Solvane.Share.Responses.Quest;

/// <summary>Support skills that an enemy has within a level range.</summary>
[MessagePackObject]
public class EnemySupportSkillMasterResponse
{
    [Key(0)]
    public int EnemyId { get; set; }

    /// <summary>Lowest level the row applies to.</summary>
    [Key(1)]
    public int LevelFrom { get; set; }

    /// <summary>Highest level the row applies to.</summary>
    [Key(2)]
    public int LevelTo { get; set; }

    [Key(3)]
    public int SupportSkillType { get; set; }

    /// <summary>The skill's rate value.</summary>
    [Key(4)]
    public int Rate { get; set; }
}

/// <summary>One enemy of one wave of a quest at a difficulty.</summary>
[MessagePackObject]
public class QuestWaveEnemyMasterResponse
{
    [Key(0)]
    public int QuestId { get; set; }

    [Key(1)]
    public QuestDifficulty Difficulty { get; set; }

    /// <summary>Wave the enemy belongs to.</summary>
    [Key(2)]
    public int WaveId { get; set; }

    [Key(3)]
    public int EnemyId { get; set; }

    [Key(4)]
    public int EnemyLevel { get; set; }

    /// <summary>Normal enemy or boss.</summary>
    [Key(5)]
    public EnemyType EnemyType { get; set; }
}

/// <summary>One wave of a quest at a difficulty.</summary>
[MessagePackObject]
public class QuestWaveMasterResponse
{
    [Key(0)]
    public int QuestId { get; set; }

    [Key(1)]
    public QuestDifficulty Difficulty { get; set; }

    [Key(2)]
    public int WaveId { get; set; }

    [Key(3)]
    public QuestWaveBattleType QuestWaveBattleType { get; set; }
}
