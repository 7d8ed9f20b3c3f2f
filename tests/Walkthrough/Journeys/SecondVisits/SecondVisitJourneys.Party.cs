/*
 * Supplies the arguments for opening character, book, job and deck scenes, as three tables of
 * factories that each take a variant number n. The helpers below the tables turn n into game data,
 * partly from the player's own account and partly from the master caches, so that 0 and 1 give the
 * same scene different content. Since the entries are lambdas, the data is looked up when one runs
 * and not when the tables are initialised. By then the account has to be loaded and hold enough
 * companions, jobs and decks, and the entries in skills also need a job board to take their nodes
 * from.
 */
using Solvane.Quorin.Areas.Avatar.Scenes;
using Solvane.Quorin.Areas.Book.Scenes;
using Solvane.Quorin.Areas.Book.Scripts.CharacterBookDetail;
using Solvane.Quorin.Areas.Character.Scenes;
using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Areas.Deck.Scenes;
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Areas.Job.Scenes;
using Solvane.Quorin.Areas.Job.Scripts;
using Solvane.Quorin.Areas.Skill.Scenes;
using Solvane.Quorin.Areas.Skill.Scripts;
using Solvane.Quorin.Core.Enums;
using Solvane.Quorin.Data.Character;
using Solvane.Quorin.Data.Job;
using Solvane.Quorin.Features.SolvaneObject;

namespace Walkthrough;

internal sealed partial class SecondVisitJourneys
{
    /// <summary>
    /// The expressions are written for n of 0 and 1. The evolution pop-up first drops stages
    /// without materials, so it gets a non-empty list, and then indexes what is left at n * 9:
    /// variant 1 takes the tenth such stage and throws if there are fewer.
    /// </summary>
    private static readonly Openings companions = new()
    {
        static n => new CharacterDetailSceneArgs(Companion(n)),
        static n => new CharacterGrowSceneArgs { CharacterGroupId = Companion(n).CharacterGroupId },
        static n => new CharacterSkillGrowSceneArgs { CharacterGroupId = Companion(n).CharacterGroupId },
        static n => new CharacterEvolutionSceneArgs { CharacterGroupId = Companion(n).CharacterGroupId },
        static n => new GrowCharacterSelectSceneArgs { GrowCategory = n == 0 ? CharacterGrowCategory.Evolution : CharacterGrowCategory.Skill },
        static n => new CharacterGrowMaterialDetailSceneArgs(1 + n),
        static n => new CharacterEvolutionConfirmPopUpSceneArgs([.. CharacterMasterCache.All.Where(static stage => stage.EvolutionMaterials.Count > 0).ElementAt(n * 9).EvolutionMaterials]),
        static n => new CharacterSortSettingSceneArgs(new() { SortSettingType = CharacterSortSettingType.CharacterList, RoleFilterType = n == 0 ? CharacterRoleTypes.All : CharacterRoleTypes.Fighter, TargetSortList = [] }),
        static n => new SkillDetailPopUpSceneArgs(Companion(n).CommandSkill, isViewDetailButton: n == 0),
        static n => new CharacterSkillInfoPopupSceneArgs(Companion(n), Role(n), canCharacterGrow: n == 1),
        static n => new SkillLevelBonusPopupSceneArgs(Companion(n).CharacterGroupId, Companion(n).CommandSkill.CommandSkillId, n + 1, 10),
        static n => new CpuPlayerSkillDetailPopUpSceneArgs(new(JobMasterCache.All[n].CommandSkill1, 1)),
        static n => new RoleBonusDetailPopupSceneArgs(new CommandSkillRoleBonusMaster(new() { Name = Word(n), ValueString = $"+{n}%", Description = Sentence(n), Icon = Picture(n), IsViewable = true })),
        static n => new SupportSkillDetailPopUpSceneArgs(Accessory(n).BaseSkills),
        static n => new CharacterBookDetailSceneArgs(Companion(n).CharacterId, (CharacterBookDetailStatus)n),
        static n => new CharacterBookRewardDetailSceneArgs(Master(n), null, clearStatusEnabled: false),
        static n => new AccessoryBookRewardDetailSceneArgs(Recipe(n), null),
        static n => new AccessoryBookSortSettingSceneArgs(new() { CraftCategories = n == 0 ? [CraftCategory.Smithing] : [CraftCategory.Smithing, CraftCategory.Sewing] }, AccessoryCategory.Head),
        static n => new BookRewardReceiveMultipleSceneArgs([Thing(n)]),
    };

    /// <summary>
    /// The support skill list sorts the decks by total parameter and takes index n * (Count - 1),
    /// so 0 is the weakest and 1 the strongest; with four decks that is index 0 and 3. The route
    /// choice pairs job n with job n + 2, so variant 1 needs four jobs. The unlock entry counts
    /// locked slots of Deck(0) in both variants.
    /// </summary>
    private static readonly Openings parties = new()
    {
        static n => new JobTreeSceneArgs { CanChangeRole = n == 0, TargetDeck = n == 0 ? null : Deck(n) },
        static n => new JobDetailSceneArgs { TargetJob = Job(n) },
        static n => new JobSkillListSceneArgs { TargetJob = Job(n) },
        static n => new JobBoardSceneArgs { TargetJobId = Job(n).JobId },
        static n => new JobChangePopupSceneArgs { TargetJob = Job(n) },
        static n => new JobDecideRouteSceneArgs { NextJobIdLeft = Job(n).JobId, NextJobIdRight = Job(n + 2).JobId },
        static n => new DeckEditSceneArgs((DeckTabType)n),
        static n => new DeckCharacterSkillListSceneArgs(Deck(n)),
        static n => new DeckSupportSkillListSceneArgs(User.DeckManager.Decks.OrderBy(static deck => deck.TotalParameter).ElementAt(n * (User.DeckManager.Decks.Count - 1))),
        static n => new DeckTargetSelectPopupSceneArgs(Role(n)),
        static n => new DeckSelectSceneArgs(Role(n), (Role(n), 0)),
        static n => new DeckCopySelectSceneArgs(new(Deck(n))),
        static n => new DeckCharacterSelectSceneArgs(Role(n), 1, isMultiEdit: n == 0, changePositionId: 1, isLobbyDeckModifying: false),
        static n => new DeckAccessoryDetailSceneArgs([.. Deck(n).DeckAccessories], Deck(n).Name),
        static n => new DeckAccessorySelectSceneArgs(new(Slot(n)), Deck(n), isLobbyDeckModifying: false),
        static n => new DeckAccessorySelectConfirmSceneArgs(new(Slot(n)), Accessory(n), Role(n), 1),
        static n => new DeckAccessoryUnlockSceneArgs(Deck(0).DeckAccessories.Where(static slot => !slot.IsAvailable).ElementAt(n), new(Deck(0))),
        static n => new AvatarPartConfigurableJobsPopupSceneArgs(AvatarPartConfigurableJobInfo.CreateInfo([.. JobMasterCache.All.Take(2 + n)])),
    };

    /// <summary>Above a job's board.</summary>
    private static readonly Openings skills = new()
    {
        static n => new JobBoardCommandSkillPopupSceneArgs { Manager = Board, Node = Node(JobBoardNodeType.JobSkillLevelUp, n) },
        static n => new JobBoardSpSkillPopupSceneArgs { Manager = Board, Node = Node(JobBoardNodeType.SpSkill, n) },
        static n => new JobBoardSkillConfirmPopupSceneArgs { Manager = Board, TargetNodeId = Node(JobBoardNodeType.SpSkill, n).NodeId, Nodes = [Node(JobBoardNodeType.SpSkill, n)] },
    };

    /// <summary>
    /// Asked from the scene on each use and not stored, so a pop-up's manager and its nodes come
    /// from the board that The finds at that moment.
    /// </summary>
    private static JobBoardManager Board => The<JobBoardScene>().Manager;

    /// <summary>
    /// Goes by position in the player's list, so variant 1 needs a second companion; ElementAt
    /// throws when there is none.
    /// </summary>
    private static Character Companion(int n) => User.CharacterList.All.ElementAt(n);

    /// <summary>
    /// Steps by nine entries: 0 gives the first master and 1 the tenth, so the cache has to hold at
    /// least ten.
    /// </summary>
    private static CharacterMaster Master(int n) => CharacterMasterCache.All.ElementAt(n * 9);

    /// <summary>
    /// Position among the dictionary's values, not a job id. The route choice asks for up to index
    /// 3.
    /// </summary>
    private static Job Job(int n) => User.JobInfo.Jobs.Values.ElementAt(n);

    /// <summary>
    /// HasFlag also accepts a node that carries further flags besides the wanted type. The index
    /// counts matching nodes only, so n = 1 is the second match, wherever it lies on the board.
    /// </summary>
    private static JobBoardNode Node(JobBoardNodeType type, int n) => Board.Nodes.Values.Select(static view => view.Node).Where(node => node.NodeType.HasFlag(type)).ElementAt(n);

    /// <summary>
    /// The role follows n, so 0 and 1 open a fighter's and a healer's deck and not two decks of one
    /// role.
    /// </summary>
    private static PlayerDeck Deck(int n) => User.DeckManager.GetDeck(Role(n), 1);

    /// <summary>
    /// Locked slots are filtered out before counting, so n = 1 is the second usable slot of the
    /// healer's deck.
    /// </summary>
    private static DeckAccessory Slot(int n) => Deck(n).DeckAccessories.Where(static slot => slot.IsAvailable).ElementAt(n);

    /// <summary>
    /// Anything but 0 is a healer. Deck, Slot, Mercenary and Fighter build on this, so a change
    /// here moves them all to other data.
    /// </summary>
    private static RoleType Role(int n) => n == 0 ? RoleType.Fighter : RoleType.Healer;
}
