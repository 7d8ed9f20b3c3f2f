/*
 * Puts one stamp message into the chat log prefab and checks through the audio manager that its
 * sound is playing exactly once. The test builds the view model first and then the screen, joins
 * the two in Initialize, and steps a few frames so that the view can show the entry.
 */
using Solvane.Quorin.Areas.Chat.Presenters;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Core.Scene;
using Solvane.Quorin.Data.General;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Config;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Chat;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Triggers;

namespace Client.Tests.Chat;

public sealed class StampMessageTests : ChatTest
{
    [Fact]
    public void A_stamp_is_heard_once_when_it_comes_into_view()
    {
        SystemSettings.Initialize();
        SolvaneAudioPlayer.Initialize();
        // The last assertion compares the whole list of playing sounds, so a leftover one would
        // fail it.
        SolvaneAudioPlayer.SE.Stop();
        // A stamp without a sound name would leave nothing to hear.
        var stamp = StampMasterCache.ByStampId.Values.First(static stamp => stamp.SeName is { Length: > 0 });
        var message = Message(Friend, Tea);
        (message.Type, message.MessageBody) = (ChatMessageType.Stamp, new TextMessageBodyResponse { Text = $"{stamp.StampId}" });
        var log = new ChatMessageLogViewModel(
            new ReactiveProperty<ChatRoom?>(),
            new ReactiveProperty<IReadOnlyReactiveCollection<ChatMessageEntry>>(new ReactiveCollection<ChatMessageEntry> { new(message, StampEffectType.Show) }));
        var screen = new SceneObject("screen", typeof(Canvas), typeof(GraphicRaycaster)).AddComponent<UISystem>();
        var view = Resources.Load<SceneObject>("Prefabs/Chat/Log")!.Copy(screen.Transform).GetComponent<ChatMessageLogPresenter>()!;
        Loop.Step(0.1f);
        view.Initialize(log, new(new ReactiveProperty<bool>(true), new TriggerBroker()));
        // Two steps, so that a sound started again in the second frame would show up as another
        // entry.
        Loop.Step(0.1f);
        Loop.Step(0.1f);
        Assert.Equal([stamp.SeName], SolvaneAudioManager.Playing.Select(static playback => playback.GetName()));
        EngineObject.DestroyImmediate(screen.SceneObject);
    }
}
