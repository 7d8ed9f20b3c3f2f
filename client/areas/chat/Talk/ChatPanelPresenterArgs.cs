using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Chat.Scripts.ChatPanel;

namespace Solvane.Quorin.Areas.Chat.Presenters;

public enum ChatPanelType
{
    TalkRoom = 1,
    Guild = 2,
    GuildAssociation = 3,
    Lobby = 4,
    GuildBattle = 5,
}

/// <summary>The conversation that a chat panel shows, and how it fits into its screen.</summary>
public sealed class ChatPanelPresenterArgs : DisposableLogicBase
{
    /// <param name="chatMessageLogState">Without one the arguments make their own, which the screen has to make ready.</param>
    public ChatPanelPresenterArgs(
        ChatPanelType panelType,
        ChatRoomClient model,
        bool isSimpleLayoutByGuild,
        IReadOnlyReactiveProperty<bool>? navigateFromFooter,
        ChatMessageLogState? chatMessageLogState = null)
    {
        (ChatPanelType, Model, IsSimpleLayoutByGuild, NavigateFromFooter) = (panelType, model, isSimpleLayoutByGuild, navigateFromFooter);
        ChatMessageLogState = chatMessageLogState ?? new ChatMessageLogState(model, manualReadyState: true).AddTo(LifetimeDisposables);
        ChatMessageLog = new ChatMessageLogViewModel(model.Room, new ReactiveProperty<IReadOnlyReactiveCollection<ChatMessageEntry>>(model.Messages)).AddTo(LifetimeDisposables);
    }

    public ChatPanelType ChatPanelType { get; }

    public ChatRoomClient Model { get; }

    /// <summary>A guild's room without head or band, on a dark veil.</summary>
    public bool IsSimpleLayoutByGuild { get; }

    public IReadOnlyReactiveProperty<bool>? NavigateFromFooter { get; }

    public ChatMessageLogState ChatMessageLogState { get; }

    public ChatMessageLogViewModel ChatMessageLog { get; }

    /// <summary>The panel fills the screen and has a button to close it.</summary>
    public bool IsTalkRoomScene { get; set; }

    /// <summary>Whether messages may lead to other screens.</summary>
    public bool NavigateByMessageEnabled { get; set; } = true;

    /// <summary>It stands within another screen's picture and brings no head of its own.</summary>
    public bool IsBare => IsSimpleLayoutByGuild || ChatPanelType is ChatPanelType.Lobby or ChatPanelType.GuildBattle;
}
