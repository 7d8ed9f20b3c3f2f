/*
 * Runs the whole presentation as a chain: the characters are registered on the stage, Show brings
 * them in one by one, and ShowExcess then opens the popups for surplus rewards. Show and the
 * button share canNext, which reveals the button, and taps, which carries its clicks. Initialize
 * must run first, for without its subscription no tap arrives and Show would wait at the first
 * character.
 */
using System.Collections;
using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Areas.Gacha.Scenes;
using Solvane.Quorin.Features.Spectacle.Theater;
using Solvane.Share.Responses.Gacha;
using Solvane.Share.Responses.Shared.GettingItems;

namespace Solvane.Quorin.Areas.Shared.Presenters;

/// <summary>
/// Presents the characters whom the player has just got, one after the other, and then what they brought in place of levels that
/// they can't have.
/// </summary>
public sealed class GettingCharactersPresenter : SolvanePresenterBase<IGotItemsResponse?>
{
    /// <summary>
    /// True only from the moment a character has fully appeared until the player taps.
    /// </summary>
    private readonly ReactiveProperty<bool> canNext = new(false);
    /// <summary>
    /// A subject keeps nothing for later, so a tap while Show is not waiting is lost and cannot
    /// skip the next character.
    /// </summary>
    private readonly Subject<Unit> taps = new();

    /// <summary>Leads on to the next character.</summary>
    [Stored]
    public Button NextStepButton { get; set; } = null!;

    [Stored]
    public CharacterEntrance Entrance { get; set; } = null!;

    /// <summary>Keeps the stage lit.</summary>
    [Stored]
    public PanelBase SpectacleCharacterPanel { get; set; } = null!;

    public override void Initialize(IGotItemsResponse? presenterArgument, SceneSharedParameters sceneShared)
    {
        canNext.SubscribeToShowInPlace(NextStepButton).AddTo(LifetimeDisposables);
        NextStepButton.SubscribeEachClick(sceneShared.CanUserInput, () =>
        {
            taps.OnNext(Unit.Default);
            return Observable.ReturnUnit();
        }).AddTo(LifetimeDisposables);
    }

    /// <summary>Of several things, only new characters and those whose skill is perfect are worth a look.</summary>
    public static CharacterGetResultResponse[] FindWorthLook(IGotItemsResponse response)
    {
        // A single opened object is shown whatever it brought, provided nothing went over the
        // count. A plain level-up is thus kept when opened alone, but dropped when two objects
        // were opened.
        var isSingleOpen = response is { OpenedObjects.Count: 1, MaxHasNumOverCount: 0 };
        return [.. (response.CharacterGetResults ?? []).Select(static got => got.CharacterGetResult).Where(result => isSingleOpen || result.IsFirstGet || result.IsSkillLevelMax)];
    }

    /// <summary>Gives one value when the player has seen everything.</summary>
    public IObservable<Unit> GetCharacterGetResultsAsync(GotCharacterResponse[] got, CharacterGetResultResponse[] results)
    {
        // Deferred, so that ShowExcess begins only when the chain reaches it, after the last
        // character has left.
        var excess = Observable.Defer(() => Observable.FromRoutine(() => ShowExcess(got)));
        // With no one to show, the stage is not touched and the rewards come at once. Distinct
        // registers a character who was got twice only once, while Show still presents both
        // results.
        return results.Length == 0 ? excess : SpectacleTheater.Current
            .RegisterCharactersAsync(results.Select(static result => result.SolvaneObject.ObjectId).Distinct(), withEffect: true, isLocked: false)
            .SelectMany(_ => Observable.FromRoutine(() => Show(results)))
            .SelectMany(_ => excess);
    }

    private static IObservable<Unit> Ask(SceneArgsBase popup) => NavigationService.Current.ShowPopupAsync(popup);

    private IEnumerator Show(CharacterGetResultResponse[] results)
    {
        foreach (var result in results)
        {
            // Entrance holds one current character, so each must have left before the next one
            // enters.
            yield return Entrance.EnterAsync(result).ToWait();
            canNext.Value = true;
            // The subject does not complete by itself; Take(1) ends the wait after one tap.
            yield return taps.Take(1).ToWait();
            // The button goes before the character leaves, so it cannot be pressed during the
            // exit.
            canNext.Value = false;
            yield return Entrance.LeaveAsync().ToWait();
        }
    }

    private IEnumerator ShowExcess(GotCharacterResponse[] got)
    {
        // Collected from everyone in the reply, including those not presented. A missing list
        // counts as empty, and two entries with one and two rewards make one popup with three.
        var forLevels = got.SelectMany(static entry => entry.LevelExcessRewards ?? []).ToArray();
        if (forLevels.Length > 0)
        {
            yield return Ask(new GachaCharacterLevelExcessRewardPopupSceneArgs(forLevels)).ToWait();
        }

        // Looked at only after the first popup's wait is over, so the two never overlap.
        var forSkills = got.SelectMany(static entry => entry.SkillLevelExcessRewards ?? []).ToArray();
        if (forSkills.Length > 0)
        {
            yield return Ask(new GachaCharacterSkillLevelExcessRewardPopupSceneArgs(forSkills)).ToWait();
        }

        // Reached with or without popups, so the panel stays up behind them and collapses at the
        // very end.
        SpectacleCharacterPanel.Visibility.Value = Visibility.Collapsed;
    }
}
