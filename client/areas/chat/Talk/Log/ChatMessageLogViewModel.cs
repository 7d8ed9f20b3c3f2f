using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Features.AvatarIcon;

namespace Solvane.Quorin.Areas.Chat.Presenters;

/// <summary>What the rows of one log have in common.</summary>
public sealed class ChatMessageLogViewModel(IReadOnlyReactiveProperty<ChatRoom?> chatRoom, IReadOnlyReactiveProperty<IReadOnlyReactiveCollection<ChatMessageEntry>> items)
    : RecyclableListViewContainer<ChatMessageEntry>(items), IDisposable
{
    /// <summary>A guild has fewer members, and so have most groups.</summary>
    private const int MostFaces = 50;

    private readonly ReadOnlyReactiveProperty<bool> isSystemMessagesHidden =
        chatRoom.Where(static room => room is not null).Select(static room => room!.IsSystemMessagesHidden).Switch().ToReadOnlyReactiveProperty(false);

    public IReadOnlyReactiveProperty<ChatRoom?> ChatRoom => chatRoom;

    public IReadOnlyReactiveProperty<bool> IsSystemMessagesHidden => isSystemMessagesHidden;

    public IAvatarIconCache AvatarIconCache { get; } = new AvatarIconLocalCache(MostFaces);

    /// <summary>Whether holding a sender's portrait opens the profile.</summary>
    public ReactiveProperty<bool> CanNavigateToProfile { get; } = new();

    public void Dispose()
    {
        isSystemMessagesHidden.Dispose();
        AvatarIconCache.Dispose();
    }
}

/// <summary>A message in a log.</summary>
public sealed record ChatMessageViewItem(ChatMessageLogViewModel State, ChatMessageEntry Entry);
