using Solvane.Quorin.Areas.Lobby.Scripts.Room;
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Areas.Lobby.Scripts;

/// <summary>The host's check of all members, before the room's battle.</summary>
public sealed class LobbyApChecker(int questId, QuestDifficulty difficulty, Func<IObservable<Unit>> startBattleAsync, bool isTicketFree)
    : ApCheckerBase(questId, difficulty, isTicketFree, null)
{
    protected override bool WithFooterOnShop => false;

    protected override IObservable<QuestApStatusResponse[]> CheckApAsync() => new SolvaneClient().Quest.CheckApAndRegisterQuestBattleExecutingForLobby2Async(IsTicketFree);

    protected override IObservable<Unit> OnSuccessAsync(uint[] checkPassedUids) => startBattleAsync();

    protected override IObservable<Unit> OnFailAsync(QuestApStatus status) => status == QuestApStatus.ChangingRequiredCost || (status == QuestApStatus.NotEnougthTickets && IsTicketFree)
        ? Navigation.TellAsync(Term.Quest.LobbyForceDepartingTitle, Term.Quest.LobbyChangedCostText)
        : base.OnFailAsync(status);
}

/// <summary>A member's check of a boost, which the room keeps if they can pay for it. Nothing is taken yet.</summary>
public sealed class LobbyBoostApChecker(LobbyRoom room, QuestDropBoostStatus boost) : ApCheckerBase(room.Quest.Value.QuestId, room.Quest.Value.Difficulty, room.IsTicketFree, boost)
{
    protected override bool WithFooterOnShop => false;

    protected override IObservable<QuestApStatusResponse[]> CheckApAsync() => new SolvaneClient().Quest
        .CheckApForLobbyAsync(room.HostUid.Value, QuestId, Difficulty, QuestStartType.FromLobby, BoostStatus.ApBoostEffectValue, BoostStatus.BoostItemId, withGuest: true)
        .Select(static status => new[] { status });

    protected override IObservable<Unit> OnSuccessAsync(uint[] checkPassedUids) => room.ChangeBoostStatusAsync(BoostStatus.ApBoostEffectValue, BoostStatus.BoostItemId);

    protected override IObservable<Unit> OnFailAsync(QuestApStatus status) => base.OnFailAsync(QuestApStatus.IrrecoverableAndNotEnougthAp);
}
