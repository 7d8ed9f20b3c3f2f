using Solvane.Quorin.Areas.Chat.Presenters;
using Solvane.Quorin.Features.UI;
using Solvane.Quorin.Features.UI.RecyclableListView;

namespace Solvane.Quorin.Areas.Chat.Scripts;

/// <summary>A row of a chat log.</summary>
public sealed class ChatMessageRecyclableViewHolder : RecyclableViewHolder<ChatMessageViewItem>
{
    [Stored]
    public ChatMessagePresenterBase Presenter { get; set; } = null!;

    public SceneSharedParameters SceneShared { get; set; } = null!;

    public UIElementBridge UIElementBridge => field ??= GetComponent<UIElementBridge>()!;

    protected override void OnDataBind(ChatMessageViewItem viewData) => Presenter.Initialize(viewData, SceneShared);
}
