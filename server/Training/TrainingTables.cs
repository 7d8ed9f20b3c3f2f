using Solvane.Share.Responses.TrainingBattle;

namespace Solvane.Server;

internal sealed class TrainingTables : ITables
{
    public TrainingBattleGroupMasterResponse[] TrainingBattleGroup { get; set; } = [];

    public TrainingBattleMasterResponse[] TrainingBattle { get; set; } = [];

    public TrainingLessonRow[] TrainingLesson { get; set; } = [];

    public TrainingEnemyRow[] TrainingEnemy { get; set; } = [];
}

/// <summary>How a training battle is fought. Everybody brings their looks, and borrows the rest.</summary>
internal sealed class TrainingLessonRow
{
    public int TrainingBattleId { get; set; }

    /// <summary>The mercenary whose job and strength the player borrows.</summary>
    public int KitId { get; set; }

    /// <summary>On the player's buttons, in their order.</summary>
    public int[] SkillIds { get; set; } = [];

    /// <summary>The mercenaries beside the player.</summary>
    public int[] CompanionIds { get; set; } = [];

    /// <summary>Of the whole party.</summary>
    public int Level { get; set; }

    public int TimeLimit { get; set; }

    public int BackgroundAssetId { get; set; }

    public string Hint { get; set; } = "";

    public string ClearDesc { get; set; } = "";

    public string FailedDesc { get; set; } = "";
}

internal sealed class TrainingEnemyRow
{
    public int TrainingBattleId { get; set; }

    /// <summary>A boss stands first.</summary>
    public int Position { get; set; }

    public int EnemyId { get; set; }

    public int Level { get; set; }

    public bool IsBoss { get; set; }
}
