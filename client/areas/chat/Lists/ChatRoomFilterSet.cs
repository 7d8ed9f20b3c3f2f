/*
 * Keeps Result in step with a collection of rooms, filtered by tab and search text, sorted and, if
 * wanted, cut to one page. A change doesn't recompute anything by itself: it sets isStale, and a
 * check on every update runs Rebuild when that is set and PendingUpdate is not. So many changes
 * between two updates cost one rebuild, and those that come during PendingUpdate are late but not
 * lost.
 */
namespace Solvane.Quorin.Areas.Chat.Scripts;

/// <summary>The rooms of one tab that a search text finds, sorted and cut into pages.</summary>
public sealed class ChatRoomFilterSet : DisposableLogicBase
{
    private const double TypingSeconds = 0.1;

    private readonly IReadOnlyReactiveCollection<ChatRoom> source;
    private readonly bool isPaging;
    /// <summary>
    /// Set by the merged triggers and by Reset, cleared by Rebuild.
    /// </summary>
    private bool isStale;

    public ChatRoomFilterSet(IReadOnlyReactiveCollection<ChatRoom> collection, FriendTabType initialFilterType, bool isPaging)
    {
        (source, this.isPaging) = (collection, isPaging);
        CurrentFilterType = new(initialFilterType);
        // Page and CurrentFilterType send their values on subscription, so the set is stale from
        // the start and gets its first build. The search text skips its first value and then waits
        // until typing has paused for 0.1 seconds.
        Observable.Merge(
                Page.ToUnit(),
                CurrentFilterType.ToUnit(),
                FilterString.Skip(1).Throttle(TypingSeconds, ignoreTimeScale: true).ToUnit(),
                source.ObserveCountChanged().ToUnit(),
                source.ObserveMove().ToUnit(),
                source.ObserveReplace().ToUnit(),
                ChatContext.Instance.Members.ObserveFriendCount().ToUnit(),
                ChatContext.Instance.FavoriteRoomIdList.ObserveCountChanged().ToUnit())
            .Subscribe(_ => isStale = true)
            .AddTo(LifetimeDisposables);
        Observable.EveryUpdate().Where(_ => isStale && !PendingUpdate.Value).Subscribe(_ => Rebuild()).AddTo(LifetimeDisposables);
        // Stores the initial tab at once too, not just later changes.
        CurrentFilterType.Subscribe(static tab => ApplicationContext.Current.User.LastOpenFriendTabType = tab).AddTo(LifetimeDisposables);
    }

    /// <summary>Changes in one frame at a time, and leaves the rows of rooms that stay.</summary>
    public ReactiveCollection<ChatRoom> Result { get; } = [];

    public ReactiveProperty<FriendTabType> CurrentFilterType { get; }

    /// <summary>From 1.</summary>
    public ReactiveProperty<int> Page { get; } = new(1);

    /// <summary>
    /// Passed to Pages.Cut when there is paging; without it, nothing here changes the 1.
    /// </summary>
    public ReactiveProperty<int> LastPage { get; } = new(1);

    /// <summary>How many rooms there are on all pages.</summary>
    public ReactiveProperty<int> Count { get; } = new(0);

    /// <summary>
    /// Null finds the same as an empty text, which is every room of the tab.
    /// </summary>
    public ReactiveProperty<string?> FilterString { get; } = new();

    /// <summary>While it is set, changes have to wait.</summary>
    public ReactiveProperty<bool> PendingUpdate { get; } = new();

    /// <summary>Lets changes through again, and has all rows made anew.</summary>
    public void Reset()
    {
        (PendingUpdate.Value, isStale) = (false, true);
        // The rows vanish at once, and the next update fills the list again.
        Result.Clear();
    }

    /// <summary>All rooms of a tab, whatever is searched for.</summary>
    public IEnumerable<ChatRoom> GetFilteredRoomsSource(FriendTabType filterType) => RoomsOf(source, filterType);

    /// <summary>How much under a tab is unread.</summary>
    public int CountUnread(FriendTabType tab) => RoomsOf(source, tab).Sum(static room => room.UnreadCount.Value);

    /// <summary>
    /// Unlisted rooms are left out under every tab, and so from the unread count too. An unknown
    /// tab throws at the call, not when the rooms are enumerated.
    /// </summary>
    private static IEnumerable<ChatRoom> RoomsOf(IEnumerable<ChatRoom> all, FriendTabType filterType)
    {
        var rooms = all.Where(static room => room.IsListed);
        return filterType switch
        {
            FriendTabType.Favorites => rooms.Favorites(),
            FriendTabType.All => rooms,
            FriendTabType.Guild => rooms.Guilds(),
            FriendTabType.Group => rooms.GroupsAndOthers(),
            FriendTabType.Friend => rooms.FriendAndGuildMembersAndUnionMembers(),
            _ => throw new ArgumentOutOfRangeException(nameof(filterType), filterType, "No rooms stand under this tab."),
        };
    }

    /// <summary>
    /// Puts the union's room first and the guild's second, however old their messages are. The rest
    /// share rank 2 and are ordered by their latest message.
    /// </summary>
    private static int RankOf(ChatRoom room) => room.RoomId.RoomType switch
    {
        ChatRoomType.GuildUnion => 0,
        ChatRoomType.Guild => 1,
        _ => 2,
    };

    private void Rebuild()
    {
        var rooms = FindRooms();
        // Cleared after FindRooms, so a change of Page during the search doesn't cause another
        // rebuild, and a search that throws leaves the set stale.
        isStale = false;
        // Takes out what is gone before the new order is set: with A, B, C shown and C, A found, B
        // is removed and ReplaceAll then gets C, A. ToArray is needed because the loop changes
        // Result while going through it.
        foreach (var gone in Result.Except<ChatRoom>(rooms, ReferenceEqualityComparer.Instance).ToArray())
        {
            Result.Remove(gone);
        }

        Result.ReplaceAll(rooms);
    }

    private ChatRoom[] FindRooms()
    {
        // A room without a name counts as "", so any search text hides it. Rooms without a message
        // come last in their rank, since null sorts lowest: times 5, none and 9 give 9, 5, none.
        ChatRoom[] rooms =
        [
            .. GetFilteredRoomsSource(CurrentFilterType.Value)
                .Where(room => (room.Name.Value ?? "").Contains(FilterString.Value ?? "", StringComparison.CurrentCultureIgnoreCase))
                .OrderBy(RankOf)
                .ThenByDescending(static room => room.LatestMessage.Value?.Timestamp),
        ];
        // Taken before the cut, so it covers all pages, but only the rooms that the search finds.
        Count.Value = rooms.Length;
        return isPaging ? Pages.Cut(rooms, Page, LastPage) : rooms;
    }
}
