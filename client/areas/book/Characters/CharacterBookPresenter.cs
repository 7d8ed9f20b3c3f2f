/*
 * Draws the character book. CharacterBookPresenter binds the list, sort controls, counts and the
 * receive button to CharacterBook for its whole lifetime. The rows are recycled: ReplaceModel
 * gives a row its next entry, so what it subscribes to there belongs to that entry and goes into
 * ModelDependentDisposables. A click on a row runs the entry's OnClickEvent, which CharacterBook
 * sets to open the detail page.
 */
using Solvane.Quorin.Areas.Character.Presenters;
using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.Audio;

namespace Solvane.Quorin.Areas.Book.Presenters.CharacterBook;

using Solvane.Quorin.Areas.Book.Scripts.CharacterBook;

public sealed class CharacterBookPresenter : SolvanePresenterBase<CharacterBook>
{
    [Stored]
    public CharacterBookUnitVirtualizedCollectionPresenter CharacterBookUnitVirtualizedCollectionPresenter { get; set; } = null!;

    [Stored]
    public CharacterSortSettingsOpenPresenter CharacterSortSettingsOpenPresenter { get; set; } = null!;

    [Stored]
    public CharacterSortSettingsStatePresenter SortSettingsStatePresenter { get; set; } = null!;

    [Stored]
    public ListCountPresenter ListCountPresenter { get; set; } = null!;

    [Stored]
    public TextElement RemainingRewardNum { get; set; } = null!;

    [Stored]
    public UIElement ButtonPanel { get; set; } = null!;

    [Stored]
    public UIElement EmptyPanel { get; set; } = null!;

    [Stored]
    public Button ReceiveRewardFirst10Button { get; set; } = null!;

    public override void Initialize(CharacterBook book, SceneSharedParameters sceneShared)
    {
        CharacterBookUnitVirtualizedCollectionPresenter.Initialize(book.CharacterUnits, sceneShared);
        CharacterSortSettingsOpenPresenter.Initialize(book.SortSettings, sceneShared);
        SortSettingsStatePresenter.Initialize(book.SortSettings, sceneShared);
        ListCountPresenter.Initialize((book.CurrentListCount, book.MaxListCount), sceneShared);
        // The property emits its present value on subscription, and Skip(1) drops that one, so
        // only a later change of setting scrolls back to the top. CharacterBook subscribed
        // earlier, in its constructor, so the list is already replaced by then.
        book.SortSettings.Skip(1).Subscribe(_ => CharacterBookUnitVirtualizedCollectionPresenter.ScrollViewer.ResetScrollPosition(forceUpdate: true)).AddTo(LifetimeDisposables);
        book.CurrentListCount.Select(static count => count == 0).SubscribeToShow(EmptyPanel).AddTo(LifetimeDisposables);
        // The number covers the listed entries, so a filter that leaves no waiting reward in the
        // list also hides the button.
        book.RemainingRewardNum.Select(static count => count > 0).SubscribeToShow(ButtonPanel).AddTo(LifetimeDisposables);
        book.RemainingRewardNum.SubscribeToText(RemainingRewardNum).AddTo(LifetimeDisposables);
        // Despite the button's name no limit of ten is applied here. The count is checked again at
        // the click, as it may have dropped to 0 since the panel was shown.
        ReceiveRewardFirst10Button
            .SubscribeClick(sceneShared.CanUserInput, () => book.RemainingRewardNum.Value > 0 ? book.ReceiveRewardMulti() : Observable.ReturnUnit())
            .AddTo(LifetimeDisposables);
    }
}

public sealed class CharacterBookUnitVirtualizedCollectionPresenter : RecycledRowListPresenter<CharacterBookUnit, CharacterBookUnitPresenter>;

/// <summary>An entry of the book, with a star for each of its rewards.</summary>
public sealed class CharacterBookUnitPresenter : RecycledRowPresenter<CharacterBookUnit>
{
    [Stored]
    public CommandSkillProperRoleIconPresenter CommandSkillProperRoleIconPresenter { get; set; } = null!;

    [Stored]
    public SkillThumnailSkillCategoryIconSpriteSelector SkillCategoryAtlas { get; set; } = null!;

    [Stored]
    public CharacterFacePresenter CharacterThumnail { get; set; } = null!;

    [Stored]
    public ImageElement SkillCategoryIcon { get; set; } = null!;

    [Stored]
    public ElementIconSetter ElementIconSelector { get; set; } = null!;

    [Stored]
    public UIElement IsSpecialSkillIcon { get; set; } = null!;

    [Stored]
    public Button DetailButton { get; set; } = null!;

    [Stored]
    public UIElement RemainingRewardIcon { get; set; } = null!;

    [Stored]
    public UIElement MasterImage { get; set; } = null!;

    [Stored]
    public UIElement StarIconsPanel { get; set; } = null!;

    [Stored]
    public BookUnitStarSpriteSelector FirstGetRewardIconSelector { get; set; } = null!;

    [Stored]
    public BookUnitStarSpriteSelector FirstLevelMaxRewardIconSelector { get; set; } = null!;

    [Stored]
    public BookUnitStarSpriteSelector SecondLevelMaxRewardIconSelector { get; set; } = null!;

    [Stored]
    public BookUnitStarSpriteSelector SkillLevelMaxRewardIconSelector { get; set; } = null!;

    /// <summary>The shade over those that the player hasn't met.</summary>
    [Stored]
    public UIElement HasCharacterFilter { get; set; } = null!;

    public override void ReplaceModel(CharacterBookUnit unit)
    {
        // Comes before the subscriptions below, which are tied to the new entry.
        base.ReplaceModel(unit);
        // The icon presenter was initialized once, in InitializeParts, so a new entry just
        // replaces its model.
        CommandSkillProperRoleIconPresenter.Model.Value = (unit.CharacterMaster.Rank, unit.CharacterMaster.RoleTypes);
        CharacterThumnail.SetCharacter(unit.CharacterId);
        SkillCategoryIcon.Sprite = SkillCategoryAtlas.GetSprite(unit.CommandSkillMaster.CommandSkillCategory);
        ElementIconSelector.Element = unit.CommandSkillMaster.Element;
        IsSpecialSkillIcon.Show(unit.CommandSkillMaster.CommandSkillType == CommandSkillType.Spectacle);

        // The four stars stand for fixed reward kinds, each with its own stream, so one can change
        // without the row being replaced.
        IconSelectorInitialize(unit.FirstGetReward, FirstGetRewardIconSelector);
        IconSelectorInitialize(unit.FirstLevelMaxReward, FirstLevelMaxRewardIconSelector);
        IconSelectorInitialize(unit.SecondLevelMaxReward, SecondLevelMaxRewardIconSelector);
        IconSelectorInitialize(unit.SkillLevelMaxReward, SkillLevelMaxRewardIconSelector);
        // Bound to the entry and not to the row's lifetime: otherwise an entry that scrolled away
        // would go on changing the icons of the one that took its row.
        unit.IsRremainingReward.SubscribeToShowInPlace(RemainingRewardIcon).AddTo(ModelDependentDisposables);
        unit.IsMaster.SubscribeToShowInPlace(MasterImage).AddTo(ModelDependentDisposables);
        // The exact opposite of the line above, so a mastered entry shows the master image in
        // place of its stars.
        unit.IsMaster.Not().SubscribeToShowInPlace(StarIconsPanel).AddTo(ModelDependentDisposables);
        unit.HasCharacter.Not().SubscribeToShow(HasCharacterFilter).AddTo(ModelDependentDisposables);
        Bind(DetailButton, () =>
        {
            SolvaneAudioPlayer.SE.Play("SE_0000");
            // An entry without a handler completes at once, so the click has no effect beyond the
            // sound.
            return unit.OnClickEvent?.Invoke(unit) ?? Observable.ReturnUnit();
        });
    }

    /// <summary>
    /// Sets the icon presenter up with the first entry's values, since Initialize needs a model;
    /// ReplaceModel supplies the later ones.
    /// </summary>
    protected override void InitializeParts(CharacterBookUnit first) =>
        CommandSkillProperRoleIconPresenter.Initialize((first.CharacterMaster.Rank, first.CharacterMaster.RoleTypes), SceneShared);

    /// <summary>
    /// Links one star to one reward. A null reward means the character has none of that kind, and
    /// the star is hidden; an existing one is drawn as cleared or not. The pattern is false for
    /// null, so a recycled row doesn't keep the cleared look of its previous entry.
    /// </summary>
    private void IconSelectorInitialize(IObservable<CharacterBookReward?> tiers, BookUnitStarSpriteSelector star) => tiers.Subscribe(tier =>
    {
        star.IconImage.Show(tier is not null);
        star.UpdateIsClear(tier is { IsClear: true });
    }).AddTo(ModelDependentDisposables);
}
