namespace Solvane.Quorin.Areas.Chat.Scenes;

public sealed class FriendTopSceneArgs() : SolvaneSceneArgsBase(SceneNames.FriendTop)
{
    public FriendTopSceneArgs(Func<IObservable<Unit>> resourceCleaner)
        : this() => ResourceCleaner = resourceCleaner;
}
