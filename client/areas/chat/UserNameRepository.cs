using Solvane.Share.Responses.Chat;

namespace Solvane.Quorin.Areas.Chat.Scripts;

/// <summary>The names of all whom the chat has heard of. An unknown name is empty.</summary>
public sealed class UserNameRepository : ChatRepository<uint, string>
{
    private readonly SerialDisposable ownName = new();

    public UserNameRepository(ChatContext context)
        : base(context)
    {
        ownName.AddTo(LifetimeDisposables);
        FollowOwnName();
    }

    public override string this[uint key]
    {
        get => TryGetValue(key, out var name) ? name : "";
        set => Table[key] = value;
    }

    /// <summary>The name of one of them, now and after each change.</summary>
    public IObservable<string> Follow(uint uid) => ObserveAdd().Select(static added => (added.Key, added.Value))
        .Merge(ObserveReplace().Select(static replaced => (replaced.Key, replaced.NewValue)))
        .Where(entry => entry.Item1 == uid)
        .Select(static entry => entry.Item2)
        .StartWith(this[uid]);

    /// <summary>A friend's name counts before the one in a room, an earlier room before a later one.</summary>
    public void Refresh(ChatInfoResponse response) => Learn((response.Friends ?? [])
        .Select(static friend => KeyValuePair.Create(friend.FriendUid, friend.FriendName))
        .Concat((response.Rooms ?? []).SelectMany(static room => room.Members ?? []))
        .DistinctBy(static pair => pair.Key));

    internal void Learn(IEnumerable<KeyValuePair<uint, string>>? names)
    {
        foreach (var (uid, name) in (names ?? []).Where(pair => pair.Value != this[pair.Key]))
        {
            this[uid] = name;
        }
    }

    internal void FollowOwnName()
    {
        var uid = ApplicationContext.Current.Uid;
        ownName.Disposable = ApplicationContext.Current.User.UserInfo?.Name.Subscribe(name => this[uid] = name);
    }
}
