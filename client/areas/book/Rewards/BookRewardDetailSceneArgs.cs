/*
 * Prepares what the reward popup shows: the entry's name and one unit per reward, marked as
 * cleared or just cleared. The constructors read the player's records from the cache, so
 * CreateAsync is the way to get a current view: it fetches first and builds the args only when the
 * answer has arrived. Characters are matched by group and reward category, accessories by recipe
 * and accessory id. Both put their units in the shared Rewards array, which the scene reads
 * without knowing the book's details beyond its type.
 */
using Solvane.Quorin.Areas.Book.Scripts.BookRewardDetail;
using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Data.Accessory;
using Solvane.Quorin.Data.Book;
using Solvane.Quorin.Data.Character;
using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.Book.Scenes;

public abstract class BookRewardDetailSceneArgsBase(BookRewardDetailType rewardDetailType) : PopupSceneArgsBase(SceneNames.BookRewardDetail)
{
    public BookRewardDetailType RewardDetailType => rewardDetailType;

    /// <summary>That of the book's entry.</summary>
    public abstract string Name { get; }

    public BookRewardUnitBase[] Rewards { get; set; } = [];
}

public sealed class CharacterBookRewardDetailSceneArgs : BookRewardDetailSceneArgsBase
{
    private static readonly Logger logger = new(nameof(CharacterBookRewardDetailSceneArgs));

    /// <param name="clearStatusEnabled">Whether the rewards tell what the player has reached.</param>
    public CharacterBookRewardDetailSceneArgs(CharacterMaster characterMaster, CharacterBookRewardCategory[]? justNowClearCategories, bool clearStatusEnabled)
        : base(BookRewardDetailType.Character)
    {
        var groupId = characterMaster.CharacterGroupId;
        // Becomes empty when the status is not wanted or the group has no records, so no reward is
        // then marked as cleared.
        var reached = (clearStatusEnabled ? ApplicationContext.Current.User.UserCharacterBook.ByCharacterGroupId.GetValueOrDefault(groupId) : null) ?? [];
        Name = characterMaster.GetFullName();
        // Gives one unit per reward row, so a category with two items appears twice. The stage
        // icons are deferred: GetStages runs and the icons are asked for only on subscription.
        // Take(1) ends each icon stream, which WhenAll needs before it can yield.
        Rewards =
        [
            .. CharacterBookRewardMasterCache.ByCharacterGroupId[groupId].Select(reward => new CharacterBookRewardUnit(
                reward.RewardCategory,
                Observable.Defer(() => Observable.WhenAll(GetStages(groupId, reward.RewardCategory).Select(static stage => stage.IconMedium.Take(1)))),
                SolvaneObjectBase.Create(reward.Item),
                isCleared: reached.Any(entry => entry.RewardCategory == reward.RewardCategory),
                isJustClear: clearStatusEnabled && (justNowClearCategories ?? []).Contains(reward.RewardCategory))),
        ];
    }

    public override string Name { get; }

    /// <summary>
    /// Finds the character by id at once, before any request is made, then goes on as the overload
    /// below.
    /// </summary>
    public static IObservable<CharacterBookRewardDetailSceneArgs> CreateAsync(
        int characterId, CharacterBookRewardCategory[]? justNowClearCategories, bool clearStatusEnabled) =>
        CreateAsync(CharacterMasterCache.ByCharacterId[characterId], justNowClearCategories, clearStatusEnabled);

    /// <summary>Asks the server first what the player has reached.</summary>
    public static IObservable<CharacterBookRewardDetailSceneArgs> CreateAsync(
        CharacterMaster characterMaster, CharacterBookRewardCategory[]? justNowClearCategories, bool clearStatusEnabled) => new SolvaneClient().Book
        .RenewCharacterBookAsync(characterMaster.CharacterGroupId)
        .Do(ApplicationContext.Current.User.UserCharacterBook.RegisterCache)
        .Select(_ => new CharacterBookRewardDetailSceneArgs(characterMaster, justNowClearCategories, clearStatusEnabled));

    /// <summary>The stages of a character that a reward is about.</summary>
    private static IEnumerable<CharacterMaster> GetStages(int groupId, CharacterBookRewardCategory category)
    {
        // Names the evolution whose icon stands for the reward, or null when the reward concerns
        // all stages of the group. A new category must be added here, or it throws when its icons
        // are asked for.
        int? evolutionCount = category switch
        {
            CharacterBookRewardCategory.FirstGet or CharacterBookRewardCategory.FirstLevelMax => 0,
            CharacterBookRewardCategory.SecondLevelMax => 1,
            CharacterBookRewardCategory.SkillLevelMax => null,
            _ => throw new ArgumentOutOfRangeException(nameof(category), category, null),
        };
        if (evolutionCount is { } count)
        {
            // The table may lack this stage, so a missing one is logged and the method falls
            // through instead of throwing.
            if (CharacterMasterCache.ByCharacterGroupIdAndEvolutionCount.TryGetValue((groupId, count), out var stage))
            {
                return [stage];
            }

            logger.Error($"EvolutionCount1の画像がありません。CharacterGroupId:{groupId}");
        }

        // Reached for SkillLevelMax, and as a fallback when the wanted stage was not found; both
        // show every stage of the group.
        return CharacterMasterCache.ByCharacterGroupId[groupId];
    }
}

public sealed class AccessoryBookRewardDetailSceneArgs : BookRewardDetailSceneArgsBase
{
    /// <summary>Only what the player has crafted counts as reached.</summary>
    public AccessoryBookRewardDetailSceneArgs(int recipeId, int[]? justNowClearAccessoryIds)
        : base(BookRewardDetailType.Accessory)
    {
        var accessories = AccessoryMasterCache.ByRecipeId[recipeId];
        // Without records for the recipe this is empty, and the rewards are listed as not cleared.
        var entries = ApplicationContext.Current.User.UserAccessoryBook.ByRecipeId.GetValueOrDefault(recipeId) ?? [];
        // Takes the first accessory in table order, not the lowest quality, and needs the recipe
        // to have at least one.
        Name = accessories.First().Name;
        // Goes through the qualities in ascending order and gives one unit per reward; an
        // accessory whose rewards are null or empty adds none. An accessory with two rewards gives
        // two units with the same icon and marks. ToArray wraps the single icon in an array, the
        // same shape that the character rewards pass.
        Rewards =
        [
            .. from accessory in accessories
               orderby accessory.Quality
               from reward in accessory.BookRewardMasters ?? []
               select new AccessoryBookRewardUnit(
                   accessory.AccessoryId,
                   accessory.Icon.Take(1).ToArray(),
                   SolvaneObjectBase.Create(reward.ItemRaw),
                   isCleared: entries.Any(entry => entry.IsSelfCraft && entry.AccessoryId == accessory.AccessoryId),
                   isJustClear: (justNowClearAccessoryIds ?? []).Contains(accessory.AccessoryId)),
        ];
    }

    public override string Name { get; }

    /// <summary>Asks the server first what the player has reached.</summary>
    public static IObservable<AccessoryBookRewardDetailSceneArgs> CreateAsync(int recipeId, int[]? justNowClearAccessoryIds) =>
        ApplicationContext.Current.User.UserAccessoryBook.FetchAsync().Select(_ => new AccessoryBookRewardDetailSceneArgs(recipeId, justNowClearAccessoryIds));
}
