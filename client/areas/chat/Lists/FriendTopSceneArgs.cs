namespace Solvane.Quorin.Areas.Chat.Scenes;

public sealed class FriendTopSceneArgs() : SolvaneSceneArgsBase(SceneNames.FriendTop)
{
    public FriendTopSceneArgs(Func<IObservable<Unit>> resourceCleaner)
        : this() => ResourceCleaner = resourceCleaner;

    /// <summary>The player was told of a message, so the screen opens at a tab that has one.</summary>
    public bool ShowsUnread { get; init; }
}
