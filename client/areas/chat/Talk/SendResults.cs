using Solvane.Quorin.Areas.Home.Scenes;

namespace Solvane.Quorin.Areas.Chat.Scripts;

public static class SendResults
{
    /// <summary>Tells a player who is no longer in the room so, and leads home. Other results need no words.</summary>
    public static IObservable<Unit> HandleSendResult(this ChatRoomClient client, SendMessageErrorType error)
    {
        if (error is SendMessageErrorType.None or SendMessageErrorType.Other || !Enum.IsDefined(error))
        {
            return Observable.ReturnUnit();
        }

        var place = error == SendMessageErrorType.NotExistUnion ? Term.GuildUnion.GuildUnion.GetTerm() : client.Room.Value?.Name.Value?.ToPlainText();
        return NavigationService.Current.TellAsync(Term.Chat.ErrorNotExistGroup, Term.Chat.ErrorNotExistGroupBody.GetTermFormat(place ?? ""))
            .SelectMany(static _ => NavigationService.Current.NavigateAsync(new HomeSceneArgs(), SceneStackOperation.Clear));
    }
}
