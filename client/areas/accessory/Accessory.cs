/*
 * Wraps the server's record of one accessory that the player owns, and answers questions about it.
 * The constructor copies the record's own values, while name, rank, luck limits and icons are
 * looked up in the master data by AccessoryId whenever they are read. Whether it is worn, sits in
 * a deck or can be sold is worked out from the current user's state at each call. The methods that
 * send requests leave the player's lists as they are, apart from FinishCrafterTutorial, so whoever
 * subscribes has to apply the reply.
 */
using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Data.Accessory;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Logics;
using Solvane.Share.Logics.Accessory;
using Solvane.Share.Logics.Skill;
using Solvane.Share.Responses.Accessory;
using Solvane.Share.Responses.Skill;
using Solvane.Share.Responses.SolvaneObject;
using Solvane.Share.Responses.Tutorial;

namespace Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>An accessory of the player's. A changed one is a new object; only its lock and its use change in place.</summary>
public sealed class Accessory : DisposableLogicBase, ISolvaneObjectUserData<long>
{
    private const int TotalLuckArticleId = 810060;

    /// <summary>
    /// Both yields are kept as the server sent them and turned into objects anew each time the
    /// properties below are read.
    /// </summary>
    private readonly SolvaneObjectResponse[] fixedYield;
    private readonly SolvaneObjectResponse[] randomYield;

    /// <summary>
    /// Filled on first use and never reset, which holds because the three skill arrays are assigned
    /// only in the constructor.
    /// </summary>
    private IStatus? passiveStatus;

    public Accessory(AccessoryResponse response)
    {
        fixedYield = response.DissolutionFixObjectResponses;
        randomYield = response.DissolutionRandomObjectResponses;
        LockedDateTime.Value = response.LockedDateTime;
        UserAccessoryId = response.UserAccessoryId;
        Uid = response.Uid;
        AccessoryId = response.AccessoryId;
        GetDateTime = response.GetDateTime;
        CrafterName = response.CrafterName;
        Luck = response.Luck;
        LuckBonusResponses = response.LuckBonusResponses;
        IsUsed = response.IsUsed;
        // Each skill is handed this accessory while it is still being built, so the skill arrays
        // assigned further down are still null at that moment.
        BaseSkills = ToSkills(response.BaseSkills);
        ExtraSkills = ToSkills(response.ExtraSkills);
        ActiveLuckBonusSkills = ToSkills(response.ActiveLuckBonusSkills);
    }

    /// <summary>When the player locked it, if it is locked.</summary>
    public ReactiveProperty<DateTime?> LockedDateTime { get; } = new();

    public long UserAccessoryId { get; }

    public uint Uid { get; }

    public int AccessoryId { get; }

    public DateTime GetDateTime { get; }

    public string CrafterName { get; }

    public int Luck { get; }

    /// <summary>Skills that come with luck.</summary>
    public AccessoryLuckBonusResponse[] LuckBonusResponses { get; }

    /// <summary>What was worn once can't be sold.</summary>
    public bool IsUsed { get; set; }

    public AccessorySupportSkill[] BaseSkills { get; }

    public AccessorySupportSkill[] ExtraSkills { get; }

    /// <summary>Those that its luck has reached.</summary>
    public AccessorySupportSkill[] ActiveLuckBonusSkills { get; }

    /// <summary>
    /// Tells this one piece from others of its kind. Two pieces of the same kind share ObjectId but
    /// differ in Key.
    /// </summary>
    public long Key => UserAccessoryId;

    public int ObjectId => AccessoryId;

    public AccessoryMaster Master => AccessoryMasterCache.ByAccessoryId[AccessoryId];

    public int RecipeId => Master.RecipeId;

    public string Name => Master.Name;

    public string Desc => Master.Desc;

    public AccessoryRank Rank => Master.Rank;

    public int BookId => Master.BookId;

    public AccessoryQuality Quality => Master.Quality;

    public CraftCategory CraftCategory => (CraftCategory)Master.CraftCategory;

    public AccessoryCategory AccessoryCategory => Master.AccessoryCategory;

    public int AvatarPartSlotPatternId => Master.AvatarPartSlotPatternId;

    public IList<AccessoryEquipConditionResponse> EquipConditions => Master.AccessoryEquipConditions;

    public int MaxNormalMixLuck => Master.MaxNormalMixLuck;

    public int MaxLimitBreakMixLuck => Master.MaxLimitBreakMixLuck;

    public AsyncSpriteCache IconSmall => Master.Icon;

    public AsyncSpriteCache IconLarge => Master.IconLarge;

    /// <summary>
    /// Luck equal to the quality's default counts as unmixed. With a default of 10, a luck of 10
    /// gives false and 11 gives true.
    /// </summary>
    public bool IsMixed => Luck > Quality.GetDefaultLuckValue();

    /// <summary>
    /// The master data must allow it, and this piece must be unused, unmixed and not worn by the
    /// avatar. Its lock and its place in a deck play no part here.
    /// </summary>
    public bool CanDeal => Master.CanDeal && !IsUsed && !IsMixed && !IsAvatarSetting;

    /// <summary>Whether the avatar wears it, at either sex.</summary>
    public bool IsAvatarSetting => ApplicationContext.Current.User.UserInfo.AvatarInfos.Value?.Values
        .Any(avatar => avatar.AvatarHeaddressUserAccessoryId == UserAccessoryId || avatar.AvatarFaceUserAccessoryId == UserAccessoryId) ?? false;

    /// <summary>
    /// Only decks with an id above zero count, so a piece that is worn in deck 0 alone gives false.
    /// </summary>
    public bool IsEquipDeck => ApplicationContext.Current.User.DeckManager.Decks
        .Any(deck => deck.DeckId > 0 && deck.DeckAccessories.Any(slot => slot.UserAccessoryId == UserAccessoryId));

    /// <summary>
    /// The limits themselves belong to the next stage. With limits of 50 and 100, a luck of 49
    /// gives Mix, 50 gives LimitBreak and 100 gives LimitBroken.
    /// </summary>
    public AccessoryMixType MixType => Luck < MaxNormalMixLuck ? AccessoryMixType.Mix
        : Luck < MaxLimitBreakMixLuck ? AccessoryMixType.LimitBreak
        : AccessoryMixType.LimitBroken;

    /// <summary>What it surely gives when it is taken apart.</summary>
    public ISolvaneObject[] DissolutionFixObjects => Array.ConvertAll(fixedYield, SolvaneObjectBase.Create);

    /// <summary>What it may give besides.</summary>
    public ISolvaneObject[] DissolutionRandomObjects => Array.ConvertAll(randomYield, SolvaneObjectBase.Create);

    /// <summary>
    /// Sums up the skills of all three groups, including those that luck has made active.
    /// </summary>
    public IStatus PassiveStatus => passiveStatus ??= GetAllSupportSkills().AggregatePassiveStatus();

    /// <summary>
    /// Only asks the server. The pieces stay in the player's AccessoryList until the caller removes
    /// them there.
    /// </summary>
    public static IObservable<AccessoryDissolutionResultResponse> Dissolution(long[] ids) => new SolvaneClient().Accessory.DissolutionAsync(ids);

    /// <summary>Locks what isn't locked, and the reverse; gives the new state.</summary>
    public static IObservable<DateTime?> Lock(long userAccessoryId, bool isLocked) =>
        new SolvaneClient().Accessory.LockAsync(userAccessoryId, !isLocked).Select(reply => reply.LockedDatetime);

    public static IObservable<AccessoryResponse> GetTutorialAccessoryBase() => new SolvaneClient().Accessory.GetTutorialMixAccessoryBaseAsync();

    /// <summary>
    /// The local status moves one step on only when the server has answered, so a failed request
    /// leaves it where it was. The tutorial must be loaded by then.
    /// </summary>
    public static IObservable<Unit> UpdateNextAccessoryTutorialStatus() => new SolvaneClient().Accessory.UpdateNextAccessoryTutorialStatusAsync().Select(static _ =>
    {
        var tutorial = ApplicationContext.Current.Tutorial!;
        tutorial.AccessoryTutorialStatus = tutorial.AccessoryTutorialStatus.Next();
        return Unit.Default;
    });

    /// <summary>Ends the lessons. Only now does the player get what they made in them, and the deck wears it.</summary>
    public static IObservable<AccessoryTutorialResultResponse> FinishCrafterTutorial(RoleType roleType, int deckId) =>
        new SolvaneClient().Accessory.FinishCrafterTutorialAsync(roleType, deckId).Do(static reply =>
        {
            ApplicationContext.Current.Tutorial!.AccessoryTutorialStatus = AccessoryTutorialStatus.End;
            // The new piece is taken over before the deck is updated, because deck slots refer to
            // accessories by id.
            AccessoryRecipe.TakeCrafted(reply.AccessoryCraftResultResponse);
            ApplicationContext.Current.User.DeckManager.UpdateDeckByResponse(reply.DeckResponse);
        });

    /// <summary>What the lesson on mixing offers as material. The server knows nothing of it.</summary>
    public static Accessory GetTutorialDummyMaterialAccessory() => new(new()
    {
        UserAccessoryId = -1,
        AccessoryId = AccessoryMasterCache.ByRecipeId[TutorialConstants.RecipeId].First(static master => master.Quality == AccessoryQuality.CQ).AccessoryId,
        Luck = AccessoryQuality.CQ.GetDefaultLuckValue(),
        BaseSkills = [],
        ExtraSkills = [],
        ActiveLuckBonusSkills = [],
        DissolutionFixObjectResponses = [],
        DissolutionRandomObjectResponses = [],
        LuckBonusResponses = [],
    });

    /// <summary>
    /// Either way the help article opens over the current scene. With isWaitResult it is shown
    /// through ShowPopupAsync, otherwise by a navigation that keeps the scene.
    /// </summary>
    public static IObservable<Unit> NavigateTotalLuckHelp(bool isWaitResult)
    {
        var help = new HelpPopupSceneArgs(TotalLuckArticleId, isContactUs: false) { IsArticleOnlyByHelp = true };
        return isWaitResult ? NavigationService.Current.ShowPopupAsync(help) : NavigationService.Current.NavigateAsync(help, keepCurrentScene: true);
    }

    /// <summary>
    /// Whether the player may part with these. If what a deck wears would then lack the total luck that it needs, they are told so and may not.
    /// </summary>
    public static IObservable<bool> CheckDeckInShortageTotalLuckAccessory(Accessory[] removeAccessories)
    {
        // Removing nothing can't lower the total luck, so neither the totals nor the decks are
        // looked at.
        if (removeAccessories.Length == 0)
        {
            return Observable.Return(true);
        }

        var user = ApplicationContext.Current.User;
        var current = user.AccessoryList.CurrentTotalLuck;
        // The total as it would be without these pieces. Only the best of each recipe counts: with
        // lucks of 30 and 20 from one recipe, giving up the 20 changes nothing, while giving up
        // the 30 lowers the total by 10.
        var after = AccessoryList.CalculateTotalLuck(user.AccessoryList.All.ExceptBy(removeAccessories.Select(static piece => piece.Key), static piece => piece.Key));
        // Deck 0 is left out, empty slots and ids missing from the list drop out at the two OfType
        // calls, and Distinct keeps a piece worn in several decks from being listed twice. A piece
        // is endangered only if its need is met now and wouldn't be afterwards. With a total
        // falling from 120 to 90, a need of 100 is reported, but one of 130 isn't, as it is unmet
        // already.
        var endangered = user.DeckManager.Decks
            .Where(static deck => deck.DeckId != 0)
            .SelectMany(static deck => deck.DeckAccessories.Select(static slot => slot.UserAccessoryId))
            .OfType<long>()
            .Distinct()
            .Select(user.AccessoryList.ByKey.GetValueOrDefault)
            .OfType<Accessory>()
            .Where(worn => after < worn.Master.RequireTotalLuck && worn.Master.RequireTotalLuck <= current)
            .ToArray();
        // The popup only informs: however it is closed, the answer is false.
        return endangered.Length == 0
            ? Observable.Return(true)
            : NavigationService.Current.ShowPopupAsync(new TotalLuckRemoveAccessoryConfirmPopupSceneArgs(endangered, current, after)).Select(static _ => false);
    }

    public IEnumerable<AccessorySupportSkill> GetAllSupportSkills() => [.. BaseSkills, .. ExtraSkills, .. ActiveLuckBonusSkills];

    /// <summary>What it adds when it is mixed into another.</summary>
    public int GetIncreaseLuck(AccessoryMixType mixType) => mixType == AccessoryMixType.Mix ? Luck : Quality.GetDefaultLuckValue();

    /// <summary>
    /// Every condition must hold, and an empty list of them passes. A negative total counts as
    /// zero, so a piece that needs no luck can still be worn at a total of -5.
    /// </summary>
    public bool CanEquipByConditionMaster(RoleType type, int jobId, int totalLuck) =>
        EquipConditions.All(condition => AccessoryLogics.CanEquip(condition.ConditionCategory, condition.ConditionParam, type, jobId))
        && Master.RequireTotalLuck <= Math.Max(totalLuck, 0);

    /// <summary>
    /// Takes several pieces as material, whereas LimitBreakMix takes exactly one. This object keeps
    /// its old luck; the result is in the reply.
    /// </summary>
    public IObservable<AccessoryMixResultResponse> NormalMix(long[] addIds) => new SolvaneClient().Accessory.NormalMixAsync(UserAccessoryId, addIds);

    public IObservable<AccessoryMixResultResponse> LimitBreakMix(long addId) => new SolvaneClient().Accessory.LimitBreakMixAsync(UserAccessoryId, addId);

    private AccessorySupportSkill[] ToSkills(AccessorySupportSkillResponse[] skills) => [.. skills.Select(skill => new AccessorySupportSkill(skill, this))];
}
