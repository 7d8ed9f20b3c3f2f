/*
 * Turns typing, taps and Enter into calls on the BattleChat, and colours the panel buttons from
 * its state. Text, shout and Enter share one path, Send, which gives the input field the call to
 * make and the test for success. The draft itself is kept in the MessageInput of the chosen tab's
 * room, since that is the room that sends it.
 */
using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Areas.Chat.Presenters;

namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <summary>The line to write in, with the buttons that say or shout it and the switch between log and stamps. Enter says it, too.</summary>
public sealed class BattleChatSubmitPanelPresenter : SolvanePresenterBase<BattleChat>
{
    private const float TypingPingSeconds = 2.5f;
    private const float EditedPingSeconds = 1;

    /// <summary>Lights up the button of the panel that shows.</summary>
    [Stored]
    public Color PresentPanelColor { get; private set; } = Color.White;

    [Stored]
    public Button LogButton { get; private set; } = null!;

    [Stored]
    public Button StampButton { get; private set; } = null!;

    [Stored]
    public Button SubmitShoutButton { get; private set; } = null!;

    [Stored]
    public Button SubmitNormalButton { get; private set; } = null!;

    [Stored]
    public InputField MessageInput { get; private set; } = null!;

    public override void Initialize(BattleChat chat, SceneSharedParameters sceneShared)
    {
        InitializeInput(chat);
        chat.CanSend.CombineLatest(chat.CurrentTabCategory).Subscribe(state =>
        {
            SubmitNormalButton.Interactable = state.First;
            // SendEmphaticText checks CanSend but not the tab, so the button is what limits shouts
            // to the battle's tab.
            SubmitShoutButton.Interactable = state is (true, BattleChatTabCategory.Battle);
        }).AddTo(LifetimeDisposables);
        Submit(SubmitNormalButton, chat.SendText);

        // A refused shout fails, and by then the player has read why.
        Submit(SubmitShoutButton, () => chat.SendEmphaticText().Catch(static (InvalidOperationException _) => Observable.Return(false)));
        MessageInput.SubscribeEnter(SubmitNormalButton, sceneShared.CanUserInput, () => Send(chat.SendText)).AddTo(LifetimeDisposables);
        Switch(LogButton, BattleChatPanelType.Log);
        Switch(StampButton, BattleChatPanelType.Stamp);

        void Submit(Button button, Func<IObservable<bool>> send) => button.SubscribeClick(sceneShared.CanUserInput, () => Send(send)).AddTo(LifetimeDisposables);

        // A send that yields false, such as one made while CanSend is off, reaches the field as
        // not sent.
        IObservable<Unit> Send(Func<IObservable<bool>> send) => MessageInput.SendText(send, static isSent => isSent).ToUnit();

        void Switch(Button button, BattleChatPanelType panel)
        {
            // The colour follows the chat and not the tap, so it is also right when a picked stamp
            // turns the panel to the log.
            chat.CurrentPanel.Subscribe(shown => button.TargetGraphic!.Color = shown == panel ? PresentPanelColor : Color.White).AddTo(LifetimeDisposables);
            button.OnClickAsObservable().Where(_ => chat.CurrentPanel.Value != panel).Subscribe(_ =>
            {
                TapSound.Play();
                chat.SetCurrentPanel(panel);
            }).AddTo(LifetimeDisposables);
        }
    }

    /// <summary>What is typed goes along from tab to tab.</summary>
    private void InitializeInput(BattleChat chat)
    {
        // The field has to take over the room's draft before the subscription below, which writes
        // the field's text back at once and would otherwise overwrite that draft.
        var typed = MessageInput.OnValueChangedAsObservable();
        (MessageInput.CharacterLimit, MessageInput.Text) = (BattleChat.MaxTextLength, chat.MessageInput.Value);
        // On a change of tab, MessageInput already belongs to the new tab's room, so this copies
        // the text there.
        typed.ToUnit().Merge(chat.CurrentTabCategory.ToUnit()).Subscribe(_ => chat.MessageInput.Value = MessageInput.Text).AddTo(LifetimeDisposables);
        // Pings once typing has paused for 2.5 seconds, and 1 second after editing ends. The
        // length is checked only when the ping is due, so a field emptied in the meantime sends
        // none.
        typed.Throttle(TypingPingSeconds).Merge(MessageInput.OnEndEditAsObservable().Delay(EditedPingSeconds))
            .Where(_ => MessageInput.Text.Length > 0)
            .SelectMany(_ => chat.Ping(ChatPingType.MessageWriting)).Subscribe().AddTo(LifetimeDisposables);
    }
}
