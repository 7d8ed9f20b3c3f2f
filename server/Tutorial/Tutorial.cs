/*
 * Answers a client's tutorial and gathering calls for the session's player. The main tutorial
 * moves one step per call: a public update checks that the present step fits it, then the shared
 * private method has FirstRun carry out that step's effects and move on. The reply is read from
 * the player only afterwards, so it shows the new state. The smaller lessons have a single move,
 * straight to their end.
 */
using Solvane.Share.Responses.Tutorial;

namespace Solvane.Server;

internal sealed class Tutorial(
    Session session,
    TutorialRecords records,
    FirstRun firstRun,
    Summoning summoning,
    Dressing dressing,
    Possessions possessions,
    CharacterBookRecords books,
    DeckRecords decks,
    JobRecords jobs) : IAnswers<ITutorial>, IAnswers<IGather>
{
    private Player Player => session.Player;

    private TutorialState State => Player.Section<TutorialState>();

    public UserTutorialResponse GetUserTutorialDataAsync() => records.Of(Player);

    /// <summary>
    /// Each role's preview shows the character that FirstRun gives when the first step ends, as
    /// both take it from DrawOf.
    /// </summary>
    public InitialAssetsDownloadDataResponse GetInitialAssetsDownloadDataAsync() => new()
    {
        AdditionalAssetBundles = [GachaShows.Stage],
        MediaAssetPrefixes = [],
        GachaResultByRole = JobConstants.AllRoleTypes.ToDictionary(static role => role, role => summoning.Preview(Player, firstRun.GachaId, firstRun.DrawOf(role))),
    };

    /// <summary>The two steps that ask for a choice can't be ended without it.</summary>
    public UserTutorialResponse UpdateMainTutorialStatusAsync()
    {
        Refusal.Unless(State.Main is not (MainTutorialStatus.AssetDownload1AndRoleSelection or MainTutorialStatus.UserSetting));
        return Advance();
    }

    public UserTutorialResponse UpdateMainTutorialStatusAndUserSettingsAsync(
        string name, RoleType roleType, CharacterSex sex, int faceId, int eyeColor, int hairId, int hairColor, int voiceId)
    {
        // The "or" belongs to the pattern, so the role is checked in both steps.
        Refusal.Unless(State.Main is MainTutorialStatus.AssetDownload1AndRoleSelection or MainTutorialStatus.UserSetting && JobConstants.AllRoleTypes.Contains(roleType));
        // Must be set before the advance: ending the first step gives the character that belongs
        // to Player.Role.
        Player.Role = roleType;
        // In the first step only the role counts, and the other arguments are ignored.
        if (State.Main == MainTutorialStatus.UserSetting)
        {
            Dressing.Rename(Player, name);
            dressing.Dress(Player, new(sex) { AvatarFaceId = faceId, AvatarEyeColorId = eyeColor, AvatarHairId = hairId, AvatarHairColorId = hairColor, VoiceId = voiceId });
            Player.Looks.Sex = sex;
        }

        return Advance();
    }

    /// <summary>
    /// Stores nothing; it only refuses a value that the enum doesn't define.
    /// </summary>
    public void AddMainTutorialStatusHistoryAsync(MainTutorialDetailStatus status) => Refusal.Unless(Enum.IsDefined(status));

    public void UpdateNextQuestJoiningTutorialStatusAsync() => State.Joining = QuestJoiningTutorialStatus.End;

    public void UpdateNextMultiPlayTutorialStatusAsync() => State.MultiPlay = MultiPlayTutorialStatus.End;

    public void UpdateNextReviewTutorialStatusAsync() => State.Review = ReviewTutorialStatus.End;

    public void FinishGatherTutorialAsync() => State.Gather = GatherTutorialStatus.End;

    /// <summary>The quests stay out of the reply: with them a client would forget its treasures and articles.</summary>
    private UserTutorialResponse Advance()
    {
        firstRun.Advance(Player);
        var reply = records.Of(Player);
        reply.UserDataResponse = possessions.Of(Player);
        (reply.UserResponse, reply.UserCharacterResponses) = (reply.UserDataResponse.User, reply.UserDataResponse.Characters);
        reply.UserCharacterBookResponses = books.Of(books.Renew(Player));
        // State.Main is already the next step here. JobGrow means that the deck edit has just
        // ended, which changed the player's first own deck, so that one is sent.
        reply.DeckResponse = decks.Of(Player, Player.GetDeck(Player.Role, State.Main == MainTutorialStatus.JobGrow ? DeckSetUp.FirstOwnId : DeckSetUp.RecommendedId));
        reply.JobInfoResponse = jobs.Of(Player);
        return reply;
    }
}
