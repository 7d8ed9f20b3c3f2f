/*
 * Fills one banner row from an IQuestBanner. Names, lock, veil, badge and mark are read once, in
 * Initialize, so a later change in the banner's values needs the row to be initialized again. The
 * two pictures arrive through subscriptions instead, which live as long as the row. A tap goes to
 * the banner's own OnSelect, which decides what opens.
 */
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Areas.Quest.Scripts.EventSelection;

namespace Solvane.Quorin.Areas.Quest.Presenters.EventSelection;

public sealed class EventQuestBannersPresenter : RowListPresenter<IQuestBanner, EventQuestBannerPresenter>;

/// <summary>The picture of an event with its name, and what keeps the player out of it.</summary>
public sealed class EventQuestBannerPresenter : SolvanePresenterBase<IQuestBanner>
{
    [Stored]
    public ImageElement BannerImage { get; set; } = null!;

    [Stored]
    public ImageElement TimeFrameImage { get; set; } = null!;

    [Stored]
    public ImageElement Status { get; set; } = null!;

    [Stored]
    public Button Button { get; set; } = null!;

    [Stored]
    public TextElement NameText { get; set; } = null!;

    [Stored]
    public TextElement ScheduleText { get; set; } = null!;

    [Stored]
    public UIElement LockedElement { get; set; } = null!;

    [Stored]
    public UIElement Badge { get; set; } = null!;

    /// <summary>Dims an event that can't be entered.</summary>
    [Stored]
    public UIElement Veil { get; set; } = null!;

    public override void Initialize(IQuestBanner banner, SceneSharedParameters sceneShared)
    {
        // A group without tickets stays in the collection and is only hidden here, which is why
        // EventQuestSelection tests HasAnyTickets for IsEmpty instead of counting banners.
        this.Show(banner.HasAnyTickets);
        banner.Banner.Subscribe(BannerImage.ShowSprite).AddTo(LifetimeDisposables);
        banner.TimeFrame.Subscribe(TimeFrameImage.ShowSprite).AddTo(LifetimeDisposables);
        (NameText.Text, ScheduleText.Text) = (banner.Name, banner.Schedule);
        LockedElement.Show(!banner.IsUnlocked);
        // A locked event gets both lock and veil, an unlocked one that isn't available gets the
        // veil alone.
        Veil.Show(!banner.IsUnlocked || !banner.IsAvailable);
        Badge.Show(banner.HasBadge && banner.IsUnlocked);
        // Other states, and every locked event, pass null instead of a mark.
        Status.ShowSprite(banner is { IsUnlocked: true, Status: QuestState.New or QuestState.Complete } ? QuestSprites.Mark(banner.Status) : null);
        Button.SubscribeClick(sceneShared.CanUserInput, banner.OnSelect).AddTo(LifetimeDisposables);
    }
}
