/*
 * Fits the message bar of the base class for comments on the note held in the shared property. A
 * sent text goes through AddComment, and the note that comes back is handed to ShowInOrLeave with
 * that same property.
 */
using Solvane.Quorin.Areas.Chat.Scripts.Note;
using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Chat.Presenters;

/// <summary>Where the player comments on a note.</summary>
public sealed class NoteFooterPanelPresenter : MessageBarPresenterBase<ReactiveProperty<NoteDetail>>
{
    public override void Initialize(ReactiveProperty<NoteDetail> shown, SceneSharedParameters sceneShared)
    {
        BindBar(
            new(ApplicationContext.Current.User.UserStamps, null, SendStampTarget.NoteComment, IsStampPanelOpen) { NoteDetailProperty = shown },
            TextLimits.NoteComment,
            () => MessageInput.SendText(() => shown.Value.AddComment(MessageInput.Text), static _ => true).SelectMany(note => note.ShowInOrLeave(shown)),
            sceneShared);
        // Blanks alone don't count as a comment, so the button stays off for "" and for "  ".
        MessageInput.OnValueChangedAsObservable().Subscribe(text => SubmitButton.Interactable = !string.IsNullOrWhiteSpace(text)).AddTo(LifetimeDisposables);
    }

    /// <summary>The bar begins empty each time.</summary>
    public void SetVisibility(bool isVisible)
    {
        (MessageInput.Text, IsStampPanelOpen.Value) = ("", false);
        // Hiding clears the bar as well, so a half-written comment doesn't outlive it.
        this.Show(isVisible);
    }
}
