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
        FilterTabGroup.ChatRoomList.Choose = room => ((NewsShareSceneArgs)RawArg!).News.ShareNews(room.RoomId).SelectMany(_ => Chat.NavigateToTalkRoom(room.RoomId));
        base.InitializeCore();
    }

    /// <summary>Past the article, to the screen that it was opened from.</summary>
    protected override IObservable<Unit> Back()
    {
        if (Navigation.SceneStack.Count > 1 && Navigation.SceneStack.Peek().Args is NewsDetailPopupSceneArgs)
        {
            Navigation.SceneStack.Pop();
        }

        return Navigation.NavigateBackWithUnloadSelfAsync(Unit.Default);
    }
}
