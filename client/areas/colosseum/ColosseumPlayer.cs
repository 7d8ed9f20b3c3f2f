using Solvane.Quorin.Areas.Colosseum.Scenes;
using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Quorin.Features.AvatarIcon;
using Solvane.Share.Responses.Avatar;
using Solvane.Share.Responses.Colosseum;
using Solvane.Shared.Enums;

namespace Solvane.Quorin.Areas.Colosseum.Scripts;

/// <summary>An opponent: another player, their shadow, or the computer.</summary>
public sealed class ColosseumPlayer(ColosseumPlayerResponse response)
{
    public uint Uid => response.Uid;

    public string Name => response.Name;

    public int Rank => response.Rank;

    public int Point => response.Point;

    public int AverageParameter => response.AverageParameter;

    public bool IsCpuPlayer => response.IsCpuPlayer;

    public bool IsShadowPlayer => response.IsShadowPlayer;

    public AvatarInfoResponse AvatarInfo => response.AvatarInfo;

    public string GuildName => response.GuildName;

    public Dictionary<RoleType, ColosseumPlayerDeck> Decks { get; } = response.Decks.ToDictionary(static deck => deck.Key, static deck => new ColosseumPlayerDeck(deck.Value));

    /// <summary>Any of their roles, so that the card doesn't give away the one they steer.</summary>
    public RoleType OperationRoleType { get; } = response.Decks.Count > 0 ? response.Decks.Keys.SampleOne() : RoleType.None;

    public static IObservable<ColosseumPlayer> GetPlayer(uint uid, bool isShadowPlayer)
    {
        var colosseum = new SolvaneClient().Colosseum;
        return (isShadowPlayer ? colosseum.GetShadowPlayerResponseAsync(uid) : colosseum.GetOtherPlayerResponseAsync(uid)).Select(static reply => new ColosseumPlayer(reply));
    }

    public ColosseumPlayerDeck GetMainDeck() => Decks[OperationRoleType];

    /// <summary>Opens the popup from which the duel with them begins.</summary>
    public IObservable<Unit> ConfirmAsync(ColosseumPlayerBattleFieldType type, ColosseumPowerLimit powerLimit) =>
        NavigationService.Current.NavigateAsync(new ColosseumBattleTargetConfirmSceneArgs(this, type, powerLimit), keepCurrentScene: true);
}

/// <summary>An opponent's deck of one role.</summary>
public sealed class ColosseumPlayerDeck(ColosseumPlayerDeckResponse response)
{
    private const int Positions = 10;

    public RoleType RoleType => response.RoleType;

    public int JobId => response.JobId;

    public Dictionary<int, Character.Scripts.Character?> Characters { get; } = Enumerable.Range(1, Positions).ToDictionary(
        static position => position, position => response.Characters.GetValueOrDefault(position) is { } member ? new Character.Scripts.Character(member) : null);
}

/// <summary>The card of one side of a duel.</summary>
public sealed class ColosseumStatusInfo
{
    public ColosseumStatusInfo(ColosseumUser user, ColosseumDeck colosseumDeck, ColosseumPowerLimit powerLimit = ColosseumPowerLimit.None)
    {
        var (deck, info) = (colosseumDeck.GetOperationDeck(), ApplicationContext.Current.User.UserInfo);
        (Uid, NameAndRole, Rank, Point, GuildName) = (ApplicationContext.Current.Uid, new(info.Name.Value, deck.RoleType), user.Rank, user.Point, user.GuildName);
        (AvatarIconParameter, ColosseumParameter) = (new(deck.Job.JobId, info.AvatarInfo.Value), Math.Min(colosseumDeck.GetColosseumParameter(), (int)powerLimit));
        DeckCharacters = deck.DeckCharacters.AsEnumerable().ToDictionary();
    }

    public ColosseumStatusInfo(ColosseumPlayer player, ColosseumPowerLimit powerLimit = ColosseumPowerLimit.None)
    {
        var deck = player.GetMainDeck();
        (Uid, NameAndRole, Rank, Point, GuildName) = (player.Uid, new(player.Name, player.OperationRoleType), player.Rank, player.Point, player.GuildName);
        (AvatarIconParameter, ColosseumParameter) = (new(deck.JobId, player.AvatarInfo), Math.Min(player.AverageParameter, (int)powerLimit));
        (DeckCharacters, IsShadowPlayer) = (deck.Characters, player.IsShadowPlayer);
    }

    public uint Uid { get; }

    public NameAndRole NameAndRole { get; }

    /// <summary>0 where it isn't known.</summary>
    public int Rank { get; }

    public int Point { get; }

    public string GuildName { get; }

    /// <summary>The power with which the side fights.</summary>
    public int ColosseumParameter { get; }

    public AvatarIconParameter AvatarIconParameter { get; }

    public int JobId => AvatarIconParameter.JobId;

    public Dictionary<int, Character.Scripts.Character?> DeckCharacters { get; }

    public bool IsShadowPlayer { get; }

    /// <summary>The player's own.</summary>
    public static ColosseumStatusInfo Own(ColosseumPowerLimit powerLimit = ColosseumPowerLimit.None) =>
        new(ColosseumContextInfo.Current.ColosseumUser, ColosseumContextInfo.Current.ColosseumDeck, powerLimit);
}

/// <summary>A row of the ranking. The player's own shows what they are now, not what the server knew when they last fought.</summary>
public sealed class ColosseumRankingUserStatusInfo
{
    public ColosseumRankingUserStatusInfo(ColosseumRankingUserResponse response)
    {
        (Uid, Ranking, Point) = (response.Uid, response.Ranking, response.Point);
        (NameAndRole, AvatarIconParameter, ColosseumParameter) = response.Uid == ApplicationContext.Current.Uid && ColosseumStatusInfo.Own() is var own
            ? (own.NameAndRole, own.AvatarIconParameter, own.ColosseumParameter)
            : (new(response.Name, response.RoleType), new(response.JobId, response.AvatarInfo), response.AverageParameter);
    }

    public uint Uid { get; }

    public NameAndRole NameAndRole { get; }

    public AvatarIconParameter AvatarIconParameter { get; }

    public int ColosseumParameter { get; }

    /// <summary>0 for one without a place.</summary>
    public int Ranking { get; }

    public int Point { get; }

    public string RankingText => Ranking.AsPlace();

    public string ColosseumParameterText => ColosseumParameter == 0 ? "-" : $"{ColosseumParameter}";
}
