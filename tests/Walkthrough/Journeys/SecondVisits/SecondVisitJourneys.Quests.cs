/*
 * Supplies the arguments for opening quest, event, lobby, scenario and training battle scenes, as
 * one table of factories that take a variant number n. The helpers below find matching master
 * data, by fixed quest id, by position in a cache or, for training battles, through a server
 * request. Fight builds on Quest, so scenes that take an id and scenes that take a whole quest
 * speak of the same two quests.
 */
using System.Reactive;
using System.Reactive.Linq;
using Solvane.Quorin.Areas.Deck.Scenes;
using Solvane.Quorin.Areas.Lobby.Scenes;
using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Areas.Quest.Scripts.Selection;
using Solvane.Quorin.Areas.Scenario.Scenes;
using Solvane.Quorin.Areas.TrainingBattle.Scenes;
using Solvane.Quorin.Areas.TrainingBattle.Scripts;
using Solvane.Quorin.Data.Quest;
using Solvane.Share.Responses.Quest;

namespace Walkthrough;

internal sealed partial class SecondVisitJourneys
{
    /// <summary>
    /// Flags such as isApFree, isLoop and IsClear flip with n, so a scene is opened in both states.
    /// The boost pop-up has two entries: the first changes its tab with n, the second stays on the
    /// item tab and changes the quest, with HardestFight for 0. Lobby codes are n written four
    /// times, "0000" and "1111", and the scenario outline shows 2 and then 3 of 9.
    /// </summary>
    private static readonly Openings quests = new()
    {
        static n => new QuestAreaMapSceneArgs(101, 10101 + n, QuestDifficulty.Normal),
        static n => new QuestAreaTreasurePopupSceneArgs(Treasure(n).WorldId, Treasure(n).AreaId, Treasure(n).SymbolNo, Treasure(n).Difficulty),
        static n => new QuestSelectionSceneArgs(Place(n), QuestDifficulty.Normal, null, []),
        static n => new QuestContentSceneArgs(Quest(n), QuestDifficulty.Normal, isMulti: false, isFromEventQuestList: false, isApFree: n == 1),
        static n => new QuestDetailSceneArgs(Quest(n), QuestDifficulty.Normal, isApFree: n == 1, isFromEventQuestList: false),
        static n => new QuestPowerWarningPopupSceneArgs(n == 1, 1000 * (n + 1)),
        static n => new QuestClearRewardListPopupSceneArgs([new(1 + n, false, Thing(n))], isLoop: n == 0),
        static n => new QuestFirstRewardPopupSceneArgs(Thing(n)),
        static n => new QuestRoleUnMatchPopupSceneArgs([Role(n)]),
        static n => new QuestFailToJoinByRoleLimitationSceneArgs(Word(n), Sentence(n), Word(n), n == 0 ? CharacterRoleTypes.Fighter : CharacterRoleTypes.Healer),
        static n => new TicketsDetailPopupSceneAtgs([new() { ObjectCategory = ObjectCategory.QuestTicket, ObjectId = Ticket(n), Num = 1 + n }]),
        static n => new QuestBoostSelectPopupSceneArgs((QuestBoostSelectTabCategory)n, Fight(n), isLobby: false, isApFree: false, QuestDropBoostStatus.None, hostsOthers: false),
        static n => new QuestBoostSelectPopupSceneArgs(QuestBoostSelectTabCategory.ItemBoost, n == 0 ? HardestFight : Fight(n), isLobby: false, isApFree: false, null, hostsOthers: false),
        static n => new EventCalendarSceneArgs(n == 0 ? 10 : 4),
        static n => new EventQuestSelectionSceneArgs(withFetch: true) { IsTicket = n == 1 },
        static n => new EventQuestDifficultySelectionSceneArgs(Event(n)),
        static n => new EventQuestUnlockConditionPopupSceneArgs([new() { QuestId = Quest(n), Difficulty = QuestDifficulty.Normal, Name = Word(n), CurrentCount = n, TargetCount = 5 }]),
        static n => new LobbySelectionSceneArgs(n == 0 ? 101020602 : 101030602, QuestDifficulty.Normal, isApFree: n == 1, isFromEventQuestList: false),
        static n => new LobbyQuestContentPopupSceneArgs(Quest(n), QuestDifficulty.Normal, null, isQuestChangable: n == 0, isApFree: n == 1, isFromEventQuestList: false),
        static n => new LobbyModifyingPopupSceneArgs(Word(n), $"{n}{n}{n}{n}"),
        static n => new LobbySearchPopupSceneArgs($"{n}{n}{n}{n}"),
        static n => new LobbyJoiningErrorPopupSceneArgs(Word(n), Sentence(n), Sentence(1 - n)),
        static n => new LobbyRoleSelectionSceneArgs(DeckTabType.Character, (Role(n), 1), [], static _ => Observable.Return(Unit.Default)),
        static n => new ScenarioOutlinePopupSceneArgs { QuestNumber = $"第{n + 1}話", Title = Word(n), StoryOutline = Sentence(n), ProgressTotal = 9, ProgressCurrent = n + 2 },
        static n => new TrainingBattleListSceneArgs(Training(n)),
        static n => new TrainingBattleResultSceneArgs(new() { TrainingBattle = new() { Name = Word(n), Desc = Sentence(n), ClearReward = Item(n) }, TrainingBattleGroup = new() { TrainingBattleGroupId = 1, Name = Word(n), BannerAsset = Picture(n) }, IsClear = n == 0 }),
        static n => new TrainingBattleRewardPopupSceneArgs(new() { Name = Word(n), CompleteReward = Item(n) }, Word(n)),
    };

    /// <summary>
    /// Fetches the whole list on each call and indexes the result, so variant 1 needs a second
    /// group.
    /// </summary>
    private static TrainingBattleGroupUnit Training(int n) => new(Await(new SolvaneClient().TrainingBattle.GetTrainingBattleGroupListAsync())[n]);

    /// <summary>
    /// Chests whose first content has the same object and amount count as one, so two variants
    /// differ in what they hold: if the first three chests are alike, n = 1 is the fourth. Each
    /// chest needs at least one content. The four calls in the table find the same chest, since the
    /// cache order decides.
    /// </summary>
    private static MainQuestAreaMapTreasureMasterResponse Treasure(int n) => MainQuestAreaMapTreasureMasterCache.All.DistinctBy(static chest => (chest.Contents[0].ObjectId, chest.Contents[0].Num)).ElementAt(n);

    /// <summary>
    /// Skips the first quest: 0 reads index 1 and 1 reads index 2. What is returned is the group's
    /// id, not the quest's.
    /// </summary>
    private static int Place(int n) => MainQuestMasterCache.All.ElementAt(n + 1).QuestGroupId;

    /// <summary>
    /// Both ids must exist with normal difficulty, because Fight uses them as a key.
    /// </summary>
    private static int Quest(int n) => n == 0 ? 101010202 : 101020202;

    /// <summary>
    /// The difficulty is part of the key, so this quest is found under None and not under Normal as
    /// in Fight.
    /// </summary>
    private static IBattleQuestMasterResponse HardestFight => QuestMasterCache.IBattleQuestMasterByQuestIdAndDifficulty[(10402, QuestDifficulty.None)];

    /// <summary>
    /// Variant 0 looks up quest 101010202 and variant 1 quest 101020202.
    /// </summary>
    private static IBattleQuestMasterResponse Fight(int n) => QuestMasterCache.IBattleQuestMasterByQuestIdAndDifficulty[(Quest(n), QuestDifficulty.Normal)];

    /// <summary>
    /// Goes by position, so the cache has to be filled with at least two event groups before
    /// variant 1 runs.
    /// </summary>
    private static EventQuestGroupMasterResponse Event(int n) => EventAndTicketQuestGroupCache.EventQuestAll[n].Master;
}
