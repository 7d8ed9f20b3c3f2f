using Solvane.Quorin.Areas.BattleResult.Scripts;
using Solvane.Quorin.Areas.Lobby.Scripts.Room;
using Solvane.Quorin.Areas.Quest.Scripts.Detail;
using Solvane.Quorin.Data.Quest;
using Solvane.Quorin.Features.AvatarIcon;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Responses.Battle;
using Solvane.Share.Responses.Quest;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Quorin.Areas.Battle.Scripts.QuestResult;

public enum QuestResultWindowType
{
    None,
    LuckBonus,
    RewardList,
    GainedExp,
    Goisu,
    Mission,
    RankUp,
    FriendRequest,
    End = 99,
}

public enum QuestResultMissionClearStatus
{
    NotClear,
    ClearThisTime,
    Cleared,
}

public sealed record QuestResultMission(MissionElement MissionElement, QuestResultMissionClearStatus ClearStatus);

/// <param name="Item">What is in the chest.</param>
/// <param name="BoxType">The kind of chest.</param>
/// <param name="RewardCategory">What it is for.</param>
/// <param name="LuckBonusOwnerPosition">Which of the players, counted from 0, was lucky.</param>
/// <param name="BoostEffectValue">By how much it is multiplied.</param>
public sealed record QuestResultTreasure(
    SolvaneObjectResponse Item, QuestBattleRewardBoxType BoxType, QuestBattleRewardCategory RewardCategory, int LuckBonusOwnerPosition, int BoostEffectValue);

/// <summary>A finished quest battle, sorted for the panels that tell of it.</summary>
public sealed class QuestResultModel : DisposableLogicBase
{
    private const int DeckSize = 10;
    private const double LongestWaitForPictures = 5;

    private readonly IDisposable? heldPower;

    public QuestResultModel(BattleResultResponse result)
    {
        Result = result;
        Members =
        [
            .. from user in result.Users
               orderby user.Position
               select new QuestResultMember(
                   user, [.. result.DropRewards.Where(reward => reward.RewardCategory == QuestBattleRewardCategory.Luck && reward.LuckRewardOwnerUid == user.UserData.User.Uid)]),
        ];
        Treasures = [.. result.DropRewards.Select(ToTreasure).OrderBy(static treasure => treasure.RewardCategory.GetSortOrder()).ThenBy(static treasure => treasure.LuckBonusOwnerPosition)];
        UserExpGauge = new(result.BeforUserExp, result.UserExpWithBoost.Point);
        DeckCharacters = [.. Enumerable.Range(1, DeckSize).Select(position => result.UserCharacterExps.FirstOrDefault(exp => exp.DeckPosition == position) is { } exp ? new QuestResultCharacter(exp) : null)];
        DeckMaxGrowGaugeRate = DeckCharacters.Max(static character => character?.GetGrowRateSummary()) ?? 0;
        Missions = [.. QuestMissionMasterCache.ByQuestIdAndDifficulty[(result.QuestId, result.Difficulty)].OrderBy(static mission => mission.Order).Select(ToMission)];
        GoisuResults = QuestResultGoisu.GetListByResponse(result.GoisuResultResponses);
        CurrentWindow = result.IsClear ? QuestResultWindowType.LuckBonus : QuestResultWindowType.RewardList;
        if (result.AfterUserCharacters is not null)
        {
            var user = ApplicationContext.Current.User;
            heldPower = user.HoldTotalPowerChange().AddTo(LifetimeDisposables);
            user.CharacterList.ReplaceAllByResponse(result.AfterUserCharacters);
        }

        // Whoever starts the game over at the result never goes on to the room.
        Disposable.Create(() => LobbyRoomInfo?.Connectiong.Dispose()).AddTo(LifetimeDisposables);
    }

    public QuestResultWindowType CurrentWindow { get; private set; }

    public QuestResultWindowType NextWindow => FindNext(CurrentWindow);

    public BattleResultResponse Result { get; }

    public QuestResultMember[] Members { get; }

    /// <summary>The portraits of the members.</summary>
    public AvatarIconLocalCache Faces { get; } = new();

    public IEnumerable<QuestResultMember> OtherMembers => Members.Where(static member => member.UserData.User.Uid != ApplicationContext.Current.Uid);

    public QuestResultTreasure[] Treasures { get; }

    public UserExpGrowGauge UserExpGauge { get; }

    /// <summary>By their places in the deck; none where one is empty.</summary>
    public QuestResultCharacter?[] DeckCharacters { get; }

    /// <summary>The most levels that one of them gains.</summary>
    public float DeckMaxGrowGaugeRate { get; }

    public QuestResultMission[] Missions { get; }

    public QuestResultGoisu[] GoisuResults { get; }

    /// <summary>The party's room, until the player goes on to it.</summary>
    public LobbyRoomInfo? LobbyRoomInfo { get; set; }

    /// <summary>Ends when all portraits and the rewards' icons are there, or when it would take too long.</summary>
    public IObservable<Unit> LoadPicturesAsync() => Observable
        .WhenAll(Members.Select(member => Faces.GetOrCreateAsync(member.Face, null).ToUnit()).Concat(Treasures.Select(static treasure => SolvaneObjectBase.Create(treasure.Item).Icon.Take(1).ToUnit())))
        .TakeUntil(Observable.Timer(LongestWaitForPictures))
        .OrNothing()
        .DefaultIfEmpty();

    public void MoveNext() => CurrentWindow = NextWindow;

    public void TrackEvent()
    {
        if (Members.Length > 1)
        {
            Action report = LobbyRoomInfo is null ? AnalyticsEvents.Quest_FriendJoining : AnalyticsEvents.Quest_Multi;
            report();
        }
    }

    /// <summary>Until then, or until the result is left, the header keeps quiet about the new power.</summary>
    public void TellPowerChange() => heldPower?.Dispose();

    /// <summary>Passes over windows that have nothing to tell.</summary>
    private QuestResultWindowType FindNext(QuestResultWindowType window)
    {
        do
        {
            window = window switch
            {
                QuestResultWindowType.LuckBonus => QuestResultWindowType.RewardList,
                QuestResultWindowType.RewardList => QuestResultWindowType.GainedExp,
                QuestResultWindowType.GainedExp when Result.IsClear => QuestResultWindowType.Goisu,
                QuestResultWindowType.Goisu => QuestResultWindowType.Mission,
                QuestResultWindowType.Mission => QuestResultWindowType.FriendRequest,
                _ => QuestResultWindowType.End,
            };
        }
        while (!HasContent(window));
        return window;
    }

    private bool HasContent(QuestResultWindowType window) => window switch
    {
        QuestResultWindowType.Goisu => GoisuResults.Length > 0,
        QuestResultWindowType.Mission => Missions.Any(static mission => mission.ClearStatus == QuestResultMissionClearStatus.ClearThisTime),
        QuestResultWindowType.FriendRequest => OtherMembers.Any(),
        _ => true,
    };

    private QuestResultTreasure ToTreasure(BattleResultRewardResponse reward) => new(
        reward.Item,
        reward.BoxType,
        reward.RewardCategory,
        Math.Max(Array.FindIndex(Members, member => member.UserData.User.Uid == reward.LuckRewardOwnerUid), 0),
        reward.RewardCategory is QuestBattleRewardCategory.FirstClear or QuestBattleRewardCategory.FirstClearSupport or QuestBattleRewardCategory.QuestClearReward
            ? 1
            : Result.DropBoostEffectValue ?? 1);

    private QuestResultMission ToMission(QuestMissionMasterResponse master)
    {
        var achieved = Result.Missions?.FirstOrDefault(mission => mission.Order == master.Order);
        return new(new(master, achieved is not null), achieved switch
        {
            null => QuestResultMissionClearStatus.NotClear,
            { ClearThisTime: true } => QuestResultMissionClearStatus.ClearThisTime,
            _ => QuestResultMissionClearStatus.Cleared,
        });
    }
}
