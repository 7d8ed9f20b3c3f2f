/*
 * Keeps the listed character entries, their counts and the number of waiting rewards in step with
 * the sort setting. A new value in SortSettings rebuilds the list from the master cache, then the
 * counts. Refresh instead keeps the entries and rereads their rewards. ReceiveRewardMulti asks the
 * player, collects the rewards, refreshes the entries and shows what was received.
 */
using Solvane.Quorin.Areas.Book.Scenes;
using Solvane.Quorin.Areas.Book.Scripts.CharacterBookDetail;
using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Data.Character;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Responses.Book;
using Talmet.Core;

namespace Solvane.Quorin.Areas.Book.Scripts.CharacterBook;

/// <summary>All characters that there are, and the rewards that wait among them.</summary>
public sealed class CharacterBook : DisposableLogicBase
{
    private readonly ReactiveProperty<int> remainingRewardNum = new(0);

    public CharacterBook()
    {
        SortSettings = new(new CharacterSortSetting { SortSettingType = CharacterSortSettingType.CharacterBook });
        // A ReactiveProperty hands its present value to a new subscriber, so this runs once right
        // here and fills CharacterUnits before the lines below read it.
        SortSettings.Subscribe(setting =>
        {
            CharacterUnits.ReplaceAll(GetCharacterUnitRows(setting));
            CurrentListCount.Value = CharacterUnits.Count;
            // Counts over CharacterUnits, so it must follow the replacement of the list.
            RefreshRewardNum();
        }).AddTo(LifetimeDisposables);
        // The list under the default setting becomes the pool for trying out filters and the
        // maximum for the list count. Later settings change CharacterUnits but leave MaxListCount
        // as it is.
        SortSettings.Value.TargetSortList = [.. CharacterUnits];
        MaxListCount.Value = SortSettings.Value.MaxListCount = CharacterUnits.Count;
    }

    public ReactiveProperty<CharacterSortSetting> SortSettings { get; }

    /// <summary>Among the listed ones.</summary>
    public IReadOnlyReactiveProperty<int> RemainingRewardNum => remainingRewardNum;

    public ReactiveCollection<CharacterBookUnit> CharacterUnits { get; } = [];

    public ReactiveProperty<int> CurrentListCount { get; } = new(0);

    public ReactiveProperty<int> MaxListCount { get; } = new(0);

    /// <summary>
    /// Builds new entries at every call, so after a change of setting the listed entries are not
    /// the objects in TargetSortList; that is why Refresh walks through both. A character released
    /// exactly now is included.
    /// </summary>
    public CharacterBookUnit[] GetCharacterUnitRows(CharacterSortSetting setting) =>
    [
        .. CharacterMasterCache.All
            .Where(static master => !(master.ReleaseDateTime > SystemClock.Now))
            .Select(master => new CharacterBookUnit(master) { OnClickEvent = NavigateDetail })
            .Where(setting.IsView)
            .GetSortedByBook(setting.CharacterSortType),
    ];

    /// <summary>The entries on which filters are tried out follow too.</summary>
    public void Refresh()
    {
        foreach (var unit in CharacterUnits.Union(SortSettings.Value.TargetSortList.Cast<CharacterBookUnit>()))
        {
            unit.RefreshReward();
        }

        RefreshRewardNum();
    }

    public void RefreshRewardNum() => remainingRewardNum.Value = CountWaiting(CharacterUnits);

    public IObservable<Unit> NavigateDetail(CharacterBookUnit unit) =>
        NavigationService.Current.NavigateAsync(new CharacterBookDetailSceneArgs(unit, CharacterBookDetailStatus.LvMax, [.. CharacterUnits]));

    /// <summary>
    /// The number in the question is counted over TargetSortList, not over the filtered list, and
    /// so can be higher than RemainingRewardNum. A refusal ends without a request.
    /// </summary>
    public IObservable<Unit> ReceiveRewardMulti() => BookRewards.AskAsync(CountWaiting(SortSettings.Value.TargetSortList.Cast<CharacterBookUnit>()))
        .SelectMany(isOk => isOk ? ApplicationContext.Current.User.UserCharacterBook.ReceiveRewardMulti().SelectMany(ShowReceived) : Observable.ReturnUnit());

    /// <summary>
    /// Entries of one character group count once: if two stages of a character are listed and each
    /// shows 2 waiting rewards, the sum is 2, not 4. The first entry of the group decides.
    /// </summary>
    private static int CountWaiting(IEnumerable<CharacterBookUnit> units) => units
        .DistinctBy(static unit => unit.CharacterMaster.CharacterGroupId)
        .Sum(static unit => unit.Rewards.Count(static reward => reward.IsWaiting));

    private IObservable<Unit> ShowReceived(UserCharacterBookResponse[] records)
    {
        Refresh();
        return BookRewards.ShowAsync([.. CharacterBookUnit.GetRewardMasters(records).Select(static reward => SolvaneObjectBase.Create(reward.Item))]);
    }
}
