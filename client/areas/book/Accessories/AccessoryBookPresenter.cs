/*
 * Shows the accessory book as a browsable list and offers to take all waiting rewards at once. The
 * presenter owns one AccessoryBook, which refreshes the entries and sums their rewards after each
 * rebuild of the list; that sum drives the number and the visibility of the button's panel. Tiles
 * follow the Rewards stream of their own entry, and on a tap they fetch the book from the
 * presenter above them to open the detail.
 */
using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Book.Scenes;
using Solvane.Quorin.Areas.Book.Scripts.AccessoryBook;
using Solvane.Quorin.Areas.Book.Scripts.AccessoryBookSortSetting;
using Solvane.Quorin.Features.Audio;

namespace Solvane.Quorin.Areas.Book.Presenters.AccessoryBook;

/// <summary>The entries of the book, and the button that takes the rewards waiting in them.</summary>
public sealed class AccessoryBookPresenter() : BrowserPresenterBase<AccessoryBookUnit, AccessoryBookSortSettingResult>(AccessoryBookSortSettingResult.DefaultSetting())
{
    [Stored]
    public UIElement ButtonPanel { get; set; } = null!;

    [Stored]
    public Button ReceiveRewardAllButton { get; set; } = null!;

    [Stored]
    public TextElement RemainingRewardNum { get; set; } = null!;

    /// <summary>
    /// Made on first use and then kept, so the subscriptions here and the tiles share one reward
    /// count. The lambda reads SortSetting at each call, so the book works on the target list of
    /// the current setting, not of the one at its creation.
    /// </summary>
    public Scripts.AccessoryBook.AccessoryBook Book => field ??= new(Items, () => SortSetting.Value.TargetList);

    protected override string AllHiddenText => Term.Accessory.EmptyAccessoryFilter.GetTerm();

    public override void Initialize(BrowserRules<AccessoryBookUnit, AccessoryBookSortSettingResult> presenterArgument, SceneSharedParameters sceneShared)
    {
        // These subscriptions come before base.Initialize, so that a rebuild raised while it runs
        // already refreshes the book and the button.
        OnRebuilt.Subscribe(_ => Book.Refresh()).AddTo(LifetimeDisposables);
        Book.RemainingRewardNum.SubscribeToText(RemainingRewardNum).AddTo(LifetimeDisposables);
        Book.RemainingRewardNum.Select(static count => count > 0).SubscribeToShow(ButtonPanel).AddTo(LifetimeDisposables);
        ReceiveRewardAllButton.SubscribeClick(sceneShared.CanUserInput, Book.ReceiveRewardMulti).AddTo(LifetimeDisposables);
        base.Initialize(presenterArgument, sceneShared);
    }

    protected override PopupSceneArgsBase GetSettingPopup(AccessoryBookSortSettingResult setting, AccessoryCategory category) => new AccessoryBookSortSettingSceneArgs(setting, category);
}

public sealed class AccessoryBookUnitVirtualizedCollectionPresenter : TileListPresenterBase<AccessoryBookUnit, AccessoryBookUnitPresenter>;

/// <summary>The tile of an entry, with a star for each quality that the player has crafted.</summary>
public sealed class AccessoryBookUnitPresenter : TilePresenterBase<AccessoryBookUnit>
{
    [Stored]
    public AccessoryThumbnailLightPresenter Picture { get; set; } = null!;

    [Stored]
    public ImageElement[] Stars { get; set; } = [];

    [Stored]
    public Sprite ClearSprite { get; set; } = null!;

    [Stored]
    public Sprite NonClearSprite { get; set; } = null!;

    [Stored]
    public UIElement StarIconsPanel { get; set; } = null!;

    [Stored]
    public UIElement MasterImage { get; set; } = null!;

    [Stored]
    public UIElement RemainingRewardIcon { get; set; } = null!;

    [Stored]
    public UIElement HasAccessoryFilter { get; set; } = null!;

    /// <summary>
    /// The subscription belongs to the model, not to the tile's lifetime, because a tile can be
    /// given another entry. It redraws the stars and marks whenever that entry's rewards change.
    /// </summary>
    public override void ReplaceModel(AccessoryBookUnit model)
    {
        base.ReplaceModel(model);
        Picture.ShowRecipe(model.Master);
        Name.Text = model.Master.Name.ToTruncatedText(DispNameLength);
        model.Rewards.Subscribe(rewards =>
        {
            foreach (var (index, star) in Stars.Index())
            {
                // A star stands for the quality whose tab index equals its place in Stars: the
                // star at 1 seeks a reward with tab index 1. One without any reward rows counts as
                // missing, and its star is hidden; one that has rows but isn't cleared shows
                // NonClearSprite.
                var tier = rewards.FirstOrDefault(reward => AccessorySkillListScene.GetTabIndex(reward.Quality) == index && reward.Rewards is { Count: > 0 });
                star.Sprite = tier is { IsClear: true } ? ClearSprite : NonClearSprite;
                star.Show(tier is not null);
            }

            // The stars and the master mark exclude each other, so a mastered entry shows the mark
            // in their stead.
            StarIconsPanel.ShowInPlace(!model.IsMaster);
            MasterImage.ShowInPlace(model.IsMaster);
            RemainingRewardIcon.ShowInPlace(model.RemainingRewardNum > 0);
            HasAccessoryFilter.ShowInPlace(!model.HasAccessory);
        }).AddTo(ModelDependentDisposables);
    }

    /// <summary>
    /// The tile has to lie under an AccessoryBookPresenter, since the detail is given that
    /// presenter's book.
    /// </summary>
    protected override IObservable<Unit> OnTap()
    {
        SolvaneAudioPlayer.SE.Play("SE_0000");
        return Model.NavigateDetail(GetComponentInParent<AccessoryBookPresenter>()!.Book);
    }

    protected override IObservable<Unit>? OnLongPress() => null;
}
