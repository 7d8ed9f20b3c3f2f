/*
 * Turns the map to a place and leads from there to other screens. ChangeAreaMap finds the place,
 * sets world, area and difficulty, and then the group, whose subscription in the constructor saves
 * the whole place. ChangeDifficultyAsync asks through a popup and ends in ChangeAreaMap too.
 * Methods that read Place need a ChangeAreaMap first, because Place unwraps values that are null
 * until then.
 */
using Solvane.Quorin.Areas.Mission.Scenes;
using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Data.Quest;
using Solvane.Share.Responses.Quest;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Quest.Scripts.AreaMap;

// The way to other maps and screens.
public sealed partial class AreaMapLogic
{
    private static INavigationService Navigation => NavigationService.Current;

    /// <summary>Where the player left that area, else their last place, else the first of the game.</summary>
    public QuestUserPlaceRecordEntity GetUserCurrentPlace(int? worldId, int? areaId, QuestDifficulty? wanted)
    {
        // Both ids are needed to look up an area's own record. With either missing, the last place
        // is taken whatever difficulty was wanted; ChangeAreaMap then puts the wanted one over it.
        var recorded = worldId is { } world && areaId is { } area ? QuestContext.GetUserPlaceRecord(world, area, wanted) : QuestContext.GetUserLastPlaceRecord();
        // Tuples compare from left to right, so this is the lowest group of the lowest area in the
        // lowest world.
        var first = MainQuestMasterCache.All.MinBy(static group => (group.WorldId, group.AreaId, group.GroupId))!;
        return recorded ?? new(first.WorldId, first.AreaId, first.GroupId, wanted);
    }

    public bool IsAt(int? worldId, int? areaId, QuestDifficulty? wanted) => (WorldId, AreaId, difficulty.Value) == (worldId, areaId, wanted);

    /// <summary>Turns to a place, and the device remembers it.</summary>
    public void ChangeAreaMap(int? worldId, int? areaId, QuestDifficulty? wanted)
    {
        var place = GetUserCurrentPlace(worldId, areaId, wanted);
        (WorldId, AreaId) = (place.WorldId, place.AreaId);

        // The change of the group saves the place, under the difficulty of that moment.
        difficulty.Value = wanted ?? place.Difficulty!.Value;
        // The notification is forced because the group may be the same as before, as when only the
        // difficulty changes, and the place must still be saved. World, area and difficulty have
        // to be set by now, since the subscriber reads them through Place.
        groupId.SetValueAndForceNotify(place.GroupId!.Value);
        UpdateSectionName(MainQuestMasterCache.ByGroupId[place.GroupId.Value].SectionNo);
    }

    public void UpdateSectionName(int sectionNo)
    {
        // A section without an entry leaves the name as it was.
        if (MainQuestAreaMapSectionNameMasterCache.ByWorldIdAndAreaIdAndSectionNo.TryGetValue((Place.WorldId, Place.AreaId, sectionNo), out var section))
        {
            AreaName.Value = $"{MainQuestWorldMapMasterCache.ByWorldId[Place.WorldId].AreasByAreaId[Place.AreaId].Name} {section.SectionName}";
        }
    }

    /// <summary>A difficulty that this area doesn't offer yet leads to the area where it was played last.</summary>
    public IObservable<Unit> ChangeDifficultyAsync() => Navigation.PopupAsync<QuestDifficulty>(new QuestDifficultySelectionPopupSceneArgs(Place.Difficulty)).Do(chosen =>
    {
        if (chosen == difficulty.Value)
        {
            return;
        }

        // The player stays in this area if its available difficulty reaches the chosen one, and
        // otherwise goes to the area last played at that difficulty.
        var (worldId, areaId) = QuestContext.GetAvailableAreaDifficulty(Place.WorldId, Place.AreaId) < chosen
            ? QuestUserDifficultyRecord.GetLastUserAreaByDifficulty(chosen)
            : (Place.WorldId, Place.AreaId);
        ChangeAreaMap(worldId, areaId, chosen);
        // Raised after the move, so that subscribers already read the new Place.
        difficultyChanges.OnNext(Unit.Default);
    }).ToUnit();

    public MainQuestAreaMapRareMonsterResponse[] GetRareMonsters(int symbolNo) =>
        [.. RareMonsterGroupCache.ByWorldIdAndAreaIdAndDifficultyAndSymbolNo[(Place.WorldId, Place.AreaId, Place.Difficulty, symbolNo)]];

    public IObservable<Unit> NavigateToQuestSelectionAsync(int questGroupId, UserGuildPromptResponse? guildPrompt = null) =>
        Navigation.NavigateAsync(new QuestSelectionSceneArgs(questGroupId, Place.Difficulty, guildPrompt, GetRareMonsters(MainQuestMasterCache.ByGroupId[questGroupId].SymbolNo)));

    public IObservable<Unit> NavigateToWorldMapAsync() => Navigation.NavigateAsync(new QuestWorldMapSceneArgs(Place.WorldId, difficulty.Value), SceneStackOperation.Clear);

    public IObservable<Unit> NavigateToRecommendedMatchingAsync() => Navigation.NavigateAsync(new QuestRecommendedMatchingSceneArgs(Place.WorldId, Place.AreaId, Place.Difficulty));

    public IObservable<Unit> NavigateToFriendJoiningAsync() => Navigation.NavigateAsync(new QuestRoleSelectSceneArgs(ownerChatRoomInfo: null));

    public IObservable<Unit> NavigateToMissionAsync() => Navigation.NavigateAsync(new MissionSceneArgs());

    /// <summary>
    /// Uses the areas from the last reload of the unlock status. ClearUserQuestUnlockStatus leaves
    /// them in place, so this still works after the map's effects have played.
    /// </summary>
    public IObservable<Unit> NavigateToOpeningHardAreaPopupAsync() => QuestOpeningHardAreaPopup.PopupAsync(unlockedAreas);
}
