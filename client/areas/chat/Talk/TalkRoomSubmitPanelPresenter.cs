/*
 * Connects the message bar to the client of the open room. The draft lives in the client's
 * MessageInput and is mirrored with the field both ways, while the client's state decides whether
 * text, stamps and sending are enabled. Edits also lead to pings about whether the player is
 * writing.
 */
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Chat.Presenters;

/// <summary>Where the player speaks in the open room.</summary>
public sealed class TalkRoomSubmitPanelPresenter : MessageBarPresenterBase<ChatRoomClient>
{
    private const double WritingSeconds = 2.5;
    private const double StoppedSeconds = 1;

    /// <summary>A desktop has no keyboard on its screen to make room for.</summary>
    public bool EnableKeyboardPositionFitting { get; set; }

    public override void Initialize(ChatRoomClient argument, SceneSharedParameters sceneShared)
    {
        BindBar(
            new(ApplicationContext.Current.User.UserStamps, argument, SendStampTarget.Talk, IsStampPanelOpen),
            TextLimits.ChatMessage,
            () => MessageInput.SendText(argument.SendText, static error => error == SendMessageErrorType.None).SelectMany(argument.HandleSendResult),
            sceneShared);
        // The first value is the text the field already holds, not an edit. Skipping it keeps it
        // from overwriting the draft or causing a ping.
        var edits = MessageInput.OnValueChangedAsObservable().Skip(1);
        // Comparing the texts first stops the two mirrors from echoing each other. A switch to
        // another room closes the palette and clears the draft, while reopening the same id keeps
        // both.
        new CompositeDisposable(
            argument.MessageInput.Where(text => text != MessageInput.Text).Subscribe(text => MessageInput.Text = text),
            edits.Subscribe(text => argument.MessageInput.Value = text),
            argument.CanSendMessage.CombineLatest(argument.CanSendStamp, static (hasText, isOpen) => hasText && isOpen).Subscribe(canSend => SubmitButton.Interactable = canSend),
            argument.Room.Subscribe(room => StampPanelButton.Interactable = room is not null),
            argument.RoomId.Subscribe(id => MessageInput.Interactable = id != default),
            argument.OnRoomSwitching.Where(id => id != argument.RoomId.Value).Subscribe(_ => (IsStampPanelOpen.Value, argument.MessageInput.Value) = (false, "")),
            Ping(edits, WritingSeconds, ChatPingType.MessageWriting),
            Ping(MessageInput.OnEndEditAsObservable(), StoppedSeconds, ChatPingType.MessageNotWriting))
            .AddTo(LifetimeDisposables);

        // Pings after a pause: edits at 0, 1 and 2 seconds give one writing ping at 4.5, provided
        // a room is open by then.
        IDisposable Ping(IObservable<string> texts, double quietSeconds, ChatPingType type) =>
            texts.Throttle(quietSeconds).Where(_ => argument.Room.Value is not null).SelectMany(_ => argument.Ping(type)).Subscribe();
    }
}
