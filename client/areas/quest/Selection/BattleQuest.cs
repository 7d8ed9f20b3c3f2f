using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Areas.Quest.Scripts.Mission;
using Solvane.Quorin.Data.Quest;
using Solvane.Share.Responses.Quest;
using Solvane.Share.Responses.SolvaneObject;
using Talmet.Core;

namespace Solvane.Quorin.Areas.Quest.Scripts.Selection;

/// <summary>A quest of a list that leads to a battle.</summary>
public class BattleQuest : IBattleQuest
{
    /// <param name="withOrderInitialization">False for those who call <see cref="SetReward"/> themselves, once they know whether it is available.</param>
    public BattleQuest(
        IBattleQuestMasterResponse master,
        IReadOnlyReactiveProperty<bool> isShowMission,
        bool isTicketQuest,
        bool isApFree,
        int? restCount,
        bool isRareMonster,
        bool isShowWarningText,
        bool withOrderInitialization,
        DateTime? selectableFromDate)
    {
        (Master, IsShowMission, IsTicketQuest, IsRareMonster) = (master, isShowMission, isTicketQuest, isRareMonster);
        (IsShowWarningText, SelectableFromDate) = (isShowWarningText, selectableFromDate);
        IsApFree = isApFree && master.UseStamina > 0;
        RestCount = $"{restCount}";
        RoleLimitation = new(master);
        Tickets = new(master.RequireItems ?? []);
        State = Status.State == QuestState.Lock && master.QuestGenre != QuestGenre.Main ? QuestState.New : Status.State;
        if (withOrderInitialization)
        {
            SetReward();
        }
    }

    public IReadOnlyReactiveProperty<bool> IsShowMission { get; }

    public int QuestId => Master.QuestId;

    public QuestDifficulty Difficulty => Master.Difficulty;

    public string Name => Master.Name ?? "";

    public string QuestNumber => QuestNumbers.Of(Master, IsTicketQuest);

    public string WaveCount => $"{Master.WaveCount}";

    public string Staminum => Master.UseStamina > 0 ? $"{Master.UseStamina}" : "";

    public bool HasLevelUpperBound => Master.PowerLimit.HasValue;

    public string LevelUpperBoundValue => $"{Master.RecommendedPower}";

    public QuestRoleLimitation RoleLimitation { get; }

    public ReactiveCollection<MissionLevelElement> Missions { get; } = [];

    public ReactiveCollection<Reward> Rewards { get; } = [];

    public QuestState State { get; }

    public int MaxContinueCount => Master.MaxContinueCount;

    public bool IsTicketQuest { get; }

    public ReactiveCollection<SolvaneObjectResponse> Tickets { get; }

    public bool HasAnyTickets => !IsTicketQuest || Master.HasAnyTickets();

    public virtual bool IsAvailable => !IsTooEarly && (!IsTicketQuest || Master.HasEnoughTickets());

    public bool IsApFree { get; }

    public string RestCount { get; }

    public bool IsSecret => Missions.Any(static mission => mission.IsHardMission);

    public bool IsChainBonus => Missions.Any(static mission => mission.IsChainBonus);

    public bool IsRareMonster { get; }

    public bool IsShowWarningText { get; }

    protected IBattleQuestMasterResponse Master { get; }

    protected DateTime? SelectableFromDate { get; }

    protected bool IsTooEarly => SelectableFromDate > SystemClock.Now;

    private static INavigationService Navigation => NavigationService.Current;

    private UserQuestStatus Status => ApplicationContext.Current.User.QuestContext.GetUserQuestStatus(QuestId, Difficulty);

    public virtual IObservable<Unit> DecideAsync() => IsAvailable
        ? WarnAsync().SelectMany(_ => QuestPowerWarningPopupScene.ConfirmAsync(Master, SelectSoloMulti))
        : TellOpeningAsync();

    /// <summary>Shows the quest's warning, if it has one for the player.</summary>
    protected IObservable<Unit> WarnAsync() => IsShowWarningText && Master.WarningText is { Length: > 0 } warning
        ? Navigation.TellAsync(Term.Quest.QuestWarningTitle, warning)
        : Observable.ReturnUnit();

    /// <summary>Tells when the quest opens, if it hasn't yet.</summary>
    protected IObservable<Unit> TellOpeningAsync() => IsTooEarly && SelectableFromDate is { } day
        ? Navigation.TellAsync(Term.Quest.SelectableFromTitle, Term.Quest.SelectableFromText.GetTermFormat(Name, day.Year, day.Month, day.Day))
        : Observable.ReturnUnit();

    protected void SetReward()
    {
        var (clearRewards, isLoop) = ClearReward.Of(QuestId, Difficulty);
        if (Master.FirstReward is { ObjectCategory: not ObjectCategory.None } firstReward)
        {
            Rewards.Add(new(Status, firstReward, IsAvailable, DecideAsync, clearRewards, isLoop));
        }

        foreach (var mission in MissionLevelElement.Of(QuestId, Difficulty, IsAvailable))
        {
            Missions.Add(mission);
            if (mission.IsHardMission)
            {
                Rewards.Add(new(mission, IsAvailable, DecideAsync));
            }
        }
    }

    private IObservable<Unit> SelectSoloMulti()
    {
        var role = ApplicationContext.Current.User.UserStatusInfo.CurrentRoleType;
        if (!Master.BattleQuestFlags.HasFlag(BattleQuestFlags.CanCreatableLobby))
        {
            return Open(isMulti: false, null);
        }

        // The companions are drawn while the player makes up their mind.
        var companions = new SolvaneClient().Quest.GetQuestCpuPlayersAsync(QuestId, Difficulty, role).PublishLast();
        companions.Connect();
        return Navigation.PopupAsync<QuestSoloMultiSelectionResult>(new QuestSoloMultiSelectionPopupSceneArgs()).SelectMany(answer => answer switch
        {
            QuestSoloMultiSelectionResult.Solo => Open(isMulti: false, companions),
            QuestSoloMultiSelectionResult.Multi => Open(isMulti: true, null),
            _ => Observable.ReturnUnit(),
        });

        IObservable<Unit> Open(bool isMulti, IObservable<BattleQuestPositionsResponse>? drawn) =>
            Navigation.NavigateAsync(new QuestContentSceneArgs(QuestId, Difficulty, isMulti, !IsTicketQuest, IsApFree, drawn));
    }
}
