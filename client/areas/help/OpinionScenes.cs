/*
 * Takes the player's opinion, sends it to the server and, if it is accepted, shows the sent words
 * in a second popup. The text lives in the input field alone, and Fill empties it only on a new
 * arrival. The second popup gets its own copy through its arguments, so the field can be cleared
 * afterwards.
 */
namespace Solvane.Quorin.Areas.Menu.Scenes;

public sealed class HelpSendOpinionPopupSceneArgs() : PopupSceneArgsBase(SceneNames.HelpSendOpinionPopup);

public sealed class HelpSendSucceededPopupSceneArgs(string sentText) : PopupSceneArgsBase(SceneNames.HelpSendSucceededPopup)
{
    public string SentText => sentText;
}

/// <summary>Sends the player's words to those who run the game.</summary>
public sealed class HelpSendOpinionPopupScene : SolvanePopupSceneBase
{
    [Stored]
    public InputField InputField { get; set; } = null!;

    [Stored]
    public Button EditButton { get; set; } = null!;

    [Stored]
    public Button SendButton { get; set; } = null!;

    [Stored]
    public Button CancelButton { get; set; } = null!;

    protected override void InitializeCore()
    {
        // StartWith supplies a first value, so sending is disabled before anything is typed. Only
        // empty text is held back; a single space is enough to enable the button.
        InputField.OnValueChangedAsObservable().StartWith("").Subscribe(text => SendButton.Interactable = !string.IsNullOrEmpty(text)).AddTo(LifetimeDisposables);
        EditButton.SubscribeTap(CanUserInput, InputField.Select).AddTo(LifetimeDisposables);
        // A refused opinion leaves the field as it is, so the player can send it again. After an
        // accepted one the field is emptied once ShowPopupAsync yields.
        BindClick(SendButton, () => new SolvaneClient().Help.SendOpinionAsync(InputField.Text)
            .SelectMany(isAccepted => isAccepted ? NavigationService.Current.ShowPopupAsync(new HelpSendSucceededPopupSceneArgs(InputField.Text)).Do(_ => InputField.Text = "") : Observable.ReturnUnit()));
        RegisterAsDefaultCancelButton(CancelButton, static () => NavigationService.Current.NavigateBackAsync(false).ToUnit());
    }

    /// <summary>A message above must not cost the player their words.</summary>
    protected override void Fill(Arrival arrival) => InputField.Text = arrival == Arrival.Anew ? "" : InputField.Text;
}

public sealed class HelpSendSucceededPopupScene : ShowingPopupSceneBase<HelpSendSucceededPopupSceneArgs>
{
    [Stored]
    public TextElement SentText { get; set; } = null!;

    protected override void Fill(HelpSendSucceededPopupSceneArgs args) => SentText.Text = args.SentText;
}
