using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.Spectacle.Theater;
using Solvane.Share.Responses.Shared.GettingItems;

namespace Solvane.Quorin.Areas.Character.Scenes;

/// <param name="result">The reply with the characters.</param>
public sealed class CharacterGetResultSceneArgs(IGotItemsResponse result) : DialogPageSceneArgsBase(SceneNames.CharacterGetResult)
{
    public IGotItemsResponse Result { get; } = result;
}

/// <summary>Presents the characters whom the player has just got, and closes by itself.</summary>
public sealed class CharacterGetResultScene : SolvanePopupSceneBase
{
    [Stored]
    public GettingCharactersPresenter GettingCharactersPresenter { get; set; } = null!;

    public override IObservable<Unit> Enter(bool stayVisible, NavigationOptions options) => base.Enter(stayVisible, options).Do(_ =>
    {
        if (!stayVisible)
        {
            GettingCharactersPresenter.GetCharacterGetResultsAsync(((CharacterGetResultSceneArgs)RawArg!).Result)
                .SelectMany(static _ => NavigationService.Current.NavigateBackWithUnloadSelfAsync(Unit.Default))
                .Subscribe()
                .AddTo(LifetimeDisposables);
        }
    });

    public override IObservable<Unit> Leave(bool stayVisible, NavigationOptions options) => base.Leave(stayVisible, options).Do(_ =>
    {
        if (!stayVisible)
        {
            SpectacleTheater.Current.CleanCharacters(isOnlyCache: false);
        }
    });

    protected override void InitializeCore() => GettingCharactersPresenter.Initialize(null, SceneShared);
}

public static class CharacterGetResults
{
    extension(Scripts.Character)
    {
        /// <summary>Presents the characters of a reply, if there are any. Gives one value when the player is back and the decks know them.</summary>
        public static IObservable<Unit> GetCharacterResultAsync(IGotItemsResponse result)
        {
            if (result.CharacterGetResults is not { Length: > 0 } got)
            {
                return Observable.ReturnUnit();
            }

            var hasExcess = Array.Exists(got, static entry => entry.LevelExcessRewards is { Length: > 0 } || entry.SkillLevelExcessRewards is { Length: > 0 });
            var isSeen = hasExcess || GettingCharactersPresenter.FindWorthLook(result).Length > 0
                ? NavigationService.Current.NavigateWithWaitResultAsync<Unit>(new CharacterGetResultSceneArgs(result), keepCurrentScene: true)
                : Observable.ReturnUnit();
            return isSeen.SelectMany(static _ => ApplicationContext.Current.User.DeckManager.UpdateDeckManager()).ToUnit();
        }
    }
}
