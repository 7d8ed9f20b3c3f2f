/*
 * Wires a text field, a send button and a foldable stamp palette, while a subclass supplies the
 * argument type and the act of sending through BindBar. IsStampPanelOpen is the state of the
 * palette: the buttons write it, and the panel and the stamp button's background follow it. Button
 * and Enter run the same submit function.
 */
namespace Solvane.Quorin.Areas.Chat.Presenters;

/// <summary>A field for words with a button to send them, and a palette of stamps that folds out below.</summary>
public abstract class MessageBarPresenterBase<T> : SolvanePresenterBase<T>
{
    [Stored]
    public InputField MessageInput { get; set; } = null!;

    [Stored]
    public Button SubmitButton { get; set; } = null!;

    [Stored]
    public Button StampPanelButton { get; set; } = null!;

    [Stored]
    public UIElement StampPanelField { get; set; } = null!;

    [Stored]
    public StampPresenter StampPresenter { get; set; } = null!;

    /// <summary>Closes the palette.</summary>
    [Stored]
    public Button CloseButton { get; set; } = null!;

    [Stored]
    public ImageElement StampButtonBackgroundImage { get; set; } = null!;

    [Stored]
    public Sprite StampButtonBackgroundOn { get; set; } = null!;

    [Stored]
    public Sprite StampButtonBackgroundOff { get; set; } = null!;

    /// <summary>
    /// Starts closed. It is writable so that a StampArgument can take it and turn it off when a
    /// stamp is chosen.
    /// </summary>
    public ReactiveProperty<bool> IsStampPanelOpen { get; } = new();

    /// <summary>Sends on a touch of the button, and on Enter, after which the player can type on.</summary>
    protected void BindBar(StampArgument stamps, int longestText, Func<IObservable<Unit>> submit, SceneSharedParameters sceneShared)
    {
        StampPresenter.Initialize(stamps, sceneShared);
        MessageInput.CharacterLimit = longestText;
        // Sending starts when the pointer goes down, not on a finished click. The delay stands
        // before the check of Interactable, so a button that is disabled within that frame sends
        // nothing.
        new CompositeDisposable(
            IsStampPanelOpen.SubscribeToShow(StampPanelField),
            IsStampPanelOpen.Select(isOpen => isOpen ? StampButtonBackgroundOn : StampButtonBackgroundOff).SubscribeToImage(StampButtonBackgroundImage),
            StampPanelButton.SubscribeTap(sceneShared.CanUserInput, () => IsStampPanelOpen.Value ^= true),
            CloseButton.SubscribeTap(sceneShared.CanUserInput, () => IsStampPanelOpen.Value = false),
            SubmitButton.GetOrAddComponent<ObservableLongPointerDownTrigger>().OnPointerDownAsObservable()
                .DelayFrames(1).Where(_ => SubmitButton.Interactable).SubscribeWithCondition(sceneShared.CanUserInput, _ => submit()),
            MessageInput.SubscribeEnter(SubmitButton, sceneShared.CanUserInput, submit))
            .AddTo(LifetimeDisposables);
    }
}
