using System.Globalization;
using Solvane.ServiceDefinitions.Api;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Deck;
using Solvane.Share.Responses.User;

namespace Solvane.Server;

/// <summary>Answers the calls that choose, name and copy decks, and that change their members.</summary>
internal sealed class Decks(Session session, DeckRecords records, DeckAdvice advice, CharacterRecords characters, Deeds deeds) : IAnswers<IDeck>, IAnswers<IUser>
{
    private Player Player => session.Player;

    public DeckListResponse GetAllDataAsync() => records.Of(Player);

    public void CheckDeckAchieveStatusMissionAsync() => deeds.Reach(Player, Deed.DeckPower, Player.Decks.Max(deck => records.PowerOf(Player, deck).TotalPower()));

    public void ChangeCurrentDeckAsync(RoleType roleType, int deckId)
    {
        var next = Player.GetDeck(roleType, deckId);
        Player.Section<DeckBox>().PreviousIds[Player.Role] = Player.DeckIds[Player.Role];
        (Player.DeckIds[roleType], Player.Role) = (next.Id, roleType);
    }

    public DeckResponse EditNameAsync(RoleType roleType, int deckId, string name)
    {
        var deck = Player.GetOwnDeck(roleType, deckId);
        deck.Name = PlayerText.Cut(name, TextLimits.DeckName + 2).Trim();
        Refusal.Unless(deck.Name.Length is > 0 and <= TextLimits.DeckName, $"牌組名稱要在1到{TextLimits.DeckName}個字之間。");
        return records.Of(Player, deck);
    }

    /// <summary>Somebody who stands elsewhere in the deck changes places with whoever stands at the position.</summary>
    public DeckResponse EditCharacterAsync(RoleType roleType, int deckId, int position, int characterGroupId) => Arrange(roleType, deckId, members =>
    {
        if (Array.IndexOf(members, characterGroupId) is >= 0 and var earlier)
        {
            members[earlier] = members[IndexOf(position)];
        }

        members[IndexOf(position)] = characterGroupId;
    });

    public DeckResponse RemoveCharacterAsync(RoleType roleType, int deckId, int position) => Arrange(roleType, deckId, members => members[IndexOf(position)] = null);

    public DeckResponse ExchangeCharacterAsync(RoleType roleType, int deckId, int position1, int position2) => Arrange(
        roleType, deckId, members => (members[IndexOf(position1)], members[IndexOf(position2)]) = (members[IndexOf(position2)], members[IndexOf(position1)]));

    /// <param name="posAndcharaGroupIds">Each is "position,group". Positions that aren't named are emptied.</param>
    public DeckResponse EditCharactersAsync(RoleType roleType, int deckId, string[] posAndcharaGroupIds) => Arrange(roleType, deckId, members =>
    {
        Array.Clear(members);
        foreach (var pair in posAndcharaGroupIds ?? [])
        {
            var (index, group) = pair?.Split(',') is [var position, var groupId] ? (IndexOf(Number(position)), Number(groupId)) : throw Refusal.Because("編成的內容有誤。");
            Refusal.Unless(members[index] is null);
            members[index] = group;
        }
    });

    public DeckResponse EditRecommendAsync(RoleType roleType, int deckId, StatusCategory statusCategory, Elements element) =>
        Arrange(roleType, deckId, members => advice.MembersFor(Player, roleType, statusCategory, element).CopyTo(members, 0));

    /// <summary>All but the name.</summary>
    public DeckResponse CopyDeckAsync(RoleType roleType, int deckId, int fromDeckId)
    {
        var (deck, source) = (Player.GetOwnDeck(roleType, deckId), records.Fielded(Player, Player.GetDeck(roleType, fromDeckId)));
        (deck.JobId, deck.Members, deck.Accessories) = (source.JobId, [.. source.Members], [.. source.Accessories]);
        deck.Accessories.ForEach(worn => Player.GetAccessory(worn.UserAccessoryId).IsUsed = true);
        return Edited(deck);
    }

    private static int Number(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : throw Refusal.Because("編成的內容有誤。");

    private static int IndexOf(int position) => position is >= 1 and <= DeckAdvice.PositionCount ? position - 1 : throw Refusal.Because("沒有這個位置。");

    /// <summary>Whatever the change is, what comes of it must be a deck by the rules.</summary>
    private DeckResponse Arrange(RoleType roleType, int deckId, Action<int?[]> change)
    {
        var deck = Player.GetOwnDeck(roleType, deckId);
        deck.Members = Array.ConvertAll(deck.Members, group => characters.FindOfGroup(Player, group) is null ? null : group);
        change(deck.Members);

        var members = deck.Members.Index().Where(static place => place.Item is not null)
            .Select(place => (Position: place.Index + 1, Who: characters.FindOfGroup(Player, place.Item) ?? throw Refusal.Because("你沒有這個角色。")))
            .ToArray();
        Refusal.Unless(members.Length >= GameRules.FewestMembers, $"牌組至少要有{GameRules.FewestMembers}個角色。");
        Refusal.Unless(members.DistinctBy(static member => member.Who).Count() == members.Length, "同一個角色不能站兩個位置。");
        Refusal.Unless(
            members.All(member => !advice.HasSpecialSkill(member.Who) || DeckConstants.SummonSkillSlots.Contains(member.Position)), "帶召喚技能的角色，只能站在最後兩個位置。");
        return Edited(deck);
    }

    private DeckResponse Edited(Deck deck)
    {
        deeds.Report(Player, Deed.EditDeck);
        deeds.Reach(Player, Deed.DeckPower, records.PowerOf(Player, deck).TotalPower());
        return records.Of(Player, deck);
    }
}

/// <summary>Answers the calls that name a role's deck for the colosseum or for guild battles.</summary>
internal sealed class DeckUses(Session session, PlayerRecords records) : IAnswers<IColosseum>, IAnswers<IGuildBattle>
{
    public void ChangeDeckIdAsync(int colosseumDeckId, RoleType roleType, int deckId) =>
        session.Player.Section<DeckBox>().ColosseumIds[roleType] = session.Player.GetDeck(roleType, deckId).Id;

    public UserResponse UpdateGuildBattleDeckWithoutRoleChangeAsync(RoleType role, int id)
    {
        session.Player.Section<DeckBox>().GuildBattleIds[role] = session.Player.GetDeck(role, id).Id;
        return records.Own(session.Player);
    }
}
