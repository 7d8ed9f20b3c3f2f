/*
 * Shows a CharacterEvolution on screen: the character before and after, and a slot for each needed
 * material as far as there are slots. The view and list presenters subscribe to the model in
 * Initialize and redraw whenever it publishes a new status or material list. They don't change the
 * model; taps open other scenes, where the player can choose a character, look at a material or
 * get more of it. The list hands its slots their data through SetMaterial, and a slot remembers it
 * for later taps.
 */
using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Bazaar.Scenes;
using Solvane.Quorin.Areas.Character.Scenes;
using Solvane.Quorin.Features.Loading;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Responses.Accessory;

namespace Solvane.Quorin.Areas.Character.Presenters.Grow;

using Solvane.Quorin.Areas.Character.Scripts;

/// <summary>What an evolution takes of a material, and what the player has.</summary>
public sealed record EvolutionMaterialThumbnail(AccessoryMaterialMasterResponse AccessoryMaterial, int NeedNum, int HasNum)
{
    /// <summary>
    /// Having exactly the needed number is enough: 5 of 5 isn't short, 4 of 5 is.
    /// </summary>
    public bool IsShort => HasNum < NeedNum;
}

/// <summary>A character before and after its evolution.</summary>
public sealed class CharacterEvolutionViewPresenter : SolvanePresenterBase<CharacterEvolution>
{
    private static readonly Color outOfReach = new(0.28f, 0.28f, 0.28f);
    private static readonly Color dimmed = new(0.5f, 0.5f, 0.5f);

    [Stored]
    public Button ChangeCharacterButton { get; set; } = null!;

    [Stored]
    public UIElement BeforEmptyPanel { get; set; } = null!;

    [Stored]
    public UIElement AfterEmptyPanel { get; set; } = null!;

    [Stored]
    public UIElement BeforCharacterPanel { get; set; } = null!;

    [Stored]
    public UIElement AfterCharacterPanel { get; set; } = null!;

    [Stored]
    public TextElement BeforLevelText { get; set; } = null!;

    [Stored]
    public TextElement AfterLevelText { get; set; } = null!;

    [Stored]
    public CharacterFacePresenter BeforCardImage { get; set; } = null!;

    [Stored]
    public CharacterFacePresenter AfterCardImage { get; set; } = null!;

    [Stored]
    public CharacterNamePresenter BeforName { get; set; } = null!;

    [Stored]
    public CharacterNamePresenter AfterName { get; set; } = null!;

    [Stored]
    public ImageElement ArrowImage { get; set; } = null!;

    [Stored]
    public Sprite DesableArrowImage { get; set; } = null!;

    [Stored]
    public Sprite EnableArrowImage { get; set; } = null!;

    [Stored]
    public ImageElement TextImage { get; set; } = null!;

    public override void Initialize(CharacterEvolution evolution, SceneSharedParameters sceneShared)
    {
        BeforName.Initialize(evolution.EvolutionStatus.Select(static status => status.BaseCharacter), sceneShared);
        AfterName.Initialize(evolution.EvolutionStatus.Select(static status => status.AfterCharacter), sceneShared);
        evolution.EvolutionStatus.Subscribe(ShowStatus).AddTo(LifetimeDisposables);
        // The character is read at the time of the tap, so the selection scene marks the one shown
        // then.
        ChangeCharacterButton
            .SubscribeClick(sceneShared.CanUserInput, () => GrowCharacterSelectScene.OpenAsync(CharacterGrowCategory.Evolution, evolution.Character.Value))
            .AddTo(LifetimeDisposables);
    }

    /// <summary>
    /// Shows either the empty panel or the character panel of one side. The card and level keep
    /// their old contents when there is no character, as the panel around them is hidden.
    /// </summary>
    private static void ShowSide(Character? character, UIElement empty, UIElement panel, CharacterFacePresenter card, TextElement level)
    {
        empty.ShowInPlace(character is null);
        panel.ShowInPlace(character is not null);
        if (character is not null)
        {
            card.SetCharacter(character.CharacterId);
            // Below the cap, both numbers are shown, such as 59 and 60. At the cap, the level is
            // followed by the label for the maximum in brackets. The after side carries the old
            // cap as its level, so 60 under a new cap of 80 takes the first form.
            level.Text = character.Level < character.CurrentMaxLevel
                ? Term.Character.LevelAndMaxLevel.GetTermFormat(character.Level, character.CurrentMaxLevel)
                : $"{Term.Shared.StatusLevel.GetTerm()}{character.Level}[{Term.Character.LabelMax.GetTerm()}]";
        }
    }

    private void ShowStatus(EvolutionStatus status)
    {
        ShowSide(status.BaseCharacter, BeforEmptyPanel, BeforCharacterPanel, BeforCardImage, BeforLevelText);
        ShowSide(status.AfterCharacter, AfterEmptyPanel, AfterCharacterPanel, AfterCardImage, AfterLevelText);
        // The warning colour needs a next stage. A fully evolved character has EnoughLevel false
        // as well, because the status leaves it unset, and would otherwise look short of levels.
        BeforLevelText.Source!.Color = status.ExistEvolution && !status.EnoughLevel ? SolvaneColor.UIFontColor.Warning : Color.White;
        ArrowImage.Sprite = status.CanEvolution ? EnableArrowImage : DesableArrowImage;
        TextImage.Source!.Color = status.CanEvolution ? Color.White : dimmed;
        // The evolved card is darkened more than the caption, 0.28 against 0.5, until every
        // condition is met.
        AfterCardImage.Icon.Image.Color = status.CanEvolution ? Color.White : outOfReach;
    }
}

public sealed class CharacterEvolutionMaterialListPresenter : SolvanePresenterBase<CharacterEvolution>
{
    [Stored]
    public UIElement MaterialLabelPanel { get; set; } = null!;

    [Stored]
    public CharacterEvolutionMaterialPresenter[] Elems { get; set; } = [];

    public override void Initialize(CharacterEvolution evolution, SceneSharedParameters sceneShared)
    {
        Array.ForEach(Elems, slot => slot.Initialize(Unit.Default, sceneShared));
        evolution.MaterialThumbList.Subscribe(needs =>
        {
            // Goes through the slots, not the needs, so that slots left over from a longer list
            // are emptied. With 2 needs and 4 slots, the last two get null. Needs beyond the
            // number of slots aren't shown, so the scene must hold enough of them.
            foreach (var (index, slot) in Elems.Index())
            {
                slot.SetMaterial(needs.ElementAtOrDefault(index));
            }
        }).AddTo(LifetimeDisposables);
        // The label depends on the character alone, and so stays up for one who needs no
        // materials.
        evolution.Character.Select(static character => character is not null).SubscribeToShowInPlace(MaterialLabelPanel).AddTo(LifetimeDisposables);
    }
}

/// <summary>A material of an evolution. One that is short offers a way to get more.</summary>
public sealed class CharacterEvolutionMaterialPresenter : SolvanePresenterBase<Unit>
{
    private static readonly Color shortage = new(0.5f, 0.5f, 0.5f);

    /// <summary>Bright enough for the frames.</summary>
    private static readonly Color lacking = new Color32(255, 140, 130);

    [Stored]
    public UIElement IconPanel { get; set; } = null!;

    [Stored]
    public DynamicImage MaterialImage { get; set; } = null!;

    [Stored]
    public MaterialFrame MaterialFrame { get; set; } = null!;

    [Stored]
    public TextElement NeedNumText { get; set; } = null!;

    [Stored]
    public TextElement HasNumText { get; set; } = null!;

    [Stored]
    public Button ExchangeButtonImage { get; set; } = null!;

    [Stored]
    public TextElement ExchangeButtonText { get; set; } = null!;

    /// <summary>
    /// Null while the slot is empty. The tap handlers read it when they run, so they are hooked up
    /// once and serve whatever material the slot shows at that time.
    /// </summary>
    public EvolutionMaterialThumbnail? Material { get; private set; }

    public override void Initialize(Unit argument, SceneSharedParameters sceneShared)
    {
        SceneObject.GetOrAddComponent<ObservableLongPointerDownTrigger>().SubscribeClickOrLongPointerDown(sceneShared.CanUserInput, ShowDetail).AddTo(LifetimeDisposables);
        // A material that can be dealt in opens the bazaar link with the needed and owned numbers.
        // For any other material, the button opens the same details as a tap on the slot.
        ExchangeButtonImage.SubscribeClick(sceneShared.CanUserInput, () => Material is { AccessoryMaterial: { CanDeal: true } master } need
            ? NavigationService.Current.NavigateAsync(
                new BazaarLinkPopupSceneArgs(ObjectCategory.AccessoryMaterial, master.AccessoryMaterialId, need.NeedNum, need.HasNum), keepCurrentScene: true)
            : ShowDetail()).AddTo(LifetimeDisposables);
    }

    public void SetMaterial(EvolutionMaterialThumbnail? need)
    {
        Material = need;
        IconPanel.ShowInPlace(need is not null);
        if (need is null)
        {
            // The button is hidden on its own here, and the method returns early, so texts and
            // images keep old values behind the hidden icon panel.
            ExchangeButtonImage.ShowInPlace(false);
            return;
        }

        MaterialImage.Bind(IconResources.GetIconWithFrameSpriteAsync(need.AccessoryMaterial));
        MaterialFrame.ShowRank(need.AccessoryMaterial.Rank);
        // A shortage shows in three ways: the icon is dimmed, the needed number turns reddish and
        // the button appears.
        MaterialImage.Image.Color = need.IsShort ? shortage : Color.White;
        (NeedNumText.Text, HasNumText.Text) = (need.NeedNum.AsCount(), $"{need.HasNum}");
        NeedNumText.Source!.Color = need.IsShort ? lacking : SolvaneColor.UIFontColor.Increase;
        ExchangeButtonImage.ShowInPlace(need.IsShort);
        // The caption follows the same CanDeal test as the button's handler; change both together,
        // or the button will promise something other than it does.
        ExchangeButtonText.Text = need.AccessoryMaterial.CanDeal ? Term.Shared.Get.GetTerm() : Term.Character.DetailLabel.GetTerm();
    }

    /// <summary>
    /// A tap on an empty slot completes without navigating.
    /// </summary>
    private IObservable<Unit> ShowDetail() => Material is null ? Observable.ReturnUnit() : NavigationService.Current.NavigateAsync(
        new AccessoryMaterialDetailSceneArgs(Material.AccessoryMaterial.AccessoryMaterialId, true, false), keepCurrentScene: true);
}
