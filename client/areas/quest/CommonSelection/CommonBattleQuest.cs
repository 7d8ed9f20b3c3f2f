/*
 * Turns one quest into an entry of the room quest picker and decides what choosing it leads to.
 * The constructor finds out from the scene's args whether the members, or the player's own deck,
 * stand in the way; IsAvailable and DecideAsync both go by the two flags it sets. When nothing
 * blocks the quest, DecideAsync runs WarnAsync and the power check and then navigates back with a
 * result, which CommonQuestSelectionScene.ChooseAsync tells apart by its type.
 */
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Areas.Quest.Scripts.Selection;
using Solvane.Quorin.Data.Quest;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Areas.Quest.Scripts.CommonSelection;

/// <summary>A quest that is offered for a room. Deciding on it answers the screen's caller, or tells who can't come along.</summary>
public sealed class CommonBattleQuest : BattleQuest, IQuestListElement
{
    private readonly CommonQuestSelectionSceneArgs args;
    private readonly bool isInvalidQuest;
    private readonly bool isMismatchRoles;

    /// <param name="master">The quest.</param>
    /// <param name="selections">The screen's model.</param>
    /// <param name="offer">How an event offers it; none in the main quest.</param>
    /// <param name="isTicketQuest">It stands on the tab of tickets.</param>
    public CommonBattleQuest(IBattleQuestMasterResponse master, CommonQuestSelections selections, UnlockedEventQuestResponse? offer = null, bool isTicketQuest = false)
        : base(
            master,
            selections.IsShowMission,
            isTicketQuest,
            !isTicketQuest && offer is { IsApFree: true },
            isTicketQuest ? null : offer?.ChallengableRestCount,
            isRareMonster: false,
            isShowWarningText: !ApplicationContext.Current.User.QuestContext.GetUserQuestStatus(master.QuestId, master.Difficulty).IsCleared,
            withOrderInitialization: false,
            offer?.SelectableFromDate)
    {
        args = selections.Args;
        // Both flags are worked out once, so a later change of members or deck doesn't reach an
        // entry that already exists. Without members this one is false, and the role check below
        // falls back to the player's current deck.
        isInvalidQuest = Array.Exists(args.LobbyMembers, member => member.IsLockedOutOf(master));
        isMismatchRoles = args.LobbyMembers.Length > 0
            ? Array.Exists(args.LobbyMembers, member => member.IsMisplacedIn(master))
            : !RoleLimitation.CanJoin(ApplicationContext.Current.User.DeckManager.CurrentDeck.Value.RoleType);
        SetReward();
    }

    public override bool IsAvailable => base.IsAvailable && !isInvalidQuest && !isMismatchRoles;

    QuestType IQuestListElement.QuestType => Master.QuestType;

    IBattleQuest IQuestListElement.BattleQuest => this;

    StoryQuest? IQuestListElement.StoryQuest => null;

    private static INavigationService Navigation => NavigationService.Current;

    public static bool IsForRooms(IBattleQuestMasterResponse quest) => quest.BattleQuestFlags.HasFlag(BattleQuestFlags.CanCreatableLobby);

    /// <summary>
    /// The order settles which reason the player is told: the base class's own hindrance first,
    /// then locked-out members, then roles. It has to ask base.IsAvailable, because the override is
    /// also false for the member checks and would keep their popups from showing.
    /// </summary>
    public override IObservable<Unit> DecideAsync() => !base.IsAvailable ? TellOpeningAsync()
        : isInvalidQuest ? Navigation.ShowPopupAsync(new CommonQuestSelectionInvalidateQuestStatusPopupSceneArgs(Master, args.LobbyMembers))
        : isMismatchRoles ? Navigation.ShowPopupAsync(new CommonQuestSelectionMismatchRolePopupSceneArgs(Master, args.LobbyMembers))
        : WarnAsync().SelectMany(_ => DecideCoreAsync());

    /// <summary>
    /// Enough power feeds in Ok without a popup, so both ways share one switch. The popup names
    /// RecommendedPower, else WarningPower, else 0. Any answer but Ok and Growing leaves the picker
    /// open.
    /// </summary>
    private IObservable<Unit> DecideCoreAsync() => (Master.HasEnoughPower()
        ? Observable.Return(QuestPowerWarningPopupSceneResult.Ok)
        : Navigation.PopupAsync<QuestPowerWarningPopupSceneResult>(new QuestPowerWarningPopupSceneArgs(args.IsGrowable, Master.RecommendedPower ?? Master.WarningPower ?? 0)))
        .SelectMany(answer => answer switch
        {
            QuestPowerWarningPopupSceneResult.Ok => Navigation.NavigateBackAsync(new CommonQuestSelectionResult(Master, IsApFree, !IsTicketQuest)).ToUnit(),
            QuestPowerWarningPopupSceneResult.Growing => Navigation.NavigateBackAsync(new EquipGrowMenuSceneArgs()).ToUnit(),
            _ => Observable.ReturnUnit(),
        });
}
