namespace Solvane.Quorin.Areas.Chat.Presenters;

/// <summary>The stamp of the note that the player writes, 0 for none, and the palette to choose it from.</summary>
public sealed class NoteEditFooterPresenter : SolvanePresenterBase<ReactiveProperty<int>>
{
    private readonly ReactiveProperty<bool> isChoosing = new();

    /// <summary>Opens the palette.</summary>
    [Stored]
    public Button StampButton { get; set; } = null!;

    [Stored]
    public Button CloseStampPanelButton { get; set; } = null!;

    [Stored]
    public Button CancelSelectedStampButton { get; set; } = null!;

    [Stored]
    public StampPresenter StampPresenter { get; set; } = null!;

    /// <summary>Stands in place of the palette while that is closed.</summary>
    [Stored]
    public UIElement SelectedStampBase { get; set; } = null!;

    [Stored]
    public ImageElement StampImage { get; set; } = null!;

    [Stored]
    public UIElement EmptyText { get; set; } = null!;

    public override void Initialize(ReactiveProperty<int> stampId, SceneSharedParameters sceneShared)
    {
        StampPresenter.Initialize(
            new(ApplicationContext.Current.User.UserStamps, null, SendStampTarget.Note, isChoosing) { SelectedStampIdProperty = stampId }, sceneShared);
        new CompositeDisposable(
            isChoosing.SubscribeToShow(StampPresenter),
            isChoosing.Not().SubscribeToShow(SelectedStampBase),
            StampImage.ShowWhenLoaded(stampId.Select(StampPictures.LoadAsync).Switch()),
            stampId.Select(static id => id < 1).SubscribeToShow(EmptyText),
            stampId.Select(static id => id > 0).SubscribeToShow(CancelSelectedStampButton),
            StampButton.SubscribeTap(sceneShared.CanUserInput, () => isChoosing.Value = true),
            CloseStampPanelButton.SubscribeTap(sceneShared.CanUserInput, Close),
            CancelSelectedStampButton.SubscribeTap(sceneShared.CanUserInput, () => stampId.Value = 0))
            .AddTo(LifetimeDisposables);
    }

    public void Close() => isChoosing.Value = false;
}
