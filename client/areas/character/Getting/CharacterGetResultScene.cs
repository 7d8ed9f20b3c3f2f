using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.Spectacle.Theater;
using Solvane.Share.Responses.Gacha;
using Solvane.Share.Responses.Shared.GettingItems;

namespace Solvane.Quorin.Areas.Character.Scenes;

/// <param name="got">All characters of a reply.</param>
/// <param name="shown">Those of them who take the stage.</param>
public sealed class CharacterGetResultSceneArgs(GotCharacterResponse[] got, CharacterGetResultResponse[] shown) : PopupSceneArgsBase(SceneNames.CharacterGetResult)
{
    public GotCharacterResponse[] Got => got;

    public CharacterGetResultResponse[] Shown => shown;
}

/// <summary>Presents the characters whom the player has just got, and closes by itself.</summary>
public sealed class CharacterGetResultScene : SolvanePopupSceneBase
{
    [Stored]
    public GettingCharactersPresenter GettingCharactersPresenter { get; set; } = null!;

    public override IObservable<Unit> Enter(NavigationOptions options) => base.Enter(options).Do(_ =>
    {
        var args = (CharacterGetResultSceneArgs)RawArg!;
        GettingCharactersPresenter.GetCharacterGetResultsAsync(args.Got, args.Shown)
            .SelectMany(static _ => NavigationService.Current.NavigateBackWithUnloadSelfAsync(Unit.Default))
            .Subscribe()
            .AddTo(LifetimeDisposables);
    });

    public override IObservable<Unit> Leave(NavigationOptions options) => base.Leave(options).Do(_ =>
    {
        SpectacleTheater.Current.CleanCharacters(isOnlyCache: false);
    });

    protected override void InitializeCore() => GettingCharactersPresenter.Initialize(null, SceneShared);
}

public static class CharacterGetResults
{
    /// <summary>Shows some of the characters, and what all of them have brought beyond their limits. Nothing opens if there is neither.</summary>
    public static IObservable<Unit> PresentAsync(GotCharacterResponse[] got, CharacterGetResultResponse[] shown) =>
        shown.Length > 0 || Array.Exists(got, static entry => entry.LevelExcessRewards is { Length: > 0 } || entry.SkillLevelExcessRewards is { Length: > 0 })
            ? NavigationService.Current.ShowPopupAsync(new CharacterGetResultSceneArgs(got, shown))
            : Observable.ReturnUnit();

    extension(Scripts.Character)
    {
        /// <summary>
        /// Presents the characters of a reply, if there are any. Gives one value when the player is back and the decks know them, or the
        /// server has refused to tell.
        /// </summary>
        public static IObservable<Unit> GetCharacterResultAsync(IGotItemsResponse result)
        {
            if (result.CharacterGetResults is not { Length: > 0 } got)
            {
                return Observable.ReturnUnit();
            }

            return PresentAsync(got, GettingCharactersPresenter.FindWorthLook(result))
                .SelectMany(static _ => ApplicationContext.Current.User.DeckManager.UpdateDeckManager().ToUnit().DefaultIfEmpty());
        }
    }
}
