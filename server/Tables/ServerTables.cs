using Solvane.Share.Enums;
using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Help;
using Solvane.Share.Responses.Home;
using Solvane.Share.Responses.News;
using Solvane.Share.Responses.Quest;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Server.Tables;

/// <summary>Tables that only the server reads.</summary>
public sealed class ServerTables
{
    public NewPlayerRow NewPlayer { get; set; } = null!;

    public NewPlayerDeckRow[] NewPlayerDeck { get; set; } = [];

    public NewPlayerQuestRow[] NewPlayerQuest { get; set; } = [];

    public NewPlayerGiftRow[] NewPlayerGift { get; set; } = [];

    public KnownCharacterRow[] KnownCharacter { get; set; } = [];

    /// <summary>The groups of event quests, each with the quests that are open.</summary>
    public EventQuestGroupMasterResponse[] EventQuestGroup { get; set; } = [];

    public NewsRow[] News { get; set; } = [];

    public NewsRewardMasterResponse[] NewsReward { get; set; } = [];

    /// <summary>Calendars that move on by one slot a day.</summary>
    public LoginBonusRow[] LoginBonus { get; set; } = [];

    public LoginDaysBonusRow[] LoginDaysBonus { get; set; } = [];

    public LetterRow[] Letter { get; set; } = [];

    public LimitedShopRow[] LimitedShop { get; set; } = [];

    public HomeRow Home { get; set; } = null!;

    /// <summary>What begins at the same hour every day.</summary>
    public DailyEventRow[] DailyEvent { get; set; } = [];

    public NeighbourBattleRow[] NeighbourBattle { get; set; } = [];
}

/// <summary>What a new player has.</summary>
public sealed class NewPlayerRow
{
    public string Name { get; set; } = "";

    public string Message { get; set; } = "";

    public CharacterSex AvatarSex { get; set; }

    public RoleType Role { get; set; }

    public long Gil { get; set; }

    public int Jewels { get; set; }

    public int[] CharacterIds { get; set; } = [];

    public int[] JobIds { get; set; } = [];
}

public sealed class NewPlayerDeckRow
{
    public RoleType Role { get; set; }

    public int Id { get; set; }

    public string Name { get; set; } = "";

    public int JobId { get; set; }

    /// <summary>The characters' groups, from the first position on; 0 where nobody stands.</summary>
    public int[] Members { get; set; } = [];
}

public sealed class NewPlayerQuestRow
{
    public int QuestId { get; set; }

    public QuestDifficulty Difficulty { get; set; }

    public QuestState State { get; set; }
}

/// <summary>A gift that waits for every new player.</summary>
public sealed class NewPlayerGiftRow
{
    public string Message { get; set; } = "";

    public SolvaneObjectResponse Object { get; set; } = null!;
}

/// <summary>What a character of a rank brings to players who have it already.</summary>
public sealed class KnownCharacterRow
{
    public CharacterRank Rank { get; set; }

    public int Exp { get; set; }

    public int SkillLevels { get; set; }

    /// <summary>Comes in place of the experience at the highest level.</summary>
    public SolvaneObjectResponse ForLevel { get; set; } = null!;

    /// <summary>Comes in place of the skill levels when there are none left.</summary>
    public SolvaneObjectResponse ForSkill { get; set; } = null!;
}

public sealed class NewsRow : NewsMasterResponse
{
    /// <summary>The path of a picture that ships with the game. Nothing if empty.</summary>
    public string Picture { get; set; } = "";
}

public sealed class LoginBonusRow
{
    public LoginCalendar Calendar { get; set; }

    public int BonusId { get; set; }

    public int PageNo { get; set; }

    /// <summary>Place on the page, from 1.</summary>
    public int Order { get; set; }

    public SolvaneObjectResponse Object { get; set; } = null!;
}

public enum LoginCalendar
{
    /// <summary>Begins anew after its end.</summary>
    Daily,

    /// <summary>For the first days of a player.</summary>
    Beginner,

    /// <summary>For the first days after a long absence.</summary>
    Comeback,

    /// <summary>For some weeks after the first days, as the next two.</summary>
    Morning,
    Daytime,
    Night,
}

/// <summary>A reward for a number of days.</summary>
public sealed class LoginDaysBonusRow
{
    /// <summary>Whether only days in a row count; such a reward comes again and again.</summary>
    public bool InARow { get; set; }

    public int Days { get; set; }

    public SolvaneObjectResponse Object { get; set; } = null!;
}

/// <summary>A page that greets a player on coming home, and what comes with it.</summary>
public sealed class LetterRow : HomeLoginBonusMasterResponse
{
    /// <summary>The day of the player on which it comes, from 1.</summary>
    public int Day { get; set; }

    /// <summary>The path of a picture that ships with the game.</summary>
    public string Picture { get; set; } = "";

    public SolvaneObjectResponse Object { get; set; } = null!;
}

/// <summary>A shop that is open on some days of a player, counted from 1.</summary>
public sealed class LimitedShopRow
{
    public int Type { get; set; }

    public int FirstDay { get; set; }

    public int LastDay { get; set; }
}

public sealed class HomeRow
{
    public QuorinAssetSourceResponse Background { get; set; } = null!;
}

/// <summary>One line of the schedule that players read while files are fetched.</summary>
public sealed class DailyEventRow
{
    public int Id { get; set; }

    public EventType Type { get; set; }

    public string Name { get; set; } = "";

    public int Hour { get; set; }

    public QuorinAssetSourceResponse Icon { get; set; } = null!;
}

/// <summary>A neighbour who sets out to fight once every hour, and what players hear of it.</summary>
public sealed class NeighbourBattleRow
{
    /// <summary>Below those of players.</summary>
    public uint Uid { get; set; }

    /// <summary>The minute of the hour.</summary>
    public int Minute { get; set; }

    public string Message { get; set; } = "";
}
