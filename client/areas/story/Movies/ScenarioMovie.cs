/*
 * Holds the state behind the movie scene: which movie to play, its cast, the notice colour and the
 * player. ResetAsync must come first, since choosing the movie and the way on both read the args
 * it stores. PlayMovie then starts the film, and RedirectOnMovieEndYield waits until it is over,
 * marks a quest as read and goes on. SkipYield only stops the player, so a skipped movie leaves by
 * the same path as one that ran to its end.
 */
using System.Collections;
using Solvane.Quorin.Areas.Scenario.Scenes;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Data.Quest;
using Solvane.Quorin.Features.Movies;
using Solvane.Quorin.Features.Scenario;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Areas.Scenario.Scripts;

/// <summary>A movie of the story with its cast, and the way on after it.</summary>
public sealed class ScenarioMovie(Graphic graphic) : IDisposable
{
    private static readonly Logger Logger = new("ScenarioMovieScene");

    private readonly SolvaneMoviePlayer player = SolvaneMoviePlayerForUI.Create(graphic, useOriginalMaterial: false);
    private ScenarioMovieSceneArgs args = null!;

    public ReactiveCollection<ScenarioActor> ScenarioActors { get; } = [];

    /// <summary>Of the notice and the cast, which fade before the movie begins.</summary>
    public ReactiveProperty<Color> FontColor { get; } = new();

    private MovieQuestMasterResponse? Quest => QuestMasterCache.MovieQuestMasterByQuestIdAndDifficulty.GetValueOrDefault((args.QuestId, args.Difficulty));

    public IObservable<Unit> ResetAsync(ScenarioMovieSceneArgs? args)
    {
        this.args = args ?? throw new ArgumentNullException(nameof(args));
        ScenarioActors.Clear();
        // The old cast is already cleared, so a movie without a path shows none. ReplaceAll
        // changes the collection in place, which keeps the bound list valid.
        return CreateMoviePath() is { } path ? ScenarioActor.GetActors(path, FontColor).Do(actors => ScenarioActors.ReplaceAll(actors)).ToUnit() : Observable.ReturnUnit();
    }

    public string? CreateMoviePath()
    {
        // A given file name wins. Otherwise the quest's movie ID is padded to seven digits: 12
        // becomes smv_0000012.usm.
        var path = args.MovieFile.Length > 0 ? args.MovieFile : Quest is { } quest ? $"smv_{quest.MovieId:0000000}.usm" : null;
        if (path is null)
        {
            Logger.Error($"QuestId[{args.QuestId}] is not found.");
        }

        return path;
    }

    public void PlayMovie()
    {
        if (CreateMoviePath() is { } path)
        {
            player.SetParameters(path, isLoop: false);
            player.Play();
        }
    }

    public void StopMovie() => player.Stop();

    /// <summary>Asks first. Once the movie is over there is nothing to skip.</summary>
    public IEnumerator SkipYield()
    {
        if (!player.IsPlaying())
        {
            yield break;
        }

        player.SetPause(true);
        var question = NavigationService.Current.PopupAsync<bool>(new RotatedOkCancelPopUpSceneArgs
        {
            Title = Term.Quest.MovieSkipTItle.GetTerm(),
            Body = Term.Quest.MovieSkipText.GetTerm(),
            OkButtonText = Term.Shared.OK.GetTerm(),
            CancelButtonText = Term.Shared.Cancel.GetTerm(),
        }).ToWait();
        yield return question;
        if (question.Result)
        {
            // Ends the wait in RedirectOnMovieEndYield, which then does the redirect.
            player.Stop();
        }
        else
        {
            player.SetPause(false);
        }
    }

    /// <summary>A paused movie counts as playing.</summary>
    public IEnumerator RedirectOnMovieEndYield()
    {
        yield return Wait.Until(() => !player.IsPlaying());
        player.Stop();
        // Without a quest there is nothing to mark, so the reply is null at once. The mark is
        // awaited before leaving because GoOn needs its result.
        var reply = (Quest is null ? Observable.Return<StoryOrMovieQuestResultResponse?>(null) : StoryEnding.MarkAsRead(args.QuestId, args.LobbyRoomInfo)).ToWait();
        yield return reply;
        GoOn(reply.Result).Subscribe();
    }

    public void Dispose() => player.Dispose();

    /// <summary>
    /// The order of the cases matters: a replayed quest has both IsPlayback and IsQuest set and
    /// must go back, not on to the quest's ending. A quest without a result also just goes back.
    /// </summary>
    private IObservable<Unit> GoOn(StoryOrMovieQuestResultResponse? result) => args switch
    {
        { IsTutorial: true } => ApplicationContext.Current.Tutorial!.UpdateNextMainTutorial(),
        { IsPlayback: true } => NavigationService.Current.NavigateBackAsync(false).ToUnit(),
        { IsQuest: true } when result is not null => StoryEnding.Redirect(args.QuestId, args.Difficulty, result, args.LobbyRoomInfo),
        _ => NavigationService.Current.NavigateBackAsync().ToUnit(),
    };
}
