namespace Solvane.Quorin.Areas.Chat.Presenters;

/// <summary>The stamp of the note that the player writes, 0 for none. Its area is closed at first, and holds the palette or the chosen stamp.</summary>
public sealed class NoteEditFooterPresenter : SolvanePresenterBase<ReactiveProperty<int>>
{
    private readonly ReactiveProperty<bool> isOpen = new();
    private readonly ReactiveProperty<bool> isChoosing = new();

    /// <summary>Opens the area.</summary>
    [Stored]
    public Button StampButton { get; set; } = null!;

    [Stored]
    public UIElement StampPanelBase { get; set; } = null!;

    [Stored]
    public Button CloseStampPanelButton { get; set; } = null!;

    [Stored]
    public Button CloseSelectedStampButton { get; set; } = null!;

    [Stored]
    public Button CancelSelectedStampButton { get; set; } = null!;

    /// <summary>Removes the stamp and opens the palette.</summary>
    [Stored]
    public Button ReselectStampButton { get; set; } = null!;

    [Stored]
    public StampPresenter StampPresenter { get; set; } = null!;

    [Stored]
    public UIElement SelectedStampBase { get; set; } = null!;

    [Stored]
    public ImageElement StampImage { get; set; } = null!;

    [Stored]
    public UIElement EmptyText { get; set; } = null!;

    public override void Initialize(ReactiveProperty<int> stampId, SceneSharedParameters sceneShared)
    {
        var canInput = sceneShared.CanUserInput;
        StampPresenter.Initialize(
            new(ApplicationContext.Current.User.UserStamps, null, SendStampTarget.Note, isChoosing) { SelectedStampIdProperty = stampId }, sceneShared);
        new CompositeDisposable(
            isOpen.SubscribeToShow(StampPanelBase),
            isOpen.Not().SubscribeToShow(StampButton),
            isChoosing.SubscribeToShow(StampPresenter),
            isChoosing.Not().SubscribeToShow(SelectedStampBase),
            StampImage.ShowWhenLoaded(stampId.Select(StampPictures.LoadAsync).Switch()),
            stampId.Select(static id => id < 1).SubscribeToShow(EmptyText),
            StampButton.SubscribeTap(canInput, () => (isOpen.Value, isChoosing.Value) = (true, stampId.Value == 0)),
            CloseStampPanelButton.SubscribeTap(canInput, Close),
            CloseSelectedStampButton.SubscribeTap(canInput, Close),
            CancelSelectedStampButton.SubscribeTap(canInput, () => stampId.Value = 0),
            ReselectStampButton.SubscribeTap(canInput, () => (stampId.Value, isChoosing.Value) = (0, true)))
            .AddTo(LifetimeDisposables);
    }

    public void Close() => isOpen.Value = false;
}
