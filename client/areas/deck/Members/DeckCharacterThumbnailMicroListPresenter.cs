/*
 * Draws a deck as a row of ten small faces without input. The list copies its prefab once for each
 * position and, whenever the deck stream emits, gives the deck's positions new models;
 * DeckCharacterThumbnailSimplePresenter then switches between the face and the free panel. Unlike
 * the bigger list it doesn't watch single members, so a replaced member shows only when the stream
 * emits again.
 */
using Solvane.Quorin.Areas.Character.Presenters;
using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Areas.Shared.Components;

namespace Solvane.Quorin.Areas.Deck.Presenters;

/// <summary>The faces of a deck's members in one line.</summary>
public sealed class DeckCharacterThumbnailMicroListPresenter : SolvanePresenterBase<IObservable<DeckBase>>
{
    [Stored]
    private DeckCharacterThumbnailSimplePresenter characterPrefab = null!;

    /// <summary>The first one shows position 1.</summary>
    public DeckCharacterThumbnailSimplePresenter[] CharacterPresenters { get; private set; } = [];

    public override void Initialize(IObservable<DeckBase> decks, SceneSharedParameters sceneShared)
    {
        CharacterPresenters = [.. Enumerable.Range(0, DeckCharacterThumbnailListPresenter.PositionCount).Select(_ => characterPrefab.Copy(Transform))];
        decks.Subscribe(deck =>
        {
            foreach (var (position, member) in deck.DeckCharacters.AsEnumerable())
            {
                // Positions count from 1 and the array from 0, so position 10 goes to index 9. A
                // free position gets a model too, made from a null member, or the face of the
                // previous deck would stay. The copies need no Initialize before this, as it would
                // only call ReplaceModel.
                CharacterPresenters[position - 1].ReplaceModel(CharacterThumbnail.GetSimpleDeckCharacter(position, member!, CharacterThumbnailSize.Micro));
            }
        }).AddTo(LifetimeDisposables);
    }
}

/// <summary>A member's face with the element and the kind of its skill, or a free position. It takes no taps.</summary>
public sealed class DeckCharacterThumbnailSimplePresenter : SolvanePresenterBase<CharacterThumbnail>
{
    [Stored]
    public UIElement SetCharacterPanel { get; set; } = null!;

    [Stored]
    public UIElement FreePositionPanel { get; set; } = null!;

    [Stored]
    public CharacterFacePresenter Face { get; set; } = null!;

    [Stored]
    public TextElement? LevelValueText { get; set; }

    [Stored]
    public ElementIconSetter? ElementIconSelector { get; set; }

    [Stored]
    public SkillThumnailSkillCategoryIconSpriteSelector SkillCategoryAtlas { get; set; } = null!;

    [Stored]
    public ImageElement SkillCategoryIcon { get; set; } = null!;

    public CharacterThumbnail Model { get; private set; } = null!;

    public override void Initialize(CharacterThumbnail thumbnail, SceneSharedParameters sceneShared) => ReplaceModel(thumbnail);

    public void ReplaceModel(CharacterThumbnail thumbnail)
    {
        Model = thumbnail;
        SetCharacterPanel.Show(!thumbnail.IsEmpty);
        FreePositionPanel.Show(thumbnail.IsEmpty);
        // For a free position the old face and icons are left as they were, behind the hidden
        // panel.
        if (!thumbnail.IsEmpty)
        {
            Face.SetCharacter(thumbnail.CharacterId);
            ElementIconSelector?.Element = thumbnail.Elements;
            SkillCategoryIcon.Sprite = SkillCategoryAtlas.GetSprite(thumbnail.SkillCategory);
            UpdateStatus();
        }
    }

    /// <summary>
    /// Writes the level again without touching the face; it reads Model, so ReplaceModel must have
    /// run before. A prefab without a level text is passed over.
    /// </summary>
    public void UpdateStatus() => LevelValueText?.Text = $"{Model.Level}";
}
