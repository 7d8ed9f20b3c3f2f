namespace Solvane.Server;

/// <summary>A quest on one difficulty.</summary>
public readonly record struct QuestKey(int Id, QuestDifficulty Difficulty);
