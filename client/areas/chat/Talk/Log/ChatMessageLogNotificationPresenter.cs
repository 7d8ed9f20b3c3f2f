using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Chat.Scripts.ChatPanel;

namespace Solvane.Quorin.Areas.Chat.Presenters;

/// <summary>Tells of a new message below what the log shows. A tap leads there.</summary>
public sealed class ChatMessageLogNotificationPresenter : SolvanePresenterBase<ChatMessageLogNotification>
{
    private const int LongestText = 40;

    [Stored]
    public Button ActionArea { get; set; } = null!;

    [Stored]
    public TextElement Label { get; set; } = null!;

    [Stored]
    public UIElement Container { get; set; } = null!;

    public override void Initialize(ChatMessageLogNotification model, SceneSharedParameters sceneShared)
    {
        model.LatestChatMessage.OfType<ChatMessageEntry>()
            .Subscribe(entry => Label.Text = $"↓ {entry.UserName}: {entry.GetShortText(LongestText, "")}")
            .AddTo(LifetimeDisposables);

        // A message that the log shows at once is unseen for a frame, too.
        model.IsVisible.ThrottleFrames(2).StartWith(false).SubscribeToShow(Container).AddTo(LifetimeDisposables);
        ActionArea.SubscribeClick(sceneShared.CanUserInput, model.ShowLatestMessagesAsync).AddTo(LifetimeDisposables);
    }
}
