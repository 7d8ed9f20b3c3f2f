using Solvane.Quorin.Areas.Battle.Scripts.Quest;
using Solvane.Quorin.Data.Quest;
using Solvane.Share.HubResponses.Lobby;

namespace Solvane.Quorin.Areas.Lobby.Scripts.Room;

// Into the battle, and back from it.
public sealed partial class LobbyRoom
{
    /// <summary>The host departs, unless a member is in the way.</summary>
    public IObservable<Unit> StartBattleAsync()
    {
        if (IsUpdatingRoom || !IsHost.Value || roomResponse is null || Members.Values.Any(static member =>
            member.State.Value is LobbyPlayerStatus.InBattle or LobbyPlayerStatus.Entering || member.RestUsingStatus.Value == RestUsingStatus.TicketShortage))
        {
            return Observable.ReturnUnit();
        }

        var spent = Members.Values.Where(static member => member is { RestUsingStatus.Value: RestUsingStatus.CountConsuming, RestCount.Value: < 1 }).ToList();
        if (spent.Count > 0)
        {
            return Navigation.TellAsync(
                Term.Quest.ReachedCountLimitationTitle, spent.Exists(static member => member.IsMe) ? Term.Quest.ReachedCountLimitationText2 : Term.Quest.ReachedCountLimitationText3);
        }

        var preparing = Guests.Where(static guest => guest.State.Value.IsPreparetion()).ToList();
        Term.Quest? obstacle = preparing.Exists(static guest => guest.RestUsingStatus.Value == RestUsingStatus.TicketConsuming) ? Term.Quest.LobbyTicketGuestUsageText
            : preparing.Exists(static guest => guest.State.Value == LobbyPlayerStatus.SettingBoost) ? Term.Quest.LobbyBoostGuestSettingText
            : preparing.Exists(static guest => guest.RestUsingStatus.Value == RestUsingStatus.CountConsuming) ? Term.Quest.ReachedCountLimitationText4
            : null;
        return obstacle is { } text ? Navigation.TellAsync(Term.Quest.LobbyForceDepartingTitle, text)
            : preparing.Count > 0 ? AskAsync(Term.Quest.LobbyForceDepartingTitle, Term.Quest.LobbyForceDepartingText, Depart)
            : Depart();

        IObservable<Unit> Depart() => new LobbyApChecker(quest.Value.QuestId, quest.Value.Difficulty, CreateBattleCoreAsync, IsTicketFree).CheckApAndNavigateAsync();
    }

    /// <param name="unlocked">The quest that the battle has opened.</param>
    public IObservable<Unit> ReturnFromBattleAsync(IBattleQuestMasterResponse? unlocked)
    {
        unlockedQuest = unlocked;
        return UpdateMemberStateAsync(LobbyPlayerStatus.Entering);
    }

    /// <summary>When no battle comes of it, the room goes on, and is asked for what it has let pass meanwhile.</summary>
    private IObservable<Unit> CreateBattleCoreAsync() => StartAsync(info => new LobbyQuestCreateStarter(roomResponse!, info))
        .SelectMany(hasStarted => hasStarted ? Observable.ReturnUnit() : UpdateMemberStateAsync(LobbyPlayerStatus.Preparing));

    /// <summary>Waits for the room's screen, if the player is still on the way there.</summary>
    private IObservable<Unit> JoinBattleAsync(LobbyRoomNotification battle) => Observable.EveryChange(() => isInPreparation)
        .FirstAsync(static isWaiting => !isWaiting)
        .SelectMany(_ => StartAsync(info => new LobbyQuestJoinStarter(battle.BattleFieldId, battle.EndPoint, info)))
        .SelectMany(hasStarted => hasStarted ? Observable.ReturnUnit() : Hub.LeaveRoomAsync(RoomId).Do(_ => Dispose()).ToUnit());

    /// <summary>The start goes on by itself, since it unloads the room's screen on the way.</summary>
    private IObservable<bool> StartAsync(Func<LobbyRoomInfo, QuestBattleStarterBase> starter)
    {
        var info = new LobbyRoomInfo(RoomId, new(RoomId));
        isQuestStart = true;
        return starter(info).StartQuest(null).LastOrDefaultAsync().Do(hasStarted =>
        {
            if (!hasStarted)
            {
                isQuestStart = false;
                info.Connectiong.Dispose();
            }
        }).RunDetached();
    }
}
