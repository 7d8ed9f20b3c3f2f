using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Features.Audio;

namespace Solvane.Quorin.Areas.Deck.Presenters;

/// <summary>A slot of a deck: its accessory, the sign of what belongs there, or its lock.</summary>
public sealed class DeckAccessoryThumnailPresenter : SolvanePresenterBase<DeckAccessory>
{
    [Stored]
    public AccessoryThumbnailLightPresenter AccessoryPanel { get; set; } = null!;

    [Stored]
    public UIElement EmptyPanel { get; set; } = null!;

    [Stored]
    public UIElement LockedPanel { get; set; } = null!;

    [Stored]
    public ImageElement CategoryIcon { get; set; } = null!;

    [Stored]
    public TextElement ConditionText { get; set; } = null!;

    [Stored]
    public TextElement SlotNameText { get; set; } = null!;

    [Stored]
    public UIElement SubSlotMark { get; set; } = null!;

    [Stored]
    public UIElement Badge { get; set; } = null!;

    [Stored]
    public AccessoryCategorySpriteSelector CategorySpriteSelector { get; set; } = null!;

    public Func<DeckAccessoryThumnailPresenter, IObservable<Unit>>? OnSlotAvailable { get; set; }

    public Func<DeckAccessoryThumnailPresenter, IObservable<Unit>>? OnSlotLocked { get; set; }

    public ReactiveProperty<DeckAccessory> Model { get; } = new();

    private ObservableLongPointerDownTrigger Trigger => SceneObject.GetOrAddComponent<ObservableLongPointerDownTrigger>();

    public override void Initialize(DeckAccessory slot, SceneSharedParameters sceneShared)
    {
        Model.Value = slot;
        Model.Subscribe(UpdateDisp).AddTo(LifetimeDisposables);
        Trigger.SubscribeClick(sceneShared.CanUserInput, Tap).AddTo(LifetimeDisposables);
        Trigger.SubscribeLongPointerDown(sceneShared.CanUserInput, ShowDetail).AddTo(LifetimeDisposables);
    }

    public void UpdateDisp(DeckAccessory slot)
    {
        Trigger.enabled = true;
        AccessoryPanel.Show(slot.Accessory is not null);
        EmptyPanel.Show(slot is { IsAvailable: true, Accessory: null });
        CategoryIcon.Show(true);
        LockedPanel.Show(!slot.IsAvailable);
        SubSlotMark.Show(slot.SubSlotNo > 0);
        Badge.ShowInPlace(slot is { IsAvailable: true, Accessory: null } or { IsReleasable: true });
        (CategoryIcon.Sprite, SlotNameText.Text, ConditionText.Text) = (CategorySpriteSelector.GetSprite(slot.AccessoryCategory), slot.SlotName, slot.UnlockDesc);
        if (slot.Accessory is { } accessory)
        {
            AccessoryPanel.ShowAccessory(accessory);
        }
    }

    /// <summary>The slot waits until the group before it is open.</summary>
    public void SettingSubSlotLockedState()
    {
        (Trigger.enabled, ConditionText.Text) = (false, "");
        Badge.ShowInPlace(false);
    }

    /// <summary>Where nothing is edited, empty and locked slots are plain places.</summary>
    public void SettingUnDeckEditEmptyDisp()
    {
        SettingSubSlotLockedState();
        EmptyPanel.Show(true);
        CategoryIcon.Show(false);
        LockedPanel.Show(false);
    }

    private IObservable<Unit> Tap()
    {
        if ((Model.Value.IsAvailable ? OnSlotAvailable : OnSlotLocked) is not { } action)
        {
            return Observable.ReturnUnit();
        }

        SolvaneAudioPlayer.SE.Play("SE_0000");
        return action(this);
    }

    private IObservable<Unit> ShowDetail() => Model.Value.Accessory is { } accessory
        ? NavigationService.Current.ShowPopupAsync(new AccessoryDetailSceneArgs(accessory, AccessoryDetailType.Normal, thums: null))
        : Observable.ReturnUnit();
}

/// <summary>All slots of a deck: the first of each category, then the second ones.</summary>
public sealed class DeckAccessoryGridPresenter : SolvanePresenterBase<IObservable<DeckBase>>
{
    private readonly List<DeckAccessoryThumnailPresenter> tiles = [];
    private int count;

    [Stored]
    public DeckAccessoryThumnailPresenter AccessoryThumnailPrefab { get; set; } = null!;

    /// <summary>Without it slots are only looked at.</summary>
    public Func<DeckAccessoryThumnailPresenter, IObservable<Unit>>? OnSlotTapped { get; set; }

    public IEnumerable<DeckAccessoryThumnailPresenter> Thumbnails => tiles.Take(count);

    public override void Initialize(IObservable<DeckBase> decks, SceneSharedParameters sceneShared) => decks.Subscribe(deck => ShowSlots(deck, sceneShared)).AddTo(LifetimeDisposables);

    /// <summary>The tiles stay, because what a tap on one has begun may change the deck.</summary>
    private void ShowSlots(DeckBase deck, SceneSharedParameters sceneShared)
    {
        count = deck.DeckAccessories.Count;
        foreach (var (index, slot) in deck.DeckAccessories.OrderBy(static slot => (slot.Position, slot.AccessoryCategory)).Index())
        {
            if (index == tiles.Count)
            {
                tiles.Add(AccessoryThumnailPrefab.Copy(Transform));
                tiles[index].OnSlotAvailable = tiles[index].OnSlotLocked = OnSlotTapped;
                tiles[index].Initialize(slot, sceneShared);
            }

            tiles[index].Model.SetValueAndForceNotify(slot);
            if (OnSlotTapped is null && slot.Accessory is null)
            {
                tiles[index].SettingUnDeckEditEmptyDisp();
            }
        }

        foreach (var (index, tile) in tiles.Index())
        {
            tile.Show(index < count);
        }
    }
}
