/*
 * Joins a character's table rows with the player's book records and publishes the outcome as
 * reactive properties. RefreshReward is the one place that recomputes them: it rebuilds the reward
 * list, then derives the tiers and flags, so it has to run again after the records or the owned
 * characters change. ReceiveReward collects what is waiting, refreshes, and opens a popup for the
 * received categories. The sort values come from the tables, so an entry can be sorted whether or
 * not the character is owned.
 */
using Solvane.Quorin.Areas.Book.Scenes;
using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Areas.Skill.Scripts;
using Solvane.Quorin.Data.Book;
using Solvane.Quorin.Data.Character;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Book;

namespace Solvane.Quorin.Areas.Book.Scripts.CharacterBook;

/// <summary>An entry of the character book: one stage of a character, with the rewards that all its stages share.</summary>
public sealed class CharacterBookUnit : DisposableLogicBase, ISortableCharacter
{
    private readonly ReactiveProperty<bool> hasCharacter = new(false);
    private readonly ReactiveProperty<bool> isRremainingReward = new(false);
    private readonly ReactiveProperty<bool> isMaster = new(false);
    /// <summary>
    /// Holds one property per reward category from the start, so the getters below can index it
    /// directly; a category without a reward holds null.
    /// </summary>
    private readonly Dictionary<CharacterBookRewardCategory, ReactiveProperty<CharacterBookReward?>> tiers =
        Enum.GetValues<CharacterBookRewardCategory>().ToDictionary(static category => category, static _ => new ReactiveProperty<CharacterBookReward?>());

    public CharacterBookUnit(CharacterMaster master)
    {
        CharacterMaster = master;
        CommandSkillMaster = CommandSkillMasterCache.ByCommandSkillId[master.CommandSkillId];
        RefreshReward();
    }

    public CharacterMaster CharacterMaster { get; }

    public CommandSkillMaster CommandSkillMaster { get; }

    /// <summary>Who has a later stage has had this one.</summary>
    public IReadOnlyReactiveProperty<bool> HasCharacter => hasCharacter;

    public IReadOnlyReactiveProperty<CharacterBookReward?> FirstGetReward => tiers[CharacterBookRewardCategory.FirstGet];

    public IReadOnlyReactiveProperty<CharacterBookReward?> FirstLevelMaxReward => tiers[CharacterBookRewardCategory.FirstLevelMax];

    public IReadOnlyReactiveProperty<CharacterBookReward?> SecondLevelMaxReward => tiers[CharacterBookRewardCategory.SecondLevelMax];

    public IReadOnlyReactiveProperty<CharacterBookReward?> SkillLevelMaxReward => tiers[CharacterBookRewardCategory.SkillLevelMax];

    public IReadOnlyReactiveProperty<bool> IsRremainingReward => isRremainingReward;

    /// <summary>There are rewards, and all are reached.</summary>
    public IReadOnlyReactiveProperty<bool> IsMaster => isMaster;

    public ReactiveCollection<CharacterBookReward> Rewards { get; } = [];

    /// <summary>
    /// Looked up at each read and not reactive; null until there is a FirstGet record for the
    /// group.
    /// </summary>
    public DateTime? GetDate => FindRecord(CharacterBookRewardCategory.FirstGet)?.AddDate;

    public Func<CharacterBookUnit, IObservable<Unit>>? OnClickEvent { get; set; }

    public AsyncSpriteCache Icon => CharacterMaster.IconMedium;

    public int BookId => CharacterMaster.BookId;

    public int CharacterId => CharacterMaster.CharacterId;

    CharacterRoleTypes ISortableCharacter.RoleTypes => CharacterMaster.RoleTypes;

    Elements ISortableCharacter.Elements => CommandSkillMaster.Element;

    CharacterRank ISortableCharacter.Rank => CharacterMaster.Rank;

    /// <summary>
    /// An entry has no level of its own, so this and the other constant sort values make entries
    /// tie on those keys.
    /// </summary>
    int ISortableCharacter.Level => 0;

    float ISortableCharacter.SkillLevel => 0;

    /// <summary>
    /// Power values are those at full growth, taken from MaxPower, so entries compare on equal
    /// terms.
    /// </summary>
    int ISortableCharacter.TotalPower => CharacterMaster.MaxPower.TotalPower();

    int ISortableCharacter.Hp => CharacterMaster.MaxPower.MaxHp;

    int ISortableCharacter.Attack => CharacterMaster.MaxPower.Attack;

    int ISortableCharacter.Recovery => CharacterMaster.MaxPower.Recovery;

    int ISortableCharacter.Dexterity => CharacterMaster.MaxPower.Dexterity;

    DateTime ISortableCharacter.GotLatest => DateTime.MinValue;

    CommandSkillCategory ISortableCharacter.SkillCategory => CommandSkillMaster.CommandSkillCategory;

    int ISortableCharacter.SkillWait => CommandSkillMaster.WaitTimeTo;

    int ISortableCharacter.SkillCost => CommandSkillMaster.CostTo;

    int ISortableCharacter.ShadowType => 0;

    /// <summary>
    /// Read from the current user at each use instead of being kept in a field, so a change of user
    /// is followed.
    /// </summary>
    private static UserCharacterBookCache Book => ApplicationContext.Current.User.UserCharacterBook;

    private int GroupId => CharacterMaster.CharacterGroupId;

    /// <summary>
    /// Compares the stage of the owned character of the group with the one asked about: owning
    /// evolution 1 gives true for stages 0 and 1, but false for 2. Without an owned character the
    /// left side is null, and the comparison is false.
    /// </summary>
    public static bool IsOwned(CharacterMaster stage) =>
        ApplicationContext.Current.User.CharacterList.GetCharacterByGroupId(stage.CharacterGroupId)?.EvolutionCount >= stage.EvolutionCount;

    /// <summary>What is given for records of the book.</summary>
    public static CharacterBookRewardMasterResponse[] GetRewardMasters(UserCharacterBookResponse[] records) =>
        [.. records.SelectMany(static record => CharacterBookRewardMasterCache.ByCharacterGroupIdAndRewardCategory[(record.CharacterGroupId, record.RewardCategory)])];

    public void RefreshReward()
    {
        // Makes one reward per category, holding all the table rows of that category. The tiers
        // and flags below read this list, so it must be replaced first.
        Rewards.ReplaceAll(
        [
            .. CharacterBookRewardMasterCache.ByCharacterGroupId[GroupId]
                .GroupBy(static reward => reward.RewardCategory)
                .Select(tier => new CharacterBookReward(GroupId, tier.Key, tier, FindRecord(tier.Key))),
        ]);
        foreach (var (category, tier) in tiers)
        {
            // Also clears a tier to null when the new list has no reward of its category.
            tier.Value = Rewards.FirstOrDefault(reward => reward.RewardCategory == category);
        }

        isRremainingReward.Value = Rewards.Any(static reward => reward.IsWaiting);
        // All is true for an empty list, so without the count check a character with no rewards
        // would pass as mastered.
        isMaster.Value = Rewards.Count > 0 && Rewards.All(static reward => reward.IsClear);
        hasCharacter.Value = IsOwned(CharacterMaster);
    }

    /// <summary>Receives what waits, and shows it.</summary>
    public IObservable<Unit> ReceiveReward() => !isRremainingReward.Value ? Observable.ReturnUnit() : Book.ReceiveReward(GroupId).SelectMany(records =>
    {
        // Comes before the popup is built, so the entry already shows the new state when the popup
        // opens.
        RefreshReward();
        // A category can have several reward rows, so duplicates are dropped: two rows for
        // FirstGet and one for FirstLevelMax give two categories.
        CharacterBookRewardCategory[] received = [.. GetRewardMasters(records).Select(static reward => reward.RewardCategory).Distinct()];
        return received is [] ? Observable.ReturnUnit() : CharacterBookRewardDetailSceneArgs
            .CreateAsync(CharacterMaster, received, clearStatusEnabled: true)
            .SelectMany(static popup => NavigationService.Current.NavigateAsync(popup, keepCurrentScene: true));
    });

    /// <summary>
    /// Gives null both when the group has no records at all and when it has some, but none for this
    /// category.
    /// </summary>
    private UserCharacterBookResponse? FindRecord(CharacterBookRewardCategory category) =>
        Book.ByCharacterGroupId.GetValueOrDefault(GroupId)?.FirstOrDefault(record => record.RewardCategory == category);
}
