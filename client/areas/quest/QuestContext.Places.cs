using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Data.Quest;
using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Quest.Scripts;

// Where the player is on the maps: the place that the device remembers, as far as it is open to them.
public sealed partial class QuestContext
{
    /// <summary>Opens the area map where the player left it. A device that doesn't know begins in the furthest area.</summary>
    public static IObservable<Unit> NavigateQuestAsync(QuestAreaMapCalledFrom calledFrom, ChatRoomId? joiningChatRoomId = null)
    {
        var progress = ApplicationContext.Current.User.QuestContext;
        if (QuestUserPlaceRecord.UserLastPlace is null)
        {
            var (worldId, areaId) = progress.areas.Values.Where(static area => area.IsUnlocked).Max(static area => (area.WorldId, area.AreaId));
            progress.SaveUserCurrentPlace(worldId, areaId);
        }

        var place = progress.GetUserLastPlaceRecord();
        return NavigationService.Current.PreloadAsync([new QuestCampSceneArgs()]).SelectMany(_ => NavigationService.Current.NavigateAsync(
            new QuestAreaMapSceneArgs(place.WorldId!.Value, place.AreaId!.Value, place.Difficulty!.Value, calledFrom, null, []) { QuestJoiningRoomId = joiningChatRoomId },
            SceneStackOperation.Clear));
    }

    /// <summary>All its parts are there.</summary>
    public QuestUserPlaceRecordEntity GetUserLastPlaceRecord()
    {
        var worldId = GetUserLastWorld();
        var areaId = GetUserLastArea(worldId);
        var difficulty = GetUserDifficultyRecord(worldId, areaId);
        return new(worldId, areaId, GetUserLastGroupId(worldId, areaId, difficulty), difficulty);
    }

    public int GetUserLastWorld() => QuestUserPlaceRecord.UserLastPlace is { WorldId: { } worldId } && GetUserWorldMapStatus(worldId) is { IsUnlocked: true }
        ? worldId
        : GetUserUnlockedMinWorldId();

    public int GetUserLastArea(int worldId) =>
        QuestUserPlaceRecord.UserLastPlace is { WorldId: { } lastWorldId, AreaId: { } areaId } && GetUserAreaMapStatus(lastWorldId, areaId).IsUnlocked
            ? areaId
            : GetUserUnlockedMinAreaId(worldId);

    public int GetUserLastGroupId(int worldId, int areaId, QuestDifficulty difficulty) =>
        QuestUserPlaceRecord.UserLastPlace is { GroupId: { } groupId } place && IsUnlocked(place, difficulty) ? groupId : GetUserUnlockedMinGroupId(worldId, areaId);

    /// <summary>The device may remember a player who had come further.</summary>
    public QuestDifficulty GetUserDifficultyRecord(int worldId, int areaId) =>
        QuestUserDifficultyRecord.GetUserDifficulty(worldId, areaId) is var last && last <= GetAvailableAreaDifficulty(worldId, areaId) ? last : QuestDifficulty.Normal;

    /// <summary>A first visit begins at the first open symbol; a place that is closed gives way to the furthest one.</summary>
    public QuestUserPlaceRecordEntity? GetUserPlaceRecord(int worldId, int areaId, QuestDifficulty? difficulty = null)
    {
        var chosen = difficulty ?? GetUserDifficultyRecord(worldId, areaId);
        var place = QuestUserPlaceRecord.GetUserPlace(worldId, areaId, chosen);
        if (place is not null && IsUnlocked(place, chosen))
        {
            return place;
        }

        int[] open =
        [
            .. from symbol in symbols.Values
               where (symbol.WorldId, symbol.AreaId, symbol.Difficulty) == (worldId, areaId, chosen) && symbol.IsUnlocked
               select symbol.QuestGroupId,
        ];
        return open.Length == 0 ? place : new(worldId, areaId, place is null ? open.Min() : open.Max(), chosen);
    }

    /// <summary>What isn't given stays as it was.</summary>
    public void SaveUserCurrentPlace(int worldId, int? areaId = null, int? groupId = null, QuestDifficulty? difficulty = null)
    {
        var area = areaId ?? GetUserLastPlaceRecord().AreaId!.Value;
        var place = GetUserPlaceRecord(worldId, area, difficulty);
        QuestUserPlaceRecord.SetUserPlace(
            worldId, area, groupId ?? place?.GroupId ?? GetUserUnlockedMinGroupId(worldId, area), difficulty ?? place?.Difficulty ?? QuestDifficulty.Normal);
    }

    private bool IsUnlocked(QuestUserPlaceRecordEntity place, QuestDifficulty difficulty) =>
        place is { WorldId: { } worldId, AreaId: { } areaId, GroupId: { } groupId } && GetUserSymbolStatus(worldId, areaId, groupId, difficulty) is { IsUnlocked: true };
}
