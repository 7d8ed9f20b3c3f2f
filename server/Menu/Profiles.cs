using Solvane.Share.Logics;
using Solvane.Share.Responses.Deck;
using Solvane.Share.Responses.User;

namespace Solvane.Server;

/// <summary>What a player has chosen to show of themselves, and whether the machine's owner may take the account over.</summary>
internal sealed class ProfileState
{
    public FeelingType Feeling { get; set; }

    public bool IsUnlinked { get; set; }

    public Guid? InvitationId { get; set; }

    /// <summary>When the player has last sent an opinion, and how many on that day.</summary>
    public DateOnly OpinionDay { get; set; }

    /// <inheritdoc cref="OpinionDay"/>
    public int OpinionCount { get; set; }
}

/// <summary>Adds a player's feeling to their record, and their deck and craft to their profile.</summary>
internal sealed class Profiles(Lazy<DeckRecords> decks, Lazy<JobRecords> jobs, CharacterRecords characters, AccessoryRecords accessories, Lazy<Crafters> crafters)
    : IFills<UserResponse>, IFills<UserProfileResponse>
{
    public void Fill(Player player, UserResponse record)
    {
        record.Feeling = player.Section<ProfileState>().Feeling;
        record.IsPublishFeeling = record.Feeling != FeelingType.NotSet;
    }

    public void Fill(Player player, UserProfileResponse record) =>
        (record.CurrentDeck, record.Crafter) = (WithJobs(player, DeckOf(player, player.DeckOf(player.Role))), crafters.Value.Of(player));

    /// <summary>All that another player's client needs to show a deck: also all jobs, as one's board can strengthen others. They are too large to be kept with it.</summary>
    public DeckJobResponse WithJobs(Player player, DeckJobResponse deck) => new()
    {
        Deck = deck.Deck,
        Jobs = jobs.Value.Of(player).JobResponses,
        DeckCharacterEntities = deck.DeckCharacterEntities,
        DeckAccessoryEntities = deck.DeckAccessoryEntities,
    };

    /// <summary>A deck with what is in it. Empty places hold nil.</summary>
    public DeckJobResponse DeckOf(Player player, Deck chosen)
    {
        var deck = decks.Value.Of(player, chosen);
        return new()
        {
            Deck = deck,
            Jobs = [],
            DeckCharacterEntities = deck.Characters.ToDictionary(
                static place => place.Key, place => characters.FindOfGroup(player, place.Value) is { } member ? characters.Of(player, member) : null!),
            DeckAccessoryEntities = deck.Accessories.ToDictionary(
                static slot => $"{(int)slot.AccessoryCategory}_{slot.Position}",
                slot => player.Accessories.FirstOrDefault(piece => piece.Id == slot.UserAccessoryId) is { } worn ? accessories.Of(player, worn) : null!),
        };
    }
}

internal sealed class OwnProfile(Session session, PlayerRecords records, Owner owner, OpinionBox opinions, Deeds deeds) : IAnswers<IUser>, IAnswers<IHelp>
{
    private ProfileState State => session.Player.Section<ProfileState>();

    public UserResponse UpdateUserMessageAsync(string message)
    {
        Refusal.Unless(message is { Length: <= TextLimits.PlayerMessage }, $"留言最多{TextLimits.PlayerMessage}個字。");
        session.Player.Message = PlayerText.Cut(message, TextLimits.PlayerMessage);
        return Edited();
    }

    public UserResponse UpdateFeelingAsync(FeelingType feeling)
    {
        Refusal.Unless(Enum.IsDefined(feeling));
        State.Feeling = feeling;
        return Edited();
    }

    public AccountFederationStatusResponse GetFederationStatusAsync() => new() { Idp = owner.VouchesForPlayers && !State.IsUnlinked ? AccountPages.Provider : "" };

    public void RemoveFederationAsync() => State.IsUnlinked = true;

    public bool SendOpinionAsync(string opinion)
    {
        opinions.Add(session.Player, opinion);
        return true;
    }

    private UserResponse Edited()
    {
        deeds.Report(session.Player, Deed.EditProfile);
        return records.Own(session.Player);
    }
}
