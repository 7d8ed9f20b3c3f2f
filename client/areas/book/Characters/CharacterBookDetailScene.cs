/*
 * Runs a character page from entry to exit and receives its rewards. Fill gives the model its
 * args, Enter then builds the character's stages in the theater, and a watcher set up in
 * InitializeCore asks for rewards when the page has settled. The field visited holds the entry
 * last asked for, which keeps the watcher from asking again while that page stays open.
 */
using Solvane.Quorin.Areas.Book.Presenters.CharacterBookDetail;
using Solvane.Quorin.Areas.Book.Scripts.CharacterBook;
using Solvane.Quorin.Areas.Character.Scenes;
using Solvane.Quorin.Data.Character;
using Solvane.Quorin.Features.Spectacle.Theater;

namespace Solvane.Quorin.Areas.Book.Scenes;

using Solvane.Quorin.Areas.Book.Scripts.CharacterBookDetail;

/// <summary>A page of the character book. Rewards that wait there are received by looking at it.</summary>
public sealed class CharacterBookDetailScene : CharacterDetailBase
{
    /// <summary>
    /// The watched value must stay unchanged for this many frames. Navigation or blocked input
    /// turns it to null, which replaces a pending entry; nulls are therefore dropped after the
    /// throttle, not before it.
    /// </summary>
    private const int FramesBeforeReward = 10;

    private static readonly Logger logger = new(nameof(CharacterBookDetailScene));

    private readonly CharacterBookDetail detail = new();
    private CharacterBookUnit? visited;

    [Stored]
    public CharacterBookDetailPresenter CharacterBookDetailPresenter { get; set; } = null!;

    public override bool UseDefaultTransitionAnimation => false;

    protected override SceneArgsBase WayOut => new CharacterBookSceneArgs();

    /// <summary>
    /// Without fitting args a random character at maximum level is used. Another read could then
    /// yield another character, so Fill reads this once and the rest of the scene goes by the
    /// model.
    /// </summary>
    private CharacterBookDetailSceneArgs Args => RawArg as CharacterBookDetailSceneArgs
        ?? new(CharacterMasterCache.All[Chance.Range(0, CharacterMasterCache.All.Count)].CharacterId, CharacterBookDetailStatus.LvMax);

    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        SpectacleTheater.Current.CleanCharacters(isOnlyCache: false);
        // The rebuild reads the model's current character, so it waits until the base has entered,
        // and the character is placed only when its stages are registered.
        return base.Enter(options)
            .SelectMany(_ => detail.RebuildCharacterGroupAsync())
            .Do(_ => SpectacleTheater.Current.ReplaceCharacter(detail.CharacterMaster.Value.CharacterId));
    }

    /// <summary>
    /// While the canvas is zoomed to the front, going back only ends the zoom; the next call leaves
    /// the page.
    /// </summary>
    public override IObservable<Unit> GlobalBack(GlobalBackType backType) =>
        detail.CharacterDetailSpectacleTheaterCanvas is { IsFront.Value: true } zoomed ? zoomed.MoveFrontOrBackAsync(false) : base.GlobalBack(backType);

    protected override void Fill(Arrival arrival)
    {
        // On other arrivals the page and visited are kept, so returning from a popup doesn't go
        // back to the character first opened.
        if (arrival == Arrival.Anew)
        {
            visited = null;
            detail.ResetSceneArgs(Args);
        }
    }

    protected override void InitializeCore()
    {
        detail.AddTo(LifetimeDisposables);
        CharacterBookDetailPresenter.Initialize(detail, SceneShared);
        BindClick(CharacterBookDetailPresenter.BackButton, () => GlobalBack(GlobalBackType.TitleBar));

        // The rewards' popup waits until the page has come to rest.
        Observable.EveryChange(() => NavigationService.Current.CurrentScene.Value == this && !OnNavigation.Value && CanUserInput.Value ? detail.Character.Value : null)
            .ThrottleFrames(FramesBeforeReward)
            .Where(entry => entry is not null && entry != visited)
            .SubscribeWithCondition(CanUserInput, entry =>
            {
                // Marked before the request, so a failed one is not repeated while the same entry
                // is shown.
                visited = entry;
                // A failure is logged and ends as a normal result, so it doesn't reach the
                // subscription that also serves later pages.
                return detail.ReceiveReward().Catch(static (Exception error) =>
                {
                    logger.Warning(error);
                    return Observable.ReturnUnit();
                });
            })
            .AddTo(LifetimeDisposables);
    }
}
