using System.Collections;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Data.Quest;
using Solvane.Quorin.Features.Audio;
using Solvane.Share.HubResponses.Lobby;
using Solvane.Share.Responses.Lobby;
using Talmet.Core;

namespace Solvane.Quorin.Areas.Lobby.Scripts.Room;

// Takes over a record of the room.
public sealed partial class LobbyRoom
{
    /// <summary>A later record may cut short the update that would have told of it.</summary>
    private bool hasLostBoost;

    public void PlayBgm()
    {
        if (!isQuestStart && !isInPreparation && QuestBattleBgmSetMasterCache.ByQuestBattleBgmSetId[quest.Value.QuestBattleBgmSetId].WaitingBgmName is { Length: > 0 } cue)
        {
            SolvaneAudioPlayer.Music.Play(cue);
        }
    }

    private IEnumerator UpdateRoomYield(LobbyRoomResponse room)
    {
        var (players, client) = (room.Members.Players, new SolvaneClient());
        hasLostBoost |= Array.Exists(players, static player => player.Uid == Uid && player.IsBoostReset);
        (roomResponse, HostUid.Value, RoomName.Value, Password.Value) = (room, room.HostUid, room.RoomName, room.RoomPassword ?? "");
        quest.Value = QuestMasterCache.IBattleQuestMasterByQuestIdAndDifficulty[(room.QuestId, room.Difficulty)];

        LobbyMemberRestCountResponse[] rests = [];
        if (!IsMainQuest || IsRareMonster)
        {
            yield return EventAndTicketQuestGroupCache.FetchAsync(forceFetch: true).ToWait();
            IsTicketFree = EventAndTicketQuestGroupCache.EventQuestAll.Any(
                group => group.Master.QuestGroupId == quest.Value.QuestGroupId && group.Master.AvailableType == EventQuestAvailableType.EnterableByEvent);
            var counts = client.Lobby.GetMemberRestCountResponseAsync(Array.ConvertAll(players, static player => player.Uid), room.HostUid, room.QuestId, room.Difficulty).ToWait();
            yield return counts;
            rests = counts.Result ?? [];
        }

        yield return LobbyMember.UpdateAllAsync(Members, room, displayCache, isRefreshPlayers: true).ToWait();
        Run(ChatRoomClient.FetchMembers([.. players.Select(static player => player.Uid).Where(static uid => uid != Uid && ChatContext.Instance.Members[uid].UserInfoResponse is null)]));
        foreach (var member in Members.Values)
        {
            member.UpdateTicketQuestUserDisplay(Array.Find(rests, rest => rest.Uid == member.Uid.Value));
        }

        if (Myself is { } me)
        {
            UpdateOwnFlags(me);
        }

        if (hasLostBoost && !isInPreparation)
        {
            hasLostBoost = false;
            Run(Navigation.OverlapMessagePopUpAsync(Term.Quest.LobbyBoostResetTitle.GetTerm(), BoostLossText.GetTerm(), null, ignoreIfRepeatedly: true).ToUnit());
        }
    }

    private void UpdateOwnFlags(LobbyMember me)
    {
        if (IsHost.Value && !isInPreparation)
        {
            UpdateHostFlags(me);
            if (unlockedQuest is { } next)
            {
                unlockedQuest = null;
                Run(OfferAsync(next));
            }

            return;
        }

        IsReady.Value = me.State.Value == LobbyPlayerStatus.Ready;
        HasEnoughTickets.Value = me.RestUsingStatus.Value != RestUsingStatus.TicketShortage;
        if (HasEnoughTickets.Value == (me.State.Value == LobbyPlayerStatus.NotEnoughTickets))
        {
            Run(UpdateMemberStateAsync(HasEnoughTickets.Value ? LobbyPlayerStatus.Preparing : LobbyPlayerStatus.NotEnoughTickets));
        }
    }

    private void UpdateHostFlags(LobbyMember me)
    {
        HasEnoughTickets.Value = me is not { RestUsingStatus.Value: RestUsingStatus.TicketConsuming, RestCount.Value: < 1 };
        IsReady.Value = HasEnoughTickets.Value && Guests.All(static guest => guest.State.Value == LobbyPlayerStatus.Ready || guest.State.Value.IsPreparetion());
    }

    /// <summary>Offers the host the quest that the party could go on to.</summary>
    private IObservable<Unit> OfferAsync(IBattleQuestMasterResponse next) => EventAndTicketQuestGroupCache.FetchAsync(forceFetch: false).SelectMany(_ =>
    {
        var opening = EventAndTicketQuestGroupCache.EventQuestAll.SelectMany(static group => group.Master.UnlockedQuests)
            .FirstOrDefault(open => (open.QuestId, open.Difficulty) == (next.QuestId, next.Difficulty))?.SelectableFromDate;
        return opening is { } day && day > SystemClock.Now
            ? Navigation.TellAsync(Term.Quest.SelectableFromTitle, Term.Quest.SelectableFromText.GetTermFormat(next.Name, day.Year, day.Month, day.Day))
            : WhileAsync(LobbyPlayerStatus.SelectingQuest, () => AskAsync(Term.Quest.LobbyAutoQuestChangeTitle, Term.Quest.LobbyAutoQuestChangeText, () =>
                Members.Values.Any(member => member.IsLockedOutOf(next) || member.IsMisplacedIn(next))
                    ? Navigation.TellAsync(Term.Quest.LobbyAutoQuestChangeFailTitle, Term.Quest.LobbyAutoQuestChangeFailText)
                    : ChangeQuestAsync(next)));
    });
}
