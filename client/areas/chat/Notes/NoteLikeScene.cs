/*
 * Feeds the inherited user list with those who liked the note in the args.
 */
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Chat.Scenes;

/// <summary>Those who like a note.</summary>
public sealed class NoteLikeScene : UserListSceneBase
{
    protected override IObservable<UserInfoListItemResponse[]> FetchUsers() => ((NoteLikeSceneArgs)RawArg!).Note.GetLikedUsersInfo();
}
