using Solvane.Quorin.Areas.Quest.Scripts.Mission;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Quorin.Areas.Quest.Scripts.Selection;

/// <summary>What a row of a list shows of a quest that is fought.</summary>
public interface IBattleQuest
{
    /// <summary>The list's switch between missions and rewards.</summary>
    IReadOnlyReactiveProperty<bool> IsShowMission { get; }

    int QuestId { get; }

    QuestDifficulty Difficulty { get; }

    string Name { get; }

    string QuestNumber { get; }

    string WaveCount { get; }

    /// <summary>Empty when it costs nothing.</summary>
    string Staminum { get; }

    bool HasLevelUpperBound { get; }

    /// <summary>The recommended power; empty when there is none.</summary>
    string LevelUpperBoundValue { get; }

    QuestRoleLimitation RoleLimitation { get; }

    ReactiveCollection<MissionLevelElement> Missions { get; }

    ReactiveCollection<Reward> Rewards { get; }

    QuestState State { get; }

    int MaxContinueCount { get; }

    bool IsTicketQuest { get; }

    ReactiveCollection<SolvaneObjectResponse> Tickets { get; }

    bool HasAnyTickets { get; }

    bool IsAvailable { get; }

    bool IsApFree { get; }

    /// <summary>How often it can still be played; empty when there is no limit.</summary>
    string RestCount { get; }

    /// <summary>One of its missions opens a hidden quest.</summary>
    bool IsSecret { get; }

    bool IsChainBonus { get; }

    bool IsRareMonster { get; }

    /// <summary>The player has tapped it.</summary>
    IObservable<Unit> DecideAsync();
}
