/*
 * Carries out what the player can do in a room before departing: readiness, deck, boost, quest,
 * the room's name, invitations and the host's actions on members. Most methods check the room
 * first, open a popup or screen, and then send the choice to the Hub. The quest may change while
 * such a popup is open, so readiness and boost remember the quest they were meant for and compare
 * it before acting. WhileAsync wraps the boost and quest choices: it announces a busy state, runs
 * the work, and sets Preparing again even if the work fails, passing the error on.
 */
using Solvane.Quorin.Areas.Deck.Scenes;
using Solvane.Quorin.Areas.Lobby.Scenes;
using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Areas.Quest.Scripts.Content;
using Solvane.Quorin.Data.Quest;
using Solvane.Share.HubRequests.Lobby;
using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Lobby.Scripts.Room;

// What a member does while the party gathers.
public sealed partial class LobbyRoom
{
    /// <summary>
    /// Evaluated when the message is shown, not when the popup opens, so it goes by what CanBoost
    /// says after the quest has changed.
    /// </summary>
    private Term.Quest BoostLossText => CanBoost.Value ? Term.Quest.LobbyBoostResetText : Term.Quest.LobbyBoostDisableText;

    /// <summary>
    /// Does nothing for a player without a seat or short of tickets. Only becoming ready at the
    /// cost of a ticket asks first; taking readiness back falls to the last case and is sent at
    /// once. The var pattern always matches and only remembers the quest, so agreeing after a
    /// change of quest spends nothing on the new one.
    /// </summary>
    public IObservable<Unit> ToggleReadyToDepartAsync() => Myself?.RestUsingStatus.Value switch
    {
        null or RestUsingStatus.TicketShortage => Observable.ReturnUnit(),
        // The host may choose another quest while the guest is asked.
        RestUsingStatus.TicketConsuming when !IsReady.Value && quest.Value is var meant => AskAsync(
            Term.Quest.LobbyTicketUsageWarningTitle,
            Term.Quest.LobbyTicketUsageWarningText,
            () => quest.Value == meant ? UpdateMemberStateAsync(LobbyPlayerStatus.Ready) : Observable.ReturnUnit()),
        _ => UpdateMemberStateAsync(IsReady.Value ? LobbyPlayerStatus.Preparing : LobbyPlayerStatus.Ready),
    };

    /// <summary>The room's screen takes the state back when the player returns to it.</summary>
    public IObservable<Unit> NavigateChangeDeckAsync(LobbyMember member, RoleType[] exclusionRoleTypes) => UpdateMemberStateAsync(LobbyPlayerStatus.EditingParty)
        .SelectMany(_ => Navigation.NavigateAsync(
            new LobbyRoleSelectionSceneArgs(DeckTabType.Character, (member.PlayerRoleType.Value, member.DeckId.Value), exclusionRoleTypes, ChangeDeckCoreAsync)));

    public IObservable<Unit> NavigateBoostSelectPopup()
    {
        // Checked before WhileAsync, so the others aren't told of a boost setting that can't
        // begin.
        if (!CanBoost.Value || Myself is not { } me)
        {
            return Observable.ReturnUnit();
        }

        // The quest for which the boost is chosen, to be compared with the room's when the popup
        // closes.
        var meant = quest.Value;
        // Cancelling leaves the boost as it was. A choice made for a quest that has since been
        // replaced is dropped with a message, and only one for the same quest goes on to the AP
        // check.
        return WhileAsync(LobbyPlayerStatus.SettingBoost, () => QuestDropBoostStatus
            .NavigateDropBoostSelectPopup(meant, isLobby: true, IsApFree || !IsHost.Value, me.DropBoostStatus.Value, IsHost.Value && Guests.Any())
            .SelectMany(boost => boost is null or { IsCancel: true } ? Observable.ReturnUnit()
                : quest.Value != meant ? Navigation.TellAsync(Term.Quest.LobbyBoostResetTitle, BoostLossText)
                : new LobbyBoostApChecker(this, boost).CheckApAndNavigateAsync()));
    }

    public IObservable<Unit> ChangeBoostStatusAsync(int? apBoostEffectValue, int? boostItemId) => Hub.ChangeBoostStatusAsync(RoomId, apBoostEffectValue, boostItemId).ToUnit();

    /// <summary>A guest only looks, until the host changes the quest; the host may go on to choose another.</summary>
    public IObservable<Unit> ShowQuestContentAndQuestSelectionAsync() => IsUpdatingRoom ? Observable.ReturnUnit() : Navigation
        .PopupAsync<bool>(new LobbyQuestContentPopupSceneArgs(
            quest.Value.QuestId, quest.Value.Difficulty, new PartyForLobbyRoom(this), IsHost.Value, isApFree: false, IsFromEventQuestList) { Quest = quest })
        .SelectMany(wantsAnother => !wantsAnother || !IsHost.Value ? Observable.ReturnUnit() : WhileAsync(LobbyPlayerStatus.SelectingQuest, () => Navigation
            .NavigateWithWaitResultAsync<object?>(new CommonQuestSelectionSceneArgs(quest.Value.QuestId, quest.Value.Difficulty, Members), keepCurrentScene: false)
            .SelectMany(result => result is CommonQuestSelectionResult chosen ? ChangeQuestAsync(chosen.Master) : Observable.ReturnUnit())));

    /// <summary>
    /// Only the host gets the popup, filled with the present name and password, and not while the
    /// room is updating.
    /// </summary>
    public IObservable<Unit> ModifyRoomNameAndPasswordAsync() => IsUpdatingRoom || !IsHost.Value ? Observable.ReturnUnit() : Navigation
        .PopupAsync<ModifyRoomRequest?>(new LobbyModifyingPopupSceneArgs(RoomName.Value, Password.Value))
        .SelectMany(request =>
        {
            // Null means that the popup was closed without a change, so nothing is sent and no
            // failure is shown.
            if (request is null)
            {
                return Observable.ReturnUnit();
            }

            // The popup is given only name and password, so the request learns its room here,
            // before it is sent.
            request.RoomId = RoomId;
            // An error is logged and turned into false, so a refusal and a failed call end in the
            // same message and the stream doesn't break.
            return Hub.ModifyRoomInfoAsync(request)
                .Select(static reply => reply.ResultCode == LobbyModifyingResult.Success)
                .Catch((Exception error) => Logged(error, false))
                .SelectMany(static isDone => isDone ? Observable.ReturnUnit() : Navigation.TellAsync(Term.Quest.LobbyModifyingFailureTitle, Term.Quest.LobbyModifyingFailureText));
        });

    public IObservable<Unit> InviteAsync(ChatRoomId chatRoomId, PlayerPosition position, string message, bool isRequiredNorification) =>
        Hub.SetInvitationAsync(RoomId, chatRoomId, position, message, isRequiredNorification);

    /// <summary>The next update shows what has come of it.</summary>
    public IObservable<Unit> ActAsHostAsync(LobbyHostActionResult action, uint uid) => (IsAlive && IsHost.Value ? action : LobbyHostActionResult.None) switch
    {
        LobbyHostActionResult.Kick => Hub.KickMemberAsync(RoomId, uid).ToUnit(),
        LobbyHostActionResult.YieldHostAuthority => Hub.ChangeHostMemberAsync(RoomId, uid)
            .SelectMany(result => result == ChangeHostMemberResult.Success && displayCache.GetPlayerOrDefault(uid) is { } heir
                ? Navigation.ShowPopupAsync(new LobbyRoomLeaderChangeResultPopupSceneArgs(heir))
                : Observable.ReturnUnit()),
        _ => Observable.ReturnUnit(),
    };

    /// <summary>
    /// Handed to the role selection screen as its callback, so it runs only once a deck has been
    /// chosen there.
    /// </summary>
    private IObservable<Unit> ChangeDeckCoreAsync((RoleType Role, int DeckId) deck) => Hub.ChangeDeckAsync(RoomId, deck.Role, deck.DeckId).ToUnit();

    /// <summary>The host can't depart meanwhile.</summary>
    private IObservable<Unit> ChangeQuestAsync(IBattleQuestMasterResponse next)
    {
        // Cleared before the request goes out, not after the reply, so that there is no gap in
        // which the old quest still counts as ready.
        IsReady.Value = false;
        return Hub.ChangeQuestAsync(RoomId, next.QuestId, next.Difficulty)
            .SelectMany(static reply => reply.ResultCode == LobbyChangeQuestResult.Success
                ? Observable.ReturnUnit()
                : Navigation.TellAsync(Term.Quest.LobbyQuestChangingFailureTitle, Term.Quest.LobbyQuestChangingFailureText))
            .Ensure(() =>
            {
                // The host's part or the seat may have been lost during the request, and the
                // host's flags are worked out again only for a player who still has both. This
                // happens after a refusal as well, since IsReady was cleared in advance.
                if (IsHost.Value && Myself is { } me)
                {
                    UpdateHostFlags(me);
                }
            });
    }

    /// <summary>Tells the others what the player is busy with, until it is done or has failed.</summary>
    private IObservable<Unit> WhileAsync(LobbyPlayerStatus state, Func<IObservable<Unit>> work) => UpdateMemberStateAsync(state)
        .SelectMany(_ => work())
        .Catch((Exception error) => UpdateMemberStateAsync(LobbyPlayerStatus.Preparing).SelectMany(Observable.Throw<Unit>(error)))
        .LastOrDefaultAsync()
        .SelectMany(_ => UpdateMemberStateAsync(LobbyPlayerStatus.Preparing));
}
