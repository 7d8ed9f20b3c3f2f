using Solvane.Quorin.Areas.Character.Scenes;
using Solvane.Quorin.Data.Character;
using Solvane.Quorin.Features.Spectacle.Theater;

namespace Solvane.Quorin.Areas.Character.Scripts;

/// <summary>The character whom the detail screen shows, and the neighbours.</summary>
public sealed class CharacterDetail : DisposableLogicBase
{
    private readonly ReactiveProperty<CharacterDetailSceneArgs> sceneArgs = new(Observable.Never<CharacterDetailSceneArgs>());

    public CharacterDetail()
    {
        Character = sceneArgs
            .Select(static next => next.Character is { } shown ? Renew(shown) : FindOwn(next.GroupId) ?? CreateFirstStage(next.GroupId))
            .ToReactiveProperty();
        IsMine = Character.Select(static shown => shown.Uid == ApplicationContext.Current.Uid).ToReadOnlyReactiveProperty();
        CurrentRoleType = sceneArgs.Select(static next => next.CurrentRoleType).ToReadOnlyReactiveProperty();
        IsSwipeChange = sceneArgs.Select(static next => next.CharacterList?.Length > 1).ToReadOnlyReactiveProperty();
        IsViewGrowNavitateButton = Character
            .CombineLatest(IsMine, sceneArgs, static (shown, isMine, next) =>
                isMine && shown.EvolutionCount < shown.MaxEvolutionCount && !next.ForceHideGrowNavigateButton)
            .ToReadOnlyReactiveProperty();
        Character.Subscribe(shown => CharacterDetailSpectacleTheaterCanvas.Reset(shown.CharacterId)).AddTo(LifetimeDisposables);
    }

    public ReactiveProperty<Character> Character { get; }

    public IReadOnlyReactiveProperty<bool> IsMine { get; }

    public IReadOnlyReactiveProperty<bool> IsViewGrowNavitateButton { get; }

    public IReadOnlyReactiveProperty<RoleType> CurrentRoleType { get; }

    public IReadOnlyReactiveProperty<bool> IsSwipeChange { get; }

    public CharacterDetailSpectacleTheaterCanvas CharacterDetailSpectacleTheaterCanvas { get; } = new() { IsDucking = true };

    public bool IsEvolutionResult => sceneArgs.Value.IsEvolutionResult;

    public void SceneArgsReset(CharacterDetailSceneArgs args) => sceneArgs.SetValueAndForceNotify(args);

    /// <summary>Shows what has become of the player's own character. Anybody else stays as shown.</summary>
    public void Refresh() => Character.Value = Renew(Character.Value);

    /// <summary>Puts the shown character on the stage.</summary>
    public IObservable<Unit> ResetAsync() =>
        SpectacleTheater.Current.CleanAndRegistAndReplaceCharacterAsync(Character.Value.CharacterId, withEffect: true, isLocked: false);

    /// <summary>Without neighbours the shown one stays. A way back to the screen leads to whom the player turned to last.</summary>
    public IObservable<Unit> ChangeCharacterAsync(int moveCount)
    {
        var groupId = Character.Value.CharacterGroupId;
        if (!IsSwipeChange.Value || CharacterStage.FindNeighbour(sceneArgs.Value.CharacterList!, other => other.CharacterGroupId == groupId, moveCount) is not { } next)
        {
            return Observable.ReturnUnit();
        }

        var id = (Character.Value = sceneArgs.Value.Character = Renew(next)).CharacterId;
        return CharacterStage.BuildNextAsync(id).SelectMany(_ => CharacterStage.GlideToAsync(id, moveCount));
    }

    private static Character? FindOwn(int groupId) => ApplicationContext.Current.User.CharacterList.GetCharacterByGroupId(groupId);

    private static Character CreateFirstStage(int groupId) => new(CharacterMasterCache.ByCharacterGroupIdAndEvolutionCount[(groupId, 0)]);

    private static Character Renew(Character character) =>
        (character.Uid == ApplicationContext.Current.Uid ? FindOwn(character.CharacterGroupId) : null) ?? character;
}
