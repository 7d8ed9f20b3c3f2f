using Solvane.Quorin.Areas.Lobby.Scripts.Room;
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Areas.Scenario.Scripts;

/// <summary>What follows a story or a movie that is a quest.</summary>
internal static class StoryEnding
{
    private static readonly Logger Logger = new("ScenarioPlayerScene");

    /// <summary>A refusal must not be shown by itself, since it would keep <see cref="OrRestart"/> from its say.</summary>
    private static SolvaneClient Client => new(handleErrorMessageResponse: false);

    /// <summary>Tells the server, whose silence counts as a failure.</summary>
    public static IObservable<StoryOrMovieQuestResultResponse> MarkAsRead(int questId, LobbyRoomInfo? room) =>
        Take(Client.Quest.MarkScenarioAsReadAndUnlockNextsAsync(questId, room is not null));

    public static IObservable<StoryOrMovieQuestResultResponse> MarkAsSkipped(int questId) => Take(Client.Quest.MarkStoryOrMovieAsReadAndUnlockNextsAsync(questId));

    /// <summary>Leads on to whatever the quest has opened.</summary>
    public static IObservable<Unit> Redirect(int questId, QuestDifficulty difficulty, StoryOrMovieQuestResultResponse result, LobbyRoomInfo? room) =>
        QuestFinalizer.Current.FinalizeAndRedirectAsync(questId, difficulty, isCleared: true, result.IsFirstClear, result, room, QuestBattleResultFlags.None);

    /// <summary>The way back to a lobby lies below this display.</summary>
    public static void Cover(LoadingDisplay display) => QuestFinalizer.Current.LoadingDisplayForLobby = display;

    /// <summary>Who quits in the middle finds the quest's list at the next start. The main tutorial leads back to its stories itself.</summary>
    public static void ResumeAtNextLaunch(int questId, QuestDifficulty difficulty)
    {
        if (ApplicationContext.Current.Tutorial is { IsMainTutorialEnd: true })
        {
            QuestFinalizer.Current.ReserveNavigationToQuestListOnNextLaunch(questId, difficulty);
        }
    }

    /// <summary>Nothing else would lead the player out of a story that has failed.</summary>
    public static IObservable<Unit> OrRestart(this IObservable<Unit> story) => story.Catch(static (Exception error) =>
    {
        Logger.Exception(error);
        return NavigationService.Current.ShowCriticalErrorAsync(Term.Shared.Error.GetTerm(), Term.Shared.UnkownErrorMessage.GetTerm());
    });

    private static IObservable<StoryOrMovieQuestResultResponse> Take(IObservable<StoryOrMovieQuestResultResponse> reply) =>
        reply.LastAsync().Do(static result => ApplicationContext.Current.User.ReplaceUserData(result.UserData));
}
