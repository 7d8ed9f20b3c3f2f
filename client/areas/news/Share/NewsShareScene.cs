using Solvane.Quorin.Areas.Chat.Scenes;

namespace Solvane.Quorin.Areas.News.Scenes;

public sealed class NewsShareSceneArgs(Scripts.News news) : SceneArgsBase(SceneNames.NewsShare)
{
    public Scripts.News News => news;
}

/// <summary>Puts an article into the room that the player picks, and goes there.</summary>
public sealed class NewsShareScene : ChatRoomListSceneBase
{
    protected override void InitializeCore()
    {
        FilterTabGroup.ChatRoomList.Choose = room => ((NewsShareSceneArgs)RawArg!).News.ShareNews(room.RoomId)
            .SelectMany(_ => Navigation.NavigateAsync(new TalkRoomSceneArgs { RoomId = room.RoomId }));
        base.InitializeCore();
    }

    /// <summary>Past the article, to the screen that it was opened from.</summary>
    protected override IObservable<Unit> Back()
    {
        Navigation.Forget(static place => place is NewsDetailPopupSceneArgs);
        return Navigation.NavigateBackWithUnloadSelfAsync(Unit.Default);
    }
}
