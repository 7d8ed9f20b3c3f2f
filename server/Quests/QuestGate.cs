/*
 * Serves a player's calls before a battle: a suggested party, the check of the fare, refills of
 * stamina, and rooms to join. Most calls pass the session's player on to the class that holds the
 * rules. Registering a fare only notes the wish, for the entry into battle to find later. Both
 * refills end in Heal, which trades a price for whole bars of stamina.
 */
using Solvane.Server.Battles;
using Solvane.Share.HubResponses.Lobby;
using Solvane.Share.Responses.Quest;

namespace Solvane.Server;

/// <summary>The calls on the way to a quest battle.</summary>
internal sealed class QuestGate(
    Session session, GameTables tables, QuestBook book, QuestParties parties, TutorialParties lessons, QuestFares fares, QuestMatching matching, Passwords passwords,
    Loadouts loadouts, Ranks ranks, Possessions possessions, StackRecords stock)
    : IAnswers<IQuest>
{
    private const int HealJewels = 5;

    /// <summary>
    /// The role needs a deck, since the suggestion is built from that deck's loadout. A lesson's
    /// own party goes first; only when there is none do the quest's mercenaries fill the places
    /// around the player.
    /// </summary>
    public BattleQuestPositionsResponse GetQuestCpuPlayersAsync(int questId, QuestDifficulty difficulty, RoleType currentRole)
    {
        var player = session.Player;
        Refusal.Unless(player.DeckIds.ContainsKey(currentRole));
        var quest = book.FindBattle(new(questId, difficulty)) ?? throw Refusal.Invalid();
        return lessons.Suggest(player, quest.Key) ?? parties.Suggest(quest, loadouts.Of(player, player.DeckOf(currentRole)));
    }

    /// <summary>
    /// A wish is kept only if its status is Enough; any other status clears the one registered
    /// before.
    /// </summary>
    public QuestApStatusResponse CheckApAndRegisterQuestBattleExecutingAsync(
        uint hostUid, int questId, QuestDifficulty difficulty, QuestStartType startType, int? apBoostEffectValue, int? boostItemId) =>
        fares.Register(session.Player, new(new(questId, difficulty), hostUid, startType, apBoostEffectValue, boostItemId));

    public QuestApHealResultResponse HealApByItemAsync(int itemId, int num)
    {
        // A count below 1 would make a price of nothing or less, and only items that recover
        // stamina may be spent here.
        Refusal.Unless(num >= 1 && tables.Master.ItemMasterResponses.Any(item => item.ItemId == itemId && item.EffectType == ItemEffectType.ApRecovery));
        // The count is both price and effect: 3 items with a maximum of 50 add 150.
        return Heal(Reward.Item(itemId, num), num);
    }

    public QuestApHealResultResponse HealApByJewelAsync() => Heal(Reward.Jewels(HealJewels), 1);

    public LobbyRoomResponse[] GetAutoMatchingAsync(RoleType roleType, int questId, QuestDifficulty difficulty) =>
        matching.OfQuest(session.Player, roleType, new(questId, difficulty));

    public LobbyRoomResponse[] GetRecommendedMatchingAsync(RoleType roleType) => matching.List(session.Player, roleType, QuestStartType.FromRandomMatching);

    public LobbyRoomResponse[] GetFriendMatchingAsync(RoleType roleType, string password)
    {
        // The search comes first because its outcome, whether any room was found, is what the
        // password's attempt is recorded with.
        var found = matching.List(session.Player, roleType, QuestStartType.FromFriendJoining, password);
        passwords.Try(session.Player, password, found.Length > 0);
        return found;
    }

    public int GetCountOfFriendPlayingBattleAsync() => matching.CountForFriend(session.Player);

    /// <summary>Each time adds a whole bar, also above the maximum.</summary>
    private QuestApHealResultResponse Heal(Reward price, int times)
    {
        var player = session.Player;
        // Taken before the stamina is added, so an exception here leaves the stamina as it was.
        possessions.Take(player, price);
        ranks.AddStamina(player, ranks.Of(player).MaxAP * times);
        // Read after both changes, so the client gets the new balances.
        return new() { AfterAp = ranks.StaminaRecord(player), UserItems = stock.Items(player), UserJewel = stock.Jewels(player) };
    }
}
