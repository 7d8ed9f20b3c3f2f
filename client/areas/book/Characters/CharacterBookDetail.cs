/*
 * Holds the state of an open character page. The scene sets it through ResetSceneArgs, while
 * swipes and stage switches go through TurnTo; both write sceneArgs, and the entry, status, flags
 * and canvas follow from that one property. RebuildCharacterGroupAsync and the button text read
 * the character shown at the time, so they have to be used after a page is set.
 */
using Solvane.Quorin.Areas.Book.Scenes;
using Solvane.Quorin.Areas.Book.Scripts.CharacterBook;
using Solvane.Quorin.Data.Character;
using Solvane.Quorin.Features.Spectacle.Theater;

namespace Solvane.Quorin.Areas.Book.Scripts.CharacterBookDetail;

using Solvane.Quorin.Areas.Character.Scripts;

/// <summary>The open page of the character book.</summary>
public sealed class CharacterBookDetail : DisposableLogicBase
{
    public const int DefaultEvolutionCount = 0;

    /// <summary>
    /// A source that never emits leaves the property without a first value. The derived streams,
    /// whose selectors would fail on null, therefore stay silent until ResetSceneArgs is called.
    /// </summary>
    private readonly ReactiveProperty<CharacterBookDetailSceneArgs> sceneArgs = new(Observable.Never<CharacterBookDetailSceneArgs>());

    public CharacterBookDetail()
    {
        Character = sceneArgs.Select(static next => next.CharacterBookUnit).ToReadOnlyReactiveProperty();
        CharacterMaster = Character.Select(static entry => entry.CharacterMaster).ToReadOnlyReactiveProperty();
        // The entry's ownership is itself a stream. Switch follows that of the newest entry and
        // drops the previous one, so a page that was left can't change the flag.
        HasCharacter = Character.Select(static entry => entry.HasCharacter).Switch().ToReadOnlyReactiveProperty().AddTo(LifetimeDisposables);
        CharacterStatus = sceneArgs
            .Select(static next => GetCharacterStatus(next.CharacterBookUnit.CharacterMaster, next.CharacterBookDetailStatus))
            .ToReadOnlyReactiveProperty();
        IsMaxLevel = CharacterStatus.Select(static status => status.Level == status.CurrentMaxLevel).ToReadOnlyReactiveProperty();
        CanEvolution = CharacterMaster.Select(static master => GetStages(master).Count() > 1).ToReadOnlyReactiveProperty();
        IsSwipeChange = sceneArgs.Select(static next => next.ChangeCharacterList.Length > 1).ToReadOnlyReactiveProperty();
        // Subscribed here so that the canvas is reset for a new page however it was reached, by
        // the scene, a swipe or a stage switch.
        sceneArgs.Subscribe(next => CharacterDetailSpectacleTheaterCanvas.Reset(next.CharacterBookUnit.CharacterId)).AddTo(LifetimeDisposables);
    }

    public IReadOnlyReactiveProperty<CharacterBookUnit> Character { get; }

    public IReadOnlyReactiveProperty<CharacterMaster> CharacterMaster { get; }

    public IReadOnlyReactiveProperty<bool> HasCharacter { get; }

    public IReadOnlyReactiveProperty<IViewableCharacterStatus> CharacterStatus { get; }

    public CharacterDetailSpectacleTheaterCanvas CharacterDetailSpectacleTheaterCanvas { get; } = new() { IsDucking = true };

    /// <summary>The character has another stage.</summary>
    public IReadOnlyReactiveProperty<bool> CanEvolution { get; }

    public IReadOnlyReactiveProperty<bool> IsMaxLevel { get; }

    public IReadOnlyReactiveProperty<bool> IsSwipeChange { get; }

    public string EvolutionButtonText => CharacterMaster.Value.EvolutionCount == DefaultEvolutionCount ? "前往進化後" : "前往進化前";

    public static IViewableCharacterStatus GetCharacterStatus(CharacterMaster master, CharacterBookDetailStatus bookDetailStatus) => bookDetailStatus switch
    {
        CharacterBookDetailStatus.Lv1 => new CharacterBookLv1Status(master),
        CharacterBookDetailStatus.LvMax => new CharacterBookMaxStatus(master),
        _ => throw new ArgumentOutOfRangeException($"bookDetailStatus:{bookDetailStatus}"),
    };

    public void ResetSceneArgs(CharacterBookDetailSceneArgs args) => sceneArgs.Value = args;

    /// <summary>Turns to another character, not to another stage. False if there is none to turn to.</summary>
    public bool ChangeCharacter(int moveCount)
    {
        // Leaves one entry for each character, the first in list order, whatever its stage. With
        // stages A0, A1 and B0 listed, A0 and B0 remain.
        var firstStages = sceneArgs.Value.ChangeCharacterList.DistinctBy(static entry => entry.CharacterMaster.CharacterGroupId).ToArray();
        // The present position is found by group and not by entry, since the shown stage may be
        // missing from the reduced list or may come from SwitchEvolutionCountAsync, which makes
        // its own entry.
        var next = CharacterStage.FindNeighbour(firstStages, entry => entry.CharacterMaster.CharacterGroupId == CharacterMaster.Value.CharacterGroupId, moveCount);
        if (next is not null)
        {
            TurnTo(next);
        }

        return next is not null;
    }

    public IObservable<Unit> ReceiveReward()
    {
        // Rereads the entry's rewards first, as the entry may have been made before the player's
        // records last changed.
        Character.Value.RefreshReward();
        return Character.Value.ReceiveReward();
    }

    /// <summary>
    /// Goes from stage 0 to 1, and from another stage back to 0. The target must exist in the
    /// master cache; CanEvolution tells the page whether the character has more than one stage.
    /// </summary>
    public IObservable<Unit> SwitchEvolutionCountAsync()
    {
        var count = CharacterMaster.Value.EvolutionCount == DefaultEvolutionCount ? 1 : DefaultEvolutionCount;
        // The page turns first, because that resets the canvas through the constructor's
        // subscription; the canvas is then told of the new stage.
        TurnTo(new(CharacterMasterCache.ByCharacterGroupIdAndEvolutionCount[(CharacterMaster.Value.CharacterGroupId, count)]));
        return CharacterDetailSpectacleTheaterCanvas.UpdateEvolutionedAsync(count);
    }

    /// <summary>Builds all stages of the shown character. Those that the player hasn't had are shadows.</summary>
    public IObservable<Unit> RebuildCharacterGroupAsync() => CharacterStage.HoldStill(Observable.WhenAll(GetStages(CharacterMaster.Value).Select(static stage =>
    {
        var isOwned = CharacterBookUnit.IsOwned(stage);
        return SpectacleTheater.Current.RegisterCharacterAsync(stage.CharacterId, withEffect: isOwned, isLocked: !isOwned);
    }).ToArray()));

    private static IEnumerable<CharacterMaster> GetStages(CharacterMaster master) => CharacterMasterCache.ByCharacterGroupId[master.CharacterGroupId];

    /// <summary>
    /// Swaps the entry but keeps the status and the swipe list, so a page opened at maximum level
    /// stays so from character to character. Assigning a new args object is what sets off the
    /// derived streams.
    /// </summary>
    private void TurnTo(CharacterBookUnit entry) => sceneArgs.Value = new(entry, sceneArgs.Value.CharacterBookDetailStatus, sceneArgs.Value.ChangeCharacterList);
}
