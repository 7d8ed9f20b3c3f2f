/*
 * Holds the small marks laid over a character tile: support skills, deck membership and the reason
 * against choosing. The tile calls their setters again whenever it takes a new model. The support
 * skill marks are plain values, set once per call. The other two follow an observable of the
 * model, and each keeps its subscription in a SerialDisposable, so a new model's replaces the old
 * one's.
 */
using Solvane.Quorin.Areas.Book.Scripts.CharacterBookDetail;
using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Areas.Skill.Scripts;
using Solvane.Quorin.Features.Loading;

namespace Solvane.Quorin.Areas.Character.Presenters;

/// <summary>The support skills on a tile; three at most.</summary>
public sealed class CharacterThumbnailSpSkillPresenter : SolvanePresenterBase<IViewableCharacterStatus?>
{
    [Stored]
    public CharacterFacePresenter CharacterIcon { get; set; } = null!;

    [Stored]
    public UIElement IsSpecialSkillIcon { get; set; } = null!;

    [Stored]
    public DynamicImage[] SpSkillIcons { get; set; } = [];

    public override void Initialize(IViewableCharacterStatus? character, SceneSharedParameters sceneShared) => SetCharacter(character);

    public void SetCharacter(IViewableCharacterStatus? character)
    {
        // A null character, as on a free deck position, leaves the icons as they were.
        if (character is not null)
        {
            SetCharacterIcon(character);
            SetSpSkillIcons(character.SupportSkills);
        }
    }

    public void SetCharacterIcon(IViewableCharacterStatus character)
    {
        CharacterIcon.SetCharacter(character.CharacterId);
        IsSpecialSkillIcon.Show(character.CommandSkill.CommandSkillType == CommandSkillType.Spectacle);
    }

    public void SetSpSkillIcons(SupportSkill[] skills)
    {
        // The number of icons sets the limit: with three icons and two skills, the third icon is
        // hidden, and a skill beyond the last icon isn't shown.
        foreach (var (index, icon) in SpSkillIcons.Index())
        {
            icon.Show(index < skills.Length);
            if (index < skills.Length)
            {
                icon.Bind(skills[index].GetIcon());
            }
        }
    }
}

/// <summary>Tells that a tile's character is in the deck, or in another.</summary>
public sealed class CharacterThumbnailDeckIconPresenter : SolvanePresenterBase<Unit>
{
    /// <summary>
    /// Assigning a new subscription disposes the former one; otherwise a reused tile would go on
    /// following its previous character's position.
    /// </summary>
    private readonly SerialDisposable binding = new();

    [Stored]
    public ImageElement DeckLabel { get; set; } = null!;

    [Stored]
    public Sprite CurrentDeckIcon { get; set; } = null!;

    [Stored]
    public Sprite OtherDeckIcon { get; set; } = null!;

    /// <summary>
    /// Ends the last subscription together with the presenter.
    /// </summary>
    public override void Initialize(Unit argument, SceneSharedParameters sceneShared) => binding.AddTo(LifetimeDisposables);

    /// <summary>
    /// The position is followed live, but IsOtherDeckIn is taken as it is at the call, so a later
    /// change needs another SetIcon.
    /// </summary>
    public void SetIcon((IObservable<int> DeckPosition, bool IsOtherDeckIn) place) => binding.Disposable = place.DeckPosition.Subscribe(position =>
    {
        // This deck wins over others: (2, true) shows CurrentDeckIcon, (0, true) shows
        // OtherDeckIcon, and (0, false) hides the label.
        DeckLabel.Sprite = position != 0 ? CurrentDeckIcon : OtherDeckIcon;
        DeckLabel.ShowInPlace(position != 0 || place.IsOtherDeckIn);
    });
}

/// <summary>Tells why a tile's character shouldn't be chosen.</summary>
public sealed class CharacterThumbnailSelectImproperIconPresenter : SolvanePresenterBase<Unit>
{
    private readonly SerialDisposable binding = new();

    [Stored]
    public UIElement Icon { get; set; } = null!;

    [Stored]
    public TextElement Reason { get; set; } = null!;

    public override void Initialize(Unit argument, SceneSharedParameters sceneShared) => binding.AddTo(LifetimeDisposables);

    public void SetIcon(IObservable<CharacterSelectImproperIconType> iconType) => binding.Disposable = iconType.Subscribe(type =>
    {
        Icon.Show(type != CharacterSelectImproperIconType.None);
        // None carries no label, so the text is cleared without asking for one.
        Reason.Text = type == CharacterSelectImproperIconType.None ? "" : type.ToLabelName();
    });
}
