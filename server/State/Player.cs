using Solvane.Share.Enums;
using Solvane.Share.Responses.Avatar;
using Solvane.Share.Responses.User;

namespace Solvane.Server;

/// <summary>
/// What the server remembers of one player. The states of earlier versions lack members that came later: those need a default and a
/// setter, for the reader would clear a member that can only be initialised.
/// </summary>
public sealed class Player
{
    public required uint Uid { get; init; }

    /// <summary>The token that the device proposed when it registered.</summary>
    public required string Proposal { get; init; }

    /// <summary>Names the player in every call.</summary>
    public required string Token { get; init; }

    /// <summary>Signs the player's calls.</summary>
    public required string Secret { get; init; }

    public required DateTimeOffset Registered { get; init; }

    public DateTimeOffset LastLogin { get; set; }

    public required string Name { get; set; }

    public string Message { get; set; } = "";

    public CharacterSex AvatarSex { get; set; }

    public Dictionary<CharacterSex, AvatarInfoResponse> Avatars { get; set; } = [];

    public long Exp { get; set; }

    public Stamina Ap { get; set; }

    public long Gil { get; set; }

    public int Jewels { get; set; }

    /// <summary>How many the player has of each growth material.</summary>
    public Dictionary<int, int> GrowMaterials { get; set; } = [];

    /// <summary>How many the player has of each item that can be used up.</summary>
    public Dictionary<int, int> Items { get; set; } = [];

    public RoleType Role { get; set; }

    /// <summary>The deck last chosen for each role.</summary>
    public Dictionary<RoleType, int> DeckIds { get; set; } = [];

    public List<Deck> Decks { get; set; } = [];

    public List<OwnedCharacter> Characters { get; set; } = [];

    /// <summary>Ids of the jobs that are open to the player.</summary>
    public List<int> Jobs { get; set; } = [];

    public List<QuestProgress> Quests { get; set; } = [];

    /// <summary>Those that wait, and the latest that were opened.</summary>
    public List<Gift> Gifts { get; set; } = [];

    public long LastGiftId { get; set; }

    public LoginRecord Logins { get; set; } = new();

    public List<int> ReadNews { get; set; } = [];

    /// <summary>News whose reward the player has.</summary>
    public List<int> RewardedNews { get; set; } = [];

    public List<string> ReadLetters { get; set; } = [];

    public UserSystemSettingsResponse Settings { get; set; } = new() { TalkNotificationEnabled = true, NotifyNews = true };

    /// <summary>The deck last chosen for a role.</summary>
    public Deck DeckOf(RoleType role) => Decks.First(deck => deck.Role == role && deck.Id == DeckIds[role]);
}

public sealed class OwnedCharacter
{
    public required int CharacterId { get; set; }

    public long Exp { get; set; }

    public int SkillLevel { get; set; } = 1;

    public required DateTimeOffset Since { get; init; }
}

/// <summary>The party of one role.</summary>
public sealed class Deck
{
    public required RoleType Role { get; init; }

    public required int Id { get; init; }

    public required int JobId { get; set; }

    public required string Name { get; set; }

    /// <summary>The characters' groups, from the first position on; none where nobody stands.</summary>
    public required int?[] Members { get; init; }
}

public sealed class QuestProgress
{
    public required int QuestId { get; init; }

    public required QuestDifficulty Difficulty { get; init; }

    public required QuestState State { get; set; }
}
