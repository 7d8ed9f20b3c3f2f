using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Areas.Quest.Scripts.EventSelection;
using Solvane.Quorin.Data.Quest;
using Solvane.Share.Responses.Chat;

namespace Solvane.Quorin.Areas.Chat.Scripts;

/// <remarks>Following a call to a quest.</remarks>
public sealed partial class ChatMessageEntry
{
    /// <summary>Yields if the player may join others in a quest. If not, a popup says why and the stream ends empty.</summary>
    public static IObservable<Unit> CheckQuestIsOpenAsync(int questId, QuestDifficulty difficulty) => Observable.Defer(() =>
    {
        if (!QuestMasterCache.ByQuestIdAndDifficulty.TryGetValue((questId, difficulty), out var quest))
        {
            return Observable.Empty<Unit>();
        }

        var isMain = quest.QuestGenre == QuestGenre.Main;
        if (isMain ? ApplicationContext.Current.User.QuestContext.GetUserQuestStatus(questId, difficulty).State <= QuestState.Lock : EventQuestSelection.CheckIsNotReleasedMultiPlay())
        {
            return Refuse(new LobbyJoiningErrorPopupSceneArgs(
                Term.Quest.LobbyJoiningErrorTitle2.GetTerm(), Term.Quest.LobbyJoiningErrorText2.GetTerm(), Term.Quest.LobbyJoiningErrorDetail2.GetTerm()));
        }

        return isMain ? Observable.ReturnUnit() : EventAndTicketQuestGroupCache.GetUnlockStatus(questId, difficulty).DefaultIfEmpty([])
            .SelectMany(static locks => locks is { Length: > 0 } ? Refuse(new EventQuestUnlockConditionPopupSceneArgs(locks)) : Observable.ReturnUnit());
    });

    /// <summary>None unless somebody else calls to a quest.</summary>
    public IObservable<Unit>? GetAdditionalButtonActionOrNull() =>
        Type == ChatMessageType.QuestSet && Body is QuestSetMessageBodyResponse call && call.RequestUserId != ApplicationContext.Current.Uid
            ? CheckQuestIsOpenAsync(call.QuestId, call.Difficulty).SelectMany(_ => ChatRoomClient?.Room.Value?.NavigateToQuestRooms() ?? Observable.ReturnUnit())
            : null;

    private static IObservable<Unit> Refuse(PopupSceneArgsBase popup) =>
        NavigationService.Current.ShowPopupAsync(popup).IgnoreElements();
}
