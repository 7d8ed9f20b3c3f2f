using Solvane.Quorin.Areas.Lobby.Scripts.Room;
using Solvane.Quorin.Areas.Quest.Scripts.CommonSelection;
using Solvane.Quorin.Data.Quest;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Areas.Quest.Scripts;

/// <summary>How a quest has ended.</summary>
/// <param name="RoomInfo">The lobby room that it was played from.</param>
public sealed record QuestEnding(
    IQuestMasterResponse Quest, bool IsCleared, bool IsFirstClear, IQuestFinalizerResponse? Response, LobbyRoomInfo? RoomInfo, QuestBattleResultFlags Flags)
{
    /// <summary>None outside the main quest.</summary>
    public MainQuestGroup? Group => MainQuestMasterCache.ByGroupId.GetValueOrDefault(Quest.QuestGroupId);

    /// <summary>The player has helped in somebody else's battle.</summary>
    public bool IsGuest =>
        QuestMasterCache.IBattleQuestMasterByQuestIdAndDifficulty.ContainsKey((Quest.QuestId, Quest.Difficulty)) && !Flags.HasFlag(QuestBattleResultFlags.HasHostReward);

    public bool IsEvent => Quest.QuestGenre is QuestGenre.Event or QuestGenre.Ticket || ReferenceQuestMasterCache.All.Any(reference =>
        reference.ReferenceType == ReferenceQuestType.RandomPickUpFromQuestGroup && reference.OptionalValue == Quest.QuestGroupId);

    /// <summary>The quests that a first clear has opened.</summary>
    public UserQuestUnlockStatusResponse[] Unlocked => IsFirstClear ? Response?.UnlockedQuestResponses ?? [] : [];

    /// <summary>What a party could go on to: the battle of the main quest that a first clear has opened, or the latest of an event that leads on by itself.</summary>
    public IBattleQuestMasterResponse? UnlockedRoomQuest =>
        ForRooms(Unlocked.Select(static quest => (quest.QuestId, quest.Difficulty))).FirstOrDefault(static quest => quest.QuestGenre == QuestGenre.Main)
        ?? (EventAndTicketQuestGroupCache.SearchEventQuestResponseByQuetsIdAndDifficulty(Quest.QuestId, Quest.Difficulty) is { } group && group.EventQuestFlags.HasFlag(EventQuestFlags.IsAutoOpenUnlockedQuest)
            ? ForRooms(group.UnlockedQuests.Select(static quest => (quest.QuestId, quest.Difficulty))).Where(quest => quest.QuestNo > Quest.QuestNo).MaxBy(static quest => quest.QuestNo)
            : null);

    /// <summary>The story or movie that follows at once. A party in a lobby room sees every one.</summary>
    public IQuestMasterResponse? ForcedStory => Group is null ? null : Unlocked
        .Select(static quest => QuestMasterCache.GetStoryOrMovieOrDefault(quest.QuestId, quest.Difficulty))
        .FirstOrDefault(story => story is not null && (story.IsForceStart || RoomInfo is not null));

    /// <summary>The map lists the group's quests again, unless its last one has just fallen and the way leads on.</summary>
    public bool StaysInGroup => !IsCleared || !IsFirstClear
        || QuestGroupMasterCache.ByQuestGroupId[Quest.QuestGroupId].QuestsByDifficulty[Quest.Difficulty].Any(other => other.QuestNo > Quest.QuestNo);

    public void SavePlace()
    {
        if (Group is { } group)
        {
            QuestUserPlaceRecord.SetUserPlace(group.WorldId, group.AreaId, group.QuestGroupId, Quest.Difficulty);
        }
    }

    private static IEnumerable<IBattleQuestMasterResponse> ForRooms(IEnumerable<(int, QuestDifficulty)> quests) =>
        quests.Select(QuestMasterCache.IBattleQuestMasterByQuestIdAndDifficulty.GetValueOrDefault).OfType<IBattleQuestMasterResponse>().Where(CommonBattleQuest.IsForRooms);
}
