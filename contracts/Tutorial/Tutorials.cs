using Solvane.Share.Responses.Accessory;
using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Book;
using Solvane.Share.Responses.Character;
using Solvane.Share.Responses.Deck;
using Solvane.Share.Responses.Gacha;
using Solvane.Share.Responses.Job;
using Solvane.Share.Responses.Quest;
using Solvane.Share.Responses.SolvaneObject;
using Solvane.Share.Responses.User;

namespace Solvane.Share.Responses.Tutorial;

/// <summary>The outcome of the accessory crafting tutorial.</summary>
[MessagePackObject]
public class AccessoryTutorialResultResponse
{
    [Key(0)]
    public AccessoryCraftResultResponse AccessoryCraftResultResponse { get; set; } = null!;

    [Key(1)]
    public DeckResponse DeckResponse { get; set; } = null!;
}

[MessagePackObject]
public class InitialAssetsDownloadDataResponse
{
    /// <summary>Asset bundle names added to the initial download.</summary>
    [Key(0)]
    public string[] AdditionalAssetBundles { get; set; } = null!;

    /// <summary>Name prefixes of the media files added to the initial download.</summary>
    [Key(1)]
    public string[] MediaAssetPrefixes { get; set; } = null!;

    /// <summary>The result of the tutorial's first gacha for each role.</summary>
    [Key(2)]
    public Dictionary<RoleType, GachaResultResponse> GachaResultByRole { get; set; } = null!;
}

[MessagePackObject]
public class QuizMasterResponse
{
    [Key(0)]
    public int QuizId { get; set; }

    [Key(1)]
    public string Title { get; set; } = null!;

    [Key(2)]
    public string Description { get; set; } = null!;

    /// <summary>Text about its rewards.</summary>
    [Key(3)]
    public string RewardText { get; set; } = null!;

    [Key(4)]
    public QuizQuestionMasterResponse[] Questions { get; set; } = null!;

    [Key(5)]
    public SolvaneObjectResponse[] CompleteRewards { get; set; } = null!;

    /// <summary>Banner of the quiz on the home screen, or null for none.</summary>
    [Key(6)]
    public QuorinAssetSourceResponse BannerImage { get; set; } = null!;
}

[MessagePackObject]
public class QuizQuestionMasterResponse
{
    [Key(0)]
    public int QuizId { get; set; }

    [Key(1)]
    public int QuestionId { get; set; }

    /// <summary>Id of the correct answer.</summary>
    [Key(2)]
    public int CorrectId { get; set; }

    [Key(3)]
    public string Title { get; set; } = null!;

    /// <summary>Text shown after a correct answer.</summary>
    [Key(4)]
    public string ResultText { get; set; } = null!;

    /// <summary>Text shown after a wrong answer.</summary>
    [Key(5)]
    public string FailureText { get; set; } = null!;

    [Key(6)]
    public SolvaneObjectResponse[] Rewards { get; set; } = null!;

    /// <summary>Picture of the question.</summary>
    [Key(7)]
    public QuorinAssetSourceResponse ImageSource { get; set; } = null!;
}

/// <summary>The server's verdict on one answer.</summary>
[MessagePackObject]
public class QuizResultResponse
{
    [Key(0)]
    public bool IsCorrect { get; set; }

    [Key(1)]
    public bool IsCompleteQuiz { get; set; }

    [Key(2)]
    public bool AddCompleteRewards { get; set; }
}

/// <summary>The quiz that is open for the player and the quizzes that the player has completed.</summary>
[MessagePackObject]
public class QuizStatusResponse
{
    [Key(0)]
    public int CurrentQuizId { get; set; }

    [Key(1)]
    public int[] CompleteQuizIds { get; set; } = null!;
}

/// <summary>The player's tutorial progress as the server holds it.</summary>
[MessagePackObject]
public class UserTutorialResponse
{
    /// <summary>Step of the main tutorial.</summary>
    [Key(0)]
    public MainTutorialStatus MainTutorialStatus { get; set; }

    /// <summary>Functions opened by the tutorial, a bit set.</summary>
    [Key(1)]
    public TutorialOpenFunctionStatus OpenFunctionStatus { get; set; }

    /// <summary>Gathering tutorial step.</summary>
    [Key(2)]
    public GatherTutorialStatus GatherTutorialStatus { get; set; }

    /// <summary>Accessory tutorial step.</summary>
    [Key(3)]
    public AccessoryTutorialStatus AccessoryTutorialStatus { get; set; }

    /// <summary>Guild tutorial step.</summary>
    [Key(4)]
    public GuildTutorialStatus GuildTutorialStatus { get; set; }

    /// <summary>Colosseum tutorial step.</summary>
    [Key(5)]
    public ColosseumTutorialStatus ColosseumTutorialStatus { get; set; }

    /// <summary>Accessory dissolution tutorial step.</summary>
    [Key(6)]
    public AccessoryDissolutionTutorialStatus AccessoryDissolutionTutorialStatus { get; set; }

    /// <summary>Quest joining tutorial step.</summary>
    [Key(7)]
    public QuestJoiningTutorialStatus QuestJoiningTutorialStatus { get; set; }

    /// <summary>Multiplayer tutorial step.</summary>
    [Key(8)]
    public MultiPlayTutorialStatus MultiPlayTutorialStatus { get; set; }

    /// <summary>Review tutorial step.</summary>
    [Key(9)]
    public ReviewTutorialStatus ReviewTutorialStatus { get; set; }

    /// <summary>The player's name chosen in the tutorial.</summary>
    [Key(10)]
    public string Name { get; set; } = null!;

    /// <summary>The role chosen.</summary>
    [Key(11)]
    public RoleType RoleType { get; set; }

    [Key(12)]
    public CharacterSex AvatarSex { get; set; }

    [Key(13)]
    public int AvatarFaceId { get; set; }

    [Key(14)]
    public int AvatarEyeColorId { get; set; }

    [Key(15)]
    public int AvatarHairId { get; set; }

    [Key(16)]
    public int AvatarHairColorId { get; set; }

    /// <summary>The voice chosen.</summary>
    [Key(17)]
    public int VoiceId { get; set; }

    /// <summary>The character drawn in the tutorial's gacha.</summary>
    [Key(18)]
    public int GachaCharacterId { get; set; }

    [Key(19)]
    public UserResponse UserResponse { get; set; } = null!;

    [Key(20)]
    public SolvaneUserDataResponse UserDataResponse { get; set; } = null!;

    [Key(21)]
    public UserAvatarResponse UserAvatarResponse { get; set; } = null!;

    [Key(22)]
    public CharacterResponse[] UserCharacterResponses { get; set; } = null!;

    [Key(23)]
    public UserCharacterBookResponse[] UserCharacterBookResponses { get; set; } = null!;

    [Key(24)]
    public DeckResponse DeckResponse { get; set; } = null!;

    [Key(25)]
    public JobInfoResponse JobInfoResponse { get; set; } = null!;

    [Key(26)]
    public UserQuestStatusResponse[] UserQuestStatuses { get; set; } = null!;

    /// <summary>Guild battle tutorial step.</summary>
    [Key(27)]
    public GuildBattleTutorialStatus GuildBattleTutorialStatus { get; set; }

    /// <summary>Ticket quest tutorial step.</summary>
    [Key(28)]
    public TicketQuestTutorialStatus TicketQuestTutorialStatus { get; set; }
}
