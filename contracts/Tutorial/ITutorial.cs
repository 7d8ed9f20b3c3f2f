/*
 * Declares the calls that read and advance the player's tutorial progress. The two Get calls carry
 * OnlyAsks, while the Add and Update calls do not. Main tutorial updates answer with a
 * UserTutorialResponse, whereas the UpdateNext calls answer with Unit, which holds no data.
 */
using System.Reactive;
using Solvane.Share.Responses.Tutorial;

namespace Solvane.Service.Api;

public interface ITutorial : IRemoteService<ITutorial>
{
    UnaryResult<Unit> AddMainTutorialStatusHistoryAsync(MainTutorialDetailStatus status);

    [OnlyAsks]
    UnaryResult<UserTutorialResponse> GetUserTutorialDataAsync();

    /// <summary>
    /// Takes no target step, so a caller learns the resulting state from the reply.
    /// </summary>
    UnaryResult<UserTutorialResponse> UpdateMainTutorialStatusAsync();

    UnaryResult<UserTutorialResponse> UpdateMainTutorialStatusAndUserSettingsAsync(
        string name,
        RoleType roleType,
        CharacterSex sex,
        int faceId,
        int eyeColor,
        int hairId,
        int hairColor,
        int voiceId);

    /// <summary>
    /// As the reply is Unit, a caller that needs the new state has to ask for it with
    /// GetUserTutorialDataAsync.
    /// </summary>
    UnaryResult<Unit> UpdateNextColosseumTutorialStatusAsync();

    UnaryResult<Unit> UpdateNextGuildTutorialStatusAsync();

    UnaryResult<Unit> UpdateNextMultiPlayTutorialStatusAsync();

    UnaryResult<Unit> UpdateNextQuestJoiningTutorialStatusAsync();

    UnaryResult<Unit> UpdateNextReviewTutorialStatusAsync();

    UnaryResult<Unit> UpdateNextGuildBattleTutorialStatusAsync();

    UnaryResult<Unit> UpdateNextTicketQuestTutorialStatusAsync();

    [OnlyAsks]
    UnaryResult<InitialAssetsDownloadDataResponse> GetInitialAssetsDownloadDataAsync();
}
