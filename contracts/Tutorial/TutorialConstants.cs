namespace Solvane.Share.Enums;

public static class TutorialConstants
{
    /// <summary>The node that the lesson on jobs lights for nothing.</summary>
    public const int JobBoardNodeId = 2;

    /// <summary>Materials, and how many of each, that the player uses to raise a character.</summary>
    public static readonly Dictionary<int, int> CharacterGrowUseMaterials = new() { [1101010] = 3, [1101020] = 2 };

    public static readonly GatherId TargetGatherId = GatherId.Forest;
}

public static class QuestTutorialConstants
{
    /// <summary>The quests that the tutorial's battles are taken from.</summary>
    public static int GetQuestGroup(MainTutorialStatus status) => status switch
    {
        MainTutorialStatus.FirstStory or MainTutorialStatus.Battle2 => 1010101,
        MainTutorialStatus.Battle3 => 1010102,
        MainTutorialStatus.Battle4 => 1010103,
        _ => throw new InvalidOperationException("無効なステータスです"),
    };
}
