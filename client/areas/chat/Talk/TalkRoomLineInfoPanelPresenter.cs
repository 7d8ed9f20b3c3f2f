/*
 * Shows the room client's info message in a panel, and hides the panel while the message is null
 * or empty. The text is emptied then too, so no old line lingers.
 */
using Solvane.Quorin.Areas.Chat.Scripts;

namespace Solvane.Quorin.Areas.Chat.Presenters;

/// <summary>Tells who is typing.</summary>
public sealed class TalkRoomLineInfoPanelPresenter : SolvanePresenterBase<ChatRoomClient>
{
    [Stored]
    public UIElement Panel { get; set; } = null!;

    [Stored]
    public TextElement MessageText { get; set; } = null!;

    public override void Initialize(ChatRoomClient argument, SceneSharedParameters sceneShared) => argument.InfoMessage.Subscribe(message =>
    {
        Panel.Show(!string.IsNullOrEmpty(message));
        MessageText.Text = message ?? "";
    }).AddTo(LifetimeDisposables);
}
