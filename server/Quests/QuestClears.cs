using Solvane.Share.Responses.Quest;

namespace Solvane.Server;

/// <summary>The one way in which a quest is cleared, be it a battle, a story, a movie or a lesson.</summary>
internal sealed class QuestClears(QuestBook book, Possessions possessions, Deeds deeds, Hooks hooks)
{
    /// <summary>Pays what is due for the first time, and opens what follows. Whether the player may be there is the caller's to check.</summary>
    /// <param name="player">Who has cleared it.</param>
    /// <param name="key">A quest that the tables have.</param>
    /// <param name="missions">The orders of the missions that were achieved this time.</param>
    public QuestCleared Clear(Player player, QuestKey key, params IEnumerable<int> missions)
    {
        var quest = book.Find(key) ?? throw new ArgumentException($"There is no quest {key}.", nameof(key));
        Open(player, key);
        var progress = player.ProgressOf(key)!;
        var cleared = new QuestCleared(player, quest, IsFirst: !progress.IsCleared);
        if (cleared.IsFirst)
        {
            cleared.Unlocked.AddRange(book.After(quest).Select(static next => next.Key).Where(next => Open(player, next)).ToArray());
            if (quest.FirstReward is { } reward)
            {
                cleared.Prizes.Add(new(reward, QuestBattleRewardCategory.FirstClear));
            }
        }

        foreach (var mission in book.MissionsOf(key).Where(mission => missions.Contains(mission.Order) && !progress.Missions.Contains(mission.Order)))
        {
            progress.Missions.Add(mission.Order);
            cleared.Missions.Add(mission);
            if (mission.UnlockQuestId is { } id && new QuestKey(id, mission.UnlockQuestDifficulty ?? key.Difficulty) is var secret && Open(player, secret))
            {
                cleared.Unlocked.Add(secret);
            }
        }

        progress.Clears += quest.Type == QuestType.Battle || cleared.IsFirst ? 1 : 0;
        progress.IsUnseen = false;
        progress.State = quest.Type == QuestType.Battle && book.MissionsOf(key).Any() && book.MissionsOf(key).All(mission => progress.Missions.Contains(mission.Order))
            ? QuestState.Complete
            : QuestState.Clear;
        Report(cleared);
        hooks.Tell(cleared);
        cleared.Receipt = possessions.Give(
            player, cleared.Prizes.Select(static prize => prize.Reward).Concat(cleared.Missions.Where(static mission => mission.RewardItem is not null).Select(static mission => Reward.Of(mission.RewardItem))));
        return cleared;
    }

    /// <summary>False if the quest is open already.</summary>
    public bool Open(Player player, QuestKey key)
    {
        if (player.ProgressOf(key) is not null)
        {
            return false;
        }

        var isOnMap = book.Find(key) is { } quest && book.SymbolOf(quest.GroupId) is not null;
        player.Quests.Add(new() { QuestId = key.Id, Difficulty = key.Difficulty, State = QuestState.New, IsUnseen = isOnMap });
        return true;
    }

    /// <summary>Notes that the player has tried a quest.</summary>
    public void Begin(Player player, QuestKey key)
    {
        Open(player, key);
        if (player.ProgressOf(key) is { IsCleared: false } progress)
        {
            progress.State = QuestState.InProgress;
        }
    }

    private void Report(QuestCleared cleared)
    {
        var (player, quest) = (cleared.Player, cleared.Quest);
        if (quest.Type != QuestType.Battle)
        {
            deeds.Report(player, Deed.ReadStory, cleared.IsFirst ? 1 : 0);
            return;
        }

        var isMain = book.SymbolOf(quest.GroupId) is not null;
        deeds.Report(player, Deed.ClearQuest, subject: quest.Key.Id);
        deeds.Report(player, isMain ? Deed.ClearMainQuest : Deed.ClearEventQuest, subject: isMain ? 0 : quest.GroupId);
        deeds.Report(player, Deed.AchieveQuestMission, cleared.Missions.Count);
    }
}

/// <summary>A quest has been cleared. Areas that hear of it may add prizes, which are paid after they all have.</summary>
internal sealed record QuestCleared(Player Player, QuestEntry Quest, bool IsFirst)
{
    public List<QuestKey> Unlocked { get; } = [];

    /// <summary>Those achieved for the first time.</summary>
    public List<QuestMissionMasterResponse> Missions { get; } = [];

    /// <summary>What a result shows in chests.</summary>
    public List<Prize> Prizes { get; } = [];

    /// <summary>Of the prizes and the missions' rewards.</summary>
    public Receipt Receipt { get; set; } = new();

    public UserQuestUnlockStatusResponse[] UnlockedRecords() => [.. Unlocked.Select(static key => new UserQuestUnlockStatusResponse { QuestId = key.Id, Difficulty = key.Difficulty })];
}

/// <summary>A reward, what it is for, and whose luck has brought it, if anybody's.</summary>
internal sealed record Prize(Reward Reward, QuestBattleRewardCategory Category, uint? LuckyUid = null);
