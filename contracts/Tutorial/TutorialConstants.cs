namespace Solvane.Share.Enums;

public static class TutorialConstants
{
    /// <summary>The node that the lesson on jobs lights for nothing.</summary>
    public const int JobBoardNodeId = 2;

    /// <summary>What the lessons on accessories make and mix.</summary>
    public const int RecipeId = 11060010;

    /// <summary>Materials, and how many of each, that the player uses to raise a character.</summary>
    public static readonly Dictionary<int, int> CharacterGrowUseMaterials = new() { [1101010] = 3, [1101020] = 2 };

    public static readonly GatherId TargetGatherId = GatherId.Forest;
}

public static class QuestTutorialConstants
{
    public const int FirstWorldId = 101;

    /// <summary>The one in which the tutorial takes place, and which announces its chapter.</summary>
    public const int FirstAreaId = 10101;

    /// <summary>The map leads to it at once.</summary>
    public const int FirstStoryId = 101010101;

    /// <summary>After it the player is asked how they like the game.</summary>
    public const int ReviewQuestId = 101020103;

    private const int FirstQuestOfRole = 11;

    /// <summary>The quests that the tutorial's battles are taken from.</summary>
    public static int GetQuestGroup(MainTutorialStatus status) => status switch
    {
        MainTutorialStatus.FirstStory or MainTutorialStatus.Battle2 => 1010101,
        MainTutorialStatus.Battle3 => 1010102,
        MainTutorialStatus.Battle4 => 1010103,
        _ => throw new InvalidOperationException("無効なステータスです"),
    };

    /// <summary>The quest of the tutorial's own that is fought in its place.</summary>
    public static int GetTutorialQuest(MainTutorialStatus status, RoleType role) => status switch
    {
        MainTutorialStatus.Battle2 => 2,
        MainTutorialStatus.Battle3 => 3,
        _ => FirstQuestOfRole + role - RoleType.Fighter,
    };
}
