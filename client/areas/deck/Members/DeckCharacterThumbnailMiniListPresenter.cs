/*
 * Lets the player try out changes on a copy of a deck and shows what each tap would do.
 * UpdateCharacters fills EditingDeckCharacters, and each replaced value there redraws its tile.
 * EditModeIconSettings works out a mode for each position with GetEditMode and puts it on the
 * tile's model; DeckCharacterThumbnailMiniPresenter listens to that and turns it into icon, shadow
 * and flags. Initialize has to run before UpdateCharacters, which walks only the keys already
 * there.
 */
namespace Solvane.Quorin.Areas.Deck.Presenters;

using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Areas.Deck.Scripts;

public sealed record DeckCharacterThumbnailMiniListPresenterArgs(
    IReactiveProperty<CharacterDisplaySwitchType> DisplaySwitchType,
    Func<CharacterThumbnail, IObservable<Unit>> OnClickEvent,
    Func<CharacterThumbnail, IObservable<Unit>> LongTapEvent);

/// <summary>A copy of a deck's positions, which the player rearranges before it is saved.</summary>
public sealed class DeckCharacterThumbnailMiniListPresenter : SolvanePresenterBase<DeckCharacterThumbnailMiniListPresenterArgs>
{
    /// <summary>
    /// Kept for CreateModel, which passes it to each new model.
    /// </summary>
    private RoleType roleType;

    [Stored]
    private DeckCharacterThumbnailMiniPresenter characterPrefab = null!;

    /// <summary>
    /// Initialize adds the keys 1 to 10, and a free position is a null value. Tiles follow replaced
    /// values, not added or removed keys, so a member is taken out by assigning null.
    /// </summary>
    public ReactiveDictionary<int, Character?> EditingDeckCharacters { get; } = new();

    /// <summary>The first one shows position 1.</summary>
    public List<DeckCharacterThumbnailMiniPresenter> CharacterPresenters { get; } = [];

    /// <summary>What a tap on a position would do with the tile that has been picked.</summary>
    public static DeckCharacterEditModeType GetEditMode(CharacterThumbnail? selecting, CharacterThumbnail place)
    {
        // Two empty tiles must be caught here, or their missing group ids would count as equal
        // below and give Remove.
        if (selecting is null || (selecting.IsEmpty && place.IsEmpty))
        {
            return DeckCharacterEditModeType.None;
        }

        var from = selecting.DeckPosition.Value;
        // From position 0, a tile is added rather than exchanged. With a tile picked at 3 and a
        // tap on 5, both move: the member of 5 must be allowed at 3 and the picked one at 5. From
        // 0 only the second check applies. Remove is tested first, so a member tapped on its own
        // place needs neither.
        return selecting.Character?.CharacterGroupId == place.Character?.CharacterGroupId ? DeckCharacterEditModeType.Remove
            : (from != 0 && !MayStand(place, from)) || !MayStand(selecting, place.DeckPosition.Value) ? DeckCharacterEditModeType.Improper
            : from != 0 ? DeckCharacterEditModeType.Change
            : DeckCharacterEditModeType.Add;

        static bool MayStand(CharacterThumbnail tile, int position) => tile.IsEmpty || !tile.Character.HasSpecialSkill() || DeckConstants.SummonSkillSlots.Contains(position);
    }

    public override void Initialize(DeckCharacterThumbnailMiniListPresenterArgs args, SceneSharedParameters sceneShared)
    {
        foreach (var position in Enumerable.Range(1, DeckCharacterThumbnailListPresenter.PositionCount))
        {
            EditingDeckCharacters.Add(position, null);
            CharacterPresenters.Add(characterPrefab.Copy(Transform));
            CharacterPresenters[^1].Initialize(CreateModel(position), sceneShared);
        }

        EditingDeckCharacters.ObserveReplace().Subscribe(change => CharacterPresenters[change.Key - 1].ReplaceModel(CreateModel(change.Key))).AddTo(LifetimeDisposables);

        CharacterThumbnail CreateModel(int position) =>
            CharacterThumbnail.GetDeckMiniCharacter(position, EditingDeckCharacters[position]!, args.DisplaySwitchType, args.OnClickEvent, args.LongTapEvent, roleType);
    }

    public void UpdateCharacters(RoleType deckRoleType, Func<int, Character?> memberAt)
    {
        // Set before the members, because each assignment below redraws a tile with it.
        roleType = deckRoleType;
        // The keys are copied since the loop writes to the dictionary that it walks.
        foreach (var position in EditingDeckCharacters.Keys.ToArray())
        {
            EditingDeckCharacters[position] = memberAt(position);
        }
    }

    /// <param name="selecting">None takes all marks away.</param>
    public void EditModeIconSettings(CharacterThumbnail? selecting)
    {
        foreach (var place in CharacterPresenters.Select(static tile => tile.Model))
        {
            place.EditModeType.Value = GetEditMode(selecting, place);
        }
    }
}

/// <summary>A position of the copy, with a sign of what a tap on it would do.</summary>
public sealed class DeckCharacterThumbnailMiniPresenter : RecycledRowPresenter<CharacterThumbnail>
{
    [Stored]
    private DeckCharacterThumbnailPresenter position = null!;

    [Stored]
    public ImageElement EditModeIcon { get; set; } = null!;

    /// <summary>For adding, changing, removing and what is not allowed.</summary>
    [Stored]
    public Sprite[] EditModeSprites { get; set; } = [];

    public override void ReplaceModel(CharacterThumbnail thumbnail)
    {
        base.ReplaceModel(thumbnail);
        position.Initialize(thumbnail, SceneShared);
        // Subscribed after the inner tile is initialized, so the flags that SetEditMode changes
        // don't decide whether that tile shows its edit icon.
        thumbnail.EditModeType.Subscribe(SetEditMode).AddTo(ModelDependentDisposables);
    }

    private void SetEditMode(DeckCharacterEditModeType mode)
    {
        var isMarked = mode != DeckCharacterEditModeType.None;
        EditModeIcon.Show(isMarked);
        // The mode of value 1 takes sprite 0, so the sprites must stand in the order of the enum's
        // values. None has no sprite, and the hidden icon keeps its last one.
        EditModeIcon.Sprite = isMarked ? EditModeSprites[(int)mode - 1] : EditModeIcon.Sprite;
        Model.IsSelected.Value = mode == DeckCharacterEditModeType.Remove;
        // Both flags go together because Tap plays the sound for an impossible choice only when
        // both are true.
        Model.IsImpossibleSelect = Model.CanDeckEdit = mode == DeckCharacterEditModeType.Improper;
        Model.ShadowType.Value = isMarked ? CharacterThumbnailShadowType.Black : CharacterThumbnailShadowType.None;
    }
}
